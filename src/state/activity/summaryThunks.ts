import type { UnknownAction } from '@reduxjs/toolkit';
import { CACHE_TTL_60S } from '~/api/cache';
import { api } from '~/api/client';
import type { AppUsagePayload, WebDomainUsagePayload } from '~/api/payloads/summaries';
import type { DateRange } from '~/config/codes/events';
import { formatDate } from '~/config/dates/patterns';
import { resolveS3Url } from '~/config/values';
import { getAccountTimezone } from '~/state/account/accountSelectors';
import { getAccountCurrentTime, getAccountToday } from '~/state/account/accountTimeSelectors';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { getPlatformFromCode } from '~/state/devices/platforms';
import { getAppIconKey } from '~/state/rules/appRulesRecord';
import { readEntries } from './readEntries';
import { padHourlyScreenTime } from './screenTime';
import {
  ACTIVITY_TYPE,
  readUsage,
  ScreenTimeDayRecord,
  type ScreenTimeHourRecord,
  WebDomainUsageRecord,
} from './summaryRecords';
import { getSummaryDateInterval, showsHours, type DateInterval } from './summarySelectors';
import {
  receiveSummary,
  receiveSummaryAppsAndWebActivity,
  receiveSummaryBlockedWebActivity,
  receiveSummaryPerDays,
  receiveSummaryPerHours,
  receiveTodaySummaryPerHours,
  requestSummary,
  requestSummaryAppsAndWebActivity,
  requestSummaryBlockedWebActivity,
  requestSummaryError,
  requestSummaryPerDays,
  requestSummaryPerHours,
  summaryAppsAndWebActivityError,
  summaryBlockedWebActivityError,
  summaryScreenTimeActivityError,
} from './summarySlice';

export const SUMMARY_DOMAIN_FILTER = {
  NotBlocked: 'not_blocked',
  BlockedExplicitly: 'blocked_explicitly',
} as const;

export const SUMMARY_DOMAIN_ORDER = {
  BlockedPagesDesc: '-blocked_pages',
  MinutesDesc: '-minutes',
  Id: 'id',
} as const;

const DAYS_OF_SCREEN_TIME = 30;

function isSummaryOf({ summary }: RootState, profileUid: string): boolean {
  return summary.profileUid === profileUid;
}

export interface LoadOptions {
  /** What is there stays on screen meanwhile, and also when nothing newer comes. */
  readonly isRefresh?: boolean;
  /** Asks although an answer came a moment ago. */
  readonly isForced?: boolean;
}

/** For `withCache`. */
export function readCacheOptions({ isRefresh = false, isForced = isRefresh }: LoadOptions = {}) {
  return { removeWhen: () => isForced };
}

interface SummaryPart<Answer> {
  readonly profileUid: string;
  readonly options?: LoadOptions | undefined;
  readonly start: UnknownAction;
  readonly ask: (interval: DateInterval) => Promise<Answer>;
  readonly receive: (answer: Answer) => UnknownAction;
  readonly fail: (error: unknown) => UnknownAction;
  /** Whether the answer still serves after the parent chose another range, which doesn't ask anew. */
  readonly outlivesRange?: (range: DateRange) => boolean;
}

/**
 * Loads one part of the summary on screen. What comes after the parent went on to another child or
 * another range, or after midnight, is dropped, a failure too.
 */
export function loadSummaryPart<Answer>({
  profileUid,
  options: { isRefresh = false } = {},
  start,
  ask,
  receive,
  fail,
  outlivesRange = () => false,
}: SummaryPart<Answer>): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const asked = getState().summary;
    const day = getAccountToday(getState());
    const isCurrent = (): boolean => {
      const { summary } = getState();
      const isSameRange =
        summary.activeDateRange === asked.activeDateRange &&
        summary.selectedPastDate === asked.selectedPastDate;
      return (
        summary.profileUid === profileUid &&
        getAccountToday(getState()) === day &&
        (isSameRange || outlivesRange(summary.activeDateRange))
      );
    };
    if (!isRefresh) dispatch(start);
    try {
      const answer = await ask(getSummaryDateInterval(getState()));
      if (isCurrent()) dispatch(receive(answer));
    } catch (error) {
      if (isCurrent() && !isRefresh) dispatch(fail(error));
      throw error;
    }
  };
}

export function fetchSummary(
  profileUid: string,
  profileId: number,
  options?: LoadOptions,
): AppThunk<Promise<void>> {
  return loadSummaryPart({
    profileUid,
    options,
    start: requestSummary(),
    ask: () => api.summary.get({ profileId }),
    receive: ([item]) =>
      receiveSummary({ total: item?.total ?? 0, sessionTime: item?.session_time ?? 0 }),
    fail: () => requestSummaryError(),
    outlivesRange: () => true,
  });
}

type UsagePayload = AppUsagePayload | WebDomainUsagePayload;

/** The family's own picture of an app stands for the one in the answer. */
function withAppThumbnail<Item extends UsagePayload>(item: Item, state: RootState): Item {
  if (item.type !== ACTIVITY_TYPE.App) return item;
  const icon = state.records.appIcons[getAppIconKey(item.exe, getPlatformFromCode(item.platform))];
  return { ...item, thumbnail: icon ? resolveS3Url(icon) : null };
}

export function fetchAppsAndWebActivity(
  profileUid: string,
  options?: LoadOptions,
): AppThunk<Promise<void>> {
  return (dispatch, getState) => {
    const part = loadSummaryPart({
      profileUid,
      options,
      start: requestSummaryAppsAndWebActivity(),
      ask: (interval) =>
        api.summaryDomainsAndApps
          .withCache(CACHE_TTL_60S, readCacheOptions(options))
          .get({ profileUid, filter: SUMMARY_DOMAIN_FILTER.NotBlocked, ...interval }),
      receive: ({ items }) =>
        receiveSummaryAppsAndWebActivity(
          readEntries('usage', items, (item) => readUsage(withAppThumbnail(item, getState()))),
        ),
      fail: summaryAppsAndWebActivityError,
    });
    return dispatch(part);
  };
}

export function fetchBlockedWebActivity(
  profileUid: string,
  options?: LoadOptions,
): AppThunk<Promise<void>> {
  return loadSummaryPart({
    profileUid,
    options,
    start: requestSummaryBlockedWebActivity(),
    ask: (interval) =>
      api.summaryDomainActivity.withCache(CACHE_TTL_60S, readCacheOptions(options)).get({
        profileUid,
        filter: SUMMARY_DOMAIN_FILTER.BlockedExplicitly,
        order: Object.values(SUMMARY_DOMAIN_ORDER).join(','),
        ...interval,
      }),
    receive: ({ items }) =>
      receiveSummaryBlockedWebActivity(
        readEntries('blocked website', items, WebDomainUsageRecord.fromPayload),
      ),
    fail: summaryBlockedWebActivityError,
  });
}

/** The hours of the day on screen. */
export function fetchSelectedDateScreenTime(
  profileUid: string,
  options?: LoadOptions,
): AppThunk<Promise<void>> {
  return (dispatch, getState) => {
    const date = getSummaryDateInterval(getState()).minDate;
    const part = loadSummaryPart({
      profileUid,
      options,
      start: requestSummaryPerHours(),
      ask: () =>
        api.summaryPerHours
          .withCache(CACHE_TTL_60S, readCacheOptions(options))
          .get({ profileUid, date }),
      receive: (items) => {
        const hours = padHourlyScreenTime(items, getAccountTimezone(getState()));
        if (date === getAccountToday(getState())) dispatch(receiveTodaySummaryPerHours(hours));
        return receiveSummaryPerHours(hours);
      },
      fail: (error) => summaryScreenTimeActivityError('hours', error),
      outlivesRange: (range) => !showsHours(range),
    });
    return dispatch(part);
  };
}

/** Gives today's hours as the service has them now, also of a child who is not on screen. */
export function fetchTodayScreenTime(
  profileUid: string,
): AppThunk<Promise<readonly ScreenTimeHourRecord[]>> {
  return async (dispatch, getState) => {
    const date = getAccountToday(getState());
    const items = await api.summaryPerHours.get({ profileUid, date });
    const hours = padHourlyScreenTime(items, getAccountTimezone(getState()));
    if (isSummaryOf(getState(), profileUid) && date === getAccountToday(getState())) {
      const isOnScreen = getSummaryDateInterval(getState()).minDate === date;
      if (isOnScreen) dispatch(receiveSummaryPerHours(hours));
      dispatch(receiveTodaySummaryPerHours(hours));
    }
    return hours;
  };
}

/** The last 30 days, whatever the range on screen: it shows the end of them. */
export function fetchRangeScreenTime(
  profileUid: string,
  profileId: number,
  options?: LoadOptions,
): AppThunk<Promise<void>> {
  return (dispatch, getState) => {
    const now = getAccountCurrentTime(getState());
    const part = loadSummaryPart({
      profileUid,
      options,
      start: requestSummaryPerDays(),
      ask: () =>
        api.screenTimePerDay.withCache(CACHE_TTL_60S, readCacheOptions(options)).get({
          profileId,
          minDate: formatDate(now.minus({ days: DAYS_OF_SCREEN_TIME - 1 })),
          maxDate: formatDate(now),
        }),
      receive: (days) =>
        receiveSummaryPerDays(days.map((day) => ScreenTimeDayRecord.fromPayload(day))),
      fail: (error) => summaryScreenTimeActivityError('days', error),
      outlivesRange: () => true,
    });
    return dispatch(part);
  };
}
