/*
 * Turns children and places into one marker shape for the map and chooses the safety status of an
 * avatar. The converters copy coordinates as they are, so a caller that wants only valid positions
 * has to filter before or after. A child's marker starts as neutral, while a place's marker has no
 * safety status at all.
 */
import { formatLocationAddress } from '~/state/places/location/locationRecord';
import type { PlaceRecord } from '~/state/places/placeRecord';
import type { ProfileRecord } from '~/state/profiles/profileRecord';

export const MARKER_AVATAR_SAFETY_STATUS = {
  MARKER_AVATAR_SAFETY_STATUS_NEUTRAL: 'neutral',
  MARKER_AVATAR_SAFETY_STATUS_WARNING: 'warning',
  MARKER_AVATAR_SAFETY_STATUS_TRACKING_DISABLED: 'tracking-disabled',
} as const;
type MarkerSafetyStatus =
  (typeof MARKER_AVATAR_SAFETY_STATUS)[keyof typeof MARKER_AVATAR_SAFETY_STATUS];

export interface MapMarker {
  readonly latitude: number | null | undefined;
  readonly longitude: number | null | undefined;
  /**
   * The accuracy of a child's position, or the radius when the marker stands for a place.
   */
  readonly accuracy: number;
  readonly title: string;
  readonly snippet: string;
  readonly label: string;
  readonly icon: string | null;
  /**
   * A child's id is a number here and a place's uid a string, so compare with the type in mind.
   */
  readonly id: number | string;
  readonly time: string | null;
  readonly timestamp?: string | null;
  readonly safetyStatus?: MarkerSafetyStatus;
}

type MarkedProfile = Pick<ProfileRecord, 'id' | 'name' | 'pictureUrl' | 'location'>;

export function getProfileInitial(name: string): string {
  // With the u flag the dot takes a whole code point, so a name that begins with an emoji isn't
  // cut in half. An empty name has no match and gives an empty label.
  return /^./su.exec(name)?.[0] ?? '';
}

export function profileToMarker({ id, name, pictureUrl, location }: MarkedProfile): MapMarker {
  return {
    latitude: location.latitude,
    longitude: location.longitude,
    accuracy: location.accuracy,
    title: name,
    snippet: formatLocationAddress(location),
    label: getProfileInitial(name),
    icon: pictureUrl,
    id,
    time: location.time,
    timestamp: location.time,
    safetyStatus: MARKER_AVATAR_SAFETY_STATUS.MARKER_AVATAR_SAFETY_STATUS_NEUTRAL,
  };
}

export function placeToMarker(place: PlaceRecord): MapMarker {
  return {
    latitude: place.latitude,
    longitude: place.longitude,
    accuracy: place.radius,
    title: place.name,
    snippet: place.name,
    label: place.name,
    icon: '',
    id: place.uid,
    time: '',
  };
}

export function getMarkerSafetyStatus(
  hasWarning: boolean,
  isTrackingDisabled: boolean,
): MarkerSafetyStatus {
  // Disabled tracking outranks a warning: when both are true, the result is 'tracking-disabled'.
  if (isTrackingDisabled) {
    return MARKER_AVATAR_SAFETY_STATUS.MARKER_AVATAR_SAFETY_STATUS_TRACKING_DISABLED;
  }
  return hasWarning
    ? MARKER_AVATAR_SAFETY_STATUS.MARKER_AVATAR_SAFETY_STATUS_WARNING
    : MARKER_AVATAR_SAFETY_STATUS.MARKER_AVATAR_SAFETY_STATUS_NEUTRAL;
}

export function hasSafetyStatus(marker: MapMarker): boolean {
  // Each status is a non-empty string, so this is false only for a marker without one.
  return Boolean(marker.safetyStatus);
}
