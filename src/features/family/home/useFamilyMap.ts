import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import { delayedCall } from '~/config/async/timers';
import type {
  MapMarker as NativeMarker,
  MapOptions,
  MapPosition,
  NativeMap,
} from '~/platform/nativeMaps';
import { isAndroid } from '~/platform/platformId';
import { reportError } from '~/platform/report';
import { getPlugin } from '~/platform/shell';
import type { MapMarker } from '~/state/places/mapMarkers';
import { getMarkerPosition, toNativeMarker } from './familyMarkers';

const MAP_OPTIONS: MapOptions = {
  preferences: { maxZoom: 16, padding: { top: 50, right: 35, bottom: 40, left: 35 } },
  controls: { mapToolbar: false, zoom: false },
  hiddenFeatures: ['poi.business', 'poi.place_of_worship', 'poi.attraction'],
};
const BACKGROUND_COLOR = '#f8fafd';
/** A parent who passes through the page has left by then. */
const QUIET_MS = 500;
const CLEARING_LIMIT_MS = 2000;

function useNativeMap(box: RefObject<HTMLElement | null>): NativeMap | undefined {
  const [map, setMap] = useState<NativeMap>();

  useEffect(() => {
    const maps = getPlugin('NativeMaps');
    let created: NativeMap | undefined;
    let isOver = false;
    maps?.setBackgroundColor(BACKGROUND_COLOR);
    const timer = setTimeout(() => {
      if (!maps || !box.current) return;
      const next = maps.createMap(box.current, MAP_OPTIONS);
      created = next;
      next.onceReady(() => {
        if (!isOver) setMap(next);
      });
    }, QUIET_MS);
    return () => {
      isOver = true;
      clearTimeout(timer);
      setMap(undefined);
      created?.remove();
    };
  }, [box]);

  return map;
}

interface DrawnFamily {
  readonly markers: readonly NativeMarker[];
  readonly positions: readonly MapPosition[];
}

interface FamilyMapOptions {
  readonly markers: readonly MapMarker[];
  readonly isVisible: boolean;
  readonly onClickMapMarker: (profileId: number) => void;
}

/** Gives the place for a map that always shows the whole family. */
export function useFamilyMap({ markers, isVisible, onClickMapMarker }: FamilyMapOptions) {
  const box = useRef<HTMLDivElement>(null);
  const map = useNativeMap(box);
  const [drawn, setDrawn] = useState<DrawnFamily>();
  const framed = useRef<DrawnFamily>(undefined);
  const click = useEffectEvent(onClickMapMarker);

  useEffect(() => {
    if (!map) return undefined;
    let isOver = false;
    const draw = async () => {
      await Promise.race([map.clear(), delayedCall(CLEARING_LIMIT_MS, () => {})]);
      if (isOver) return;
      const added = await Promise.all(
        markers.map(async (marker) => {
          const native = await map.addMarker(toNativeMarker(marker, markers));
          native.onClick(() => click(Number(marker.id)));
          return native;
        }),
      );
      if (!isOver) setDrawn({ markers: added, positions: markers.map(getMarkerPosition) });
    };
    draw().catch(reportError);
    return () => {
      isOver = true;
    };
  }, [map, markers]);

  // A hidden map has no size into which the family could be fitted.
  useEffect(() => {
    if (!map || !drawn || !isVisible || framed.current === drawn) return undefined;
    const timer = setTimeout(() => {
      framed.current = drawn;
      for (const marker of drawn.markers) marker.setVisible(true);
      if (drawn.positions.length === 0) return;
      const move = { durationMs: 500, isAnimated: isAndroid(), padding: 50 };
      map.showPositions(drawn.positions, move).catch(reportError);
    }, QUIET_MS);
    return () => clearTimeout(timer);
  }, [map, drawn, isVisible]);

  return box;
}
