/**
 * Stores event listeners by type and, separately, a bounded queue of events in order of arrival. A
 * type stays listed only while it has a listener, so the list of types shows what is wanted now.
 */
export type EventListener = (payload: unknown) => void;

/** Who wants which of the other side's events. */
export class ListenerRegistry {
  readonly #listeners = new Map<string, Set<EventListener>>();

  get types(): readonly string[] {
    return [...this.#listeners.keys()];
  }

  add(type: string, listener: EventListener): void {
    const listeners = this.#listeners.get(type) ?? new Set();
    this.#listeners.set(type, listeners.add(listener));
  }

  remove(type: string, listener: EventListener): void {
    const listeners = this.#listeners.get(type);
    listeners?.delete(listener);
    if (listeners?.size === 0) this.#listeners.delete(type);
  }

  call(type: string, payload: unknown, onFailure: (failure: unknown) => void): void {
    // Runs over a copy: a listener added during the call waits for the next event, and one removed
    // during it is still called.
    for (const listener of Array.from(this.#listeners.get(type) ?? [])) {
      try {
        listener(payload);
      } catch (failure) {
        onFailure(failure);
      }
    }
  }
}

interface QueuedEvent {
  readonly type: string;
  readonly payload: unknown;
}

/** Events from before the first connection. The oldest give way. */
export class EventQueue {
  readonly #limit: number;
  #events: QueuedEvent[] = [];

  constructor(limit: number) {
    this.#limit = limit;
  }

  /** Gives false when an older event was lost for it. */
  add(event: QueuedEvent): boolean {
    this.#events.push(event);
    // With a limit of 2, a third event pushes out the first and gives false.
    if (this.#events.length <= this.#limit) return true;
    this.#events.shift();
    return false;
  }

  takeAll(): readonly QueuedEvent[] {
    const events = this.#events;
    this.#events = [];
    return events;
  }
}
