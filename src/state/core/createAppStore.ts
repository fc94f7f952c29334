import { type AppStore, type StoreOptions, addSlices, createGrowingStore } from './growingStore';
import { restReducers } from './restReducers';

/** The whole store at once, for tests and the sandbox. */
export function createAppStore(options?: StoreOptions): AppStore {
  const store = createGrowingStore(options);
  addSlices(store, restReducers);
  return store;
}
