import { MINUTES_PER_DAY, MINUTES_PER_HOUR } from '~/config/dates/days';
import { formatDate } from '~/config/dates/patterns';
import { MINUTES_PER_WEEK, timeToMinutes } from '~/config/dates/weekTime';
import type { DateValue } from '~/config/dates/zones';
import { ROUTINE_WEEKDAYS, type RoutineScheduleRecord } from './scheduleRecord';

/** Minutes since the schedule last started, or null while it doesn't run. */
function getRunningMinutes(schedule: RoutineScheduleRecord, now: DateValue): number | null {
  const { startTime, durationMinutes, weekdays, fromDate, toDate } = schedule;
  const today = formatDate(now);
  if (!startTime || !durationMinutes) return null;
  if ((fromDate && fromDate > today) || (toDate && toDate < today)) return null;

  // As if every day began when the schedule starts: a run past midnight stays on one day.
  const minuteOfDay = now.hour * MINUTES_PER_HOUR + now.minute - timeToMinutes(startTime);
  const minuteOfWeek = (now.weekday - 1) * MINUTES_PER_DAY + minuteOfDay + MINUTES_PER_WEEK;
  const day = Math.floor(minuteOfWeek / MINUTES_PER_DAY) % ROUTINE_WEEKDAYS.length;
  const weekday = ROUTINE_WEEKDAYS[day];
  const minutes = minuteOfWeek % MINUTES_PER_DAY;
  return weekday && weekdays.includes(weekday) && minutes < durationMinutes ? minutes : null;
}

/**
 * The schedule that runs at a moment, given as the family's clocks show it. Of several, a switch by
 * hand wins, then the one that started last.
 */
export function findActiveSchedule(
  schedules: readonly RoutineScheduleRecord[],
  now: DateValue,
): RoutineScheduleRecord | null {
  const running = schedules.flatMap((schedule) => {
    const minutes = getRunningMinutes(schedule, now);
    return minutes === null ? [] : { schedule, minutes };
  });
  const [first] = running.sort(
    (a, b) => Number(b.schedule.overrides) - Number(a.schedule.overrides) || a.minutes - b.minutes,
  );
  return first?.schedule ?? null;
}
