// A font fills by direction: a hole must run against the contour around it.
// Shapes cut from each other don't care for that, so their contours are turned here.

const STEPS = 8;

function pointOn(from, points, t) {
  let level = [from, ...points];
  while (level.length > 1) {
    level = level
      .slice(1)
      .map(([x, y], i) => [
        level[i][0] + t * (x - level[i][0]),
        level[i][1] + t * (y - level[i][1]),
      ]);
  }
  return level[0];
}

function toPolygon({ start, segments }) {
  const polygon = [];
  let from = start;
  for (const points of segments) {
    for (let step = 1; step <= STEPS; step += 1) {
      polygon.push(pointOn(from, points, step / STEPS));
    }
    from = points.at(-1);
  }
  return polygon;
}

const edgesOf = (polygon) => polygon.map((point, i) => [polygon.at(i - 1), point]);

function signedArea(polygon) {
  return edgesOf(polygon).reduce((sum, [[x0, y0], [x1, y1]]) => sum + x0 * y1 - x1 * y0, 0);
}

function isInside([x, y], polygon) {
  const crossed = edgesOf(polygon).filter(
    ([[x0, y0], [x1, y1]]) => y0 > y !== y1 > y && x < x0 + ((y - y0) / (y1 - y0)) * (x1 - x0),
  );
  return crossed.length % 2 === 1;
}

function reverse({ start, segments }) {
  const ends = [start, ...segments.map((points) => points.at(-1))];
  return {
    start: ends.at(-1),
    segments: segments.map((points, i) => [...points.slice(0, -1).reverse(), ends[i]]).reverse(),
  };
}

export function orientContours(contours) {
  const polygons = contours.map(toPolygon);
  return contours.map((contour, i) => {
    const around = polygons.filter((other, j) => j !== i && isInside(polygons[i][0], other));
    const isHole = around.length % 2 === 1;
    return signedArea(polygons[i]) > 0 === isHole ? contour : reverse(contour);
  });
}
