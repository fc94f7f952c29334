import { DATE_RANGE, type DateRange } from '~/config/codes/events';
import { formatDate } from '~/config/dates/patterns';
import { getAccountCurrentTime } from '~/state/account/accountTimeSelectors';
import type { RootState } from '~/state/core/rootState';
import { createSelector } from '~/state/core/selectorTools';
import { getRoutinesRecords } from '~/state/routines/routinesSelectors';
import type { ScreenTimeDayRecord, ScreenTimeHourRecord } from './summaryRecords';

type Hours = readonly ScreenTimeHourRecord[];
type MinutesByRoutine = Readonly<Record<string, number>>;

function sum(numbers: readonly number[]): number {
  return numbers.reduce((total, number) => total + number, 0);
}

function sumByUid(parts: readonly (readonly [uid: string, minutes: number])[]): MinutesByRoutine {
  const sums = new Map<string, number>();
  for (const [uid, minutes] of parts) sums.set(uid, (sums.get(uid) ?? 0) + minutes);
  return Object.fromEntries(sums);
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

export function isActivityFetching({ events, summary }: RootState): boolean {
  return (
    events.isFetching ||
    summary.isFetching ||
    summary.isSelectedDateScreenTime ||
    summary.isFetchingRangeScreenTime
  );
}

export function isActivityRefreshing({ events, summary }: RootState): boolean {
  return (
    events.isFetchingNew ||
    summary.isRefreshingSelectedDateScreenTime ||
    summary.isRefreshingRangeScreenTime
  );
}

/** The past day that a parent has picked, while the summary is about one. */
export function getSummaryCustomPastDate(state: RootState): string | undefined {
  const isPastDay = getSummaryActiveDateRange(state) === DATE_RANGE.CustomPastDay;
  return isPastDay ? getSummarySelectedPastDate(state) : undefined;
}

/** A picked day that is no longer past, or never was, counts as today. */
export function getSummaryEffectiveDateRange(state: RootState): DateRange {
  const pastDate = getSummaryCustomPastDate(state);
  if (pastDate === undefined) return getSummaryActiveDateRange(state);
  const isPast = pastDate !== '' && pastDate < formatDate(getAccountCurrentTime(state));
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

/** Gives a selector of the first and the last day that a summary covers. */
export function createDateIntervalSelector(
  getRange: (state: RootState) => DateRange,
  getPastDate: (state: RootState) => string,
) {
  return createSelector(
    [getRange, getPastDate, getAccountCurrentTime],
    (range, pastDate, now): DateInterval =>
      range === DATE_RANGE.CustomPastDay
        ? { minDate: pastDate, maxDate: pastDate }
        : { minDate: formatDate(now.minus({ days: range - 1 })), maxDate: formatDate(now) },
  );
}

export const getSummaryDateInterval = createDateIntervalSelector(
  getSummaryActiveDateRange,
  getSummarySelectedPastDate,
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
export const getSelectedDateSpentMinutes = createSelector(
  [getSelectedDateScreenTime, getUncountedRoutines],
  countQuotaMinutes,
);

export function getSelectedDateDefaultRulesMinutes(state: RootState): number {
  const hours = getSelectedDateScreenTime(state);
  return toWholeMinutes(sum(hours.map(({ defaultScreenTime }) => defaultScreenTime ?? 0)));
}

export const getSelectedDateRoutineMinutes = createSelector(
  [getSelectedDateScreenTime],
  (hours): MinutesByRoutine => {
    const parts = hours.flatMap(({ routineScreenTime }) => routineScreenTime ?? []);
    const sums = sumByUid(parts.map(({ uid, minutes }) => [uid, minutes]));
    return Object.fromEntries(
      Object.entries(sums).map(([uid, minutes]) => [uid, toWholeMinutes(minutes)]),
    );
  },
);

/** The days of the chosen range; a single day has none. */
const getDaysOfRange = createSelector(
  [getRangeScreenTime, getSummaryActiveDateRange],
  (days, range): readonly ScreenTimeDayRecord[] | null =>
    showsHours(range) ? null : days.slice(-range),
);

export const getRangeDefaultRulesMinutes = createSelector([getDaysOfRange], (days) =>
  days ? 60 * sum(days.map(({ defaultScreenTime }) => defaultScreenTime ?? 0)) : null,
);

export const getRangeRoutineMinutes = createSelector(
  [getDaysOfRange],
  (days): MinutesByRoutine | null => {
    const parts = days?.flatMap(({ routineScreenTime }) => routineScreenTime ?? []);
    return parts ? sumByUid(parts.map(({ uid, hours }) => [uid, 60 * hours])) : null;
  },
);

type Breakdown = Pick<ScreenTimeHourRecord | ScreenTimeDayRecord, 'defaultScreenTime'> & {
  readonly routineScreenTime: readonly unknown[] | null;
};

function hasBreakdown(items: readonly Breakdown[]): boolean {
  return items.some((item) => item.defaultScreenTime !== null || item.routineScreenTime !== null);
}

export const hasSelectedDateRulesBreakdown = createSelector(
  [getSelectedDateScreenTime],
  hasBreakdown,
);
export const hasRangeRulesBreakdown = createSelector([getRangeScreenTime], hasBreakdown);

/** Days without a record count as days without screen time. */
export function getAverageDailyScreenTimeHours(state: RootState, days: number): number {
  return (
    sum(
      getRangeScreenTime(state)
        .slice(-days)
        .map(({ hours }) => hours),
    ) / days
  );
}
