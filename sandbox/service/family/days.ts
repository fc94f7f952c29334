import { toTimezone } from '~/config/dates/zones';

/** The day of the family's calendar in which a time lies, as in 2026-01-31. */
export function dayOf(time: number, timezone: string): string {
  return toTimezone(time, { timezone }).toFormat('yyyy-MM-dd');
}

export function startOfDay(day: string, timezone: string): number {
  return toTimezone(day, { timezone, fromSameTimezone: true }).toMillis();
}

/** The last days up to and with today, the oldest first. */
export function lastDays(count: number, now: number, timezone: string): string[] {
  const today = toTimezone(now, { timezone });
  return Array.from({ length: count }, (_, index) =>
    today.minus({ days: count - 1 - index }).toFormat('yyyy-MM-dd'),
  );
}

/** A time that the service was given or gives without an offset: what clocks show at home. */
export function readLocalTime(text: string, timezone: string): number {
  return toTimezone(text, { timezone, fromSameTimezone: true }).toMillis();
}
