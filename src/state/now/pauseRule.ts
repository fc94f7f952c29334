import { COMPACT_DATE_TIME_FORMAT, formatPattern } from '~/config/dates/patterns';
import type { DateValue } from '~/config/dates/zones';

/** As recurrence rules write a moment. */
export function formatRruleDate(moment: DateValue): string {
  return formatPattern(moment, COMPACT_DATE_TIME_FORMAT);
}

/**
 * The rule of a pause between two moments, which name the family's zone. Where the clocks go back
 * meanwhile, they may show an earlier time at the end than at the start: the rule then counts on.
 */
export function toPauseRule(start: DateValue, end: DateValue): string {
  const from = formatRruleDate(start);
  const until = formatRruleDate(end);
  const counted =
    until < from ? formatRruleDate(end.plus({ minutes: start.offset - end.offset })) : until;
  return `DTSTART:${from}\nRRULE:FREQ=DAILY;COUNT=1;UNTIL=${counted}`;
}
