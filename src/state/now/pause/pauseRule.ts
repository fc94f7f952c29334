import { COMPACT_DATE_TIME_FORMAT, formatPattern } from '~/config/dates/patterns';
import type { DateValue } from '~/config/dates/zones';

/** As recurrence rules write a moment. */
export function formatRruleDate(moment: DateValue): string {
  return formatPattern(moment, COMPACT_DATE_TIME_FORMAT);
}

/**
 * The rule of a pause between two moments, which name the family's zone. Where the clocks go back
 * meanwhile and show an earlier time at the end than at the start, both are told by the new time.
 */
export function toPauseRule(start: DateValue, end: DateValue): string {
  const until = formatRruleDate(end);
  const isEarlier = until < formatRruleDate(start);
  const from = isEarlier ? start.plus({ minutes: end.offset - start.offset }) : start;
  return `DTSTART:${formatRruleDate(from)}\nRRULE:FREQ=DAILY;COUNT=1;UNTIL=${until}`;
}

/** When clocks go back, an hour comes twice: a pause ends in the one after it was made. */
export function findPauseEnd(until: DateValue, madeAt: DateValue): DateValue {
  return until.getPossibleOffsets().find((end) => end > madeAt) ?? until;
}
