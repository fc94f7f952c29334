import { getLocale, translate } from '~/config/translate';
import { is24HourClock } from './clock';
import { toDateLocale } from './dateLocale';
import { dateDiff } from './days';
import { formatPattern, formatTime24 } from './patterns';
import { DAYS_OF_WEEK, WEEKDAY, type Weekday } from './weekTime';
import {
  nowDateTime,
  nowInTimezone,
  toDeviceTime,
  toTimezone,
  type DateInput,
  type DateValue,
} from './zones';

type ZonedFormatter = (date: DateInput, timezone: string, locale?: string) => string;

function zonedFormatter(pattern: string): ZonedFormatter {
  return (date, timezone, locale = 'en') =>
    formatPattern(toTimezone(date, { timezone }), pattern, locale);
}

/** "9:05 PM" */
export const formatLocalTime = zonedFormatter('LT');
/** "9:05 PM - December 25, 2026" */
export const formatTimeAndDate = zonedFormatter('LT - LL');
/** "Friday December 25" */
export const formatWeekdayMonthDay = zonedFormatter('dddd MMMM D');
/** "Friday 25" */
export const formatWeekdayDay = zonedFormatter('dddd DD');
/** "Friday" */
export const formatWeekdayName = zonedFormatter('dddd');

const formatDateTime12 = zonedFormatter('MMM D, YYYY, h:mma');
const formatDateTime24 = zonedFormatter('MMM D, YYYY, HH:mm');

/** "Dec 25, 2026, 9:05pm", or "Dec 25, 2026, 21:05". */
export function formatDateTime(
  date: DateInput,
  timezone: string,
  locale = 'en',
  use24Hours = is24HourClock() ?? false,
): string {
  return (use24Hours ? formatDateTime24 : formatDateTime12)(date, timezone, locale);
}

/** "21:05" */
export function formatTimeInTimezone(date: DateInput, timezone: string): string {
  return formatTime24(toTimezone(date, { timezone }));
}

/** The month and day in the language's own order and wording: "December 25", "25. Dezember". */
export function formatMonthDayOfValue(value: DateValue, locale?: string): string {
  const localized = locale ? value.setLocale(toDateLocale(locale)) : value;
  return localized.toLocaleString({ month: 'long', day: 'numeric' });
}

export function formatMonthDay(
  date: DateInput,
  {
    locale = 'en',
    ...zone
  }: { timezone?: string; fromSameTimezone?: boolean; locale?: string } = {},
): string {
  return formatMonthDayOfValue(toTimezone(date, zone), locale);
}

/** "December 25, 2026" of a date-time in the service's form, or null for any other text. */
export function formatLongDate(text: string, locale = 'en'): string | null {
  const value = toDeviceTime(toTimezone(text));
  const isDateTime = /^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/.test(text) && value.isValid;
  return isDateTime ? formatPattern(value, 'LL', locale) : null;
}

/** "25/12" */
export function formatDayMonth(date: DateInput): string {
  return formatPattern(toDeviceTime(date), 'DD/MM');
}

export function formatNowInTimezone(timezone: string, pattern: string): string {
  return formatPattern(nowInTimezone(timezone), pattern);
}

function sayNow(locale: string): string {
  return new Intl.RelativeTimeFormat(locale, { numeric: 'auto' }).format(0, 'second');
}

/** "now", "5 minutes ago", "3 days ago", and the date itself from two months on. */
export function formatRelativeTime(
  date: DateInput,
  timezone: string,
  locale: string,
  reference = nowDateTime(),
): string {
  const value = toTimezone(date, { timezone });
  const dateLocale = toDateLocale(locale || getLocale());
  if (reference.toMillis() - value.toMillis() <= 60_000) return sayNow(dateLocale);
  const months = dateDiff(reference.setZone(value.zone), value, 'months') % 12;
  if (months >= 2) return formatPattern(value, 'MMM. D, YYYY', dateLocale);
  return value.toRelative({ base: reference, locale: dateLocale }) ?? '';
}

export function getWeekdayShortLabels(): Record<Weekday, string> {
  return {
    [WEEKDAY.Monday]: translate('Mo'),
    [WEEKDAY.Tuesday]: translate('Tu'),
    [WEEKDAY.Wednesday]: translate('We'),
    [WEEKDAY.Thursday]: translate('Th'),
    [WEEKDAY.Friday]: translate('Fr'),
    [WEEKDAY.Saturday]: translate('Sa'),
    [WEEKDAY.Sunday]: translate('Su'),
  };
}

/** "Mon", with the capitals of the language but without the dot that some put behind it. */
export function getWeekdayShortNames(): Record<Weekday, string> {
  const short = new Intl.DateTimeFormat(toDateLocale(getLocale()), {
    weekday: 'short',
    timeZone: 'UTC',
  });
  // The fifth of January 1970 was a Monday.
  const names = DAYS_OF_WEEK.map((day) =>
    short.format(Date.UTC(1970, 0, 5 + day)).replace('.', ''),
  );
  return Object.fromEntries(names.entries()) as Record<Weekday, string>;
}

export function getWeekdayPluralLabel(weekday: Weekday): string {
  const labels: Record<Weekday, string> = {
    [WEEKDAY.Monday]: translate('Mondays'),
    [WEEKDAY.Tuesday]: translate('Tuesdays'),
    [WEEKDAY.Wednesday]: translate('Wednesdays'),
    [WEEKDAY.Thursday]: translate('Thursdays'),
    [WEEKDAY.Friday]: translate('Fridays'),
    [WEEKDAY.Saturday]: translate('Saturdays'),
    [WEEKDAY.Sunday]: translate('Sundays'),
  };
  return labels[weekday];
}

/** When something ends today or tomorrow, by a time that is written already. */
export function formatUntil(time: string, isTomorrow: boolean): string {
  return isTomorrow
    ? translate('Until {{time}} tomorrow', { time })
    : translate('Until {{time}}', { time });
}
