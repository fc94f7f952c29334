import { formatDate } from '~/config/dates/patterns';
import { MINUTES_PER_DAY } from '~/config/dates/units';
import {
  atMinuteOfWeek,
  clockMinuteOfWeek,
  MINUTES_PER_WEEK,
  timeToMinutes,
  WEEKDAY_START_MINUTES,
} from '~/config/dates/weekTime';
import type { DateValue } from '~/config/dates/zones';
import type { RoutineScheduleRecord, RoutineWeekday } from '~/state/routines/scheduleRecord';

// Routines run by the clock on the wall, also on days on which it is changed. So all is counted in
// minutes of the week that the clock shows: Monday 00:00 is 0. What runs past Sunday midnight ends
// beyond `MINUTES_PER_WEEK`. The minute at which something ends no longer belongs to it.

type Schedules = readonly RoutineScheduleRecord[];

/** One run of a schedule. */
export interface WeekInterval {
  /** On which it starts. */
  readonly day: RoutineWeekday;
  readonly start: number;
  readonly end: number;
  readonly schedule: RoutineScheduleRecord;
}

function byStart(a: WeekInterval, b: WeekInterval): number {
  return a.start - b.start;
}

/** Every run of a week. Schedules without a time or a length have none. */
export function expandSchedulesToWeekIntervals(schedules: Schedules): readonly WeekInterval[] {
  return schedules
    .flatMap((schedule) => {
      const { weekdays, startTime, durationMinutes } = schedule;
      if (!startTime || !durationMinutes) return [];
      return weekdays.map((day) => {
        const start = WEEKDAY_START_MINUTES[day] + timeToMinutes(startTime);
        return { day, start, end: start + durationMinutes, schedule };
      });
    })
    .sort(byStart);
}

/** The number of a day that is written as in 2026-05-04. */
function toDayNumber(date: string): number {
  return Date.parse(date) / (MINUTES_PER_DAY * 60_000);
}

/**
 * The runs of last week, this week and the next, on the axis of this week: those of last week start
 * below 0. A schedule's first and last date are those on which it starts, so a last night goes on
 * until its morning.
 */
export function getIntervalsAround(now: DateValue, schedules: Schedules): readonly WeekInterval[] {
  const monday = toDayNumber(formatDate(now)) - (now.weekday - 1);
  const isInForce = ({ start, schedule: { fromDate, toDate } }: WeekInterval) => {
    const day = monday + Math.floor(start / MINUTES_PER_DAY);
    return !(fromDate && day < toDayNumber(fromDate)) && !(toDate && day > toDayNumber(toDate));
  };
  const week = expandSchedulesToWeekIntervals(schedules);
  return [-MINUTES_PER_WEEK, 0, MINUTES_PER_WEEK].flatMap((shift) =>
    week
      .map((run) => ({ ...run, start: run.start + shift, end: run.end + shift }))
      .filter(isInForce),
  );
}

/** What runs at a minute. Of several, a switch by hand wins, then what started last. */
export function findIntervalAt(
  minute: number,
  intervals: readonly WeekInterval[],
): WeekInterval | undefined {
  const running = intervals.filter(({ start, end }) => start <= minute && minute < end);
  return running.filter(({ schedule }) => schedule.overrides).at(-1) ?? running.at(-1);
}

export function findActiveInterval(schedules: Schedules, now: DateValue): WeekInterval | undefined {
  return findIntervalAt(clockMinuteOfWeek(now), getIntervalsAround(now, schedules));
}

/** The schedule that runs at a moment, given as the family's clocks show it. */
export function findActiveSchedule(
  schedules: Schedules,
  now: DateValue,
): RoutineScheduleRecord | null {
  return findActiveInterval(schedules, now)?.schedule ?? null;
}

/** When what runs now ends, or null while the schedule doesn't run. */
export function getActiveScheduleEnd(
  schedule: RoutineScheduleRecord,
  now: DateValue,
): DateValue | null {
  const running = findActiveInterval([schedule], now);
  return running ? atMinuteOfWeek(running.end, now) : null;
}
