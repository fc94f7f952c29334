import { createReducer } from '@reduxjs/toolkit';
import { DATE_RANGE, type DateRange } from '~/config/codes/events';
import { getLocalDate } from '~/state/core/localDate';
import type {
  AppUsageRecord,
  ScreenTimeDayRecord,
  ScreenTimeHourRecord,
  WebDomainUsageRecord,
} from './summaryRecords';

export interface SummaryState {
  readonly item: { readonly total: number; readonly sessionTime: number };
  readonly isFetching: boolean;
  readonly activeDateRange: DateRange;
  /** The hours of the selected day are loading. */
  readonly isSelectedDateScreenTime: boolean;
  readonly isRefreshingSelectedDateScreenTime: boolean;
  readonly isFetchingRangeScreenTime: boolean;
  readonly isRefreshingRangeScreenTime: boolean;
  readonly isFetchingAppsAndWebActivity: boolean;
  readonly isRefreshingAppsAndWebActivity: boolean;
  readonly isFetchingBlockedWebActivity: boolean;
  readonly isRefreshingBlockedWebActivity: boolean;
  readonly selectedDateScreenTime: readonly ScreenTimeHourRecord[];
  readonly todayScreenTime: readonly ScreenTimeHourRecord[];
  /** The last 30 days, the oldest first. */
  readonly rangeScreenTime: readonly ScreenTimeDayRecord[];
  readonly appsAndWebActivity: readonly (AppUsageRecord | WebDomainUsageRecord)[];
  readonly blockedWebActivity: readonly WebDomainUsageRecord[];
  readonly selectedPastDate: string;
  readonly summaryAppAndWebError: unknown;
  readonly summaryBlockedWebError: unknown;
  readonly summaryScreenTimeActivityError: unknown;
}

function createDefaultState(): SummaryState {
  return {
    item: { total: 0, sessionTime: 0 },
    isFetching: false,
    activeDateRange: DATE_RANGE.Today,
    isSelectedDateScreenTime: false,
    isRefreshingSelectedDateScreenTime: false,
    isFetchingRangeScreenTime: false,
    isRefreshingRangeScreenTime: false,
    isFetchingAppsAndWebActivity: false,
    isRefreshingAppsAndWebActivity: false,
    isFetchingBlockedWebActivity: false,
    isRefreshingBlockedWebActivity: false,
    selectedDateScreenTime: [],
    todayScreenTime: [],
    rangeScreenTime: [],
    appsAndWebActivity: [],
    blockedWebActivity: [],
    selectedPastDate: getLocalDate(),
    summaryAppAndWebError: undefined,
    summaryBlockedWebError: undefined,
    summaryScreenTimeActivityError: undefined,
  };
}

export const summaryReducer = createReducer(createDefaultState, () => undefined);
