import { isBrowser } from '~/platform/platformId';
import type { EventRecord } from '~/state/activity/timeline/eventRecord';
import type { AppThunk } from '~/state/core/rootState';
import { goTo, navigate } from '~/state/navigation/navigate';
import type { LocationRecord } from '~/state/places/location/locationRecord';
import type { ProfileRecord } from '~/state/profiles/profileRecord';

/** Everywhere that a child was lately. */
export function openProfileLocations(profileId: string | number) {
  return goTo(`/familyLocator/${profileId}/locations`);
}

/** Leaves for the maps app of the phone, or for maps on the web. */
export function openLocationInMaps(
  { latitude, longitude }: Pick<LocationRecord, 'latitude' | 'longitude'>,
  label = '',
): AppThunk {
  return (dispatch) => {
    if (latitude == null || longitude == null) return;
    dispatch(navigate()({ type: 'map:location', src: { latitude, longitude }, label }));
  };
}

/** Leaves for the maps app of the phone, or for maps on the web, with the way there. */
export function openDirections({
  latitude,
  longitude,
}: Pick<LocationRecord, 'latitude' | 'longitude'>): AppThunk {
  return (dispatch) => {
    if (latitude == null || longitude == null) return;
    dispatch(navigate()({ type: 'map:direction', src: { latitude, longitude } }));
  };
}

/** Shows one place of a child's timeline: the apps have a map for it. */
export function openEventLocation(
  { key, location }: Pick<EventRecord, 'key' | 'location'>,
  { id, name }: Pick<ProfileRecord, 'id' | 'name'>,
): AppThunk {
  return (dispatch) => {
    const map = `/familyLocator/${id}/location/${encodeURIComponent(key)}/action/fullMap`;
    dispatch(isBrowser() ? openLocationInMaps(location, name) : goTo(map));
  };
}
