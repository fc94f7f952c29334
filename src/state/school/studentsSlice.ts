import { createReducer } from '@reduxjs/toolkit';

export interface StudentsState {
  readonly result: readonly number[];
  readonly isFetching: boolean;
  readonly lastUpdated: number | undefined;
  readonly callingLinkPendingStudents: boolean;
}

const defaultState: StudentsState = {
  result: [],
  isFetching: false,
  lastUpdated: undefined,
  callingLinkPendingStudents: false,
};

export const studentsReducer = createReducer(defaultState, () => undefined);
