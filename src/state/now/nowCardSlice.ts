import { createAction, createReducer } from '@reduxjs/toolkit';

/** The card that says what is happening now for one child. */
export interface UnifiedNowCardState {
  readonly status: 'LOADING' | 'LOADED' | 'ERROR' | null;
}

export const requestNowCard = createAction<{ profileId: number }>('NOW_CARD_REQUEST');
export const refreshNowCard = createAction<{ profileId: number }>('NOW_CARD_REFRESH');
export const updateNowCardStatus = createAction<{ status: 'LOADED' | 'ERROR' }>(
  'NOW_CARD_UPDATE_STATUS',
);
/** Tells page tracking which state the card shows. */
export const nowCardStateLoaded = createAction<{ state: string }>('NOW_CARD_LOADED_STATE');
/** The state on screen ends after this time; the card then loads again. */
export const scheduleNowCardRefresh = createAction<{
  profileId: number;
  durationMilliseconds: number;
}>('UPDATE_NOW_CARD_STATE');
export const cancelNowCardRefresh = createAction('CANCEL_UPDATE_NOW_CARD_STATE');

const defaultState: UnifiedNowCardState = { status: null };

export const nowCardReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(requestNowCard, () => ({ status: 'LOADING' }))
    .addCase(updateNowCardStatus, (_state, { payload: { status } }) => ({ status }));
});
