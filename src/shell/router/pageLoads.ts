import { createContext, use, useSyncExternalStore } from 'react';

/** How the `load` hooks of an address fare: those of its page and of the routes around it. */
export interface PageLoads {
  readonly subscribe: (listener: () => void) => () => void;
  readonly hasFailed: () => boolean;
  /** Runs anew what failed, and what had to do without it. */
  readonly retry: () => void;
}

const NO_LOADS: PageLoads = {
  subscribe: () => () => {},
  hasFailed: () => false,
  retry: () => {},
};

export const PageLoadsContext = createContext(NO_LOADS);

/**
 * For a page that lacks its data: it waits until `hasFailed`, then offers `retry`. While that runs,
 * the page waits again.
 */
export function usePageLoads() {
  const { subscribe, hasFailed, retry } = use(PageLoadsContext);
  return { hasFailed: useSyncExternalStore(subscribe, hasFailed), retry };
}
