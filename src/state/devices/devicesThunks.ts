import { CACHE_TTL_3S } from '~/api/cache';
import { api } from '~/api/client';
import type { DevicePayload } from '~/api/payloads/devices';
import { LOCATION_UPDATE_REQUEST_INTERVAL_MS } from '~/config/codes/devices';
import { clearPrevState, getPrevDevice, updatePrevState } from '~/state/core/prevStateSlice';
import { updateDeviceRecord } from '~/state/core/recordStore';
import type { AppThunk } from '~/state/core/rootState';
import { readServiceTime } from '~/state/core/serviceTime';
import { DeviceRecord, DeviceUserRecord, type JoinedDevicePayload } from './deviceRecord';
import { getDeviceById, getProfileDevices } from './deviceSelectors';
import { DeviceSettingsRecord } from './deviceSettingsRecord';
import {
  deviceRemoved,
  locationRequested,
  receiveDevices,
  requestDevices,
  requestDevicesError,
} from './devicesSlice';
import { getPlatformFromCode, isMobilePlatform } from './platforms';

/** Adds what the service tells of a device only when asked for it. */
async function fetchDetails(device: DevicePayload): Promise<JoinedDevicePayload> {
  const params = { deviceId: device.uid };
  const hasOptions = isMobilePlatform(getPlatformFromCode(device.platform));
  const [settings, options] = await Promise.all([
    api.deviceSettings.withCache(CACHE_TTL_3S).get(params),
    hasOptions ? api.deviceOptions.withCache(CACHE_TTL_3S).get(params) : [],
  ]);
  return { ...device, settings, options };
}

function loadDevices({ withDetails }: { withDetails: boolean }): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch(requestDevices());
    try {
      const devices = await api.devices.withCache(CACHE_TTL_3S).get();
      const received = withDetails ? await Promise.all(devices.map(fetchDetails)) : devices;
      dispatch(receiveDevices(received, withDetails));
    } catch (error) {
      dispatch(requestDevicesError());
      throw error;
    }
  };
}

export function fetchDevices(): AppThunk<Promise<void>> {
  return loadDevices({ withDetails: true });
}

/** One request for all, where nothing is shown of what each device has to be asked for. */
export function fetchDeviceList(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    if (!getState().devices.hasDetails) await dispatch(loadDevices({ withDetails: false }));
  };
}

/** Shows a change before it is saved; if saving fails, roll back. */
export function updateDeviceLocally(device: DeviceRecord): AppThunk {
  return (dispatch, getState) => {
    const earlier = getDeviceById(getState(), device.id);
    if (earlier) dispatch(updatePrevState<'DEVICE'>(earlier, 'DEVICE', device.id));
    dispatch(updateDeviceRecord(device));
  };
}

export function rollbackDeviceUpdate(deviceId: number): AppThunk {
  return (dispatch, getState) => {
    const earlier = getPrevDevice(getState(), deviceId);
    if (earlier) dispatch(updateDeviceRecord(earlier));
    dispatch(clearPrevState('DEVICE', deviceId));
  };
}

export function saveDevice(device: DeviceRecord): AppThunk<Promise<void>> {
  return async () => {
    await api.device.put({ deviceId: device.id }, DeviceRecord.serialize(device));
    api.devices.removeCache();
  };
}

export function saveDeviceSettings({ uid, settings }: DeviceRecord): AppThunk<Promise<void>> {
  return async (_dispatch, getState) => {
    // Defaults must never take the place of what the parent once chose.
    if (!getState().devices.hasDetails) throw new Error('The device settings are not loaded');
    await api.deviceSettings.put({ deviceId: uid }, DeviceSettingsRecord.serialize(settings));
    api.deviceSettings.removeCache();
  };
}

export function saveDeviceUserStatuses({ uid, users }: DeviceRecord): AppThunk<Promise<void>> {
  return async () => {
    await Promise.all(
      users.map((user) =>
        api.deviceUserStatus.post(DeviceUserRecord.serialize(user).status ?? {}, null, {
          deviceUId: uid,
          userUId: user.uid,
        }),
      ),
    );
    api.devices.removeCache();
  };
}

/** The device's record stays in the store: whoever still shows the device deletes it. */
export function removeDevice({
  uid,
  id,
}: Pick<DeviceRecord, 'uid' | 'id'>): AppThunk<Promise<ReturnType<typeof deviceRemoved>>> {
  return async (dispatch) => {
    await api.device.delete({ deviceId: uid });
    api.devices.removeCache();
    return dispatch(deviceRemoved(id));
  };
}

function sendAssignment(deviceUid: string, userUid: string, profileId: number | null) {
  return profileId === null
    ? api.deviceUser.post([{ profile_id: null, user_uid: userUid }], null, { deviceUId: deviceUid })
    : api.deviceUserProfile.post({ user_uid: userUid, mid: deviceUid }, null, { profileId });
}

/** Gives a device to a child, or with null to nobody: for one of its users, or for all. */
export function assignDeviceProfile(
  device: DeviceRecord,
  userUid: string | null,
  profileId: number | null,
): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const isMeant = ({ uid }: DeviceUserRecord) => userUid === null || uid === userUid;
    await Promise.all(
      device.users.filter(isMeant).map(({ uid }) => sendAssignment(device.uid, uid, profileId)),
    );
    api.devices.removeCache();
    const users = device.users.map((user) => (isMeant(user) ? { ...user, profileId } : user));
    const ownership = userUid === null ? { defaultProfileId: profileId } : {};
    dispatch(updateDeviceRecord({ ...device, ...ownership, users }));
  };
}

/** Asks the child's phones and tablets where they are, but for those that told just now. */
export function requestProfileLocationUpdate(profileId: string | number): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const state = getState();
    const now = Date.now();
    const isRecent = (time = Number.NaN) => now - time < LOCATION_UPDATE_REQUEST_INTERVAL_MS;
    const stale = getProfileDevices(state, profileId).filter(
      ({ type, uid, location }) =>
        type === 'MOBILE' &&
        !isRecent(state.devices.locationRequested[uid]) &&
        !isRecent(readServiceTime(location.time)),
    );
    await Promise.all(
      stale.map(async ({ uid: deviceUId }) => {
        await api.pushNotification.post({ name: 'update_location' }, null, { deviceUId });
        const currentTime = Date.now();
        dispatch(locationRequested({ deviceUId, currentTime, profileId: Number(profileId) }));
      }),
    );
  };
}

export async function disablePanicMode(deviceUid: string): Promise<void> {
  await api.pushNotification.post({ name: 'disable_panic_mode' }, null, { deviceUId: deviceUid });
}
