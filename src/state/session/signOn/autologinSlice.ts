import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';

/** The sign-on into the web dashboard. */
export interface AutologinState {
  readonly isFetching: boolean;
  readonly error: boolean;
}

export const autologinRequested = createAction('REQUEST_AUTOLOGIN_TOKEN');
export const autologinReceived = createAction('RECEIVE_AUTOLOGIN_TOKEN');
export const autologinFailed = createAction('REQUEST_AUTOLOGIN_TOKEN_ERROR');

const defaultState: AutologinState = { isFetching: false, error: false };

export const autologinReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(autologinRequested, () => ({ isFetching: true, error: false }))
    .addCase(autologinReceived, () => ({ isFetching: false, error: false }))
    .addCase(autologinFailed, () => ({ isFetching: false, error: true }));
});
