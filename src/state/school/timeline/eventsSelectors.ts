import type { RootState } from '~/state/core/rootState';
import {
  type CorvadelEventsState,
  SCHOOL_EVENTS_STATUS,
  type SchoolEventsFilter,
  type SchoolEventsStatus,
} from './eventsSlice';
import type { StudentEventRecord } from './studentEventRecord';

export function getSchoolEventsStatus({ corvadelEvents }: RootState): SchoolEventsStatus | null {
  return corvadelEvents.status;
}

export function getSchoolEventsFilter({ corvadelEvents }: RootState): SchoolEventsFilter {
  return corvadelEvents.filter;
}

export function getSchoolEventUuids({ corvadelEvents }: RootState): readonly string[] {
  return corvadelEvents.uuids;
}

export function hasMoreSchoolEvents({ corvadelEvents }: RootState): boolean {
  return corvadelEvents.hasMore;
}

export function getSchoolEventsLastUpdated({
  corvadelEvents,
}: RootState): CorvadelEventsState['lastUpdated'] {
  return corvadelEvents.lastUpdated;
}

export function isFetchingSchoolEvents(state: RootState): boolean {
  const status = getSchoolEventsStatus(state);
  return status === SCHOOL_EVENTS_STATUS.Loading || status === SCHOOL_EVENTS_STATUS.Refresh;
}

export function getSchoolEventRecords(state: RootState): RootState['records']['corvadelEvents'] {
  return state.records.corvadelEvents;
}

export function getSchoolEvent(state: RootState, key: string): StudentEventRecord | undefined {
  return getSchoolEventRecords(state)[key];
}
