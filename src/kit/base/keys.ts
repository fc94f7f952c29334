import type { KeyboardEvent } from 'react';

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
