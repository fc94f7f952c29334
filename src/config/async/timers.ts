export function wait(ms: number): Promise<void> {
  return new Promise((resolve) => setTimeout(resolve, ms));
}

/** Runs the function after a while and gives its outcome. */
export function delayedCall<T>(ms: number, run: () => T | Promise<T>): Promise<T> {
  return wait(ms).then(run);
}

/**
 * Gives a function that hands its value on no sooner than the given time after the start, so that
 * a spinner never just flickers. An error comes out as a rejection, after the same wait.
 */
export function withMinimumDelay(
  ms = 1000,
  start = performance.now(),
): <T>(value: T) => Promise<T> {
  return (value) => {
    const remaining = Math.min(ms, Math.max(0, ms - (performance.now() - start)));
    return delayedCall(remaining, () => {
      if (value instanceof Error) throw value;
      return value;
    });
  };
}

interface Debounced<Args extends readonly unknown[]> {
  (...args: Args): void;
  cancel: () => void;
}

/** Runs once, with the latest arguments, after calls have paused for the given time. */
export function debounce<Args extends readonly unknown[]>(
  run: (...args: Args) => void,
  ms: number,
): Debounced<Args> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  return Object.assign(
    (...args: Args) => {
      clearTimeout(timer);
      timer = setTimeout(() => run(...args), ms);
    },
    { cancel: () => clearTimeout(timer) },
  );
}
