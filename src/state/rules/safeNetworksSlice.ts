import { createReducer } from '@reduxjs/toolkit';

export interface SafeNetworksSettingsState {
  readonly isFetching: boolean;
  readonly hasError: boolean;
}

const defaultState: SafeNetworksSettingsState = { isFetching: false, hasError: false };

export const safeNetworksSettingsReducer = createReducer(defaultState, () => undefined);
