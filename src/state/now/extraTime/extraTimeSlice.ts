import { createAction, isAnyOf } from '@reduxjs/toolkit';
import { SECONDS_PER_MINUTE } from '~/config/dates/units';
import { createReducer } from '~/state/core/createReducer';

/** Screen time that a child was given on top today. */
export interface ExtraTimeRecord {
  readonly uid: string;
  readonly seconds: number;
}

export function toExtraMinutes(extraTime: ExtraTimeRecord | null): number {
  return Math.ceil((extraTime?.seconds ?? 0) / SECONDS_PER_MINUTE);
}

export interface ExtraTimeState {
  readonly item: ExtraTimeRecord | null;
  /** The child that `item` is about. */
  readonly profileUid: string | null;
  readonly isFetching: boolean;
  readonly error: boolean;
  readonly isSaving: boolean;
}

interface ExtraTimeOfChild {
  readonly profileUid: string;
  /** Null when the child was given none. */
  readonly item: ExtraTimeRecord | null;
}

export const requestExtraTime = createAction<{ profileUid: string }>('REQUEST_EXTRATIME');
export const receiveExtraTime = createAction<ExtraTimeOfChild>('RECEIVE_EXTRATIME');
export const requestExtraTimeError = createAction<{ profileUid: string }>(
  'REQUEST_EXTRATIME_ERROR',
);
/** Shows what a save will make of it. */
export const saveExtraTimeStarted = createAction<ExtraTimeOfChild>('SAVE_EXTRA_TIME');
export const saveExtraTimeSucceeded = createAction<ExtraTimeOfChild>('SAVE_EXTRA_TIME_SUCCESS');
/** Brings back what held before the save. */
export const saveExtraTimeFailed = createAction<ExtraTimeOfChild>('SAVE_EXTRA_TIME_FAILED');

const defaultState: ExtraTimeState = {
  item: null,
  profileUid: null,
  isFetching: false,
  error: false,
  isSaving: false,
};

/** The state of that child; nothing of another one shows for a moment. */
function openFor(state: ExtraTimeState, profileUid: string): ExtraTimeState {
  return state.profileUid === profileUid ? state : { ...defaultState, profileUid };
}

/** An answer about a child who is no longer on screen changes nothing. */
function answer<Payload extends { readonly profileUid: string }>(
  change: (payload: Payload) => Partial<ExtraTimeState>,
) {
  return (state: ExtraTimeState, { payload }: { payload: Payload }): ExtraTimeState =>
    payload.profileUid === state.profileUid ? { ...state, ...change(payload) } : state;
}

export const extraTimeReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(requestExtraTime, (state, { payload: { profileUid } }) => ({
      ...openFor(state, profileUid),
      isFetching: true,
      error: false,
    }))
    .addCase(
      receiveExtraTime,
      answer(({ item }) => ({ item, isFetching: false })),
    )
    .addCase(
      requestExtraTimeError,
      answer(() => ({ isFetching: false, error: true })),
    )
    .addCase(saveExtraTimeStarted, (state, { payload: { profileUid, item } }) => ({
      ...openFor(state, profileUid),
      item,
      // What is still being read is older than this.
      isFetching: false,
      isSaving: true,
    }))
    .addMatcher(
      isAnyOf(saveExtraTimeSucceeded, saveExtraTimeFailed),
      answer(({ item }) => ({ item, isFetching: false, isSaving: false })),
    );
});
