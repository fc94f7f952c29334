import { configureStore } from '@reduxjs/toolkit';
import type { EnhancedStore, Middleware, UnknownAction } from '@reduxjs/toolkit';
import { rootReducer } from './rootReducer';
import { ownThunksMiddleware } from './ownThunks';
import type { AppDispatch, RootState } from './rootState';

export type AppStore = Omit<EnhancedStore<RootState, UnknownAction>, 'dispatch'> & {
  readonly dispatch: AppDispatch;
};

interface StoreOptions {
  /** After the thunks, in this order. */
  readonly middleware?: readonly Middleware[];
  readonly hasDevTools?: boolean;
}

export function createAppStore({
  middleware = [],
  hasDevTools = false,
}: StoreOptions = {}): AppStore {
  return configureStore({
    reducer: rootReducer,
    devTools: hasDevTools,
    middleware: (getDefaultMiddleware) =>
      getDefaultMiddleware({
        thunk: false,
        actionCreatorCheck: false,
        immutableCheck: false,
        serializableCheck: false,
      }).concat([ownThunksMiddleware, ...middleware]),
  });
}
