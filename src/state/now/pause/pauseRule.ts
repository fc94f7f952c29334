import { COMPACT_DATE_TIME_FORMAT, formatPattern } from '~/config/dates/patterns';
import type { DateValue } from '~/config/dates/zones';

/** As recurrence rules write a moment. */
export function formatRruleDate(moment: DateValue): string {
  return formatPattern(moment, COMPACT_DATE_TIME_FORMAT);
}

/**
 * The rule of a pause between two moments, which name the family's zone. Where the clocks go back
 * meanwhile and show no later time at the end than at the start, both are told by the new time.
 */
export function toPauseRule(start: DateValue, end: DateValue): string {
  const until = formatRruleDate(end);
  const isNoLater = until <= formatRruleDate(start);
  const from = isNoLater ? start.plus({ minutes: end.offset - start.offset }) : start;
  return `DTSTART:${formatRruleDate(from)}\nRRULE:FREQ=DAILY;COUNT=1;UNTIL=${until}`;
}

/** The service's clock and the app's differ by less than this, and no pause is as short. */
const CLOCK_GAP = { seconds: 30 };

/** When clocks go back, an hour comes twice: a pause ends in the one after it was made. */
export function findPauseEnd(until: DateValue, madeAt: DateValue): DateValue {
  return until.getPossibleOffsets().find((end) => end > madeAt.plus(CLOCK_GAP)) ?? until;
}
