import { tenant } from '~/config/tenant';
import type { MapMarkerOptions, MapPosition } from '~/platform/nativeMaps';
import { readServiceTime } from '~/state/core/serviceTime';
import type { MapMarker } from '~/state/places/mapMarkers';
import { createLetterAvatar } from './letterAvatar';

const MAP_PIN_ICON_URL = `${tenant.shared.common.s3.static.url}/img/icons/map-pin.png`;
const STALE_AFTER_MINUTES = 60;
const MARKER_SIZE = 50;
const NEIGHBOUR_DISTANCE = 28;
const LETTER_COLORS = { fresh: '#00A9CA', stale: '#92E2F1' };

function getMarkerKey({ id, latitude, longitude, safetyStatus, timestamp }: MapMarker): string {
  return [id, latitude, longitude, safetyStatus, timestamp].join('-');
}

export function areSameMarkers(old: readonly MapMarker[], markers: readonly MapMarker[]): boolean {
  const oldKeys = new Set(old.map(getMarkerKey));
  return old.length === markers.length && markers.every((one) => oldKeys.has(getMarkerKey(one)));
}

function isStale({ timestamp }: MapMarker, now: number): boolean {
  return Math.trunc((now - readServiceTime(timestamp)) / 60_000) > STALE_AFTER_MINUTES;
}

/** Beside each child's picture lie its forms for the map: bright, and pale for an old position. */
function toMapPicture(pictureUrl: string, form: 'enabled' | 'disabled'): string {
  const nameStart = pictureUrl.lastIndexOf('/') + 1;
  const name = pictureUrl.slice(nameStart).replace(/\.[^.]*$/, '');
  return name ? `${pictureUrl.slice(0, nameStart)}${form}/${name}.png` : pictureUrl;
}

export function getMarkerIcon(marker: MapMarker, now = Date.now()): string {
  if (!marker.safetyStatus) return MAP_PIN_ICON_URL;
  const hasOldPosition = isStale(marker, now);
  if (marker.icon) return toMapPicture(marker.icon, hasOldPosition ? 'disabled' : 'enabled');
  const color = hasOldPosition ? LETTER_COLORS.stale : LETTER_COLORS.fresh;
  return createLetterAvatar({ letter: marker.label, color }) ?? MAP_PIN_ICON_URL;
}

export function getMarkerPosition({ latitude, longitude }: MapMarker): MapPosition {
  return { lat: Number(latitude), lng: Number(longitude) };
}

function getPlaceKey({ latitude, longitude }: MapMarker): string {
  return `${Number(latitude).toFixed(4)} ${Number(longitude).toFixed(4)}`;
}

/** How far to the side a marker is drawn, so that children at one place, as at home, all show. */
function getSideStep(marker: MapMarker, markers: readonly MapMarker[]): number {
  const neighbours = markers.filter((other) => getPlaceKey(other) === getPlaceKey(marker));
  return (neighbours.indexOf(marker) - (neighbours.length - 1) / 2) * NEIGHBOUR_DISTANCE;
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
      anchor: [center - getSideStep(marker, markers), center],
    },
  };
}
