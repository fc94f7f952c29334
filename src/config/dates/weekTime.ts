import { MINUTES_PER_DAY, MINUTES_PER_HOUR } from './units';
import { toTimezone, type DateInput, type DateValue } from './zones';

export const MINUTES_PER_WEEK = 7 * MINUTES_PER_DAY;

export const WEEKDAY = {
  Monday: 0,
  Tuesday: 1,
  Wednesday: 2,
  Thursday: 3,
  Friday: 4,
  Saturday: 5,
  Sunday: 6,
} as const;
export type Weekday = (typeof WEEKDAY)[keyof typeof WEEKDAY];

export const WORKING_DAYS = [0, 1, 2, 3, 4] as const satisfies readonly Weekday[];
export const WEEKEND_DAYS = [5, 6] as const satisfies readonly Weekday[];
export const DAYS_OF_WEEK = [...WORKING_DAYS, ...WEEKEND_DAYS] as const;

/** The minute of the week at which each day starts, by its code in calendar recurrence rules. */
export const WEEKDAY_START_MINUTES = {
  MO: 0,
  TU: 1440,
  WE: 2880,
  TH: 4320,
  FR: 5760,
  SA: 7200,
  SU: 8640,
} as const;

/** For each day, a number whose bit n is set when the hour from n:00 on is restricted. */
export type RestrictedHours = Readonly<Partial<Record<Weekday, number>>>;

export function getWeekday(date: DateInput, timezone: string): Weekday {
  return (toTimezone(date, { timezone }).weekday - 1) as Weekday;
}

/** The minute of the week that the value's own clock shows: Monday 00:00 is 0. */
export function clockMinuteOfWeek({ weekday, hour, minute }: DateValue): number {
  return (weekday - 1) * MINUTES_PER_DAY + hour * MINUTES_PER_HOUR + minute;
}

/** The same in another zone. */
export function minuteOfWeek(date: DateInput, timezone: string): number {
  return clockMinuteOfWeek(toTimezone(date, { timezone }));
}

/** When the clock was changed last, for a time in the hours after it. */
function findClockChange(time: DateValue): DateValue {
  const earlier = time.minus({ minutes: 1 });
  return earlier.offset === time.offset ? findClockChange(earlier) : time;
}

/**
 * When the clock of `now` will show that minute of its week; the next week goes on beyond
 * `MINUTES_PER_WEEK`. A time that the clock skips comes when it jumps.
 */
export function atMinuteOfWeek(minute: number, now: DateValue): DateValue {
  const unchanged = now.startOf('minute').plus({ minutes: minute - clockMinuteOfWeek(now) });
  const changed = unchanged.plus({ minutes: now.offset - unchanged.offset });
  if (changed.offset === unchanged.offset) return changed;
  return findClockChange(changed > unchanged ? changed : unchanged);
}

/** Minutes since midnight of an "HH:mm". */
export function timeToMinutes(time: string): number {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  return hours * MINUTES_PER_HOUR + minutes;
}

/** The first element under Monday, the second under Tuesday, and so on. */
export function zipWithWeekdays<T>(list: readonly T[]): Partial<Record<Weekday, T>> {
  return Object.fromEntries(list.slice(0, 7).map((element, day) => [day, element]));
}

export function isHourRestricted(rules: RestrictedHours, weekday: Weekday, hour: number): boolean {
  return (((rules[weekday] ?? 0) >> hour) & 1) === 1;
}

export function getRestrictedHoursOfWeekday({
  timeRanges,
  currentWeekday,
}: {
  timeRanges: RestrictedHours;
  currentWeekday: Weekday;
}): number[] {
  const hours = Array.from({ length: 25 }, (_, hour) => hour);
  return hours.filter((hour) => isHourRestricted(timeRanges, currentWeekday, hour));
}
