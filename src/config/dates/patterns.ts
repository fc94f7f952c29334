import { DateTime } from 'luxon';
import { zeroPad } from '~/config/text/texts';
import { is24HourClock } from './clock';
import { toDateLocale } from './dateLocale';
import type { DateValue } from './zones';

/** The service's date-times, dates and times of day. */
export const DATE_TIME_FORMAT = 'YYYY-MM-DD HH:mm:ss';
export const DATE_FORMAT = 'YYYY-MM-DD';
export const TIME_FORMAT = 'HH:mm';
export const LOCAL_TIME_FORMAT = 'LT';
export const MONTH_DAY_FORMAT = 'MMM D';
export const COMPACT_DATE_FORMAT = 'YYYYMMDD';
export const ISO_LOCAL_DATE_TIME_FORMAT = 'YYYY-MM-DDTHH:mm:ss';
/** As calendar recurrence rules write it. */
export const COMPACT_DATE_TIME_FORMAT = 'YYYYMMDDTHHmmss';

// Browsers put a narrow space before "PM", which fonts draw too tight and texts do not match.
function withPlainSpaces(text: string): string {
  return text.replace(/[\u202F\u00A0]/g, ' ');
}

function nameMonth(value: DateValue, length: 'short' | 'long'): string {
  return value.toLocaleString({ month: length });
}

function writeLocalTime(value: DateValue): string {
  const is24Hours = is24HourClock();
  if (is24Hours) return formatTime24(value);
  const clock = is24Hours === false && ({ hourCycle: 'h12' } as const);
  return withPlainSpaces(value.toLocaleString({ ...DateTime.TIME_SIMPLE, ...clock }));
}

const TOKENS: Readonly<Record<string, (value: DateValue) => string>> = {
  YYYY: ({ year }) => zeroPad(year, 4),
  MM: ({ month }) => zeroPad(month, 2),
  MMM: (value) => nameMonth(value, 'short'),
  'MMM.': (value) => `${nameMonth(value, 'short')}.`,
  MMMM: (value) => nameMonth(value, 'long'),
  DD: ({ day }) => zeroPad(day, 2),
  D: ({ day }) => String(day),
  dddd: (value) => value.toFormat('cccc'),
  E: ({ weekday }) => String(weekday),
  HH: ({ hour }) => zeroPad(hour, 2),
  h: ({ hour }) => String(hour % 12 || 12),
  mm: ({ minute }) => zeroPad(minute, 2),
  ss: ({ second }) => zeroPad(second, 2),
  a: (value) => withPlainSpaces(value.toFormat('a')).toLowerCase(),
  LT: writeLocalTime,
  LL: (value) => value.toLocaleString(DateTime.DATE_FULL),
};

const TIME = { hour: 'numeric', minute: '2-digit' } as const;
const DAY = { year: 'numeric', month: 'short', day: 'numeric' } as const;

/** The order of these is English. Every other language writes the same parts in a way of its own. */
const OWN_FORMS = new Map<string, Intl.DateTimeFormatOptions>([
  [MONTH_DAY_FORMAT, { month: 'short', day: 'numeric' }],
  ['DD/MM', { month: 'numeric', day: 'numeric' }],
  ['dddd DD', { weekday: 'long', day: 'numeric' }],
  ['dddd MMMM D', { weekday: 'long', month: 'long', day: 'numeric' }],
  ['MMM. D, YYYY', DAY],
  ['MMM D, YYYY, HH:mm', { ...DAY, ...TIME, hourCycle: 'h23' }],
  ['MMM D, YYYY, h:mma', { ...DAY, ...TIME, hourCycle: 'h12' }],
  ['h:mm a', { ...TIME, hourCycle: 'h12' }],
  ['ha', { hour: 'numeric', hourCycle: 'h12' }],
]);

const TOKEN = /YYYY|MMM\.|MM?M?M?|DD?|dddd|E|HH|h|mm|ss|a|LT|LL/g;

/**
 * Writes a date by a pattern of the tokens above; whatever else it holds stands for itself. Without a
 * locale, as for an account that has none, it is in the language that the app speaks.
 */
export function formatPattern(value: DateValue, pattern: string, locale?: string): string {
  if (!value.isValid) return '';
  const localized = locale ? value.setLocale(toDateLocale(locale)) : value;
  const ownForm = localized.locale?.startsWith('en') ? undefined : OWN_FORMS.get(pattern);
  if (ownForm) return withPlainSpaces(localized.toLocaleString(ownForm));
  return pattern.replace(TOKEN, (token) => TOKENS[token]?.(localized) ?? token);
}

/** The day, as the service writes it. */
export function formatDate(value: DateValue): string {
  return formatPattern(value, DATE_FORMAT);
}

/** The time of day on a 24-hour clock. */
export function formatTime24(value: DateValue): string {
  return formatPattern(value, TIME_FORMAT);
}
