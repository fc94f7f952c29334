import { DateTime } from 'luxon';
import { translate } from '~/config/translate';
import { zeroPad } from '~/config/text/texts';
import { splitMinutes } from './days';
import { MINUTES_PER_DAY, SECONDS_PER_MINUTE } from './units';
import { formatPattern } from './patterns';
import { MINUTES_PER_WEEK, timeToMinutes } from './weekTime';
import type { DateValue } from './zones';

/** "21:30" of 1290. */
export function toClock(minuteOfDay: number): string {
  const { hours, minutes } = splitMinutes(minuteOfDay % MINUTES_PER_DAY);
  return `${zeroPad(hours, 2)}:${zeroPad(minutes, 2)}`;
}

// A time of day belongs to no date: a day without clock changes keeps it as it is.
function toTimeOfDay(time: string): DateValue {
  return DateTime.utc(2000, 1, 1).plus({ minutes: timeToMinutes(time) });
}

/** "01:01" of 3661 seconds. */
export function formatSecondsAsClock(seconds = 0): string {
  return toClock(Math.floor(seconds / SECONDS_PER_MINUTE));
}

/** "45min", "1h 30min". */
export function formatMinutesDuration(duration: number): string {
  const { hours, minutes } = splitMinutes(duration);
  return hours === 0
    ? translate('{{minutes}}min', { minutes })
    : translate('{{hours}}h {{minutes}}min', { hours, minutes });
}

/** "0h 0m", "45m", "2h", "2h 15m". */
export function formatDurationShort(duration: number): string {
  const { hours, minutes } = splitMinutes(duration);
  if (hours > 0 && minutes === 0) return translate('{{hours}}h', { hours });
  if (hours === 0 && minutes > 0) return translate('{{minutes}}m', { minutes });
  return translate('{{hours}}h {{minutes}}m', { hours, minutes });
}

/** "9am" of "09:30". */
export function formatHourShort(time: string): string {
  return formatPattern(toTimeOfDay(time), 'ha');
}

/** "9:30 am" of "09:30". */
export function formatTime12(time: string): string {
  return formatPattern(toTimeOfDay(time), 'h:mm a');
}

/** "21:30" of "9:30 pm", whose marker may be English or the language's own. */
export function toTime24(time: string): string {
  const [, before = '', hour = 0, minute = 0, after = ''] =
    /^(\D*)(\d+):(\d+)(\D*)$/.exec(time) ?? [];
  const marker = `${before}${after}`.trim().toLowerCase();
  const isAfternoon = ['pm', formatPattern(toTimeOfDay('12:00'), 'a')].includes(marker);
  return toClock(((Number(hour) % 12) + (isAfternoon ? 12 : 0)) * 60 + Number(minute));
}

/** "9 - 11:30am", "9am - 5:30pm". */
export function formatTimeRange12(start: string, end: string): string {
  const [from, to] = [toTimeOfDay(start), toTimeOfDay(end)];
  // Only English drops what both times share.
  if (!from.locale?.startsWith('en')) return `${formatTime12(start)} - ${formatTime12(end)}`;
  const [fromMarker, toMarker] = [formatPattern(from, 'a'), formatPattern(to, 'a')];
  const fromText = formatPattern(from, 'h:mm').replace(':00', '');
  const toText = formatPattern(to, 'h:mma').replace(':00', '');
  return `${fromText}${fromMarker === toMarker ? '' : fromMarker} - ${toText}`;
}

export function formatMinuteOfWeekRange(start: number, end: number, use24Hours: boolean): string {
  const [from, to] = [toClock(start % MINUTES_PER_WEEK), toClock(end % MINUTES_PER_WEEK)];
  return use24Hours ? `${from} - ${to}` : formatTimeRange12(from, to);
}
