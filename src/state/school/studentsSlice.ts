/*
 * Keeps the list of students and the progress of fetching and linking them. An answer is split
 * when its action is created: the ids go to this slice's result, the student records travel beside
 * them in the payload. A failed request ends the fetching but leaves the last ids and their time
 * as they were.
 */
import { createAction } from '@reduxjs/toolkit';
import { serviceNow } from '~/config/dates/serviceClock';
import { caseReducersOf } from '~/state/core/caseReducers';
import { createReducer } from '~/state/core/createReducer';
import type { StudentPayload } from '~/api/payloads/school';
import { StudentRecord } from './studentRecord';

export interface StudentsState {
  readonly result: readonly number[];
  readonly isFetching: boolean;
  /**
   * Undefined until the first answer, which lets getStudents tell a list not yet loaded from an
   * empty one.
   */
  readonly lastUpdated: number | undefined;
  readonly callingLinkPendingStudents: boolean;
}

export const requestStudents = createAction('REQUEST_STUDENTS');
export const requestStudentsError = createAction('REQUEST_STUDENTS_ERROR');
/**
 * The ids are listed apart because an object doesn't keep their order: number-like keys run in
 * ascending order, so students 7 and 3 would come back as 3 and 7. The clock is read here, which
 * keeps the reducer pure.
 */
export const receiveStudents = createAction(
  'RECEIVE_STUDENTS',
  (students: readonly StudentPayload[]) => ({
    payload: {
      result: students.map(({ id }) => id),
      records: {
        students: Object.fromEntries(
          students.map((student) => [student.id, StudentRecord.fromPayload(student)]),
        ),
      },
    },
    meta: { receivedAt: serviceNow() },
  }),
);
/**
 * Called without an argument it marks the start of the call; pass false at its end.
 */
export const setCallingLinkPendingStudents = createAction(
  'CALLING_LINK_PENDING_STUDENTS',
  (isCalling = true) => ({ payload: isCalling }),
);

const defaultState: StudentsState = {
  result: [],
  isFetching: false,
  lastUpdated: undefined,
  callingLinkPendingStudents: false,
};

const { assign, keepIn } = caseReducersOf<StudentsState>();

export const studentsReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(requestStudents, assign({ isFetching: true }))
    .addCase(requestStudentsError, assign({ isFetching: false }))
    .addCase(receiveStudents, (state, { payload, meta }) => ({
      ...state,
      isFetching: false,
      lastUpdated: meta.receivedAt,
      result: payload.result,
    }))
    .addCase(setCallingLinkPendingStudents, keepIn('callingLinkPendingStudents'));
});
