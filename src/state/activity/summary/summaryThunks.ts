import type { UnknownAction } from '@reduxjs/toolkit';
import { CACHE_TTL_3S, CACHE_TTL_60S } from '~/api/cache';
import { api } from '~/api/client';
import type { AppUsagePayload, WebDomainUsagePayload } from '~/api/payloads/summaries';
import type { DateRange } from '~/config/codes/events';
import { formatDate } from '~/config/dates/patterns';
import { resolveS3Url } from '~/config/values';
import { getAccountTimezone } from '~/state/account/accountSelectors';
import { getAccountCurrentTime, getAccountToday } from '~/state/account/accountTimeSelectors';
import { readEntries } from '~/state/activity/readEntries';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { getPlatformFromCode } from '~/state/devices/platforms';
import { getAppIconKey } from '~/state/rules/apps/appRulesRecord';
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

/** What a part of the summary is asked for with. */
interface SummaryQuery {
  readonly profileUid: string;
  /** The days on screen. */
  readonly interval: DateInterval;
  /** For `withCache`. */
  readonly cache: readonly [
    time: typeof CACHE_TTL_60S,
    options: { readonly removeWhen: () => boolean },
  ];
}

export interface SummaryPart<Answer> {
  readonly start: () => UnknownAction;
  readonly ask: (query: SummaryQuery) => Promise<Answer>;
  readonly receive: (answer: Answer, state: RootState) => UnknownAction;
  readonly fail: (error: unknown) => UnknownAction;
  /** Whether the answer still serves after the parent chose another range, which doesn't ask anew. */
  readonly outlivesRange?: (range: DateRange) => boolean;
}

export type SummaryLoad = (profileUid: string, options?: LoadOptions) => AppThunk<Promise<void>>;

/**
 * Makes the load of one part of the summary on screen. What comes after the parent went on to another
 * child or another range, or after midnight, is dropped, a failure too.
 */
export function createSummaryLoad<Answer>({
  start,
  ask,
  receive,
  fail,
  outlivesRange = () => false,
}: SummaryPart<Answer>): SummaryLoad {
  return (profileUid, { isRefresh = false, isForced = isRefresh } = {}) =>
    async (dispatch, getState) => {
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
      if (!isRefresh) dispatch(start());
      try {
        const answer = await ask({
          profileUid,
          interval: getSummaryDateInterval(getState()),
          cache: [CACHE_TTL_60S, { removeWhen: () => isForced }],
        });
        if (isCurrent()) dispatch(receive(answer, getState()));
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
  const load = createSummaryLoad({
    start: requestSummary,
    ask: () => api.summary.get({ profileId }),
    receive: ([item]) =>
      receiveSummary({ total: item?.total ?? 0, sessionTime: item?.session_time ?? 0 }),
    fail: () => requestSummaryError(),
    outlivesRange: () => true,
  });
  return load(profileUid, options);
}

type UsagePayload = AppUsagePayload | WebDomainUsagePayload;

/** The family's own picture of an app stands for the one in the answer. */
function withAppThumbnail<Item extends UsagePayload>(item: Item, state: RootState): Item {
  if (item.type !== ACTIVITY_TYPE.App) return item;
  const icon = state.records.appIcons[getAppIconKey(item.exe, getPlatformFromCode(item.platform))];
  return { ...item, thumbnail: icon ? resolveS3Url(icon) : null };
}

export const fetchAppsAndWebActivity = createSummaryLoad({
  start: requestSummaryAppsAndWebActivity,
  ask: ({ profileUid, interval, cache }) =>
    api.summaryDomainsAndApps
      .withCache(...cache)
      .get({ profileUid, filter: SUMMARY_DOMAIN_FILTER.NotBlocked, ...interval }),
  receive: ({ items }, state) =>
    receiveSummaryAppsAndWebActivity(
      readEntries('usage', items, (item) => readUsage(withAppThumbnail(item, state))),
    ),
  fail: summaryAppsAndWebActivityError,
});

export const fetchBlockedWebActivity = createSummaryLoad({
  start: requestSummaryBlockedWebActivity,
  ask: ({ profileUid, interval, cache }) =>
    api.summaryDomainActivity.withCache(...cache).get({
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

/** The hours of the day on screen. */
export function fetchSelectedDateScreenTime(
  profileUid: string,
  options?: LoadOptions,
): AppThunk<Promise<void>> {
  return (dispatch, getState) => {
    const date = getSummaryDateInterval(getState()).minDate;
    const load = createSummaryLoad({
      start: requestSummaryPerHours,
      ask: ({ cache }) => api.summaryPerHours.withCache(...cache).get({ profileUid, date }),
      receive: (items, state) => {
        const hours = padHourlyScreenTime(items, getAccountTimezone(state));
        if (date === getAccountToday(state)) dispatch(receiveTodaySummaryPerHours(hours));
        return receiveSummaryPerHours(hours);
      },
      fail: (error) => summaryScreenTimeActivityError('hours', error),
      outlivesRange: (range) => !showsHours(range),
    });
    return dispatch(load(profileUid, options));
  };
}

/** Gives today's hours as the service has them now, also of a child who is not on screen. */
export function fetchTodayScreenTime(
  profileUid: string,
  { isShared = false } = {},
): AppThunk<Promise<readonly ScreenTimeHourRecord[]>> {
  return async (dispatch, getState) => {
    const date = getAccountToday(getState());
    const isCurrent = (): boolean =>
      isSummaryOf(getState(), profileUid) && date === getAccountToday(getState());
    try {
      const items = await api.summaryPerHours
        .withCache(CACHE_TTL_3S, { removeWhen: () => !isShared })
        .get({ profileUid, date });
      const hours = padHourlyScreenTime(items, getAccountTimezone(getState()));
      if (isCurrent()) {
        const isOnScreen = getSummaryDateInterval(getState()).minDate === date;
        if (isOnScreen) dispatch(receiveSummaryPerHours(hours));
        dispatch(receiveTodaySummaryPerHours(hours));
      }
      return hours;
    } catch (error) {
      if (isCurrent()) dispatch(receiveTodaySummaryPerHours(null));
      throw error;
    }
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
    const load = createSummaryLoad({
      start: requestSummaryPerDays,
      ask: ({ cache }) =>
        api.screenTimePerDay.withCache(...cache).get({
          profileId,
          minDate: formatDate(now.minus({ days: DAYS_OF_SCREEN_TIME - 1 })),
          maxDate: formatDate(now),
        }),
      receive: (days) =>
        receiveSummaryPerDays(days.map((day) => ScreenTimeDayRecord.fromPayload(day))),
      fail: (error) => summaryScreenTimeActivityError('days', error),
      outlivesRange: () => true,
    });
    return dispatch(load(profileUid, options));
  };
}
