import { EVENT_TYPE } from '~/config/codes/events';
import type { RootState } from '~/state/core/rootState';
import { createSelector, NO_ENTRIES } from '~/state/core/selectorTools';
import { readServiceTime } from '~/state/core/serviceTime';
import { isLocationAvailable } from '~/state/places/location/locationRecord';
import { getProfileByUid } from '~/state/profiles/profileSelectors';
import type { EventRecord } from './eventRecord';
import {
  EMPTY_TIMELINE,
  TIMELINE_FILTER,
  type TimelineFilter,
  type TimelinePage,
} from './eventsSlice';

type Events = readonly EventRecord[];

export function isFetchingNewEvents({ events }: RootState): boolean {
  return events.isFetchingNew;
}

/** The event whose menu is open. */
export function getShowEventActions({ events }: RootState): EventRecord | undefined {
  return events.showEventActions;
}

export function getTimelineFilter({ events }: RootState): TimelineFilter {
  return events.filterBy;
}

/** What is known of a child under the chosen filter; of the one on screen, when none is named. */
export function getTimelinePage(
  { events }: RootState,
  profileUid = events.profileUid ?? '',
): TimelinePage {
  return (events.resultById[profileUid] ?? EMPTY_TIMELINE)[events.filterBy];
}

export function getEventByKey({ records }: RootState, key: string): EventRecord | undefined {
  return records.events[key];
}

export function getAllFilterEventKeys({ events }: RootState): readonly string[] {
  return events.result.all.ids;
}

const times = new WeakMap<EventRecord, number>();

/** In milliseconds. A list of thousands is sorted anew with each page that comes. */
export function getEventTime(event: EventRecord): number {
  let time = times.get(event);
  if (time === undefined) {
    time = readServiceTime(event.time);
    times.set(event, time);
  }
  return time;
}

function sortNewestFirst(events: Events): Events {
  return [...events].sort((a, b) => getEventTime(b) - getEventTime(a));
}

const getEventRecords = ({ records }: RootState) => records.events;

const getFilteredEvents = createSelector(
  [getEventRecords, (state: RootState, uid?: string) => getTimelinePage(state, uid).ids],
  (records, keys): Events => sortNewestFirst(keys.flatMap((key) => records[key] ?? [])),
);

/** What a child's timeline shows under the chosen filter, the newest first. */
export const getVisibleTimelineEvents = createSelector([getFilteredEvents], (events) =>
  events.filter(({ type }) => type !== EVENT_TYPE.Twitter),
);

export const getLocationEvents = createSelector([getFilteredEvents], (events) =>
  events.filter(({ type }) => type === EVENT_TYPE.Location),
);

/** All that is known of what a child did, whatever list brought it. */
export const getProfileEventsByUid = createSelector(
  [getEventRecords, (state: RootState, uid: string) => getProfileByUid(state, uid)?.id],
  (records, profileId): Events => {
    if (profileId === undefined) return NO_ENTRIES;
    const events = Object.values(records).flatMap((event) => event ?? []);
    return sortNewestFirst(
      events.filter((event) => event.profileId === profileId && event.type !== EVENT_TYPE.Twitter),
    );
  },
);

/** Where a child was; reports that its location can't be had are left out. */
export const getProfileLocationEventIds = createSelector(
  [getEventRecords, ({ events }: RootState, uid: string) => events.resultById[uid]?.locations.ids],
  (records, keys = NO_ENTRIES): readonly string[] =>
    keys.filter((key) => {
      const event = records[key];
      return event && isLocationAvailable(event.location);
    }),
);

export function isTimelineEmpty(state: RootState): boolean {
  return (
    getTimelineFilter(state) === TIMELINE_FILTER.All && getVisibleTimelineEvents(state).length === 0
  );
}
