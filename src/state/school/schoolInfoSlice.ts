/*
 * Tracks how far the loading of school info has got. The records travel in the payload of the
 * receive action, which this reducer leaves unread. One status stands for the schools together, so
 * with several requests under way it reflects whichever action came last.
 */
import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';
import type { ReceivedRecords } from '~/state/core/records/recordStore';

export interface SchoolInfoState {
  readonly status: 'idle' | 'loading' | 'settled' | 'error';
}

export const requestSchoolInfo = createAction('REQUEST_SCHOOL_INFO');
export const receiveSchoolInfo = createAction<{ records: ReceivedRecords }>('RECEIVE_SCHOOL_INFO');
export const schoolInfoError = createAction('ERROR_SCHOOL_INFO');

const defaultState: SchoolInfoState = { status: 'idle' };

export const schoolInfoReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(requestSchoolInfo, () => ({ status: 'loading' }))
    .addCase(receiveSchoolInfo, () => ({ status: 'settled' }))
    .addCase(schoolInfoError, () => ({ status: 'error' }));
});
