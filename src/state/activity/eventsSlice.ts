/*
 * Keeps the timeline of a child's events as one page of keys per filter, and defines the actions
 * that change it. A request for a first page is remembered in `requested`, and its answer replaces
 * `result` only while it is still the newest. Older events are then appended to the page of one
 * filter. The event records travel in the same actions under `records`, while this state holds
 * only their keys.
 */
import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';
import type { Table } from '~/state/core/recordStore';
import type { EventRecord } from './eventRecord';

/**
 * The values are used both as keys of `TimelineResult` and as the filter sent to the service, so
 * they can't be renamed freely. Some differ from their names, such as 'online' for Web.
 */
export const TIMELINE_FILTER = {
  All: 'all',
  Apps: 'apps',
  Locations: 'locations',
  Web: 'online',
  Searches: 'searches',
  CallsAndSMS: 'phonecalls_and_sms',
  ThreatAlerts: 'threat_alerts',
  ChatAlerts: 'chat_alerts',
} as const;
export type TimelineFilter = (typeof TIMELINE_FILTER)[keyof typeof TIMELINE_FILTER];

/** What one filter shows so far. */
export interface TimelinePage {
  /** Event keys, in the order received. */
  readonly ids: readonly string[];
  /**
   * True until an answer says otherwise, so a filter that was never asked for can still be loaded.
   */
  readonly hasMore: boolean;
  /** The last event that the service sent, shown or not: older ones follow it. */
  readonly lastKey: string | null;
  /** Asked for under this filter, not only filled from the whole timeline. */
  readonly isLoaded: boolean;
}

export type TimelineResult = Readonly<Record<TimelineFilter, TimelinePage>>;

/** Which list an answer belongs to. */
export interface TimelineTarget {
  readonly profileUid: string;
  readonly filter: TimelineFilter;
}

export interface ReceivedTimeline extends TimelineTarget {
  readonly result: TimelineResult;
  readonly records: { readonly events: Table<EventRecord> };
}

export interface EventsState {
  readonly result: TimelineResult;
  /**
   * Partial because a child whose timeline was never received has no entry.
   */
  readonly resultById: Readonly<Partial<Record<string, TimelineResult>>>;
  readonly isFetching: boolean;
  readonly isFetchingNew: boolean;
  readonly isFetchingMore: boolean;
  /**
   * Either the error that was thrown or the text that says there is nothing older.
   */
  readonly fetchMoreError: unknown;
  readonly showEventActions: EventRecord | undefined;
  readonly filterBy: TimelineFilter;
  readonly lastReceiveEventsAt: number | null;
  /** The child that `result` is about. */
  readonly profileUid: string | null;
  /** The newest request for a first page. Answers to older ones don't reach `result`. */
  readonly requested: TimelineTarget | null;
}

export const requestEvents = createAction<TimelineTarget>('REQUEST_EVENTS');
export const requestNewEvents = createAction<TimelineTarget>('REQUEST_NEW_EVENTS');
/**
 * The time is taken while the action is prepared, which keeps the reducer free of clocks and lets
 * a caller pass a fixed time.
 */
export const receiveEvents = createAction(
  'RECEIVE_EVENTS',
  (timeline: ReceivedTimeline, receivedAt = Date.now()) => ({
    payload: { ...timeline, receivedAt },
  }),
);
export const requestEventsError = createAction<TimelineTarget>('REQUEST_EVENTS_ERROR');
export const requestMoreEvents = createAction<TimelineTarget>('REQUEST_MORE_EVENTS');
export const receiveMoreEvents = createAction<ReceivedTimeline>('RECEIVE_MORE_EVENTS');
export const requestMoreEventsError = createAction<{ readonly error: unknown }>(
  'REQUEST_MORE_EVENTS_ERROR',
);
/** Opens the action sheet of an event. */
export const showEventActions = createAction<EventRecord | undefined>('SHOW_EVENT_ACTIONS');
/**
 * There is no action of its own for closing: undefined in place of an event closes the sheet.
 */
export const hideEventActions = () => showEventActions(undefined);
export const setTimelineFilter = createAction<TimelineFilter>('SET_FILTER_BY');

export const EMPTY_PAGE: TimelinePage = { ids: [], hasMore: true, lastKey: null, isLoaded: false };

/**
 * All filters share the same `EMPTY_PAGE` object, so a page must be replaced and never changed in
 * place. The cast is needed because `Object.fromEntries` forgets which keys it was given.
 */
export const EMPTY_TIMELINE = Object.fromEntries(
  Object.values(TIMELINE_FILTER).map((filter) => [filter, EMPTY_PAGE]),
) as TimelineResult;

const defaultState: EventsState = {
  result: EMPTY_TIMELINE,
  resultById: {},
  isFetching: false,
  isFetchingNew: false,
  isFetchingMore: false,
  fetchMoreError: undefined,
  showEventActions: undefined,
  filterBy: TIMELINE_FILTER.All,
  lastReceiveEventsAt: null,
  profileUid: null,
  requested: null,
};

/**
 * Compares child and filter by value. With nothing requested yet, the optional chaining gives
 * undefined, which matches no child.
 */
function isCurrent({ requested }: EventsState, { profileUid, filter }: TimelineTarget): boolean {
  return requested?.profileUid === profileUid && requested.filter === filter;
}

/**
 * Clears both flags at once, since a first load and a refresh share `requested`: when one replaces
 * the other, the answer to the replaced one never settles its own flag.
 */
const SETTLED = { isFetching: false, isFetchingNew: false } as const;

/**
 * Adds only keys that aren't there yet: known a, b and received b, c give a, b, c. Once either
 * side says there is no more, that stays so, and a page without a last key keeps the known one.
 */
function appendPage(known: TimelinePage, received: TimelinePage): TimelinePage {
  const isNew = (id: string): boolean => !known.ids.includes(id);
  return {
    ids: [...known.ids, ...received.ids.filter(isNew)],
    hasMore: known.hasMore && received.hasMore,
    lastKey: received.lastKey ?? known.lastKey,
    isLoaded: true,
  };
}

export const eventsReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(requestEvents, (state, { payload }) => ({
      ...state,
      requested: payload,
      isFetching: true,
    }))
    .addCase(requestNewEvents, (state, { payload }) => ({
      ...state,
      requested: payload,
      isFetchingNew: true,
    }))
    .addCase(receiveEvents, (state, { payload }) => {
      const { result, profileUid, receivedAt } = payload;
      const resultById = { ...state.resultById, [profileUid]: result };
      // An answer that is no longer wanted leaves `result` and the loading flags alone, because
      // the newer request is still to be settled.
      if (!isCurrent(state, payload)) return { ...state, resultById };
      return {
        ...state,
        ...SETTLED,
        result,
        resultById,
        profileUid,
        fetchMoreError: undefined,
        lastReceiveEventsAt: receivedAt,
      };
    })
    .addCase(requestEventsError, (state, { payload }) =>
      isCurrent(state, payload) ? { ...state, ...SETTLED } : state,
    )
    .addCase(requestMoreEvents, (state) => ({
      ...state,
      isFetchingMore: true,
      fetchMoreError: undefined,
    }))
    .addCase(receiveMoreEvents, (state, { payload: { result, profileUid, filter } }) => {
      // The list on show belongs to another child by now. The answer is dropped, but the flag must
      // still fall, or no further page could be asked for.
      if (state.profileUid !== profileUid) return { ...state, isFetchingMore: false };
      // Only the page of the filter that was asked for grows, whatever filter is chosen now.
      const page = appendPage(state.result[filter], result[filter]);
      return { ...state, isFetchingMore: false, result: { ...state.result, [filter]: page } };
    })
    .addCase(requestMoreEventsError, (state, { payload: { error } }) => ({
      ...state,
      isFetchingMore: false,
      fetchMoreError: error,
    }))
    .addCase(showEventActions, (state, { payload }) => ({ ...state, showEventActions: payload }))
    .addCase(setTimelineFilter, (state, { payload }) => ({ ...state, filterBy: payload }));
});
