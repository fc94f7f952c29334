import { createSelectorCreator, lruMemoize } from 'reselect';
import type { RootState } from './rootState';

/** A derived selector that remembers its last call: same arguments or inputs, same result. */
export const createSelector = createSelectorCreator({
  memoize: lruMemoize,
  argsMemoize: lruMemoize,
}).withTypes<RootState>();

/** Answers the fallback when the selector cannot be evaluated, as on a missing record. */
export function safeSelector<A extends unknown[], R>(
  select: (state: RootState, ...args: A) => R,
): (state: RootState, ...args: A) => R | undefined;
export function safeSelector<A extends unknown[], R, F>(
  select: (state: RootState, ...args: A) => R,
  fallback: F,
): (state: RootState, ...args: A) => R | F;
export function safeSelector<A extends unknown[], R, F>(
  select: (state: RootState, ...args: A) => R,
  fallback?: F,
) {
  return (state: RootState, ...args: A) => {
    try {
      return select(state, ...args);
    } catch {
      return fallback;
    }
  };
}

/** Reads one field of a value that may be missing. */
export function propGetter<K extends string>(key: K) {
  return <T extends { readonly [name in K]?: unknown }>(value: T | null | undefined) =>
    value?.[key] as T[K] | undefined;
}

/** The fallback of table and list selectors: one object, so that results stay identical. */
export const NO_ENTRIES: readonly never[] = Object.freeze([]);
