import { serviceNow } from '~/config/dates/serviceClock';
import { createLetterAvatar } from '~/features/family/map/letterAvatar';
import {
  getMarkerPosition,
  getSideStep,
  MAP_PIN_ICON_URL,
  toMapPicture,
} from '~/features/family/map/markerPictures';
import type { MapMarkerOptions } from '~/platform/nativeMaps';
import { readServiceTime } from '~/state/core/serviceTime';
import type { MapMarker } from '~/state/places/map/mapMarkers';

const STALE_AFTER_MINUTES = 60;
const MARKER_SIZE = 50;
const NEIGHBOUR_DISTANCE = 28;
const LETTER_COLORS = { fresh: '#00A9CA', stale: '#92E2F1' };

function isStale({ timestamp }: MapMarker, now: number): boolean {
  return Math.trunc((now - readServiceTime(timestamp)) / 60_000) > STALE_AFTER_MINUTES;
}

export function getMarkerIcon(marker: MapMarker, now = serviceNow()): string {
  if (!marker.safetyStatus) return MAP_PIN_ICON_URL;
  const hasOldPosition = isStale(marker, now);
  if (marker.icon) return toMapPicture(marker.icon, hasOldPosition ? 'disabled' : 'enabled');
  const color = hasOldPosition ? LETTER_COLORS.stale : LETTER_COLORS.fresh;
  return createLetterAvatar(marker.label, color) ?? MAP_PIN_ICON_URL;
}

/** Hidden until the camera has all markers in view. */
export function toNativeMarker(marker: MapMarker, markers: readonly MapMarker[]): MapMarkerOptions {
  const center = MARKER_SIZE / 2;
  return {
    position: getMarkerPosition(marker),
    title: marker.title,
    isVisible: false,
    icon: {
      url: getMarkerIcon(marker),
      size: { width: MARKER_SIZE, height: MARKER_SIZE },
      anchor: [center - getSideStep(marker, markers, NEIGHBOUR_DISTANCE), center],
    },
  };
}
