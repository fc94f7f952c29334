/*
 * Keeps the extra time and the pauses of all children in one list of the family. New entries go
 * through addRestriction, which stamps them and puts them in front, and restrictionsOf picks those
 * of one child and type that still hold. Nothing is deleted when it runs out: it is passed over
 * when read, until removeRestrictions takes it away. Dates travel inside the rule's text as the
 * family's clock time.
 */
import type { ProfilePayload } from '~/api/payloads/profiles';
import type { CalendarRestrictionPayload } from '~/api/payloads/rules';
import { toTimezone } from '~/config/dates/zones';
import { findPauseEnd } from '~/state/now/pause/pauseRule';
import { dayOf, readLocalTime } from '../days';
import { uidOf } from '../makeChildren';
import type { Family } from '../makeFamily';
import { takeId } from '../takeId';
import { MINUTE, serviceTime } from '../times';

export const EXTRA_TIME = 2;
export const PAUSE = 3;

const RULE_DATE = /(\d{4})(\d\d)(\d\d)T(\d\d)(\d\d)(\d\d)/;

/** "DTSTART:20240131T154500" gives "2024-01-31T15:45:00", as clocks show at home. */
function readRuleDate(rule: string, name: string): string | null {
  // Takes what follows the name, and the pattern then finds the first date in it. If the name is
  // absent there is no second part, the empty string doesn't match, and the result is null.
  const [, date] = rule.split(name);
  const parts = RULE_DATE.exec(date ?? '');
  return parts ? `${parts[1]}-${parts[2]}-${parts[3]}T${parts[4]}:${parts[5]}:${parts[6]}` : null;
}

function makeRestriction(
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

function readPauseEnd(until: string, madeAt: string, timezone: string): number {
  // The end carries no zone, so it is read in the family's. The time of making goes along because
  // findPauseEnd needs both.
  const end = toTimezone(until, { timezone, fromSameTimezone: true });
  return findPauseEnd(end, toTimezone(madeAt)).toMillis();
}

/** A pause holds until its end, extra time until midnight. */
function isInForce(
  { restriction_type, rrule_dtstart, rrule_until, created_at }: CalendarRestrictionPayload,
  now: number,
  timezone: string,
): boolean {
  if (!rrule_dtstart) return false;
  // Extra time given at 23:50 is gone ten minutes later, as the day has changed.
  return restriction_type === EXTRA_TIME
    ? dayOf(readLocalTime(rrule_dtstart, timezone), timezone) === dayOf(now, timezone)
    : now < readPauseEnd(rrule_until ?? '', created_at ?? '', timezone);
}

/** Of one child, the newest first. What is over is over by the service's clock. */
export function restrictionsOf(
  { restrictions, account }: Family,
  { uid }: ProfilePayload,
  type: number,
  now: number,
): CalendarRestrictionPayload[] {
  return restrictions.filter(
    (restriction) =>
      restriction.profile_uid === uid &&
      restriction.restriction_type === type &&
      isInForce(restriction, now, account.timezone),
  );
}

export function removeRestrictions(
  family: Family,
  gone: readonly CalendarRestrictionPayload[],
): void {
  // Compares by identity, so pass the very objects that restrictionsOf returned; equal copies
  // remove nothing. The family gets a new array, and a reference to the old one goes stale.
  family.restrictions = family.restrictions.filter((restriction) => !gone.includes(restriction));
}

type NewRestriction = Omit<CalendarRestrictionPayload, 'uid' | 'profile_uid'>;

export function addRestriction(
  family: Family,
  { uid }: ProfilePayload,
  body: NewRestriction,
  now: number,
): CalendarRestrictionPayload {
  // The null uid merely satisfies the type: makeRestriction overwrites it with one made from the
  // family's next id.
  const made = makeRestriction(
    { ...body, uid: null, profile_uid: uid },
    uidOf(15, takeId(family)),
    now,
  );
  // Must go in front, since restrictionsOf keeps the order of the list and promises the newest
  // first.
  family.restrictions.unshift(made);
  return made;
}

/** A restriction that begins now, as the app would have sent it. */
export function restrictFromNow(
  family: Family,
  profile: ProfilePayload,
  { type, minutes, now }: { type: typeof EXTRA_TIME | typeof PAUSE; minutes: number; now: number },
): void {
  // This uid is the account's; the child's is added in addRestriction.
  const { uid, timezone } = family.account;
  const format = (time: number) => toTimezone(time, { timezone }).toFormat("yyyyMMdd'T'HHmmss");
  const start = `DTSTART:${format(now)}\n`;
  // Used for a pause alone: 30 minutes from 15:45:00 write UNTIL with 16:15:00 and a duration of
  // 0. Extra time of 15 minutes has no UNTIL and carries 900 seconds instead, which isTimeUp turns
  // back into minutes.
  const end = format(now + minutes * MINUTE);
  addRestriction(
    family,
    profile,
    {
      account_uid: uid,
      restriction_type: type,
      usage_type: 0,
      duration: type === EXTRA_TIME ? minutes * 60 : 0,
      rrule:
        type === EXTRA_TIME
          ? `${start}FREQ=DAILY;COUNT=1`
          : `${start}RRULE:FREQ=DAILY;COUNT=1;UNTIL=${end}`,
    },
    now,
  );
}
