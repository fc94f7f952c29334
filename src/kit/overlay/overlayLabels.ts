interface OverlayLabels {
  close: string;
  back: string;
}

let readLabels = (): OverlayLabels => ({ close: 'close', back: 'back' });

/** The overlays' own buttons show only an icon; the app hands in their names once, at start-up. */
export function setOverlayLabels(read: () => OverlayLabels): void {
  readLabels = read;
}

export function overlayLabels(): OverlayLabels {
  return readLabels();
}
