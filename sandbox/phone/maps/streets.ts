/*
 * Paints a made-up town onto a canvas: the ground first, then parks, the river and the streets on
 * top. Everything is worked out from the camera and the numbers of the blocks, with no stored map,
 * so the same camera and size give the same picture. The grid is turned about the middle of the
 * canvas, and the camera's center is turned the other way to match.
 */
import type { Camera, Point } from './projection';

/** The side of the smallest block of houses, in parts of the world. */
const BLOCK = 1 / 2 ** 18.4;
const TURN = -0.21;
const MIN_BLOCK_PIXELS = 34;

const COLORS = { ground: '#eceef4', street: '#ffffff', park: '#cfe8e2', water: '#cdeaf3' };

/** The same number for the same block, so that the town stays as it is. */
function pick(column: number, row: number): number {
  const value = Math.sin(column * 127.1 + row * 311.7) * 43_758.5453;
  // Math.floor rounds down, so negative values also end up from 0 to below 1: -0.3 becomes 0.7.
  return value - Math.floor(value);
}

function turn({ x, y }: Point, angle: number): Point {
  const [cosine, sine] = [Math.cos(angle), Math.sin(angle)];
  return { x: x * cosine - y * sine, y: x * sine + y * cosine };
}

function drawRiver(context: CanvasRenderingContext2D, center: Point, scale: number, reach: number) {
  const wave = BLOCK * 40;
  const offset = (x: number) => Math.sin((center.x * scale + x) / (wave * scale)) * wave * 0.2;
  // One river is drawn, that of the multiple of 40 blocks nearest to the center. With the center
  // at 50 blocks, the multiple is 40 and the bed lies at 48.8, before the waves.
  const bed = (Math.round(center.y / wave) * wave + wave * 0.22 - center.y) * scale;
  context.beginPath();
  for (let x = -reach; x <= reach; x += 16) context.lineTo(x, bed + offset(x) * scale);
  context.lineWidth = BLOCK * scale * 1.3;
  context.strokeStyle = COLORS.water;
  context.stroke();
}

/** Draws a plain town with parks and a river. No such town exists, but it lies still. */
export function drawStreets(
  context: CanvasRenderingContext2D,
  { center, scale }: Camera,
  width: number,
  height: number,
): void {
  context.fillStyle = COLORS.ground;
  context.fillRect(0, 0, width, height);
  context.save();
  context.translate(width / 2, height / 2);
  context.rotate(TURN);

  // From afar only the larger streets are left.
  let block = BLOCK;
  // At a scale of 2 ** 21 a block measures about 6 pixels, so it doubles three times to about
  // 48.5. This also limits how many blocks the loops visit.
  while (block * scale < MIN_BLOCK_PIXELS) block *= 2;
  const middle = turn(center, -TURN);
  const reach = Math.hypot(width, height) / 2;
  // Half the diagonal reaches the corners however the grid is turned, and the extra step makes up
  // for rounding down to a whole column and row.
  const steps = Math.ceil(reach / (block * scale)) + 1;
  const [column, row] = [Math.floor(middle.x / block), Math.floor(middle.y / block)];
  const toPixels = (index: number, from: number) => (index * block - from) * scale;

  context.fillStyle = COLORS.park;
  for (let x = column - steps; x <= column + steps; x += 1) {
    for (let y = row - steps; y <= row + steps; y += 1) {
      if (pick(x, y) > 0.07) continue;
      const size = block * scale;
      context.fillRect(toPixels(x, middle.x), toPixels(y, middle.y), size * 2, size);
    }
  }
  drawRiver(context, middle, scale, reach);

  context.strokeStyle = COLORS.street;
  for (let step = -steps; step <= steps; step += 1) {
    for (const [index, from, isColumn] of [
      [column + step, middle.x, true],
      [row + step, middle.y, false],
    ] as const) {
      // Moves a street by at most 0.15 of a block. The shift depends on the index, not on the
      // step, so streets keep their places while the camera moves.
      const at = toPixels(index + (pick(index, isColumn ? 1 : 2) - 0.5) * 0.3, from);
      context.lineWidth = index % 4 === 0 ? 11 : 5;
      context.beginPath();
      context.moveTo(isColumn ? at : -reach, isColumn ? -reach : at);
      context.lineTo(isColumn ? at : reach, isColumn ? reach : at);
      context.stroke();
    }
  }
  context.restore();
}
