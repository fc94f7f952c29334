import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';
import type { SafeNetworkSettingsRecord } from './safeNetworkSettingsRecord';

export interface SafeNetworksSettingsState {
  readonly isFetching: boolean;
  readonly hasError: boolean;
}

export const safeNetworkSettingsLoading = createAction('LOADING_ACCOUNT_SAFE_NETWORKS_SETTINGS');
export const safeNetworkSettingsLoaded = createAction('LOADED_ACCOUNT_SAFE_NETWORKS_SETTINGS');
export const receiveSafeNetworkSettings = createAction(
  'RECEIVE_ACCOUNT_SAFE_NETWORKS_SETTINGS',
  (profileUid: string, settings: SafeNetworkSettingsRecord) => ({
    payload: { records: { safeNetworkSettings: { [profileUid]: settings } } },
  }),
);
export const safeNetworkSettingsError = createAction('ACCOUNT_SAFE_NETWORK_SETTINGS_ERROR');

const defaultState: SafeNetworksSettingsState = { isFetching: false, hasError: false };

export const safeNetworksSettingsReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(safeNetworkSettingsLoading, () => ({ isFetching: true, hasError: false }))
    .addCase(safeNetworkSettingsLoaded, (state) => ({ ...state, isFetching: false }))
    .addCase(safeNetworkSettingsError, () => ({ isFetching: false, hasError: true }));
});
