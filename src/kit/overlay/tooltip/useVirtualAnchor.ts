import type { VirtualElement } from '@floating-ui/react-dom';
import { useMemo, useState } from 'react';

export interface Point {
  x: number;
  y: number;
}

/** An anchor without size; it moves only to whole points, so that a missing one changes nothing. */
export function useVirtualAnchor(coords: Point | undefined): VirtualElement | undefined {
  const [point, setPoint] = useState<Point>({ x: 0, y: 0 });
  if (coords?.x && coords.y && (coords.x !== point.x || coords.y !== point.y)) {
    setPoint({ x: coords.x, y: coords.y });
  }

  const hasCoords = coords !== undefined;
  return useMemo(() => {
    if (!hasCoords) return undefined;
    return { getBoundingClientRect: () => new DOMRect(point.x, point.y, 0, 0) };
  }, [hasCoords, point]);
}
