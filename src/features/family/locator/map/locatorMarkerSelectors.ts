import {
  FAMILY_LOCATOR_SCREEN,
  type FamilyLocatorScreen,
} from '~/features/family/locator/locatorScreen';
import type { RootState } from '~/state/core/rootState';
import type { RouteParams } from '~/state/navigation/routingSlice';
import { getProfileMarkers } from '~/state/places/location/locationStatusSelectors';
import {
  getLocationDescription,
  hasLocationTrouble,
  isProfileLocationTrackingOff,
} from '~/state/places/location/profileLocationSelectors';
import { getMarkerSafetyStatus, type MapMarker } from '~/state/places/map/mapMarkers';
import {
  getEventMarkers,
  getEventMarkersWithoutAccuracy,
  getPlaceFormMarkers,
  getPlaceMarkersByUid,
  getProfileMapMarkers,
} from '~/state/places/map/placeMarkerSelectors';

/** An old position must not look like a child's whereabouts: its marker says why there is no newer. */
function withSafetyStatus(
  state: RootState,
  marker: MapMarker,
  profileId: string | number,
): MapMarker {
  const hasTrouble = hasLocationTrouble(state, profileId);
  const isTrackingOff = isProfileLocationTrackingOff(state, profileId);
  return {
    ...marker,
    safetyStatus: getMarkerSafetyStatus(hasTrouble, isTrackingOff),
    snippet:
      hasTrouble || isTrackingOff ? getLocationDescription(state, profileId) : marker.snippet,
  };
}

/** What the map shows. Gives a new list with each call: compare what it holds. */
export function getFamilyLocatorMarkers(
  state: RootState,
  screen: FamilyLocatorScreen,
  { profileId = '', eventKey = '', placeUid = '' }: RouteParams,
): readonly MapMarker[] {
  switch (screen) {
    case FAMILY_LOCATOR_SCREEN.ProfilesList:
      return getProfileMarkers(state).map((marker) => withSafetyStatus(state, marker, marker.id));
    case FAMILY_LOCATOR_SCREEN.KidTimeline:
      return getProfileMapMarkers(state, Number(profileId)).map((marker) =>
        withSafetyStatus(state, marker, profileId),
      );
    case FAMILY_LOCATOR_SCREEN.MaximizedMap:
      return getEventMarkers(state, profileId, eventKey);
    case FAMILY_LOCATOR_SCREEN.AddPlace: {
      // Where the child was may have no address: then the parent looks for one.
      const chosen = getPlaceFormMarkers(state);
      return chosen.length > 0
        ? chosen
        : getEventMarkersWithoutAccuracy(state, profileId, eventKey);
    }
    case FAMILY_LOCATOR_SCREEN.AddNewPlace:
      return getPlaceFormMarkers(state);
    case FAMILY_LOCATOR_SCREEN.EditPlace:
      return getPlaceMarkersByUid(state, placeUid);
  }
}
