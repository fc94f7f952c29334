export interface MapPosition {
  lat: number;
  lng: number;
}

export interface MapInsets {
  top?: number;
  right?: number;
  bottom?: number;
  left?: number;
}

export interface MapOptions {
  preferences?: { maxZoom?: number; padding?: MapInsets };
  controls?: { mapToolbar?: boolean; zoom?: boolean };
  /** Kinds of places that the map leaves out, such as "poi.business". */
  hiddenFeatures?: readonly string[];
}

export interface MapMarkerOptions {
  position: MapPosition;
  title?: string;
  snippet?: string;
  isVisible?: boolean;
  icon: {
    url: string;
    size: { width: number; height: number };
    anchor?: readonly [x: number, y: number];
  };
}

export interface MapCircleOptions {
  center: MapPosition;
  /** In metres. */
  radius: number;
  fillColor: string;
  strokeColor: string;
}

export interface MapObject {
  remove: () => Promise<void>;
}

export interface MapMarker extends MapObject {
  setVisible: (isVisible: boolean) => void;
  onClick: (listener: () => void) => void;
  onInfoClose: (listener: () => void) => void;
}

export interface MapCircle extends MapObject {
  setRadius: (meters: number) => void;
}

/** A map that the phone draws behind an element of the page. */
export interface NativeMap {
  onceReady: (listener: () => void) => void;
  addMarker: (options: MapMarkerOptions) => Promise<MapMarker>;
  addCircle: (options: MapCircleOptions) => Promise<MapCircle>;
  /** Brings all positions into view; settles when the camera has arrived. */
  showPositions: (
    positions: readonly MapPosition[],
    options: { durationMs: number; isAnimated: boolean; padding?: number },
  ) => Promise<void>;
  setAllGesturesEnabled: (isEnabled: boolean) => void;
  setClickable: (isClickable: boolean) => void;
  clear: () => Promise<void>;
  remove: () => void;
}

export interface NativeMaps {
  setBackgroundColor: (color: string) => void;
  createMap: (element: HTMLElement, options: MapOptions) => NativeMap;
}
