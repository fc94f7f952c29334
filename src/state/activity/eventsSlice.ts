import { createReducer } from '@reduxjs/toolkit';
import type { EventRecord } from './eventRecord';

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

export interface TimelinePage {
  /** Event keys, in the order received. */
  readonly ids: readonly string[];
  readonly hasMore: boolean;
}

export type TimelineResult = Readonly<Record<TimelineFilter, TimelinePage>>;

export interface EventsState {
  readonly result: TimelineResult;
  readonly resultById: Readonly<Partial<Record<string, TimelineResult>>>;
  readonly isFetching: boolean;
  readonly isFetchingNew: boolean;
  readonly isFetchingMore: boolean;
  readonly fetchMoreError: unknown;
  readonly showEventActions: EventRecord | undefined;
  readonly filterBy: TimelineFilter;
  readonly lastReceiveEventsAt: number | null;
  /** The child that `result` is about. */
  readonly profileUid: string | null;
}

const EMPTY_PAGE: TimelinePage = { ids: [], hasMore: true };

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
};

export const eventsReducer = createReducer(defaultState, () => undefined);
