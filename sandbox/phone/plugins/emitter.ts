import type { Unsubscribe } from '~/platform/plugins';

/** A list of listeners. What happens before anybody listens is told to the first who does. */
export function createEmitter<Event>() {
  const listeners = new Set<(event: Event) => void>();
  let missed: Event[] = [];

  function emit(event: Event): void {
    if (listeners.size === 0) missed.push(event);
    for (const listener of listeners) listener(event);
  }

  function on(listener: (event: Event) => void): Unsubscribe {
    listeners.add(listener);
    const held = missed;
    missed = [];
    for (const event of held) setTimeout(listener, 0, event);
    return () => void listeners.delete(listener);
  }

  return { emit, on };
}
