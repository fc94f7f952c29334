import { translate } from '~/config/translate';
import type { AppThunk } from '~/state/core/rootState';
import { saveDevice } from '~/state/devices/saving/saveDeviceThunks';
import { showToast, TOAST_ICON_TICK } from '~/state/navigation/toasts/toastSlice';

/** Resolves true once it is saved; else the parent has been told. */
export function saveDeviceName(deviceId: number, name: string): AppThunk<Promise<boolean>> {
  return async (dispatch) => {
    try {
      await dispatch(saveDevice(deviceId, { name }));
      dispatch(showToast(translate('Device name has been updated'), TOAST_ICON_TICK));
      return true;
    } catch {
      return false;
    }
  };
}
