import { combineReducers, configureStore } from '@reduxjs/toolkit';
import type { EnhancedStore, Middleware, Reducer, UnknownAction } from '@reduxjs/toolkit';
import { clearState } from './clearState';
import { firstReducers } from './firstReducers';
import type { Flow } from './flow';
import { ownThunksMiddleware } from './ownThunks';
import type { restReducers } from './restReducers';
import type { AppDispatch, RootState } from './rootState';

export type AppStore = Omit<EnhancedStore<RootState, UnknownAction>, 'dispatch'> & {
  readonly dispatch: AppDispatch;
};

export interface StoreOptions {
  /** After the thunks, in this order. */
  readonly middleware?: readonly Middleware[];
  readonly hasDevTools?: boolean;
}

type SliceReducers = { readonly [Name in keyof RootState]: Reducer<RootState[Name]> };

function combineSlices(reducers: Partial<SliceReducers>): Reducer<RootState> {
  const reduce = combineReducers(reducers as SliceReducers);
  return (state, action) => reduce(clearState.match(action) ? action.payload : state, action);
}

/** A store of the slices that the first screen reads. The rest joins them when its code is there. */
export function createGrowingStore({
  middleware = [],
  hasDevTools = false,
}: StoreOptions = {}): AppStore {
  return configureStore({
    reducer: combineSlices(firstReducers),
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

/** Adds the slices as they would stand had they been there for the actions that they missed. */
export function addSlices(
  store: AppStore,
  reducers: typeof restReducers,
  missed: readonly UnknownAction[] = [],
): void {
  const reduce = combineReducers(reducers);
  const added = missed.reduce(
    (state, action) => reduce(clearState.match(action) ? undefined : state, action),
    reduce(undefined, { type: 'ADD_SLICES' }),
  );
  store.replaceReducer((state) => ({ ...state, ...added }) as RootState);
  store.replaceReducer(combineSlices({ ...firstReducers, ...reducers }));
  // Flows know the state as it was after the last action: without this one, they would miss the slices.
  store.dispatch({ type: 'SLICES_ADDED' });
}

interface RestOfStore {
  readonly reducers: typeof restReducers;
  readonly flows: readonly Flow[];
}

let takeRest: (rest: RestOfStore) => void = () => {};

/** Says who takes the rest of the store once its code has loaded. */
export function onRestOfStore(take: typeof takeRest): void {
  takeRest = take;
}

export function joinStore(rest: RestOfStore): void {
  takeRest(rest);
}
