import { MINUTES_PER_DAY, MINUTES_PER_HOUR, MS_PER_SECOND, SECONDS_PER_MINUTE } from './units';
import { nowDateTime, toDeviceTime, toTimezone, type DateInput, type DateValue } from './zones';

const MS_PER_MINUTE = SECONDS_PER_MINUTE * MS_PER_SECOND;
const MS_PER_DAY = MINUTES_PER_DAY * MS_PER_MINUTE;

type DateUnit =
  | 'milliseconds'
  | 'seconds'
  | 'minutes'
  | 'hours'
  | 'days'
  | 'weeks'
  | 'months'
  | 'years';

const UNIT_STARTS = {
  milliseconds: 'millisecond',
  seconds: 'second',
  minutes: 'minute',
  hours: 'hour',
  days: 'day',
  weeks: 'week',
  months: 'month',
  years: 'year',
} as const;

// Days are counted on the calendar: those with a clock change have no 24 hours.
function dayNumber({ year, month, day }: DateValue): number {
  return Date.UTC(year, month - 1, day) / MS_PER_DAY;
}

/** Whole days from b's day to a's day, each read in its own zone. */
export function diffInDays(a: DateValue, b: DateValue): number {
  return dayNumber(a) - dayNumber(b);
}

/** Whole days from a's day to b's day, read in the zone, or on the device when none is given. */
export function daysBetween(a: DateInput, b: DateInput, timezone?: string | null): number {
  const read = timezone ? (date: DateInput) => toTimezone(date, { timezone }) : toDeviceTime;
  return diffInDays(read(b), read(a));
}

export function isNextDay(a: DateValue, b: DateValue): boolean {
  return diffInDays(a, b) === 1;
}

export function isSameDay(a: DateInput, b: DateInput, timezone: string): boolean {
  return daysBetween(a, b, timezone || 'UTC') === 0;
}

/** As `isSameDay`, for texts that are times of the zone itself. */
export function isSameDayInTimezone(a: DateInput, b: DateInput, timezone: string): boolean {
  const options = { timezone, fromSameTimezone: true };
  return diffInDays(toTimezone(a, options), toTimezone(b, options)) === 0;
}

export function isToday(value: DateValue): boolean {
  return diffInDays(toDeviceTime(value), nowDateTime()) === 0;
}

/** a minus b, in whole units. */
export function dateDiff(a: DateValue, b: DateValue, unit: DateUnit): number {
  return Math.trunc(a.diff(b.setZone(a.zone), unit).as(unit)) || 0;
}

export function diffInMinutes(a: DateValue, b: DateValue): number {
  return Math.trunc((a.toMillis() - b.toMillis()) / MS_PER_MINUTE) || 0;
}

export function minutesUntil(value: DateValue, reference = nowDateTime()): number {
  return Math.round((value.toMillis() - reference.toMillis()) / MS_PER_MINUTE) || 0;
}

export function yearsSince(value: DateValue): number {
  return Math.abs(dateDiff(nowDateTime(), value, 'years'));
}

function compareAt(value: DateValue, reference: DateValue, unit: DateUnit): number {
  const start = UNIT_STARTS[unit];
  const other = reference.setZone(value.zone);
  return value.startOf(start).toMillis() - other.startOf(start).toMillis();
}

/** Two instants within the same unit are neither before nor after each other. */
export function isBefore(
  value: DateValue,
  reference = nowDateTime(),
  unit: DateUnit = 'minutes',
): boolean {
  return compareAt(value, reference, unit) < 0;
}

export function isSameOrBefore(
  value: DateValue,
  reference = nowDateTime(),
  unit: DateUnit = 'minutes',
): boolean {
  return compareAt(value, reference, unit) <= 0;
}

export function isSameOrAfter(
  value: DateValue,
  reference = nowDateTime(),
  unit: DateUnit = 'minutes',
): boolean {
  return compareAt(value, reference, unit) >= 0;
}

/** To the millisecond; "[]" counts both ends in. */
export function isBetween(
  value: DateValue,
  start: DateValue,
  end: DateValue,
  inclusivity: '()' | '[]' = '()',
): boolean {
  const [at, from, to] = [value.toMillis(), start.toMillis(), end.toMillis()];
  return inclusivity === '[]' ? from <= at && at <= to : from < at && at < to;
}

export function isNowBetween(start: DateValue, end: DateValue): boolean {
  return isBetween(nowDateTime(), start, end);
}

export function addToDate(amount: number, unit: DateUnit, base = nowDateTime()): DateValue {
  return base.plus({ [unit]: amount });
}

export function addHours(hours: number, value: DateValue): DateValue {
  return addToDate(hours, 'hours', value);
}

export function splitMinutes(minutes: number): { hours: number; minutes: number } {
  return {
    hours: Math.floor(minutes / MINUTES_PER_HOUR),
    minutes: Math.floor(minutes % MINUTES_PER_HOUR),
  };
}
