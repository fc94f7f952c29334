import { getAccountId } from '~/state/account/accountSelectors';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { getDeviceById } from '~/state/devices/deviceSelectors';
import { fetchDevices } from '~/state/devices/devicesThunks';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { fetchProfiles, fetchProfilesIfAccountKnown } from '~/state/profiles/profilesThunks';

function listDevicesInUse(state: RootState): readonly number[] {
  return getProfiles(state).flatMap(({ deviceIds }) => deviceIds);
}

/** Sees with one request whether a child has got a device, and only then asks what it is. */
export function lookForNewDevices(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const before = listDevicesInUse(getState());
    await dispatch(fetchProfilesIfAccountKnown());
    // Something else may have brought the child's new device already, but not what it is.
    const isNew = (id: number) => !before.includes(id) || !getDeviceById(getState(), id);
    if (listDevicesInUse(getState()).some(isNew)) await dispatch(fetchDevices());
  };
}

/** Brings those too that no child has got yet. */
export function refreshDevices(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    // Signing out leads away from the steps as well.
    if (!getAccountId(getState())) return;
    await Promise.all([dispatch(fetchProfiles()), dispatch(fetchDevices())]);
  };
}
