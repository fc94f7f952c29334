import type { MapInsets, MapPosition } from '~/platform/nativeMaps';
import { scaleAtZoom, toWorld, type Camera, type Point } from './projection';

/** Wide enough to see the streets around a single place. */
const NO_EXTENT = 1e-9;

interface Frame {
  readonly width: number;
  readonly height: number;
  readonly insets: Required<MapInsets>;
  readonly maxZoom: number;
}

function middleOf(values: readonly number[]): number {
  return (Math.min(...values) + Math.max(...values)) / 2;
}

function extentOf(values: readonly number[]): number {
  return Math.max(...values) - Math.min(...values) + NO_EXTENT;
}

/** The camera from which all positions are seen within the insets. */
export function frameAll(positions: readonly MapPosition[], frame: Frame): Camera {
  const { width, height, insets, maxZoom } = frame;
  const points = positions.map(toWorld);
  const [xs, ys] = [points.map(({ x }) => x), points.map(({ y }) => y)];
  const room = {
    x: Math.max(40, width - insets.left - insets.right),
    y: Math.max(40, height - insets.top - insets.bottom),
  };
  const scale = Math.min(room.x / extentOf(xs), room.y / extentOf(ys), scaleAtZoom(maxZoom));
  const center: Point = {
    x: middleOf(xs) + (insets.right - insets.left) / 2 / scale,
    y: middleOf(ys) + (insets.bottom - insets.top) / 2 / scale,
  };
  return { center, scale };
}

/** Moves through the sizes evenly, as zooming looks even only so. */
export function between(from: Camera, to: Camera, part: number): Camera {
  const mix = (a: number, b: number) => a + (b - a) * part;
  return {
    center: { x: mix(from.center.x, to.center.x), y: mix(from.center.y, to.center.y) },
    scale: Math.exp(mix(Math.log(from.scale), Math.log(to.scale))),
  };
}
