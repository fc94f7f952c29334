import { MINUTES_PER_HOUR } from '~/config/dates/units';
import { timeToMinutes } from '~/config/dates/weekTime';

/** In px, as in the style sheet. */
const HOUR_HEIGHT = 32;

/** How far below midnight something stands. */
export function toCalendarHeight(minutes: number): number {
  return Math.round((minutes / MINUTES_PER_HOUR) * HOUR_HEIGHT);
}

/** Of what starts at an "HH:mm" and takes some minutes. */
export function getCalendarSlotPosition(start: string, length: number) {
  return { top: toCalendarHeight(timeToMinutes(start)), height: toCalendarHeight(length) };
}
