/*
 * Turns a restriction body into the record that is kept, and tells whether such a record still
 * holds. The start and end are cut out of the rule's text as clock times without a zone. They get
 * the family's timezone when they are compared with now.
 */
import type { CalendarRestrictionPayload } from '~/api/payloads/rules';
import { dayOf, readLocalTime } from './days';
import { serviceTime } from './times';

export const EXTRA_TIME = 2;
export const PAUSE = 3;

const RULE_DATE = /(\d{4})(\d\d)(\d\d)T(\d\d)(\d\d)(\d\d)/;

/** "DTSTART:20240131T154500" gives "2024-01-31T15:45:00", as clocks show at home. */
function readRuleDate(rule: string, name: string): string | null {
  const [, date] = rule.split(name);
  const parts = RULE_DATE.exec(date ?? '');
  return parts ? `${parts[1]}-${parts[2]}-${parts[3]}T${parts[4]}:${parts[5]}:${parts[6]}` : null;
}

export function makeRestriction(
  body: CalendarRestrictionPayload,
  uid: string,
  now: number,
): CalendarRestrictionPayload {
  const time = serviceTime(now);
  return {
    ...body,
    uid,
    rrule_dtstart: readRuleDate(body.rrule, 'DTSTART:'),
    rrule_until: readRuleDate(body.rrule, 'UNTIL='),
    created_at: time,
    updated_at: time,
  };
}

/** A pause holds until its end, extra time until midnight. */
export function isInForce(
  { restriction_type, rrule_dtstart, rrule_until }: CalendarRestrictionPayload,
  now: number,
  timezone: string,
): boolean {
  // Without a readable start nothing holds. A pause without an end doesn't hold either: the check
  // before the comparison stops it, so the empty string is never read as a time.
  if (!rrule_dtstart) return false;
  return restriction_type === EXTRA_TIME
    ? dayOf(readLocalTime(rrule_dtstart, timezone), timezone) === dayOf(now, timezone)
    : Boolean(rrule_until) && now < readLocalTime(rrule_until ?? '', timezone);
}
