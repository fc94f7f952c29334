import type { HourlyScreenTimePayload } from '~/api/payloads/summaries';
import { formatTime24 } from '~/config/dates/patterns';
import { toTimezone } from '~/config/dates/zones';
import { type ScreenTimeHourPayload, ScreenTimeHourRecord } from './summaryRecords';

const HOURS_A_DAY = 24;

function addUp(a: ScreenTimeHourPayload, b: ScreenTimeHourPayload): ScreenTimeHourPayload {
  const defaults = [a.default_rules_screen_time, b.default_rules_screen_time];
  const routines = [a.routines_screen_time, b.routines_screen_time];
  const isSeparated = (part: unknown): boolean => part !== null;
  return {
    hour: a.hour,
    screen_time_seconds: a.screen_time_seconds + b.screen_time_seconds,
    default_rules_screen_time: defaults.some(isSeparated)
      ? defaults.reduce<number>((sum, seconds) => sum + (seconds ?? 0), 0)
      : null,
    routines_screen_time: routines.some(isSeparated)
      ? routines.flatMap((parts) => parts ?? [])
      : null,
  };
}

/**
 * A day by the hours of the family's clocks, also where the service says nothing yet. When the
 * clocks go back, an hour comes twice and counts as one.
 */
export function padHourlyScreenTime(
  items: readonly HourlyScreenTimePayload[],
  timezone: string,
): readonly ScreenTimeHourRecord[] {
  const last = items.at(-1);
  if (!last) return [];

  const byHour = new Map<string, ScreenTimeHourPayload>();
  for (const { datetime, ...parts } of items) {
    const hour = formatTime24(toTimezone(datetime, { timezone }));
    const known = byHour.get(hour);
    const item = { hour, ...parts };
    byHour.set(hour, known ? addUp(known, item) : item);
  }
  const end = toTimezone(last.datetime, { timezone });
  for (let hours = 1; hours <= HOURS_A_DAY && byHour.size < HOURS_A_DAY; hours += 1) {
    const hour = formatTime24(end.plus({ hours }));
    if (byHour.has(hour)) continue;
    byHour.set(hour, {
      hour,
      screen_time_seconds: 0,
      default_rules_screen_time: null,
      routines_screen_time: null,
    });
  }
  return [...byHour.values()]
    .sort((a, b) => a.hour.localeCompare(b.hour))
    .map((hour) => ScreenTimeHourRecord.fromPayload(hour));
}
