import { formatTime12, toClock, toTime24 } from '~/config/dates/durationTexts';
import { MINUTES_PER_DAY, MINUTES_PER_HOUR } from '~/config/dates/units';
import { timeToMinutes } from '~/config/dates/weekTime';

// A time of day is an "HH:mm" on a 24-hour clock. Parents see and type it as their country writes it.

const TIME_24 = /^([01]\d|2[0-3]):[0-5]\d$/;
const TIME_12 = /^(?:0?[1-9]|1[0-2]):[0-5]\d\s?(\D+)$/;

/** The language's own words for morning and afternoon, and the English ones. */
function getDayHalves(): readonly string[] {
  const own = ['00:00', '12:00'].map((time) => formatTime12(time).replace(/^[\d:\s]+/, ''));
  return ['am', 'pm', ...own];
}

export function getFormattedTime(is24Hour: boolean, time: string): string {
  return is24Hour ? time : formatTime12(time);
}

export function getNormalisedTime(is24Hour: boolean, text: string): string {
  return is24Hour ? text : toTime24(text);
}

export function isInputTimeValid(is24Hour: boolean, text: string): boolean {
  if (is24Hour) return TIME_24.test(text);
  const half = TIME_12.exec(text)?.[1];
  return half !== undefined && getDayHalves().includes(half.toLowerCase());
}

/** The times of a day to choose from: those of the steps in each hour, and the one that holds. */
export function getTimesToChoose(minuteInterval: number, current: string): readonly string[] {
  const times: string[] = [];
  for (let minute = 0; minute < MINUTES_PER_DAY; minute += 1) {
    if ((minute % MINUTES_PER_HOUR) % minuteInterval === 0 || minute === timeToMinutes(current)) {
      times.push(toClock(minute));
    }
  }
  return times;
}
