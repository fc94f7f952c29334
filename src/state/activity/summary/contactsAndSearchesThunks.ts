import { api } from '~/api/client';
import { readEntries } from '~/state/activity/readEntries';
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
import { createSummaryLoad, type SummaryLoad } from './summaryThunks';

export const fetchCallsAndSms = createSummaryLoad({
  start: requestCallsAndSms,
  ask: ({ profileUid, interval, cache }) =>
    api.callsAndSmsSummary.withCache(...cache).get({ profileUid, ...interval }),
  receive: ({ items }) =>
    receiveCallsAndSms({
      callsAndSms: readEntries('contact', items, ContactUsageRecord.fromPayload),
    }),
  fail: requestCallsAndSmsError,
});

function loadSearchSummary(
  start: typeof requestSearches | typeof requestMoreSearches,
  limit = 0,
): SummaryLoad {
  return createSummaryLoad({
    start,
    ask: ({ profileUid, interval, cache }) =>
      api.searchSummary
        .withCache(...cache)
        .get({ profileUid, ...interval, ...(limit > 0 && { limit }) }),
    receive: ({ items }) =>
      receiveSearches({
        searches: readEntries('search', items, SearchTermUsageRecord.fromPayload),
      }),
    fail: requestSearchesError,
  });
}

export const fetchSearches = loadSearchSummary(requestSearches);

/** The list anew, up to a higher number. */
export function fetchMoreSearches(profileUid: string, limit: number): AppThunk<Promise<void>> {
  return loadSearchSummary(requestMoreSearches, limit)(profileUid);
}
