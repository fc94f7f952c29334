import { useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  FAMILY_LOCATOR_SCREEN,
  type FamilyLocatorScreen,
} from '~/features/family/locator/locatorScreen';
import { startDrawing } from '~/features/family/map/mapDrawing';
import { getMarkerPosition } from '~/features/family/map/markerPictures';
import { useNativeMap } from '~/features/family/map/useNativeMap';
import type { MapCircle, MapOptions, NativeMap } from '~/platform/nativeMaps';
import { isAndroid } from '~/platform/platformId';
import { reportError } from '~/platform/report';
import type { MapMarker } from '~/state/places/map/mapMarkers';
import { getShownArea, toAccuracyCircle, toCircle, toLocatorMarker } from './locatorMarkers';

/** The sheet lies over the lower edge of the map. */
const MAP_OPTIONS: MapOptions = {
  preferences: { maxZoom: 16, padding: { top: 90, right: 50, bottom: 64, left: 50 } },
  controls: { mapToolbar: false },
};
const CAMERA_MS = 300;

/** Draws around the place that is being added or changed how far it reaches. */
function usePlaceCircle(
  map: NativeMap | undefined,
  place: MapMarker | undefined,
  radius: number,
): void {
  const circle = useRef<MapCircle>(undefined);
  const addCircle = useEffectEvent((to: NativeMap, center: MapMarker) =>
    to.addCircle(toCircle(getMarkerPosition(center), radius)),
  );
  const setRadius = useEffectEvent(() => circle.current?.setRadius(radius));

  useEffect(() => {
    if (!map || !place) return undefined;
    const drawing = startDrawing();
    const draw = async () => {
      const added = await drawing.add(addCircle(map, place));
      if (!added) return;
      circle.current = added;
      // It may have been changed while the phone was drawing.
      setRadius();
    };
    draw().catch(reportError);
    return () => {
      circle.current = undefined;
      drawing.wipe();
    };
  }, [map, place]);

  useEffect(() => {
    setRadius();
  }, [radius]);
}

interface LocatorMapOptions {
  readonly screen: FamilyLocatorScreen;
  /** Drawn anew whenever the list is another one. */
  readonly markers: readonly MapMarker[];
  /** In metres, of the place that is being added or changed. */
  readonly placeRadius: number | undefined;
  readonly isUsingFeet: boolean;
}

/** Gives the element for the map, whether the phone shows it, and the marker that was pressed last. */
export function useLocatorMap({ screen, markers, placeRadius, isUsingFeet }: LocatorMapOptions) {
  const box = useRef<HTMLDivElement>(null);
  const map = useNativeMap(box, { options: MAP_OPTIONS });
  const [pressedMarker, setPressedMarker] = useState<MapMarker>();

  useEffect(() => {
    if (!map || markers.length === 0) return undefined;
    const drawing = startDrawing();
    const drawMarker = async (marker: MapMarker) => {
      const options = toLocatorMarker(marker, markers, isUsingFeet);
      const native = await drawing.add(map.addMarker(options));
      native?.onClick(() => setPressedMarker(marker));
      native?.onInfoClose(() =>
        setPressedMarker((pressed) => (pressed === marker ? undefined : pressed)),
      );
    };
    const circles = markers.flatMap((marker) => toAccuracyCircle(marker) ?? []);
    Promise.all([
      ...markers.map(drawMarker),
      ...circles.map((circle) => drawing.add(map.addCircle(circle))),
    ]).catch(reportError);
    return () => {
      setPressedMarker(undefined);
      drawing.wipe();
    };
  }, [map, markers, isUsingFeet]);

  // Each screen gives the map another height.
  useEffect(() => {
    if (!map || markers.length === 0) return;
    const move = { durationMs: CAMERA_MS, isAnimated: isAndroid() };
    map.showPositions(markers.flatMap(getShownArea), move).catch(reportError);
  }, [map, markers, screen]);

  // The position of an event is what it is: there is nothing to look for around it.
  const isFixed = screen === FAMILY_LOCATOR_SCREEN.AddPlace;
  useEffect(() => {
    map?.setAllGesturesEnabled(!isFixed);
    map?.setClickable(!isFixed);
  }, [map, isFixed]);

  usePlaceCircle(map, placeRadius === undefined ? undefined : markers[0], placeRadius ?? 0);
  return { box, isReady: map !== undefined, pressedMarker };
}
