/*
 * Adds up screen time and splits it by the routine that was running. Moments with minutes are
 * grouped by routine, and each group is summed; the minutes for the daily limit are then today's
 * total less those of routines that don't count towards it.
 */
import type { ProfilePayload } from '~/api/payloads/profiles';
import { activityOf, minutesOf, type Moment } from './activity';
import { dayOf } from '../days';
import { groupBy } from '../groupBy';
import type { Family } from '../makeFamily';
import { findRunningRoutine } from '../rules/routines';

export function sum<T>(list: readonly T[], read: (entry: T) => number): number {
  return list.reduce((total, entry) => total + read(entry), 0);
}

interface Breakdown {
  total: number;
  /**
   * Minutes at times when no routine was running.
   */
  default: number;
  routines: { uid: string; minutes: number }[];
}

/** Splits screen time by what held at the time, so that the parts always make up the whole. */
export function breakDown(
  moments: readonly Moment[],
  { account, routines: known }: Family,
  { uid }: ProfilePayload,
): Breakdown {
  const routines = known.get(uid) ?? [];
  const used = moments.filter((moment) => minutesOf(moment) > 0);
  // A moment goes by its one time and is never divided between routines. The empty key collects
  // those outside a routine, so 30 minutes within one and 20 without give a total of 50 and a
  // default of 20.
  const byRoutine = groupBy(
    used,
    ({ time }) => findRunningRoutine(routines, time, account.timezone)?.uid ?? '',
  );
  // A routine without any use gets no entry, rather than one with zero.
  return {
    total: sum(used, minutesOf),
    default: sum(byRoutine.get('') ?? [], minutesOf),
    routines: [...byRoutine].flatMap(([routineUid, part]) =>
      routineUid ? [{ uid: routineUid, minutes: sum(part, minutesOf) }] : [],
    ),
  };
}

/** Today's minutes that use up the daily limit: some routines give time on top of it. */
export function countedMinutesToday(family: Family, profile: ProfilePayload, now: number): number {
  const { timezone } = family.account;
  // The filter holds to the calendar day in the account's timezone, whatever span activityOf
  // covers.
  const today = activityOf(family, profile, now, 1).filter(
    ({ time }) => dayOf(time, timezone) === dayOf(now, timezone),
  );
  const given = (family.routines.get(profile.uid) ?? [])
    .filter(({ routine }) => !routine.policy.counts_towards_daily_time_quota)
    .map(({ routine }) => routine.uid);
  const { total, routines } = breakDown(today, family, profile);
  // With 90 minutes in total and 25 of them in a routine that gives extra time, 65 count.
  return total - sum(routines, ({ uid, minutes }) => (given.includes(uid) ? minutes : 0));
}
