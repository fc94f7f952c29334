import { useEffect, useEffectEvent } from 'react';

/** What closes each open overlay, the topmost last. */
const layers: (() => void)[] = [];
let tellOwner = () => {};

export function hasOpenLayers(): boolean {
  return layers.length > 0;
}

/** Tells the app's frame when an overlay opens or closes. */
export function onLayersChange(listener: () => void): void {
  tellOwner = listener;
}

/** What lies within an overlay and has its own use for the key says so by `preventDefault`. */
function closeOnEscape(event: KeyboardEvent): void {
  if (event.key === 'Escape' && !event.isComposing && !event.defaultPrevented) closeTopLayer();
}

/** Lets Escape and a phone's back button close the overlay while it is open, before anything under it. */
export function useOpenLayer(isOpen: boolean, onClose: (() => void) | undefined): void {
  const close = useEffectEvent(() => onClose?.());
  useEffect(() => {
    if (!isOpen) return undefined;
    const layer = () => close();
    layers.push(layer);
    // On the window: all others have heard of the key by then. Listening twice counts once.
    window.addEventListener('keydown', closeOnEscape);
    tellOwner();
    return () => {
      layers.splice(layers.indexOf(layer), 1);
      if (layers.length === 0) window.removeEventListener('keydown', closeOnEscape);
      tellOwner();
    };
  }, [isOpen]);
}

/** Closes the topmost overlay. False when none is open. */
export function closeTopLayer(): boolean {
  const close = layers.at(-1);
  close?.();
  return close !== undefined;
}
