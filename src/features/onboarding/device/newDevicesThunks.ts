import { api } from '~/api/client';
import type { ProfilePayload } from '~/api/payloads/profiles';
import { getAccountId } from '~/state/account/accountSelectors';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { getDeviceById } from '~/state/devices/deviceSelectors';
import { fetchDevices } from '~/state/devices/devicesThunks';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { fetchProfilesIfAccountKnown } from '~/state/profiles/profilesThunks';

function isKnown(state: RootState, { id, device_ids }: ProfilePayload): boolean {
  const { deviceIds } = getProfileOrEmpty(state, id);
  // Something else may have brought the child's new device already, but not what it is.
  return (device_ids ?? []).every(
    (deviceId) => deviceIds.includes(deviceId) && getDeviceById(state, deviceId),
  );
}

/**
 * Sees with one request whether a child has got a device, and only then asks what it is. Otherwise the
 * answer stays out of the store, where each new list of children has their statuses asked for too.
 */
export function lookForNewDevices(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    if (!getAccountId(getState())) return;
    const profiles = await api.profiles.get();
    if (!profiles.every((profile) => isKnown(getState(), profile)))
      await dispatch(refreshDevices());
  };
}

/** Brings those too that no child has got yet. */
export function refreshDevices(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    // Signing out leads away from the steps as well.
    if (!getAccountId(getState())) return;
    await Promise.all([dispatch(fetchProfilesIfAccountKnown()), dispatch(fetchDevices())]);
  };
}
