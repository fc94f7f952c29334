interface OncePromise<T> {
  (): Promise<T>;
  /** Forgets the outcome, also of a call still under way. */
  invalidate: () => void;
}

/** Callers share one call and its success; after a failure, the next caller tries again. */
export function oncePromise<T>(run: () => Promise<T>): OncePromise<T> {
  let shared: Promise<T> | undefined;

  function call(): Promise<T> {
    if (shared) return shared;
    const started = run();
    shared = started;
    started.catch(() => {
      if (shared === started) shared = undefined;
    });
    return started;
  }

  return Object.assign(call, {
    invalidate: () => {
      shared = undefined;
    },
  });
}

interface InFlightRegistry<Key> {
  has: (key: Key) => boolean;
  /** Those of the keys that nothing is under way for. */
  pending: (keys: readonly Key[]) => Key[];
  /** What is under way for the keys. */
  inFlight: (keys: readonly Key[]) => Promise<unknown>[];
  register: (key: Key, promise: Promise<unknown>) => void;
  reset: () => void;
}

export function createInFlightRegistry<Key>(): InFlightRegistry<Key> {
  const promises = new Map<Key, Promise<unknown>>();

  return {
    has: (key) => promises.has(key),
    pending: (keys) => keys.filter((key) => !promises.has(key)),
    inFlight: (keys) => keys.flatMap((key) => promises.get(key) ?? []),
    register(key, promise) {
      const forget = () => {
        if (promises.get(key) === promise) promises.delete(key);
      };
      promises.set(key, promise);
      promise.then(forget, forget);
    },
    reset: () => promises.clear(),
  };
}
