import { createAction } from '@reduxjs/toolkit';
import { addUnique } from '~/state/core/addUnique';
import { createReducer } from '~/state/core/createReducer';
import type { Table } from '~/state/core/records/recordStore';
import type { StudentEventRecord } from './studentEventRecord';

export const SCHOOL_EVENTS_FILTER = {
  All: 'all',
  Videos: 'videos',
  WebAndApps: 'web_apps',
  Searches: 'searches',
  Blocked: 'blocked',
} as const;
export type SchoolEventsFilter = (typeof SCHOOL_EVENTS_FILTER)[keyof typeof SCHOOL_EVENTS_FILTER];

export const SCHOOL_EVENTS_STATUS = {
  Loading: 'LOADING',
  Refresh: 'REFRESH',
  Success: 'SUCCESS',
  NoActivity: 'NO_ACTIVITY',
  Error: 'ERROR',
  /** The school no longer tells this family of the child. */
  ChildUnlinked: 'CHILD_UNLINKED',
  /** The school shares nothing of what was asked for. */
  ReportDisabled: 'REPORT_DISABLED',
} as const;
export type SchoolEventsStatus = (typeof SCHOOL_EVENTS_STATUS)[keyof typeof SCHOOL_EVENTS_STATUS];
export type SchoolRefusal = 'CHILD_UNLINKED' | 'REPORT_DISABLED';

export interface SchoolEventsRequest {
  readonly profileUid: string;
  readonly filter: SchoolEventsFilter;
  /** The event that the page follows; none for the newest events. */
  readonly pageId: string;
}

interface SchoolSharing {
  readonly lastUpdated: string | null;
  readonly timelineSearchEnabled: boolean;
  readonly timelineVideoEnabled: boolean;
  readonly timelineBlockedEnabled: boolean;
  readonly timelineAllowedEnabled: boolean;
}

/** The pages of a student's school timeline. The events themselves are in the record store. */
export interface CorvadelEventsState extends SchoolSharing {
  readonly uuids: readonly string[];
  readonly status: SchoolEventsStatus | null;
  readonly hasMore: boolean;
  readonly filter: SchoolEventsFilter;
  /** The newest request: the answer to any other one comes too late. */
  readonly request: SchoolEventsRequest | null;
}

interface SchoolEventsPage extends SchoolSharing {
  readonly uuids: readonly string[];
  readonly hasMore: boolean;
  readonly records: { readonly corvadelEvents: Table<StudentEventRecord> };
}

export const requestSchoolEvents = createAction<SchoolEventsRequest>('CORVADEL_EVENTS_REQUEST');
export const schoolEventsSuccess = createAction<SchoolEventsPage>('CORVADEL_EVENTS_SUCCESS');
export const schoolEventsException = createAction<{ status: SchoolRefusal }>(
  'CORVADEL_EVENTS_EXCEPTION',
);
export const schoolEventsError = createAction('CORVADEL_EVENTS_ERROR');
export const resetSchoolEvents = createAction('CORVADEL_EVENTS_RESET');
export const changeSchoolEventsFilter = createAction<{ filter: SchoolEventsFilter }>(
  'CORVADEL_EVENT_FILTER_CHANGE',
);
export const refreshSchoolEvents = createAction('CORVADEL_EVENTS_REFRESH');

const defaultState: CorvadelEventsState = {
  uuids: [],
  status: null,
  hasMore: true,
  filter: SCHOOL_EVENTS_FILTER.All,
  request: null,
  lastUpdated: null,
  timelineSearchEnabled: false,
  timelineVideoEnabled: false,
  timelineBlockedEnabled: false,
  timelineAllowedEnabled: false,
};

export const corvadelEventsReducer = createReducer(defaultState, (builder) => {
  const { Error, Loading, NoActivity, Refresh, Success } = SCHOOL_EVENTS_STATUS;

  builder
    .addCase(requestSchoolEvents, (state, { payload }) => ({
      ...state,
      request: payload,
      status: state.status === Refresh ? Refresh : Loading,
    }))
    .addCase(schoolEventsSuccess, (state, { payload: { records: _records, ...page } }) => {
      // The newest events take the place of what a parent had before pulling the list down.
      const uuids = state.request?.pageId ? addUnique(state.uuids, page.uuids) : page.uuids;
      // The last event tells what to ask for next: after a page with nothing new, the same page again.
      const hasMore = page.hasMore && uuids !== state.uuids;
      return { ...state, ...page, uuids, hasMore, status: uuids.length > 0 ? Success : NoActivity };
    })
    .addCase(schoolEventsException, (state, { payload }) => ({ ...state, status: payload.status }))
    .addCase(schoolEventsError, (state) => ({ ...state, status: Error }))
    .addCase(resetSchoolEvents, () => defaultState)
    .addCase(changeSchoolEventsFilter, (state, { payload: { filter } }) => ({
      ...state,
      uuids: [],
      hasMore: true,
      filter,
    }))
    .addCase(refreshSchoolEvents, (state) => ({ ...state, status: Refresh }));
});
