import { DATE_RANGE, type DateRange } from '~/config/codes/events';
import { formatDate } from '~/config/dates/patterns';
import { getAccountCurrentTime, getAccountToday } from '~/state/account/accountTimeSelectors';
import type { RootState } from '~/state/core/rootState';
import { createSelector } from '~/state/core/selectorTools';
import { getRoutinesRecords } from '~/state/routines/routinesSelectors';
import type { ScreenTimeHourRecord } from './summaryRecords';

type Hours = readonly ScreenTimeHourRecord[];

function sum(numbers: readonly number[]): number {
  return numbers.reduce((total, number) => total + number, 0);
}

function summaryField<Field extends keyof RootState['summary']>(field: Field) {
  return (state: RootState): RootState['summary'][Field] => state.summary[field];
}

export const getSelectedDateScreenTime = summaryField('selectedDateScreenTime');
export const getRangeScreenTime = summaryField('rangeScreenTime');
export const getSummaryActiveDateRange = summaryField('activeDateRange');
export const getSummarySelectedPastDate = summaryField('selectedPastDate');
export const getAppsAndWebActivity = summaryField('appsAndWebActivity');
export const getBlockedWebActivity = summaryField('blockedWebActivity');

/** A picked day that is no longer past, or never was, counts as today. */
export function getSummaryEffectiveDateRange(state: RootState): DateRange {
  const range = getSummaryActiveDateRange(state);
  if (range !== DATE_RANGE.CustomPastDay) return range;
  const pastDate = getSummarySelectedPastDate(state);
  const isPast = pastDate !== '' && pastDate < getAccountToday(state);
  return isPast ? DATE_RANGE.CustomPastDay : DATE_RANGE.Today;
}

/** Only these ranges show the hours of a day; the others show days. */
export function showsHours(range: DateRange): boolean {
  return range === DATE_RANGE.Today || range === DATE_RANGE.CustomPastDay;
}

/** Why the hours or days of the range could not be loaded. */
export function getSummaryScreenTimeError({ summary }: RootState): unknown {
  return showsHours(summary.activeDateRange)
    ? summary.selectedDateScreenTimeError
    : summary.rangeScreenTimeError;
}

export interface DateInterval {
  readonly minDate: string;
  readonly maxDate: string;
}

/** The first and the last day that the summary covers. */
export const getSummaryDateInterval = createSelector(
  [getSummaryActiveDateRange, getSummarySelectedPastDate, getAccountCurrentTime],
  (range, pastDate, now): DateInterval =>
    range === DATE_RANGE.CustomPastDay
      ? { minDate: pastDate, maxDate: pastDate }
      : { minDate: formatDate(now.minus({ days: range - 1 })), maxDate: formatDate(now) },
);

const getUncountedRoutines = createSelector([getRoutinesRecords], (routines) =>
  Object.keys(routines).filter(
    (uid) => routines[uid]?.policy.countsTowardsDailyTimeQuota === false,
  ),
);

/** Begun minutes count. What sixtieths add up to must not begin one that nobody used. */
function toWholeMinutes(minutes: number): number {
  return Math.ceil(Math.round(minutes * 60) / 60);
}

/** Whole minutes that use up the daily limit: some routines give time on top of it. */
function countQuotaMinutes(hours: Hours, uncounted: readonly string[]): number {
  const minutes = hours.map((hour) => {
    const free = (hour.routineScreenTime ?? []).filter(({ uid }) => uncounted.includes(uid));
    return hour.minutes - sum(free.map((routine) => routine.minutes));
  });
  return toWholeMinutes(sum(minutes));
}

export const getTodaySpentMinutes = createSelector(
  [summaryField('todayScreenTime'), getUncountedRoutines],
  countQuotaMinutes,
);

/** With those that no limit counts. */
export const getTodayTotalMinutes = createSelector([summaryField('todayScreenTime')], (hours) =>
  countQuotaMinutes(hours, []),
);
