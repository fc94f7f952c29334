/*
 * Holds the pure functions behind editing daily limits, either one for all days or one for each. A
 * draft is made from stored quotas, and each edit returns a new draft without touching the old
 * one.
 */
import { FULL_DAY_QUOTA_MINUTES } from '~/config/codes/rules';
import { DAYS_OF_WEEK, type Weekday } from '~/config/dates/weekTime';
import type { ByWeekday } from '~/state/rules/timeRestrictionsRecord';

/** The limits as the parent has them on screen. */
export interface DailyLimitDraft {
  readonly quotas: ByWeekday<number>;
  /** One limit for all days. */
  readonly isEveryDay: boolean;
}

export function getMinutesOf(quotas: ByWeekday<number>, day: Weekday): number {
  // Only a missing day counts as a full day. A limit of 0 minutes is kept as 0, which "||" would
  // lose.
  return quotas[day] ?? FULL_DAY_QUOTA_MINUTES;
}

function setAllDays(minutes: number): ByWeekday<number> {
  return Object.fromEntries(DAYS_OF_WEEK.map((day) => [day, minutes]));
}

export function toDailyLimitDraft(quotas: ByWeekday<number>): DailyLimitDraft {
  // Compares the minutes that hold, not the stored entries, so empty quotas count as the same
  // limit on all days. With 60 on one day and 90 on the others the set has two values, and the
  // result is false.
  const isEveryDay = new Set(DAYS_OF_WEEK.map((day) => getMinutesOf(quotas, day))).size === 1;
  return { quotas, isEveryDay };
}

export function setMinutes(draft: DailyLimitDraft, day: Weekday, minutes: number): DailyLimitDraft {
  const { quotas, isEveryDay } = draft;
  // In every-day mode the given day doesn't matter, as all days get the new minutes. Otherwise the
  // other days keep theirs.
  return { ...draft, quotas: isEveryDay ? setAllDays(minutes) : { ...quotas, [day]: minutes } };
}

/** The day on screen gives its limit to the others. */
export function setEveryDay(
  { quotas }: DailyLimitDraft,
  day: Weekday,
  isEveryDay: boolean,
): DailyLimitDraft {
  // With 60 on Monday and 90 on Tuesday, switching on while Tuesday is on screen gives 90 to all
  // days. Switching off changes just the flag, so all stay at 90 and the earlier 60 doesn't come
  // back.
  return { quotas: isEveryDay ? setAllDays(getMinutesOf(quotas, day)) : quotas, isEveryDay };
}
