/*
 * Fetches the account, the profiles and the devices one after another, and keeps the state
 * informed from the request to the outcome.
 */
import { wait } from '~/config/async/timers';
import { toError } from '~/config/values';
import { fetchAccount } from '~/state/account/accountThunks';
import type { AppThunk } from '~/state/core/rootState';
import { fetchDevices } from '~/state/devices/devicesThunks';
import { fetchProfiles } from '~/state/profiles/profilesThunks';
import { reloadFailed, reloadReceived, reloadRequested } from '~/state/session/appSlice';

/** Long enough to be seen. */
const SHORTEST_MS = 1000;

function loadFamily(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    await dispatch(fetchAccount());
    await dispatch(fetchProfiles());
    // Devices that fail to load do not fail the reload; the account and the profiles do.
    await dispatch(fetchDevices()).catch(() => {});
  };
}

/** Loads anew what the family's home shows, when the parent pulls it down. */
export function reloadAppData(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch(reloadRequested());
    // Waits for both, even when loading fails: 300 ms of loading still takes 1000 ms, 2500 ms
    // stays 2500.
    const [loaded] = await Promise.allSettled([dispatch(loadFamily()), wait(SHORTEST_MS)]);
    dispatch(reloadReceived());
    if (loaded.status === 'fulfilled') return;
    dispatch(reloadFailed(toError(loaded.reason).message));
    // The failure is in the state by now; the caller gets it as well.
    throw loaded.reason;
  };
}
