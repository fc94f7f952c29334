/*
 * Holds the persisted texts in the store and mirrors them to local storage. Actions first change
 * the state through the reducer, and the middleware then writes the new state out or empties the
 * storage. Loading runs the other way and writes nothing back. A write puts down nearly the whole
 * state, so loading belongs before the first one, or blanks would replace what is stored.
 */
import { createAction, isAnyOf } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';
import type { Middleware } from '@reduxjs/toolkit';
import type { RootState } from '~/state/core/rootState';
import {
  KEPT_PERSISTED_KEYS,
  PERSISTED_KEYS,
  clearStorage,
  readPersistedItems,
  writePersistedItems,
} from './persistedKeysStorage';
import type { PersistedItems, PersistedKey } from './persistedKeysStorage';

/** Text by key, as local storage holds it; empty while unset. */
export type PersistedKeysState = Readonly<Record<PersistedKey, string>>;

/**
 * Storage is read while the action is being created, which keeps the reducer pure. An unreadable
 * storage gives an undefined payload, and the reducer then leaves the state alone.
 */
export const loadPersistedKeys = createAction('PERSISTENT_STORAGE_LOAD', () => ({
  payload: readPersistedItems(),
}));
export const setItem = createAction(
  'PERSISTENT_STORAGE_SET',
  (key: PersistedKey, value: string | number | boolean) => ({
    payload: { key, value: String(value) },
  }),
);
export const setItems = createAction<PersistedItems>('PERSISTENT_STORAGE_SET_ITEMS');
/**
 * An empty text counts as not existing: a stored "one" wins over a new "two", but '' gives way.
 */
export const setItemsIfNotExist = createAction<PersistedItems>(
  'PERSISTENT_STORAGE_SET_ITEMS_IF_NOT_EXIST',
);
export const removeItem = createAction('PERSISTENT_STORAGE_REMOVE', (key: PersistedKey) => ({
  payload: { key },
}));
export const clearPersistedKeys = createAction('PERSISTENT_STORAGE_CLEAR');
/** The time of the parent's last interaction, in ISO form. */
export const lastInteractionChanged = createAction<string>('UPDATE_LAST_INTERACTION_TS');

const isWriting = isAnyOf(
  setItem,
  setItems,
  setItemsIfNotExist,
  removeItem,
  lastInteractionChanged,
);
const isClearing = isAnyOf(clearPersistedKeys, createAction('CLEAR'));

const NOTHING_STORED = Object.fromEntries(
  PERSISTED_KEYS.map((key) => [key, '']),
) as PersistedKeysState;

/**
 * Tests the text and not its meaning, so "0" and "false" count as filled and only '' is dropped.
 */
function pickFilled(state: PersistedKeysState, keys: readonly PersistedKey[]): PersistedItems {
  return Object.fromEntries(keys.filter((key) => state[key]).map((key) => [key, state[key]]));
}

export const persistentStorageReducer = createReducer(NOTHING_STORED, (builder) => {
  builder
    .addCase(loadPersistedKeys, (state, { payload }) =>
      payload ? { ...NOTHING_STORED, ...payload } : state,
    )
    .addCase(setItem, (state, { payload: { key, value } }) => ({ ...state, [key]: value }))
    .addCase(setItems, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(setItemsIfNotExist, (state, { payload }) => ({
      ...state,
      ...payload,
      ...pickFilled(state, PERSISTED_KEYS),
    }))
    .addCase(removeItem, (state, { payload: { key } }) => ({ ...state, [key]: '' }))
    .addCase(lastInteractionChanged, (state, { payload }) => ({
      ...state,
      lastInteractionTs: payload,
    }))
    .addMatcher(isClearing, (state) => ({
      ...NOTHING_STORED,
      ...pickFilled(state, KEPT_PERSISTED_KEYS),
    }));
});

/** Writes every change through to local storage before anybody else hears of it. */
export const persistedKeysMiddleware: Middleware<object, RootState> =
  (store) => (next) => (action) => {
    // Has to be taken before the reducer runs, as the writer compares both states to see whether
    // lastInteractionTs has changed.
    const before = store.getState().persistentStorage;
    const result = next(action);
    if (isWriting(action)) writePersistedItems(store.getState().persistentStorage, before);
    else if (isClearing(action)) clearStorage();
    return result;
  };

export function getPersistentStorageItem(state: RootState, key: PersistedKey): string {
  return state.persistentStorage[key];
}
