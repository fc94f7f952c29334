/*
 * Keeps the family's shared settings and the state of loading or saving them in one reducer, with
 * selectors to read them. A received answer replaces the whole map, while an update changes one
 * key. Failures and status changes leave the options alone, so the last known values stay readable
 * throughout.
 */
import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';
import type { OptionsMap } from '~/state/core/optionEntries';
import type { RootState } from '~/state/core/rootState';

/** Settings that all parents of the family share, by camelCase key. */
export interface SharedAccountOptionsState {
  readonly status: 'idle' | 'loading' | 'success' | 'updating' | 'error';
  readonly options: OptionsMap;
}

export const requestSharedOptions = createAction('SHARED_ACCOUNT_OPTIONS_REQUEST');
export const receiveSharedOptions = createAction<{ options: OptionsMap }>(
  'SHARED_ACCOUNT_OPTIONS_RECEIVE',
);
/**
 * Ends in 'success' like a received answer, so a status of 'updating' has to be dispatched after
 * the value is shown, or it would be overwritten.
 */
export const updateSharedOption = createAction<{ key: string; value: unknown }>(
  'SHARED_ACCOUNT_OPTIONS_UPDATE_OPTION',
);
export const sharedOptionsUpdating = createAction('SHARED_ACCOUNT_OPTIONS_UPDATING');
/**
 * Serves failed reads and failed saves alike; the status doesn't tell which of them it was.
 */
export const sharedOptionsError = createAction('SHARED_ACCOUNT_OPTIONS_ERROR');

const defaultState: SharedAccountOptionsState = { status: 'idle', options: {} };

export const sharedAccountOptionsReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(requestSharedOptions, (state) => ({ ...state, status: 'loading' }))
    .addCase(receiveSharedOptions, (_state, { payload: { options } }) => ({
      status: 'success',
      options,
    }))
    .addCase(updateSharedOption, (state, { payload: { key, value } }) => ({
      status: 'success',
      options: { ...state.options, [key]: value },
    }))
    .addCase(sharedOptionsUpdating, (state) => ({ ...state, status: 'updating' }))
    .addCase(sharedOptionsError, (state) => ({ ...state, status: 'error' }));
});

/**
 * Gives null for a key that isn't there. Object.hasOwn keeps inherited names such as 'toString'
 * from being taken for options.
 */
export function getSharedAccountOption(state: RootState, key: string): unknown {
  const { options } = state.sharedAccountOptions;
  return Object.hasOwn(options, key) ? options[key] : null;
}

/** On the family's home, unless the parents have turned it off. */
export function isParentsHomeMapShown(state: RootState): boolean {
  // Only a stored false hides the map: null, as before the options are loaded, counts as shown.
  return getSharedAccountOption(state, 'showParentsHomeMap') !== false;
}
