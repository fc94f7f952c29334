import { createReducer } from '@reduxjs/toolkit';

/** Screen time that a child was given on top today. */
export interface ExtraTimeRecord {
  readonly uid: string;
  readonly seconds: number;
}

export interface ExtraTimeState {
  readonly item: ExtraTimeRecord | null;
  /** The child that `item` is about. */
  readonly profileUid: string | null;
  readonly isFetching: boolean;
  readonly error: boolean;
  readonly isSaving: boolean;
  readonly isSavingFailed: boolean;
}

const defaultState: ExtraTimeState = {
  item: null,
  profileUid: null,
  isFetching: false,
  error: false,
  isSaving: false,
  isSavingFailed: false,
};

export const extraTimeReducer = createReducer(defaultState, () => undefined);
