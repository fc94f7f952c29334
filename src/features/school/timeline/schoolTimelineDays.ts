import { formatDate } from '~/config/dates/patterns';
import { startOfDayInTimezone, type DateValue } from '~/config/dates/zones';
import { getAccountTimezone } from '~/state/account/accountSelectors';
import { getAccountToday } from '~/state/account/accountTimeSelectors';
import { createSelector } from '~/state/core/selectorTools';
import {
  getSchoolEventRecords,
  getSchoolEventUuids,
  hasMoreSchoolEvents,
} from '~/state/school/timeline/eventsSelectors';
import {
  isStudentSearchEvent,
  isStudentVideoEvent,
  isStudentWebEvent,
  type StudentEventRecord,
} from '~/state/school/timeline/studentEventRecord';

/** An event, and what it says of the school day: the list runs from the newest to the oldest. */
export interface SchoolTimelineRow {
  readonly event: StudentEventRecord;
  /** School was over after it. */
  readonly isBeforeSchoolEnd: boolean;
  /** School began before it. */
  readonly isAfterSchoolStart: boolean;
  readonly isFirst: boolean;
  readonly isLast: boolean;
}

export interface SchoolTimelineDay {
  /** Where the family lives. */
  readonly day: DateValue;
  readonly isToday: boolean;
  readonly rows: readonly SchoolTimelineRow[];
}

interface Calendar {
  readonly timezone: string;
  /** As in "2026-12-24". */
  readonly today: string;
  /** Older events may follow. */
  readonly hasMore: boolean;
}

function isShown(event: StudentEventRecord | undefined): event is StudentEventRecord {
  return (
    event !== undefined &&
    (isStudentWebEvent(event) || isStudentSearchEvent(event) || isStudentVideoEvent(event))
  );
}

/** Expects the newest event first. */
export function groupSchoolEventsByDateAndPeriod(
  events: readonly StudentEventRecord[],
  { timezone, today, hasMore }: Calendar,
): readonly SchoolTimelineDay[] {
  const days = new Map<string, { day: DateValue; events: StudentEventRecord[] }>();
  for (const event of events) {
    const day = startOfDayInTimezone(event.dt ?? '', timezone);
    const date = formatDate(day);
    const known = days.get(date);
    if (known) known.events.push(event);
    else days.set(date, { day, events: [event] });
  }
  const oldest = events.at(-1);
  return [...days].map(([date, { day, events: eventsOfDay }]) => {
    const isToday = date === today;
    const rows = eventsOfDay.map((event, index) => {
      const [newer, older] = [eventsOfDay[index - 1], eventsOfDay[index + 1]];
      const isSchool = event.atSchoolHours;
      return {
        event,
        // Today, school may still be going on.
        isBeforeSchoolEnd: isSchool && (newer ? !newer.atSchoolHours : !isToday),
        isAfterSchoolStart:
          isSchool && (older ? !older.atSchoolHours : !(hasMore && event === oldest)),
        isFirst: !newer,
        isLast: !older,
      };
    });
    return { day, isToday, rows };
  });
}

const getShownSchoolEvents = createSelector(
  [getSchoolEventUuids, getSchoolEventRecords],
  (uuids, records) => uuids.map((key) => records[key]).filter(isShown),
);

/** What a child did on the school's devices, by day, the newest first. */
export const getSchoolTimelineDays = createSelector(
  [getShownSchoolEvents, getAccountTimezone, getAccountToday, hasMoreSchoolEvents],
  (events, timezone, today, hasMore) =>
    groupSchoolEventsByDateAndPeriod(events, { timezone, today, hasMore }),
);
