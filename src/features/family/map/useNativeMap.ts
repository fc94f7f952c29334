import { type RefObject, useEffect, useState } from 'react';
import type { MapOptions, NativeMap } from '~/platform/nativeMaps';
import { getPlugin } from '~/platform/shell';

const BACKGROUND_COLOR = '#f8fafd';

interface NativeMapOptions {
  /** These have to stay the same. */
  readonly options: MapOptions;
  /** For how long the element has to be there before the phone starts to draw. */
  readonly delayMs?: number;
}

/** The phone's own map in an element of the page, once it is ready. A browser has none. */
export function useNativeMap(
  box: RefObject<HTMLElement | null>,
  { options, delayMs = 0 }: NativeMapOptions,
): NativeMap | undefined {
  const [map, setMap] = useState<NativeMap>();

  useEffect(() => {
    const maps = getPlugin('NativeMaps');
    let created: NativeMap | undefined;
    let isOver = false;
    maps?.setBackgroundColor(BACKGROUND_COLOR);
    const timer = setTimeout(() => {
      if (!maps || !box.current) return;
      const next = maps.createMap(box.current, options);
      created = next;
      next.onceReady(() => {
        if (!isOver) setMap(next);
      });
    }, delayMs);
    return () => {
      isOver = true;
      clearTimeout(timer);
      setMap(undefined);
      created?.remove();
    };
  }, [box, options, delayMs]);

  return map;
}
