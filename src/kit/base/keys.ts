import type { KeyboardEvent, MouseEvent } from 'react';

export function onSpaceKey<E extends Element>(handler: (event: KeyboardEvent<E>) => void) {
  return (event: KeyboardEvent<E>): void => {
    if (event.key === ' ') handler(event);
  };
}

/** Enter and Space press a control that is not a native button; every other key, Tab above all, passes. */
export function onPressKeys<E extends Element>(handler: (event: KeyboardEvent<E>) => void) {
  return (event: KeyboardEvent<E>): void => {
    if (event.key !== 'Enter' && event.key !== ' ') return;
    event.preventDefault();
    if (!event.repeat) handler(event);
  };
}

/** A click that asks the browser for another tab or window. */
export function opensElsewhere({
  button,
  metaKey,
  ctrlKey,
  shiftKey,
  altKey,
}: MouseEvent): boolean {
  return button !== 0 || metaKey || ctrlKey || shiftKey || altKey;
}
