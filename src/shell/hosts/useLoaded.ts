import { useEffect, useEffectEvent, useReducer } from 'react';
import { loadPart } from '~/shell/router/loadPart';

type Load<T> = () => Promise<T>;

const loaded = new WeakMap<Load<unknown>, unknown>();

/** What an entry of a registry loads: nothing until it has come, and from then on at once. */
export function useLoaded<T>(
  load: Load<T> | undefined,
  onFailure: (error: unknown) => void,
): { readonly value: T | undefined } {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const fail = useEffectEvent(onFailure);

  useEffect(() => {
    if (!load || loaded.has(load)) return undefined;
    let isWanted = true;
    loadPart(load).then(
      (value) => {
        loaded.set(load, value);
        if (isWanted) redraw();
      },
      (error: unknown) => {
        if (isWanted) fail(error);
      },
    );
    return () => {
      isWanted = false;
    };
  }, [load]);

  return { value: load && (loaded.get(load) as T | undefined) };
}
