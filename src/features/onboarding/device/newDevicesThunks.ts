import { getAccountId } from '~/state/account/accountSelectors';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { fetchDevices } from '~/state/devices/devicesThunks';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { fetchProfiles, fetchProfilesIfAccountKnown } from '~/state/profiles/profilesThunks';

function listDevicesInUse(state: RootState): string {
  return getProfiles(state)
    .flatMap(({ deviceIds }) => deviceIds)
    .join();
}

/** Sees with one request whether a child has got a device, and only then asks what it is. */
export function lookForNewDevices(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const before = listDevicesInUse(getState());
    await dispatch(fetchProfilesIfAccountKnown());
    if (listDevicesInUse(getState()) !== before) await dispatch(fetchDevices());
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
