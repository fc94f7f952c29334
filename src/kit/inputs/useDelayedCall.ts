import { useCallback, useEffect, useRef } from 'react';

/** Holds at most one pending call: a new one replaces it, and leaving the screen drops it. */
export function useDelayedCall(delayMs: number) {
  const timer = useRef<number>(undefined);
  const cancel = useCallback(() => window.clearTimeout(timer.current), []);
  const schedule = useCallback(
    (call: () => void) => {
      cancel();
      timer.current = window.setTimeout(call, delayMs);
    },
    [cancel, delayMs],
  );

  useEffect(() => cancel, [cancel]);

  return { schedule, cancel };
}
