import { tenant } from '~/config/tenant';
import type { MapPosition } from '~/platform/nativeMaps';
import type { MapMarker } from '~/state/places/map/mapMarkers';

export const MAP_PIN_ICON_URL = `${tenant.shared.common.s3.static.url}/img/icons/map-pin.png`;

/**
 * Beside each child's picture lie its forms for maps: on a pin, or in a ring that is bright, or pale
 * for an old position.
 */
export function toMapPicture(pictureUrl: string, form: 'markers' | 'enabled' | 'disabled'): string {
  const nameStart = pictureUrl.lastIndexOf('/') + 1;
  const name = pictureUrl.slice(nameStart).replace(/\.[^.]*$/, '');
  return name ? `${pictureUrl.slice(0, nameStart)}${form}/${name}.png` : pictureUrl;
}

export function getMarkerPosition({ latitude, longitude }: MapMarker): MapPosition {
  return { lat: Number(latitude), lng: Number(longitude) };
}

function getPlaceKey({ latitude, longitude }: MapMarker): string {
  return `${Number(latitude).toFixed(4)} ${Number(longitude).toFixed(4)}`;
}

/** How far to the side a marker is drawn, so that children at one place, as at home, all show. */
export function getSideStep(
  marker: MapMarker,
  markers: readonly MapMarker[],
  distance: number,
): number {
  const neighbours = markers.filter((other) => getPlaceKey(other) === getPlaceKey(marker));
  return (neighbours.indexOf(marker) - (neighbours.length - 1) / 2) * distance;
}
