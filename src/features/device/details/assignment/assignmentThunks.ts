import {
  PLATFORM_ANDROID,
  PLATFORM_CHROME,
  PLATFORM_IOS,
  type DevicePlatform,
} from '~/config/codes/devices';
import { translate } from '~/config/translate';
import { reportError } from '~/platform/report';
import type { AppThunk } from '~/state/core/rootState';
import { updateDeviceAssignment } from '~/state/devices/saving/assignDeviceThunks';
import { type DeviceRecord, getDeviceUser } from '~/state/devices/deviceRecord';
import { getDeviceById } from '~/state/devices/deviceSelectors';
import {
  receiveUpdateAssignedProfile,
  requestUpdateAssignedProfile,
  requestUpdateAssignedProfileError,
} from '~/state/devices/devicesSlice';
import { fetchDevices } from '~/state/devices/devicesThunks';
import { showToast, TOAST_ICON_TICK } from '~/state/navigation/toasts/toastSlice';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { fetchProfiles } from '~/state/profiles/profilesThunks';

/** There, a parent thinks of the device and not of its user. */
const ONE_USER_PLATFORMS: readonly DevicePlatform[] = [
  PLATFORM_ANDROID,
  PLATFORM_IOS,
  PLATFORM_CHROME,
];

function describeAssignment(
  device: DeviceRecord,
  userUid: string | null,
  profileName: string | null,
): string {
  if (userUid === null) {
    return profileName === null
      ? translate('All user accounts on this device are no longer protected.')
      : translate('All user accounts on this device are now assigned to {{profileName}}', {
          profileName,
        });
  }
  if (ONE_USER_PLATFORMS.includes(device.platform)) {
    return profileName === null
      ? translate('This device is no longer protected')
      : translate('This device is now assigned to {{profileName}}', { profileName });
  }
  const userName = getDeviceUser(device, userUid)?.name ?? '';
  return profileName === null
    ? translate('The desktop account {{userName}} is no longer protected', { userName })
    : translate('The desktop account {{userName}} is now assigned to {{profileName}}', {
        userName,
        profileName,
      });
}

/** A newer choice may have taken its place meanwhile. */
function isAssigned(device: DeviceRecord, userUid: string | null, profileId: number | null) {
  return device.users.every(
    (user) => (userUid !== null && user.uid !== userUid) || user.profileId === profileId,
  );
}

/** For one user of a device, or with null for all; a child of null takes the protection away. */
export function assignDeviceProfile(
  deviceId: number,
  userUid: string | null,
  profileId: number | null,
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    dispatch(requestUpdateAssignedProfile());
    try {
      await dispatch(updateDeviceAssignment(deviceId, userUid, profileId));
      dispatch(receiveUpdateAssignedProfile());
      const device = getDeviceById(getState(), deviceId);
      if (device && isAssigned(device, userUid, profileId)) {
        const name = profileId === null ? null : getProfileOrEmpty(getState(), profileId).name;
        dispatch(showToast(describeAssignment(device, userUid, name), TOAST_ICON_TICK));
      }
    } catch {
      dispatch(requestUpdateAssignedProfileError());
      // Some users may have been assigned: the service knows who.
      await dispatch(fetchDevices()).catch(reportError);
    }
    await dispatch(fetchProfiles()).catch(reportError);
  };
}
