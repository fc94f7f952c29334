/*
 * Turns durations and sets of weekdays into text. Durations are split into hours and minutes, then
 * written as a clock or spelled out in the current language. Days are first put in the order of
 * the week, which lets a set be compared with the known groups before its days are named one by
 * one.
 */
import { getWeekdayShortNames } from '~/config/dates/dateTexts';
import { splitMinutes } from '~/config/dates/days';
import { MINUTES_PER_DAY, MINUTES_PER_HOUR } from '~/config/dates/units';
import { DAYS_OF_WEEK, WEEKEND_DAYS, WORKING_DAYS } from '~/config/dates/weekTime';
import { toDateLocale } from '~/config/dates/dateLocale';
import { joinWithAnd } from '~/config/text/languageForms';
import { zeroPad } from '~/config/text/texts';
import { getLocale, translate } from '~/config/translate';
import { ROUTINE_WEEKDAYS, type RoutineWeekday } from '~/state/routines/scheduleRecord';

/** "01:30" of 1.5 hours. What is no number reads as the whole day. */
export function formatDecimalHoursAsClock(hours: number): string {
  // Rounding comes before the split, so 100 / 60 hours is 100 minutes and reads "01:40".
  const minutesOfDay = Number.isNaN(hours) ? MINUTES_PER_DAY : Math.round(hours * MINUTES_PER_HOUR);
  const clock = splitMinutes(minutesOfDay);
  return `${zeroPad(clock.hours, 2)}:${zeroPad(clock.minutes, 2)}`;
}

/**
 * Intl picks the plural form and the word for the unit, so neither needs a translation of its own.
 */
function spellOut(value: number, unit: 'hour' | 'minute'): string {
  const locale = toDateLocale(getLocale());
  return new Intl.NumberFormat(locale, { style: 'unit', unit, unitDisplay: 'long' }).format(value);
}

/** "2 hours 30 minutes", for screen readers: they read "2h" letter by letter. */
export function spellOutDuration(duration: number): string {
  const { hours, minutes } = splitMinutes(duration);
  // A part that is zero is left out, except that no time at all still says something: 120 gives "2
  // hours", 0 gives "0 minutes".
  return [
    ...(hours > 0 ? [spellOut(hours, 'hour')] : []),
    ...(minutes > 0 || hours === 0 ? [spellOut(minutes, 'minute')] : []),
  ].join(' ');
}

/** "Weekdays", "Every Mon and Wed"; no days have no label. */
export function getDaysLabel(days: readonly RoutineWeekday[]): string | null {
  // Filtering the week, rather than the input, sorts the days and drops duplicates.
  const picked = DAYS_OF_WEEK.filter((day) => days.includes(ROUTINE_WEEKDAYS[day]));
  // Arrays are compared by their joined text, which works only while the groups list their days in
  // the order of `DAYS_OF_WEEK`.
  const isExactly = (others: readonly number[]) => String(picked) === String(others);
  if (isExactly(WEEKEND_DAYS)) return translate('Weekends');
  if (isExactly(WORKING_DAYS)) return translate('Weekdays');
  if (isExactly(DAYS_OF_WEEK)) return translate('Every day');

  if (picked.length === 0) return null;

  // The names are looked up by day number, so the list must be indexed as `DAYS_OF_WEEK` numbers
  // its days.
  const names = getWeekdayShortNames();
  return translate('Every {{day}}', { day: joinWithAnd(picked.map((day) => names[day])) });
}
