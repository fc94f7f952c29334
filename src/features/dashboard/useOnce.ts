import { useRef } from 'react';

/** Lets only the first press through: a modal that closes is still there for a second one. */
export function useOnce<Args extends readonly unknown[]>(act: (...args: Args) => void) {
  const isDone = useRef(false);
  return (...args: Args): void => {
    if (isDone.current) return;
    isDone.current = true;
    act(...args);
  };
}
