import { DateTime, Settings, SystemZone, type Zone } from 'luxon';
import { toDateLocale } from './dateLocale';
import { serviceNow } from './serviceClock';
import { findZone, UTC } from './zoneCache';

/** An instant together with the zone in which its day and time are read. */
export type DateValue = DateTime;

/** What can be read as a date: the service's texts, milliseconds since the epoch, or a value. */
export type DateInput = DateValue | Date | string | number;

const DEVICE_ZONE = SystemZone.instance;

const SERVER_TEXT = /^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/;

/** Sets the language of every date that is written without naming one. */
export function setDateLocale(locale: string): void {
  Settings.defaultLocale = toDateLocale(locale);
}

// The service writes nearly all its dates in one form, and lists hold thousands of them.
function parseText(text: string, zone: Zone): DateValue {
  const iso = text.trim().replace(' ', 'T');
  if (zone !== UTC || !SERVER_TEXT.test(text)) return DateTime.fromISO(iso, { zone });
  return DateTime.fromMillis(Date.parse(`${iso}Z`), { zone });
}

function read(date: DateInput, zone: Zone): DateValue {
  if (typeof date === 'string') return parseText(date, zone);
  if (typeof date === 'number') return DateTime.fromMillis(date, { zone });
  return date instanceof Date ? DateTime.fromJSDate(date, { zone }) : date.setZone(zone);
}

/**
 * The date as it reads in a zone. A text without an offset is a time of UTC, or of the zone itself
 * with `fromSameTimezone`.
 */
export function toTimezone(
  date: DateInput,
  { timezone = 'UTC', fromSameTimezone = false } = {},
): DateValue {
  const zone = findZone(timezone);
  return read(date, fromSameTimezone ? zone : UTC).setZone(zone);
}

/** The date as it reads on this device; a text without an offset is a time of the device. */
export function toDeviceTime(date: DateInput): DateValue {
  return read(date, DEVICE_ZONE);
}

export function startOfDayInTimezone(date: DateInput, timezone: string): DateValue {
  return toTimezone(date, { timezone }).startOf('day');
}

export function nowDateTime(): DateValue {
  return DateTime.fromMillis(serviceNow());
}

export function nowInTimezone(timezone: string): DateValue {
  return toTimezone(serviceNow(), { timezone });
}

/** The name of the device's time zone, or "" when it cannot tell. */
export function guessTimezone(): string {
  return Intl.DateTimeFormat().resolvedOptions().timeZone ?? '';
}

export function parseIsoDate(text: string): DateValue {
  return DateTime.fromISO(text);
}

export function isValidIsoDate(text: string): boolean {
  return parseIsoDate(text).isValid;
}

export function fromUnix(seconds: number): DateValue {
  return DateTime.fromSeconds(seconds);
}

export function toIsoString(value: DateValue): string {
  return value.toJSDate().toISOString();
}

export function toUtcIsoString(date: DateInput): string {
  return toIsoString(toTimezone(date));
}

/** The zone's distance from UTC at that time, as in "+01:00". */
export function formatOffset(date: DateInput, timezone: string): string {
  return toTimezone(date, { timezone }).toFormat('ZZ');
}
