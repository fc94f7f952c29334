import { getEventByKey, getLocationEvents } from '~/state/activity/timeline/eventsSelectors';
import type { RootState } from '~/state/core/rootState';
import { NO_ENTRIES } from '~/state/core/selectorTools';
import { formatLocationAddress, hasValidCoordinates } from '~/state/places/location/locationRecord';
import { getProfileMarkers } from '~/state/places/location/locationStatusSelectors';
import { getPlaceFormValues } from '~/state/places/placeFormSelectors';
import { getPlaceByUid } from '~/state/places/placeSelectors';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { getProfileInitial, type MapMarker, placeToMarker } from './mapMarkers';

type ProfileId = string | number;
type Markers = readonly MapMarker[];

// These give new lists with each call: compare what they hold.

/** Where a child was at one moment. Nothing while the event is still to come. */
export function getEventMarkers(state: RootState, profileId: ProfileId, eventKey: string): Markers {
  const event = getEventByKey(state, eventKey);
  if (!event || !hasValidCoordinates(event.location)) return NO_ENTRIES;
  const { name, pictureUrl } = getProfileOrEmpty(state, profileId);
  const { latitude, longitude, accuracy } = event.location;
  return [
    {
      latitude,
      longitude,
      accuracy,
      title: name,
      snippet: formatLocationAddress(event.location),
      label: getProfileInitial(name),
      icon: pictureUrl,
      id: eventKey,
      time: event.time,
      timestamp: event.time,
    },
  ];
}

function withoutAccuracy(markers: Markers): Markers {
  return markers.map((marker) => ({ ...marker, accuracy: 0 }));
}

export function getEventMarkersWithoutAccuracy(
  state: RootState,
  profileId: ProfileId,
  eventKey: string,
): Markers {
  return withoutAccuracy(getEventMarkers(state, profileId, eventKey));
}

/** Where a child is, or else was last. */
export function getProfileMapMarkers(state: RootState, profileId: number): Markers {
  const own = getProfileMarkers(state).filter(({ id }) => id === profileId);
  if (own.length > 0) return own;
  const last = getLocationEvents(state, getProfileOrEmpty(state, profileId).uid).find((event) =>
    hasValidCoordinates(event.location),
  );
  return last ? getEventMarkers(state, profileId, last.key) : NO_ENTRIES;
}

/** The address that a parent has chosen for a place, until it is saved. */
export function getPlaceFormMarkers(state: RootState): Markers {
  const { address, latitude, longitude } = getPlaceFormValues(state) ?? {};
  if (!address) return NO_ENTRIES;
  return [
    {
      latitude,
      longitude,
      accuracy: 0,
      title: address,
      snippet: '',
      label: address,
      icon: null,
      id: address,
      time: '',
    },
  ];
}

/** A place where it is, or where a parent is about to move it. */
export function getPlaceMarkersByUid(state: RootState, uid: string): Markers {
  const place = getPlaceByUid(state, uid);
  if (!place) return NO_ENTRIES;
  const [moved] = getPlaceFormMarkers(state);
  return moved ? [{ ...moved, id: uid }] : withoutAccuracy([placeToMarker(place)]);
}
