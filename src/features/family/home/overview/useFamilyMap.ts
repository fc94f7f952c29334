import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { startDrawing } from '~/features/family/map/mapDrawing';
import { getMarkerPosition } from '~/features/family/map/markerPictures';
import { useNativeMap } from '~/features/family/map/useNativeMap';
import type { MapMarker as NativeMarker, MapOptions, MapPosition } from '~/platform/nativeMaps';
import { isAndroid } from '~/platform/platformId';
import { reportError } from '~/platform/report';
import type { MapMarker } from '~/state/places/map/mapMarkers';
import { toNativeMarker } from './familyMarkers';

const MAP_OPTIONS: MapOptions = {
  preferences: { maxZoom: 16, padding: { top: 50, right: 35, bottom: 40, left: 35 } },
  controls: { mapToolbar: false, zoom: false },
  hiddenFeatures: ['poi.business', 'poi.place_of_worship', 'poi.attraction'],
};
/** A parent who passes through the page has left by then. */
const QUIET_MS = 500;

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
  const map = useNativeMap(box, { options: MAP_OPTIONS, delayMs: QUIET_MS });
  const [drawn, setDrawn] = useState<DrawnFamily>();
  const framed = useRef<DrawnFamily>(undefined);
  const click = useEffectEvent(onClickMapMarker);

  useEffect(() => {
    if (!map) return undefined;
    const drawing = startDrawing();
    const draw = async () => {
      const added = await Promise.all(
        markers.map(async (marker) => {
          const native = await drawing.add(map.addMarker(toNativeMarker(marker, markers)));
          native?.onClick(() => click(Number(marker.id)));
          return native ?? [];
        }),
      );
      if (drawing.isWiped()) return;
      setDrawn({ markers: added.flat(), positions: markers.map(getMarkerPosition) });
    };
    draw().catch(reportError);
    return drawing.wipe;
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
