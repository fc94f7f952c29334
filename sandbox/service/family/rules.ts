/*
 * Answers whether a child's devices are locked at a given moment. A running routine is asked
 * first, then the time rules, with their restricted hours before the daily quota. Rules and device
 * limits are made on first request and kept in the family, so even a question can add entries to
 * its maps.
 */
import type { ProfilePayload } from '~/api/payloads/profiles';
import type { ProfileRulesPayload, TimeRestrictionsPayload } from '~/api/payloads/rules';
import { API_WEEKDAY_KEYS, FULL_DAY_QUOTA_MINUTES } from '~/config/codes/rules';
import { getWeekday } from '~/config/dates/weekTime';
import { toTimezone } from '~/config/dates/zones';
import { settleQuotas } from '~/state/rules/timeRestrictionsRecord';
import type { Family } from './makeFamily';
import { makeRules, makeTimeRestrictions } from './makeRules';
import { EXTRA_TIME, restrictionsOf } from './restrictions';
import { findRunningRoutine } from './routines';
import { countedMinutesToday, sum } from './screenTime';

export function rulesOf(family: Family, profile: ProfilePayload, now: number): ProfileRulesPayload {
  // The stored object itself is returned, not a copy, so a change made to it is what later calls
  // see.
  const known = family.rules.get(profile.id);
  if (known) return known;
  const devices = family.devices.filter(({ id }) => profile.device_ids.includes(id));
  const rules = makeRules(profile, devices, family.account, now);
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

function isTimeUp(family: Family, profile: ProfilePayload, now: number, isFree: boolean): boolean {
  const { timezone } = family.account;
  const { time_restrictions } = rulesOf(family, profile, now);
  // Time that is up locks nothing unless one of the two locks is on. The rules from
  // makeTimeRestrictions have both off.
  if (!time_restrictions.is_lock_computer && !time_restrictions.is_lock_navigation) return false;

  const day = API_WEEKDAY_KEYS[getWeekday(now, timezone)];
  const restrictedHours = time_restrictions.time_ranges?.[day] ?? 0;
  // Bit n of the mask stands for the hour from n o'clock. With bits 22 and 23 set, shifting by 22
  // leaves a 1 in the lowest place, and shifting by 21 leaves a 0.
  const isRestricted = (restrictedHours >> toTimezone(now, { timezone }).hour) & 1;
  if (time_restrictions.is_daily_limit && isRestricted) return true;
  // Placed after the restricted hours on purpose: a routine that doesn't use up the quota still
  // can't open a restricted hour.
  if (isFree) return false;

  const [deviceId = 0] = profile.device_ids;
  const limits = time_restrictions.is_multi_devices
    ? limitsOf(family, profile, deviceId, now)
    : time_restrictions;
  const extra = restrictionsOf(family, profile, EXTRA_TIME, now);
  const quota = settleQuotas(limits).quotas?.[day] ?? FULL_DAY_QUOTA_MINUTES;
  if (quota >= FULL_DAY_QUOTA_MINUTES) return false;
  // Extra time is kept in seconds and quotas in minutes. A quota of 60 with one extra of 900
  // seconds allows 75 minutes, and the lock falls at the 75th.
  const allowed = quota + sum(extra, ({ duration }) => duration / 60);
  return countedMinutesToday(family, profile, now) >= allowed;
}

/** Whether a routine or the time rules keep the child's own devices locked. */
export function isLocked(family: Family, profile: ProfilePayload, now: number): boolean {
  const routines = family.routines.get(profile.uid) ?? [];
  const policy = findRunningRoutine(routines, now, family.account.timezone)?.policy;
  if (policy?.block_type) return true;
  // With no routine running this is undefined === false, so the quota applies as usual.
  const isFree = policy?.counts_towards_daily_time_quota === false;
  return isTimeUp(family, profile, now, isFree);
}
