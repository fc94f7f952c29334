// Turns SVG drawings into plain outlines, the only thing a font can hold.
// In a drawing, black adds and white cuts out, whether it is filled or stroked.
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { orientContours } from './winding.mjs';

const require = createRequire(import.meta.url);
const PathKit = await require('pathkit-wasm/bin/pathkit.js')({
  wasmBinary: readFileSync(require.resolve('pathkit-wasm/bin/pathkit.wasm')),
});

const ROUND = { cap: PathKit.StrokeCap.ROUND, join: PathKit.StrokeJoin.ROUND };

function attributesOf(tag) {
  return Object.fromEntries([...tag.matchAll(/([\w-]+)="([^"]*)"/g)].map((m) => [m[1], m[2]]));
}

/** Reads "translate(x y) scale(s)", the only transform that the drawings use. */
function place(path, transform) {
  const match = /^translate\(([\d.-]+) ([\d.-]+)\)(?: scale\(([\d.]+)\))?$/.exec(transform);
  if (!match) throw new Error(`Unknown transform: ${transform}`);
  const [x, y, scale] = [Number(match[1]), Number(match[2]), Number(match[3] ?? 1)];
  return path.transform(scale, 0, x, 0, scale, y, 0, 0, 1);
}

/** Draws one path element onto the shape so far: first its fill, then its stroke. */
function drawOnto(shape, { d, fill = 'none', stroke = 'none', transform, ...rest }) {
  for (const [paint, isStroke] of [
    [fill, false],
    [stroke, true],
  ]) {
    if (paint === 'none') continue;
    const path = PathKit.FromSVGString(d);
    if (isStroke) path.stroke({ ...ROUND, width: Number(rest['stroke-width'] ?? 16) });
    if (transform) place(path, transform);
    shape.op(path, paint === '#fff' ? PathKit.PathOp.DIFFERENCE : PathKit.PathOp.UNION);
  }
}

/** `simple` drawings are one filled outline already and keep their points as they are. */
function shapeOf(svg, simple) {
  const shape = PathKit.NewPath();
  for (const [tag] of svg.matchAll(/<path[^>]*>/g)) {
    const attributes = attributesOf(tag);
    if (simple) shape.addPath(PathKit.FromSVGString(attributes.d));
    else drawOnto(shape, attributes);
  }
  return shape;
}

/** An arc kept as a conic becomes the cubic that lies closest to it. */
function conicToCubic([x0, y0], [x1, y1, x2, y2, weight]) {
  const pull = (4 * weight) / (3 * (1 + weight));
  return [
    [x0 + pull * (x1 - x0), y0 + pull * (y1 - y0)],
    [x2 + pull * (x1 - x2), y2 + pull * (y1 - y2)],
    [x2, y2],
  ];
}

/** Contours as a start and segments of one (line), two (quadratic) or three (cubic) points. */
function contoursOf(shape) {
  const contours = [];
  let last;
  for (const [verb, ...numbers] of shape.toCmds()) {
    if (verb === PathKit.CLOSE_VERB) continue;
    const points =
      verb === PathKit.CONIC_VERB
        ? conicToCubic(last, numbers)
        : numbers.flatMap((x, i) => (i % 2 === 0 ? [[x, numbers[i + 1]]] : []));
    if (verb === PathKit.MOVE_VERB) contours.push({ start: points[0], segments: [] });
    else contours.at(-1).segments.push(points);
    last = points.at(-1);
  }
  return contours.filter(({ segments }) => segments.length > 0);
}

function toPathData(contours, project) {
  const write = (points) =>
    points
      .flatMap(project)
      .map((n) => Number(n.toFixed(1)))
      .join(' ');
  return contours
    .map(({ start, segments }) => {
      const drawn = segments.map((points) => ' LQC'[points.length] + write(points));
      return `M${write([start])}${drawn.join('')}Z`;
    })
    .join('');
}

/**
 * The outline of an SVG as path data, fitted into a square `em` with y pointing up.
 * `reach` is the part of the square that the longer side of the view box takes.
 */
export function outlineOf(svg, { em, simple, reach = 1 }) {
  const [, width, height] = /viewBox="0 0 ([\d.]+) ([\d.]+)"/.exec(svg).map(Number);
  const scale = (em * reach) / Math.max(width, height);
  const left = (em - width * scale) / 2;
  const top = (em - height * scale) / 2;
  const contours = contoursOf(shapeOf(svg, simple));
  return toPathData(simple ? contours : orientContours(contours), ([x, y]) => [
    left + x * scale,
    em - top - y * scale,
  ]);
}
