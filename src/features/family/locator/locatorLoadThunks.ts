import { isBrowser } from '~/platform/platformId';
import { reportError } from '~/platform/report';
import { getEventByKey } from '~/state/activity/timeline/eventsSelectors';
import { fetchLocationEvents } from '~/state/activity/timeline/eventsThunks';
import { fetchMissedEvents } from '~/state/activity/timeline/missedEventsThunks';
import type { AppThunk } from '~/state/core/rootState';
import { getProfilesWithMobileDevices } from '~/state/devices/familyDeviceSelectors';
import { goTo } from '~/state/navigation/navigate';
import type { RouteParams } from '~/state/navigation/routingSlice';
import { fetchPlacesIfNeeded } from '~/state/places/placesThunks';
import { getProfileById, getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { fetchAllProfileRules } from '~/state/rules/loadRulesThunks';
import { FAMILY_LOCATOR_SCREEN, resolveFamilyLocatorScreen } from './locatorScreen';

/** They say who may be located. Nothing waits for them: without them, last positions show. */
export function fetchLocationRules(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const profiles = getProfilesWithMobileDevices(getState());
    await dispatch(fetchAllProfileRules(profiles)).catch(reportError);
  };
}

/** For a parent who comes back to the app. The positions come with the children themselves. */
export function catchUpWithLocator(profileId: string | undefined): AppThunk {
  return (dispatch, getState) => {
    void dispatch(fetchLocationRules());
    const profile = getProfileById(getState(), profileId);
    if (profile) void dispatch(fetchMissedEvents(profile.uid));
  };
}

/** Where the address leads instead, if it shows nothing by itself. */
function findOtherPage(params: RouteParams): string | undefined {
  if (isBrowser()) return '/familyLocator/install-app';
  const screen = resolveFamilyLocatorScreen(params);
  if (screen === FAMILY_LOCATOR_SCREEN.KidTimeline) {
    return `/familyLocator/${params['profileId']}/locations`;
  }
  if (screen) return undefined;
  reportError(new Error('No screen matches request params.'));
  return '/familyLocator';
}

/** For one moment of a child on the map, and for the places of the family. */
export function load(params: RouteParams): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const otherPage = findOtherPage(params);
    if (otherPage) {
      dispatch(goTo(otherPage, true));
      return;
    }
    const { profileId = '', eventKey } = params;
    const isEventMissing = eventKey !== undefined && !getEventByKey(getState(), eventKey);
    const { uid } = getProfileOrEmpty(getState(), profileId);
    await Promise.all([
      dispatch(fetchPlacesIfNeeded()),
      isEventMissing && uid && dispatch(fetchLocationEvents(uid)),
    ]);
  };
}
