/*
 * Asks the devices of one profile for a new location and then rereads the profile until the stored
 * location differs from the one at the start. The first reread comes at once, and up to three more
 * follow, 1.5 seconds apart. The fetching flag covers the whole run and is cleared on success and
 * failure alike.
 */
import { delayedCall } from '~/config/async/timers';
import { translate } from '~/config/translate';
import type { AppThunk } from '~/state/core/rootState';
import { sameValue } from '~/state/core/sameValue';
import { setLocationRequestFetching } from '~/state/devices/devicesSlice';
import { requestProfileLocationUpdate } from '~/state/devices/devicesThunks';
import { showToast, TOAST_ICON_WARNING } from '~/state/navigation/toastSlice';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { refreshProfileLocation } from '~/state/profiles/profilesThunks';

const RETRY_MS = 1_500;
const MAX_RETRIES = 3;

/** Asks a child's devices where they are, and waits a little for their answer. */
export function refreshLastLocationWithRetries(profileId: number): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const before = getProfileOrEmpty(getState(), profileId).location;
    // Reads the store anew on each call, while `before` stays as it was when the thunk began.
    const isUnchanged = () => sameValue(getProfileOrEmpty(getState(), profileId).location, before);
    dispatch(setLocationRequestFetching(profileId, true));
    try {
      await dispatch(requestProfileLocationUpdate(profileId)).catch((error: unknown) => {
        dispatch(showToast(translate('Location update failed'), TOAST_ICON_WARNING));
        // Thrown on after the toast, so the rereads are skipped and the caller still learns of the
        // failure.
        throw error;
      });
      await dispatch(refreshProfileLocation(profileId));
      // A device that answers with the same location as before uses up all the retries, about 4.5
      // seconds of waiting, and then ends without an error.
      for (let retry = 0; retry < MAX_RETRIES && isUnchanged(); retry += 1) {
        await delayedCall(RETRY_MS, () => dispatch(refreshProfileLocation(profileId)));
      }
    } finally {
      dispatch(setLocationRequestFetching(profileId, false));
    }
  };
}
