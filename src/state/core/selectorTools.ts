import { createSelectorCreator, lruMemoize } from 'reselect';
import type { RootState } from './rootState';

/** A derived selector that remembers its last call: same arguments or inputs, same result. */
export const createSelector = createSelectorCreator({
  memoize: lruMemoize,
  argsMemoize: lruMemoize,
}).withTypes<RootState>();

/** The fallback of table and list selectors: one object, so that results stay identical. */
export const NO_ENTRIES: readonly never[] = Object.freeze([]);
