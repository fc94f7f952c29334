import { translate } from '~/config/translate';
import { reportError } from '~/platform/report';
import { deleteDeviceRecord } from '~/state/core/records/recordStore';
import type { AppThunk } from '~/state/core/rootState';
import { showConfirmed } from '~/state/core/saving/readingThunks';
import { removeDevice } from '~/state/devices/deviceCommandsThunks';
import type { DeviceRecord } from '~/state/devices/deviceRecord';
import { showRefusal } from '~/state/navigation/toasts/refusalToastThunks';
import { showToast, TOAST_ICON_TICK } from '~/state/navigation/toasts/toastSlice';
import { fetchProfiles } from '~/state/profiles/profilesThunks';

/** Resolves true once the service has removed it; else the parent has been told. */
export function removeDeviceOfFamily(
  device: Pick<DeviceRecord, 'id' | 'uid' | 'name'>,
): AppThunk<Promise<boolean>> {
  return async (dispatch) => {
    try {
      await dispatch(removeDevice(device));
    } catch (error) {
      await dispatch(showRefusal(error));
      return false;
    }
    const text = translate('{{deviceName}} has been removed from {{shortName}}', {
      deviceName: device.name,
    });
    dispatch(showToast(text, TOAST_ICON_TICK));
    dispatch(showConfirmed('devices', deleteDeviceRecord(device.id)));
    // It is gone, whether the children's lists of devices come or not.
    dispatch(fetchProfiles()).catch(reportError);
    return true;
  };
}
