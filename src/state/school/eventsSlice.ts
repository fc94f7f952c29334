import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';
import { addUnique } from '~/state/core/addUnique';
import type { ReceivedRecords } from '~/state/core/recordStore';

export type CorvadelEventsStatus = string;

/** The pages of a student's school timeline. The events themselves are in the record store. */
export interface CorvadelEventsState {
  readonly uuids: readonly string[];
  readonly status: CorvadelEventsStatus | null;
  readonly hasMore: boolean;
  readonly filter: readonly string[];
  readonly lastUpdated: string | number | null;
  readonly timelineSearchEnabled: boolean;
  readonly timelineVideoEnabled: boolean;
  readonly timelineBlockedEnabled: boolean;
  readonly timelineAllowedEnabled: boolean;
}

type EventsPage = Omit<CorvadelEventsState, 'status'> & { readonly records?: ReceivedRecords };

export const requestCorvadelEvents = createAction<unknown>('CORVADEL_EVENTS_REQUEST');
export const receiveCorvadelEvents = createAction<EventsPage>('CORVADEL_EVENTS_SUCCESS');
export const corvadelEventsException = createAction<{ status: CorvadelEventsStatus }>(
  'CORVADEL_EVENTS_EXCEPTION',
);
export const changeCorvadelEventsStatus = createAction<{ status: CorvadelEventsStatus }>(
  'CORVADEL_EVENTS_CHANGE_STATUS',
);
export const corvadelEventsError = createAction('CORVADEL_EVENTS_ERROR');
export const resetCorvadelEvents = createAction('CORVADEL_EVENTS_RESET');
export const changeCorvadelEventFilter = createAction<{ filter: readonly string[] }>(
  'CORVADEL_EVENT_FILTER_CHANGE',
);
export const refreshCorvadelEvents = createAction('CORVADEL_EVENTS_REFRESH');

const defaultState: CorvadelEventsState = {
  uuids: [],
  status: null,
  hasMore: true,
  filter: ['all'],
  lastUpdated: null,
  timelineSearchEnabled: false,
  timelineVideoEnabled: false,
  timelineBlockedEnabled: false,
  timelineAllowedEnabled: false,
};

export const corvadelEventsReducer = createReducer(defaultState, (builder) => {
  const setStatus = (
    state: CorvadelEventsState,
    { payload }: { payload: { status: CorvadelEventsStatus } },
  ): CorvadelEventsState => ({ ...state, status: payload.status });

  builder
    .addCase(requestCorvadelEvents, (state) => ({ ...state, status: 'LOADING' }))
    .addCase(receiveCorvadelEvents, (state, { payload: { records: _records, ...page } }) => {
      const uuids = addUnique(state.uuids, page.uuids);
      return { ...page, uuids, status: uuids.length > 0 ? 'SUCCESS' : 'NO_ACTIVITY' };
    })
    .addCase(corvadelEventsException, setStatus)
    .addCase(changeCorvadelEventsStatus, setStatus)
    .addCase(corvadelEventsError, (state) => ({ ...state, status: 'ERROR' }))
    .addCase(resetCorvadelEvents, () => defaultState)
    .addCase(changeCorvadelEventFilter, (state, { payload: { filter } }) => ({
      ...state,
      uuids: [],
      hasMore: true,
      filter,
    }))
    .addCase(refreshCorvadelEvents, (state) => ({
      ...state,
      uuids: [],
      hasMore: true,
      status: 'REFRESH',
    }));
});
