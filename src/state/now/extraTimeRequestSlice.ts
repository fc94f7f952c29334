import { createReducer } from '@reduxjs/toolkit';

/** Whether a parent can still grant the extra time that a child asked for. */
export interface ExtraTimeRequestStatusRecord {
  readonly canResolve: boolean;
  readonly reason: string | null;
}

export interface ExtraTimeRequestState {
  readonly state: 'IDLE' | 'LOADING' | 'LOADED' | 'ERROR';
  readonly status: ExtraTimeRequestStatusRecord;
}

const defaultState: ExtraTimeRequestState = {
  state: 'IDLE',
  status: { canResolve: false, reason: null },
};

export const extraTimeRequestReducer = createReducer(defaultState, () => undefined);
