/*
 * Builds, for one child, a check that tells whether a pause of a given length would run into its
 * time rules. getPauseOverlapCheck fixes the day and time once, prepares a restricted-hours check
 * and a daily-limit check from them, and returns a function that is true if either is. That
 * function keeps what it read when it was made, so it must be made anew once the state or the time
 * has changed.
 */
import { FULL_DAY_QUOTA_MINUTES } from '~/config/codes/rules';
import { MINUTES_PER_DAY, MINUTES_PER_HOUR } from '~/config/dates/units';
import { DAYS_OF_WEEK, getRestrictedHoursOfWeekday, type Weekday } from '~/config/dates/weekTime';
import { getAccountCurrentTime, getTodayWeekday } from '~/state/account/accountTimeSelectors';
import type { RootState } from '~/state/core/rootState';
import { getTimeRules } from '~/state/devices/timeRulesNowSelectors';
import { getChildDay } from '~/state/now/card/childDaySelectors';
import { getDailyTimeQuota, getLimitDeviceId } from '~/state/rules/ruleSelectors';

type ProfileId = string | number;

interface Day {
  readonly today: Weekday;
  readonly tomorrow: Weekday;
  /** Minutes since midnight, on the family's clocks. */
  readonly now: number;
}

function getDay(state: RootState): Day {
  const { hour, minute } = getAccountCurrentTime(state);
  const today = getTodayWeekday(state);
  // The remainder wraps from the last weekday to the first.
  const tomorrow = DAYS_OF_WEEK[(today + 1) % DAYS_OF_WEEK.length] ?? today;
  return { today, tomorrow, now: hour * MINUTES_PER_HOUR + minute };
}

/** Whether a restricted hour begins during the pause. */
function createRestrictedTimesCheck(state: RootState, profileId: ProfileId, day: Day) {
  const ranges = getTimeRules(state, profileId)
    .filter(({ isDailyLimit }) => isDailyLimit)
    .map(({ timeRanges }) => timeRanges);
  const startsOf = (currentWeekday: Weekday, midnight: number) =>
    ranges
      .flatMap((timeRanges) => getRestrictedHoursOfWeekday({ timeRanges, currentWeekday }))
      .map((hour) => midnight + hour * MINUTES_PER_HOUR);
  // Tomorrow's hours are shifted by a day, so a pause across midnight is compared on one scale:
  // tomorrow's hour 0 is minute 1440.
  const starts = [...startsOf(day.today, 0), ...startsOf(day.tomorrow, MINUTES_PER_DAY)];
  // Both ends count: at 19:30, minute 1170, a pause of 30 minutes ends at 1200 and so meets an
  // hour that starts at 20:00.
  return (minutes: number) => starts.some((at) => day.now <= at && at <= day.now + minutes);
}

/** Whether the pause goes on when the child's time would be up. */
function createDailyLimitCheck(state: RootState, profileId: ProfileId, day: Day) {
  const deviceId = getLimitDeviceId(state, profileId);
  const quotaOf = (weekday: Weekday) => getDailyTimeQuota(state, profileId, deviceId, weekday);
  const { spentMinutes, extraMinutes } = getChildDay(state, profileId);
  const allowed = quotaOf(day.today) + extraMinutes;
  const remaining = allowed - spentMinutes;
  const untilMidnight = MINUTES_PER_DAY - day.now;

  return (minutes: number) => {
    // Tomorrow's quota matters only if the pause lasts until midnight or longer, so at 23:30 from
    // 30 minutes on.
    const quotaTomorrow = minutes >= untilMidnight ? quotaOf(day.tomorrow) : 0;
    // Two full quotas, with nothing used, set no limit, so a pause of any length passes.
    if (remaining + quotaTomorrow === 2 * FULL_DAY_QUOTA_MINUTES) return false;
    const carried = allowed < FULL_DAY_QUOTA_MINUTES ? 0 : quotaTomorrow;
    // With 100 of 120 minutes used at 18:00, the smaller of 360 and 20 is 20, so 21 minutes exceed
    // it. With a full quota today, tomorrow's is added to the minutes until midnight.
    return minutes > Math.min(untilMidnight, remaining) + carried;
  };
}

/** Gives a function that tells whether a pause of so many minutes overrules the time rules. */
export function getPauseOverlapCheck(state: RootState, profileId: ProfileId) {
  const day = getDay(state);
  const overlapsRestrictedTimes = createRestrictedTimesCheck(state, profileId, day);
  const exceedsDailyLimit = createDailyLimitCheck(state, profileId, day);
  return (minutes: number): boolean =>
    overlapsRestrictedTimes(minutes) || exceedsDailyLimit(minutes);
}
