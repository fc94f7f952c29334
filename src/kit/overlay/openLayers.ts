import { useEffect, useEffectEvent } from 'react';

/** What closes each open overlay, the topmost last. */
const layers: (() => void)[] = [];

/** Lets a phone's back button close the overlay while it is open, before anything under it. */
export function useOpenLayer(isOpen: boolean, onClose: (() => void) | undefined): void {
  const close = useEffectEvent(() => onClose?.());
  useEffect(() => {
    if (!isOpen) return undefined;
    const layer = () => close();
    layers.push(layer);
    return () => void layers.splice(layers.indexOf(layer), 1);
  }, [isOpen]);
}

/** Closes the topmost overlay. False when none is open. */
export function closeTopLayer(): boolean {
  const close = layers.at(-1);
  close?.();
  return close !== undefined;
}
