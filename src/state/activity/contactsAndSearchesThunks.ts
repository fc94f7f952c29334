/*
 * Loads the two lists of the social summary, contacts and searches. Each loader only describes its
 * part to `loadSummaryPart`: the action to start with, how to ask for an interval, how to turn the
 * answer into an action, and the action for a failure.
 */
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
import { readEntries } from './readEntries';
import { ContactUsageRecord, SearchTermUsageRecord } from './summaryRecords';
import { type LoadOptions, loadSummaryPart, readCacheOptions } from './summaryThunks';

export function fetchCallsAndSms(
  profileUid: string,
  options?: LoadOptions,
): AppThunk<Promise<void>> {
  return loadSummaryPart({
    profileUid,
    options,
    start: requestCallsAndSms(),
    ask: (interval) =>
      api.callsAndSmsSummary
        .withCache(CACHE_TTL_60S, readCacheOptions(options))
        .get({ profileUid, ...interval }),
    // One unreadable entry is left out, but `readEntries` throws when `items` is no list or when
    // nothing in a filled list can be read.
    receive: ({ items }) =>
      receiveCallsAndSms({
        callsAndSms: readEntries('contact', items, ContactUsageRecord.fromPayload),
      }),
    fail: requestCallsAndSmsError,
  });
}

function loadSearchSummary(
  profileUid: string,
  start: ReturnType<typeof requestSearches | typeof requestMoreSearches>,
  { limit = 0, ...options }: LoadOptions & { readonly limit?: number } = {},
): AppThunk<Promise<void>> {
  // A limit of 0, the default, means that none is sent: `limit > 0 && { limit }` is then false,
  // and spreading false adds nothing. With 50 the query gains `limit: 50`.
  return loadSummaryPart({
    profileUid,
    options,
    start,
    ask: (interval) =>
      api.searchSummary
        .withCache(CACHE_TTL_60S, readCacheOptions(options))
        .get({ profileUid, ...interval, ...(limit > 0 && { limit }) }),
    receive: ({ items }) =>
      receiveSearches({
        searches: readEntries('search', items, SearchTermUsageRecord.fromPayload),
      }),
    fail: requestSearchesError,
  });
}

export function fetchSearches(profileUid: string, options?: LoadOptions): AppThunk<Promise<void>> {
  return loadSearchSummary(profileUid, requestSearches(), options);
}

/** The list anew, up to a higher number. */
export function fetchMoreSearches(profileUid: string, limit: number): AppThunk<Promise<void>> {
  // Asks for the whole list again with the higher limit, not for the part that follows. The other
  // start action tells this apart from a first load.
  return loadSearchSummary(profileUid, requestMoreSearches(), { limit });
}
