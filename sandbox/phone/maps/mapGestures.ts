/**
 * Turns pointer, wheel and double-click events on one element into pan, zoom and tap calls, while
 * the host keeps the map's state. Pan and zoom ask the host first whether gestures are enabled.
 */
interface GestureHost {
  readonly isEnabled: () => boolean;
  readonly onPan: (x: number, y: number) => void;
  readonly onZoom: (factor: number) => void;
  readonly onTap: () => void;
}

const TAP_REACH = 4;

/** A finger moves the map, the wheel and a double tap bring it closer. */
export function listenToGestures(surface: HTMLElement, host: GestureHost): void {
  let isDown = false;
  let moved = 0;

  surface.addEventListener('pointerdown', (event) => {
    isDown = true;
    moved = 0;
    surface.setPointerCapture(event.pointerId);
  });
  surface.addEventListener('pointermove', ({ movementX, movementY }) => {
    if (!isDown || !host.isEnabled()) return;
    // Adds up the whole path, so a finger that returns to where it began has still dragged.
    moved += Math.abs(movementX) + Math.abs(movementY);
    host.onPan(movementX, movementY);
  });
  surface.addEventListener('pointerup', () => {
    isDown = false;
    if (moved < TAP_REACH) host.onTap();
  });
  surface.addEventListener('pointercancel', () => {
    isDown = false;
  });
  surface.addEventListener('dblclick', () => {
    if (host.isEnabled()) host.onZoom(2);
  });
  surface.addEventListener(
    'wheel',
    (event) => {
      if (!host.isEnabled()) return;
      event.preventDefault();
      // Opposite turns cancel out: a deltaY of -100 gives about 1.28, and 100 about 0.78.
      host.onZoom(Math.exp(-event.deltaY / 400));
    },
    { passive: false },
  );
}
