import {
  getMarkerPosition,
  getSideStep,
  MAP_PIN_ICON_URL,
  toMapPicture,
} from '~/features/family/map/markerPictures';
import type { MapCircleOptions, MapMarkerOptions, MapPosition } from '~/platform/nativeMaps';
import { formatLocationAccuracy } from '~/state/places/distance';
import {
  hasSafetyStatus,
  MARKER_AVATAR_SAFETY_STATUS,
  type MapMarker,
} from '~/state/places/map/mapMarkers';
import { createLetterPin } from './letterPin';

const { MARKER_AVATAR_SAFETY_STATUS_NEUTRAL } = MARKER_AVATAR_SAFETY_STATUS;
const CHILD_SIZE = 80;
const PIN_SIZE = 40;
const RING_SIZE = 60;
const NEIGHBOUR_DISTANCE = 44;
/** Closer than this, a position is as good as exact. */
const EXACT_METRES = 30;
const MAX_SHOWN_METRES = 10_000;
const METRES_PER_DEGREE = 111_320;

type Icon = MapMarkerOptions['icon'];

/** The tip of a pin stands on the position; the pale ring for an old one has it in its middle. */
function getChildIcon(marker: MapMarker, markers: readonly MapMarker[]): Icon {
  const step = getSideStep(marker, markers, NEIGHBOUR_DISTANCE);
  const toIcon = (url: string, side: number, top: number): Icon => ({
    url,
    size: { width: side, height: side },
    anchor: [side / 2 - step, top],
  });
  const isOld = marker.safetyStatus !== MARKER_AVATAR_SAFETY_STATUS_NEUTRAL;
  if (marker.icon && isOld) {
    return toIcon(toMapPicture(marker.icon, 'disabled'), RING_SIZE, RING_SIZE / 2);
  }
  const url = marker.icon
    ? toMapPicture(marker.icon, 'markers')
    : (createLetterPin(marker.label, isOld) ?? MAP_PIN_ICON_URL);
  return toIcon(url, CHILD_SIZE, CHILD_SIZE);
}

export function toLocatorMarker(
  marker: MapMarker,
  markers: readonly MapMarker[],
  isUsingFeet: boolean,
): MapMarkerOptions {
  const accuracy = marker.accuracy > 0 && formatLocationAccuracy(marker, isUsingFeet);
  return {
    position: getMarkerPosition(marker),
    title: accuracy ? `${marker.title} - ${accuracy}` : marker.title,
    snippet: marker.snippet,
    icon: hasSafetyStatus(marker)
      ? getChildIcon(marker, markers)
      : { url: MAP_PIN_ICON_URL, size: { width: PIN_SIZE, height: PIN_SIZE } },
  };
}

export function toCircle(center: MapPosition, radius: number): MapCircleOptions {
  return {
    center,
    radius,
    fillColor: 'rgba(42, 171, 203, 0.18)',
    strokeColor: 'rgba(42, 171, 203, 0)',
  };
}

/** A rough position is shown with all around it where the child may be, as long as streets show. */
export function getShownArea(marker: MapMarker): readonly MapPosition[] {
  const center = getMarkerPosition(marker);
  if (marker.accuracy <= EXACT_METRES) return [center];
  const north = Math.min(marker.accuracy, MAX_SHOWN_METRES) / METRES_PER_DEGREE;
  const east = north / Math.cos((center.lat * Math.PI) / 180);
  return [-1, 1].map((side) => ({
    lat: center.lat + side * north,
    lng: center.lng + side * east,
  }));
}

/** Where a child may be, when the position is only a rough one. */
export function toAccuracyCircle(marker: MapMarker): MapCircleOptions | undefined {
  return marker.accuracy > EXACT_METRES
    ? toCircle(getMarkerPosition(marker), marker.accuracy)
    : undefined;
}
