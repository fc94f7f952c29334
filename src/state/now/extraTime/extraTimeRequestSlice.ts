import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';
import { ExtraTimeRequestStatusRecord } from './extraTimeRequestRecord';

export interface ExtraTimeRequestState {
  readonly state: 'IDLE' | 'LOADING' | 'LOADED' | 'ERROR';
  readonly status: ExtraTimeRequestStatusRecord;
}

export const requestExtraTimeStatus = createAction<{ profileUid: string }>(
  'REQUEST_EXTRA_TIME_STATUS',
);
export const receiveExtraTimeStatus = createAction<ExtraTimeRequestStatusRecord>(
  'RECEIVE_EXTRA_TIME_STATUS',
);
export const resetExtraTimeStatus = createAction('RESET_EXTRA_TIME_STATUS');
export const extraTimeStatusError = createAction('EXTRA_TIME_STATUS_ERROR');

const defaultState: ExtraTimeRequestState = {
  state: 'IDLE',
  status: ExtraTimeRequestStatusRecord.create(),
};

export const extraTimeRequestReducer = createReducer(defaultState, (builder) => {
  builder
    // What holds for one child says nothing of the next.
    .addCase(requestExtraTimeStatus, () => ({ ...defaultState, state: 'LOADING' }))
    .addCase(receiveExtraTimeStatus, (_state, { payload }) => ({
      state: 'LOADED',
      status: payload,
    }))
    .addCase(resetExtraTimeStatus, () => defaultState)
    .addCase(extraTimeStatusError, (state) => ({ ...state, state: 'ERROR' }));
});
