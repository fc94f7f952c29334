/*
 * Decides whether a child's own devices are locked at a given moment, by a running routine first
 * and by the time limits after it. Rules and limits are made on first request and kept in the
 * family's maps, so later calls get the same object and see changes made to it. The routine also
 * tells the time check whether the current time is free of the quota. That check asks every set of
 * limits that applies, and one set that leaves room keeps the devices open.
 */
import type { ProfilePayload } from '~/api/payloads/profiles';
import type { ProfileRulesPayload, TimeRestrictionsPayload } from '~/api/payloads/rules';
import { API_WEEKDAY_KEYS, FULL_DAY_QUOTA_MINUTES } from '~/config/codes/rules';
import { getWeekday } from '~/config/dates/weekTime';
import { toTimezone } from '~/config/dates/zones';
import { settleQuotas } from '~/state/rules/timeRestrictionsRecord';
import type { Family } from '../makeFamily';
import { devicesOf } from '../settleDevices';
import { makeRules, makeTimeRestrictions } from './makeRules';
import { EXTRA_TIME, restrictionsOf } from './restrictions';
import { findRunningRoutine } from './routines';
import { countedMinutesToday, sum } from '../activity/screenTime';

export function rulesOf(family: Family, profile: ProfilePayload, now: number): ProfileRulesPayload {
  const known = family.rules.get(profile.id);
  if (known) return known;
  const rules = makeRules(profile, devicesOf(profile, family.devices), family.account, now);
  family.rules.set(profile.id, rules);
  return rules;
}

/** The time limits of one device, for a child whose devices have limits of their own. */
export function limitsOf(
  family: Family,
  profile: ProfilePayload,
  deviceId: number,
  now: number,
): TimeRestrictionsPayload {
  const limits = family.timeLimits.get(deviceId) ?? makeTimeRestrictions(profile, now);
  family.timeLimits.set(deviceId, limits);
  return limits;
}

/** Those of each device where they have their own, else those of the child. */
function listLimits(
  family: Family,
  profile: ProfilePayload,
  now: number,
): readonly TimeRestrictionsPayload[] {
  const { time_restrictions } = rulesOf(family, profile, now);
  const own = time_restrictions.is_multi_devices
    ? devicesOf(profile, family.devices)
        .filter(({ is_delegated }) => !is_delegated)
        .map(({ id }) => limitsOf(family, profile, id, now))
    : [];
  // Falling back to the child's limits keeps the list from being empty, which every() in isTimeUp
  // would take as locked.
  return own.length > 0 ? own : [time_restrictions];
}

function isTimeUp(family: Family, profile: ProfilePayload, now: number, isFree: boolean): boolean {
  const { timezone } = family.account;
  const allLimits = listLimits(family, profile, now);
  const day = API_WEEKDAY_KEYS[getWeekday(now, timezone)];
  const { hour } = toTimezone(now, { timezone });
  // Brings extra time to the unit of the quota: a duration of 1800 adds 30 minutes.
  const extra = sum(restrictionsOf(family, profile, EXTRA_TIME, now), (one) => one.duration / 60);

  return allLimits.every((limits) => {
    if (!limits.is_lock_computer && !limits.is_lock_navigation) return false;
    // Each day is a bit mask with one bit per hour in the account's timezone. At 15:40 bit 15
    // decides, so a mask of 32768 restricts that hour and 16384 does not.
    const isRestricted = ((limits.time_ranges?.[day] ?? 0) >> hour) & 1;
    if (limits.is_daily_limit && isRestricted) return true;
    const quota = settleQuotas(limits).quotas?.[day] ?? FULL_DAY_QUOTA_MINUTES;
    // Free time lifts the quota only, as the restricted hours were already checked above.
    if (isFree || quota >= FULL_DAY_QUOTA_MINUTES) return false;
    // Time is counted for the child, not for each of several devices.
    const isCounted = allLimits.length === 1;
    const spent = isCounted ? countedMinutesToday(family, profile, now) : 0;
    // With several sets spent is 0, so only a quota of 0 without extra time locks here. With one
    // set, 60 minutes and 15 extra lock at 75.
    return spent >= quota + extra;
  });
}

/** Whether a routine or the time rules keep the child's own devices locked. */
export function isLocked(family: Family, profile: ProfilePayload, now: number): boolean {
  const routines = family.routines.get(profile.uid) ?? [];
  const policy = findRunningRoutine(routines, now, family.account.timezone)?.policy;
  if (policy?.block_type) return true;
  // Only an explicit false frees the time; without a routine or a value it counts.
  const isFree = policy?.counts_towards_daily_time_quota === false;
  return isTimeUp(family, profile, now, isFree);
}
