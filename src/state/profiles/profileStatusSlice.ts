import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';
import type { ReceivedRecords } from '~/state/core/records/recordStore';

export interface ProfileStatusState {
  readonly isFetching: boolean;
  readonly isError: boolean;
}

interface StatusRefresh {
  readonly dedupe?: boolean;
  /** The app asks by itself until it has an answer: of failures in a row, only the first is news. */
  readonly isRepeated?: boolean;
}

/** Asks for the statuses again; requests that come close together share one load. */
export const refreshProfileStatuses = createAction(
  'FETCH_PROFILES_STATUSES',
  ({ dedupe = true, isRepeated = false }: StatusRefresh = {}) => ({
    payload: { dedupe, isRepeated },
  }),
);
export const requestProfileStatus = createAction('PROFILE_STATUS_REQUEST');
export const receiveProfileStatus = createAction<{ records: ReceivedRecords }>(
  'PROFILE_STATUS_RECEIVE',
);
export const profileStatusError = createAction('PROFILE_STATUS_ERROR');

const defaultState: ProfileStatusState = { isFetching: false, isError: false };

export const profileStatusReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(requestProfileStatus, () => ({ isFetching: true, isError: false }))
    .addCase(receiveProfileStatus, () => ({ isFetching: false, isError: false }))
    .addCase(profileStatusError, () => ({ isFetching: false, isError: true }));
});
