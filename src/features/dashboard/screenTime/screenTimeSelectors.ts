import { DATE_RANGE, type DateRange } from '~/config/codes/events';
import { FULL_DAY_QUOTA_MINUTES } from '~/config/codes/rules';
import { parseIsoDate } from '~/config/dates/zones';
import type { Weekday } from '~/config/dates/weekTime';
import type { LoadStatus } from '~/shell/widgets/loading/loadStatus';
import {
  getRangeScreenTime,
  getSelectedDateScreenTime,
  getSummaryEffectiveDateRange,
  getSummaryScreenTimeError,
  showsHours,
} from '~/state/activity/summary/summarySelectors';
import type { RootState } from '~/state/core/rootState';
import { createSelector } from '~/state/core/selectorTools';
import { getRoutinesRecords } from '~/state/routines/routinesSelectors';
import {
  getDailyTimeQuota,
  getLimitDeviceId,
  isSingleTimeLimitScope,
} from '~/state/rules/ruleSelectors';
import { countScreenTime, measureDays, measureHours } from './screenTimeNumbers';

/** The screen time of the day or the days that the parent has chosen. */
export const getScreenTimeNumbers = createSelector(
  [getSummaryEffectiveDateRange, getSelectedDateScreenTime, getRangeScreenTime, getRoutinesRecords],
  (range, hours, days, routines) =>
    countScreenTime(
      showsHours(range) ? measureHours(hours) : measureDays(days.slice(-range)),
      routines,
    ),
);

/** What is there stays while it is brought up to date, and also when that fails. */
export function getScreenTimeStatus(state: RootState): LoadStatus {
  const { selectedDateScreenTime, rangeScreenTime, ...summary } = state.summary;
  const isHourly = showsHours(summary.activeDateRange);
  const isLoading = isHourly ? summary.isSelectedDateScreenTime : summary.isFetchingRangeScreenTime;
  if (isLoading || state.routines.routinesStatus.read === 'loading') return 'loading';
  const isMissing = (isHourly ? selectedDateScreenTime : rangeScreenTime).length === 0;
  return isMissing && getSummaryScreenTimeError(state) ? 'error' : 'success';
}

/** Minutes; null without a limit, and where each device has its own, which says nothing of all. */
export function getDailyLimit(
  state: RootState,
  profileId: number,
  weekday: Weekday,
): number | null {
  if (!isSingleTimeLimitScope(state, profileId)) return null;
  const deviceId = getLimitDeviceId(state, profileId);
  const quota = getDailyTimeQuota(state, profileId, deviceId, weekday);
  return quota < FULL_DAY_QUOTA_MINUTES ? quota : null;
}

export function toWeekday(date: string): Weekday {
  return (parseIsoDate(date).weekday - 1) as Weekday;
}

/** In percent against as many days before; null where they can't be compared, or are alike. */
export function findScreenTimeChange(
  days: RootState['summary']['rangeScreenTime'],
  range: DateRange,
): number | null {
  if (range !== DATE_RANGE.Days7 && range !== DATE_RANGE.Days15) return null;
  // Days from before the child's devices counted would pass for days without any use.
  const firstUse = days.findIndex(({ hours }) => hours > 0);
  if (firstUse > days.length - 2 * range) return null;
  const countMinutes = (part: typeof days) =>
    Math.round(60 * part.reduce((sum, { hours }) => sum + hours, 0));
  const now = countMinutes(days.slice(-range));
  const before = countMinutes(days.slice(-2 * range, -range));
  if (now === 0 || before === 0) return null;
  return Math.round((100 * (now - before)) / before) || null;
}

export function getScreenTimeChange(state: RootState): number | null {
  return findScreenTimeChange(getRangeScreenTime(state), getSummaryEffectiveDateRange(state));
}
