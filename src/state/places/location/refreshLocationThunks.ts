/*
 * Asks the children's devices for a new position, reads the profiles until it has come or the
 * retries are used up, and tells the parent the result in a toast. The refresh of one child is the
 * common step, and refreshWithToast wraps it for a single child or for the whole family. Progress
 * is shared through a fetching flag in the store, kept for each child.
 */
import { delayedCall } from '~/config/async/timers';
import { translate } from '~/config/translate';
import { fetchLocationEvents } from '~/state/activity/timeline/eventsThunks';
import type { AppThunk } from '~/state/core/rootState';
import { sameValue } from '~/state/core/sameValue';
import { requestProfileLocationUpdate } from '~/state/devices/deviceCommandsThunks';
import { setLocationRequestFetching } from '~/state/devices/devicesSlice';
import { getProfilesWithMobileDevices } from '~/state/devices/familyDeviceSelectors';
import { getRouteParams } from '~/state/navigation/routingSelectors';
import {
  showToast,
  TOAST_ICON_TICK,
  TOAST_ICON_WARNING,
} from '~/state/navigation/toasts/toastSlice';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { refreshProfileLocation } from '~/state/profiles/profilesThunks';

const RETRY_MS = 1_500;
const MAX_RETRIES = 3;

/** Asks a child's devices where they are, and waits a little for their answer. */
export function refreshLastLocationWithRetries(profileId: number): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    // Must be taken before the request goes out. Taken later, it could already be the new
    // position, and the loop would wait for yet another change.
    const before = getProfileOrEmpty(getState(), profileId).location;
    // Calls getState each time, since every read of the profile can put a new location in the
    // store.
    const isUnchanged = () => sameValue(getProfileOrEmpty(getState(), profileId).location, before);
    dispatch(setLocationRequestFetching(profileId, true));
    try {
      await dispatch(requestProfileLocationUpdate(profileId));
      await dispatch(refreshProfileLocation(profileId));
      // The read above comes first, so a silent device costs four reads. Running out of retries is
      // no failure: the promise resolves, and the parent is told of an update.
      for (let retry = 0; retry < MAX_RETRIES && isUnchanged(); retry += 1) {
        await delayedCall(RETRY_MS, () => dispatch(refreshProfileLocation(profileId)));
      }
    } finally {
      // Runs after a rejection too, or the child would seem to be fetching for good.
      dispatch(setLocationRequestFetching(profileId, false));
    }
  };
}

export function showLocationUpdateFailure() {
  return showToast(translate('Location update failed'), TOAST_ICON_WARNING);
}

/** Ends with the parent told how it went, and never rejects. */
function refreshWithToast(
  refresh: AppThunk<Promise<unknown>>,
  profileId?: number,
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const tell = (toast: ReturnType<typeof showToast>) => {
      // On the page of another child it would be taken for news of that one.
      const { profileId: shownId = profileId } = getRouteParams(getState());
      if (profileId === undefined || Number(shownId) === profileId) dispatch(toast);
    };
    try {
      await dispatch(refresh);
      tell(showToast(translate('Locations updated'), TOAST_ICON_TICK));
    } catch {
      tell(showLocationUpdateFailure());
    }
  };
}

/** The position and the history of a child. */
export function refreshProfileLocations(profileId: number): AppThunk<Promise<void>> {
  return refreshWithToast(async (dispatch, getState) => {
    // One after the other, so a failed position request skips the history and leads to the failure
    // toast.
    await dispatch(refreshLastLocationWithRetries(profileId));
    await dispatch(fetchLocationEvents(getProfileOrEmpty(getState(), profileId).uid));
  }, profileId);
}

/** One child whose devices don't answer keeps no other from being found. */
export function refreshAllProfilesLocations(): AppThunk<Promise<void>> {
  return refreshWithToast(async (dispatch, getState) => {
    const refreshes = getProfilesWithMobileDevices(getState()).map(({ id }) =>
      dispatch(refreshLastLocationWithRetries(id)),
    );
    // Waits for every child, whatever the outcome. Promise.all alone would reject at the first
    // failure and let the toast appear while others are still being asked.
    await Promise.allSettled(refreshes);
    // All have settled by now, so this only rejects if one of them failed, which brings up the
    // failure toast.
    await Promise.all(refreshes);
  });
}
