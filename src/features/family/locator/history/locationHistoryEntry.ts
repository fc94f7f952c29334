/*
 * Prepares the location history of a child on entry: it sends a browser or an unknown profile
 * elsewhere, and otherwise loads events and profile together.
 */
import { fetchLocationRules } from '~/features/family/locator/locatorLoadThunks';
import { isBrowser } from '~/platform/platformId';
import { TIMELINE_FILTER } from '~/state/activity/timeline/eventsSlice';
import { fetchEventsOnEntry } from '~/state/activity/timeline/eventsThunks';
import type { AppThunk } from '~/state/core/rootState';
import { goTo } from '~/state/navigation/navigate';
import type { RouteParams } from '~/state/navigation/routingSlice';
import { getProfileById } from '~/state/profiles/profileSelectors';
import { fetchProfile } from '~/state/profiles/profilesThunks';

/** Everywhere that a child was lately, and where it is. */
export function load({ profileId = '' }: RouteParams): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const profile = getProfileById(getState(), profileId);
    if (isBrowser() || !profile) {
      dispatch(goTo(isBrowser() ? '/' : '/familyLocator', true));
      return;
    }
    // Not awaited, so slow rules don't hold up the page; the thunk catches and reports its own
    // failures.
    void dispatch(fetchLocationRules());
    // Finishes when both are done; if either rejects, so does the load.
    await Promise.all([
      dispatch(fetchEventsOnEntry(profile.uid, TIMELINE_FILTER.Locations)),
      dispatch(fetchProfile(profile.id)),
    ]);
  };
}
