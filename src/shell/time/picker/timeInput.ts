import { formatTime12, toClock, toTime24 } from '~/config/dates/durationTexts';
import { MINUTES_PER_DAY, MINUTES_PER_HOUR } from '~/config/dates/units';
import { timeToMinutes } from '~/config/dates/weekTime';

// A time of day is an "HH:mm" on a 24-hour clock. Parents see and type it as their country writes it.

/** "21:30", "21.30", "21h30", "2130", "9", each with or without a word for the half of the day, which may stand before it. */
const TYPED_TIME = /^(\D*)(\d{1,2})(?:\s?[:.h]\s?([0-5]\d)|([0-5]\d))?\s*(\D*)$/i;

/** "p.m." and "p. m." are "pm". */
function simplify(half: string): string {
  return half.toLowerCase().replace(/[.\s]/g, '');
}

/** The language's own words for morning and afternoon, and the English ones. */
function getDayHalves(): readonly string[] {
  const own = ['00:00', '12:00'].map((time) => formatTime12(time).replace(/[\d:]+/g, ''));
  return ['am', ...own.slice(0, 1), 'pm', ...own.slice(1)].map(simplify);
}

export function getFormattedTime(is24Hour: boolean, time: string): string {
  return is24Hour ? time : formatTime12(time);
}

/** The "HH:mm" that a parent means, or null. */
export function readTypedTime(is24Hour: boolean, text: string): string | null {
  const [, before, hourText, afterSign, alone, after] = TYPED_TIME.exec(text.trim()) ?? [];
  if (hourText === undefined) return null;
  const hour = Number(hourText);
  const minute = afterSign ?? alone ?? '00';
  const half = simplify(`${before}${after}`);
  const place = getDayHalves().indexOf(half);

  if (half) {
    const isHour12 = hour >= 1 && hour <= 12;
    return place >= 0 && isHour12 ? toTime24(`${hour}:${minute} ${place < 2 ? 'am' : 'pm'}`) : null;
  }
  // On a 12-hour clock, a bedtime at "9:30" could as well be in the morning.
  const isClear = is24Hour || hour === 0 || hour > 12;
  return isClear && hour < 24 ? toClock(hour * MINUTES_PER_HOUR + Number(minute)) : null;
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
