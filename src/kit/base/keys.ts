import type { KeyboardEvent } from 'react';

export function onSpaceKey<E extends Element>(handler: (event: KeyboardEvent<E>) => void) {
  return (event: KeyboardEvent<E>): void => {
    if (event.key === ' ') handler(event);
  };
}
