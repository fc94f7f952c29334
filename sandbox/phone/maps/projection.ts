import type { MapPosition } from '~/platform/nativeMaps';

export interface Point {
  readonly x: number;
  readonly y: number;
}

export interface Camera {
  readonly center: Point;
  /** Pixels for each unit of the world. */
  readonly scale: number;
}

const TILE = 256;
const EARTH_METERS = 40_075_016.686;

export function scaleAtZoom(zoom: number): number {
  return TILE * 2 ** zoom;
}

/** The usual flat picture of the world, in which it is one unit wide and high. */
export function toWorld({ lat, lng }: MapPosition): Point {
  const sine = Math.sin((lat * Math.PI) / 180);
  return {
    x: lng / 360 + 0.5,
    y: 0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI),
  };
}

export function metersToWorld(meters: number, { lat }: MapPosition): number {
  return meters / (EARTH_METERS * Math.cos((lat * Math.PI) / 180));
}
