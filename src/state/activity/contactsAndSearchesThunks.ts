import { CACHE_TTL_60S } from '~/api/cache';
import { api } from '~/api/client';
import type { AppThunk } from '~/state/core/rootState';
import {
  receiveCallsAndSms,
  receiveSearches,
  requestCallsAndSms,
  requestCallsAndSmsError,
  requestMoreSearches,
  requestSearches,
  requestSearchesError,
} from './contactsAndSearchesSlice';
import { ContactUsageRecord, SearchTermUsageRecord } from './summaryRecords';
import { loadSummaryPart } from './summaryThunks';

export function fetchCallsAndSms(profileUid: string): AppThunk<Promise<void>> {
  return loadSummaryPart({
    profileUid,
    start: requestCallsAndSms(),
    ask: (interval) =>
      api.callsAndSmsSummary.withCache(CACHE_TTL_60S).get({ profileUid, ...interval }),
    receive: ({ items }) =>
      receiveCallsAndSms({ callsAndSms: items.map(ContactUsageRecord.fromPayload) }),
    fail: requestCallsAndSmsError,
  });
}

function loadSearchSummary(
  profileUid: string,
  start: ReturnType<typeof requestSearches | typeof requestMoreSearches>,
  limit = 0,
): AppThunk<Promise<void>> {
  return loadSummaryPart({
    profileUid,
    start,
    ask: (interval) =>
      api.searchSummary
        .withCache(CACHE_TTL_60S)
        .get({ profileUid, ...interval, ...(limit > 0 && { limit }) }),
    receive: ({ items }) =>
      receiveSearches({ searches: items.map(SearchTermUsageRecord.fromPayload) }),
    fail: requestSearchesError,
  });
}

export function fetchSearches(profileUid: string): AppThunk<Promise<void>> {
  return loadSearchSummary(profileUid, requestSearches());
}

/** The list anew, up to a higher number. */
export function fetchMoreSearches(profileUid: string, limit: number): AppThunk<Promise<void>> {
  return loadSearchSummary(profileUid, requestMoreSearches(), limit);
}
