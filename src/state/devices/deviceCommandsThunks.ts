import { api } from '~/api/client';
import { LOCATION_UPDATE_REQUEST_INTERVAL_MS } from '~/config/codes/devices';
import { serviceNow } from '~/config/dates/serviceClock';
import type { AppThunk } from '~/state/core/rootState';
import { deleteSurely } from '~/state/core/saving/createSurely';
import { showConfirmed } from '~/state/core/saving/readingThunks';
import { readServiceTime } from '~/state/core/serviceTime';
import type { DeviceRecord } from './deviceRecord';
import { getProfileDevices } from './deviceSelectors';
import { deviceRemoved, locationRequested } from './devicesSlice';

/** The device's record stays in the store: whoever still shows the device deletes it. */
export function removeDevice({
  uid,
  id,
}: Pick<DeviceRecord, 'uid' | 'id'>): AppThunk<Promise<void>> {
  return async (dispatch) => {
    await deleteSurely(api.device.delete({ deviceId: uid }), async () =>
      (await api.devices.get()).some((device) => device.id === id),
    );
    api.devices.removeCache();
    api.profiles.removeCache();
    dispatch(showConfirmed('devices', deviceRemoved(id)));
  };
}

/** Asks the child's phones and tablets where they are, but for those that told just now. */
export function requestProfileLocationUpdate(profileId: string | number): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const state = getState();
    const now = serviceNow();
    // A time ahead comes from a device whose clock is wrong, and must not hold requests back.
    const isRecent = (time = Number.NaN) =>
      time <= now && now - time < LOCATION_UPDATE_REQUEST_INTERVAL_MS;
    const stale = getProfileDevices(state, profileId).filter(
      ({ type, uid, location }) =>
        type === 'MOBILE' &&
        !isRecent(state.devices.locationRequested[uid]) &&
        !isRecent(readServiceTime(location.time)),
    );
    await Promise.all(
      stale.map(async ({ uid: deviceUId }) => {
        await api.pushNotification.post({ name: 'update_location' }, null, { deviceUId });
        const currentTime = serviceNow();
        dispatch(locationRequested({ deviceUId, currentTime, profileId: Number(profileId) }));
      }),
    );
  };
}

export async function disablePanicMode(deviceUid: string): Promise<void> {
  await api.pushNotification.post({ name: 'disable_panic_mode' }, null, { deviceUId: deviceUid });
}
