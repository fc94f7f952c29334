/*
 * Keeps a child's contacts and searches, which load independently of each other, together with the
 * actions that drive them. Each list goes from a request to either an answer or an error, and both
 * ends settle only that list's flags. The shared `isFetching` is worked out anew from the other
 * list at that moment. A reset of the summary returns everything to the start.
 */
import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';
import type { ContactUsageRecord, SearchTermUsageRecord } from './summaryRecords';
import { caseReducersOf } from '~/state/core/caseReducers';
import type { RootState } from '~/state/core/rootState';
import { resetSummary } from './summarySlice';

export interface SocialActivityState {
  readonly callsAndSms: readonly ContactUsageRecord[];
  readonly searches: readonly SearchTermUsageRecord[];
  readonly isFetching: boolean;
  readonly isFetchingCallAndSms: boolean;
  readonly isFetchingSearches: boolean;
  /**
   * Set while a longer list of searches is on its way. Such a request doesn't raise `isFetching`
   * or `isFetchingSearches`, so the shorter list needn't give way to a loading state.
   */
  readonly isFetchingMore: boolean;
  readonly callAndSmsError: unknown;
  readonly searchesError: unknown;
}

export const requestCallsAndSms = createAction('REQUEST_CALLS_AND_SMS');
export const receiveCallsAndSms = createAction<{
  readonly callsAndSms: readonly ContactUsageRecord[];
}>('RECEIVE_CALLS_AND_SMS');
export const requestCallsAndSmsError = createAction<unknown>('REQUEST_CALLS_AND_SMS_ERROR');
export const requestSearches = createAction('REQUEST_SEARCHES');
/**
 * Apart from `requestSearches` so that the reducer can tell later, on failure, whether a shorter
 * list was already there.
 */
export const requestMoreSearches = createAction('REQUEST_MORE_SEARCHES');
export const receiveSearches = createAction<{
  readonly searches: readonly SearchTermUsageRecord[];
}>('RECEIVE_SEARCHES');
export const requestSearchesError = createAction<unknown>('REQUEST_SEARCHES_ERROR');

const defaultState: SocialActivityState = {
  callsAndSms: [],
  searches: [],
  isFetching: false,
  isFetchingCallAndSms: false,
  isFetchingSearches: false,
  isFetchingMore: false,
  callAndSmsError: undefined,
  searchesError: undefined,
};

const { assign } = caseReducersOf<SocialActivityState>();

/** `isFetching` says that either list is loading. */
function settleContacts({ isFetchingSearches }: SocialActivityState) {
  // If contacts arrive while searches still load, `isFetching` stays true. When the searches then
  // arrive, `settleSearches` finds the contacts done and sets it to false.
  return { isFetching: isFetchingSearches, isFetchingCallAndSms: false };
}

/**
 * Serves first and longer loads alike, as both end in the same actions, and so clears both search
 * flags.
 */
function settleSearches({ isFetchingCallAndSms }: SocialActivityState) {
  return { isFetching: isFetchingCallAndSms, isFetchingSearches: false, isFetchingMore: false };
}

/**
 * The settle functions get the state from before the action. The search error case relies on this
 * too: it reads `isFetchingMore` from the old state, as the new one has it cleared already. A
 * failed load of contacts empties their list, and so does a failed first load of searches. After a
 * reset, `isExpected` raises the loading flags at once, before any request starts.
 */
export const socialActivityReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(resetSummary, (_state, { payload: { isExpected } }) => ({
      ...defaultState,
      isFetching: isExpected,
      isFetchingCallAndSms: isExpected,
      isFetchingSearches: isExpected,
    }))
    .addCase(
      requestCallsAndSms,
      assign({ isFetching: true, isFetchingCallAndSms: true, callAndSmsError: undefined }),
    )
    .addCase(receiveCallsAndSms, (state, { payload }) => ({
      ...state,
      ...settleContacts(state),
      callsAndSms: payload.callsAndSms,
      callAndSmsError: undefined,
    }))
    .addCase(requestCallsAndSmsError, (state, { payload }) => ({
      ...state,
      ...settleContacts(state),
      callsAndSms: [],
      callAndSmsError: payload,
    }))
    .addCase(
      requestSearches,
      assign({ isFetching: true, isFetchingSearches: true, searchesError: undefined }),
    )
    .addCase(requestMoreSearches, assign({ isFetchingMore: true }))
    .addCase(receiveSearches, (state, { payload }) => ({
      ...state,
      ...settleSearches(state),
      searches: payload.searches,
      searchesError: undefined,
    }))
    .addCase(requestSearchesError, (state, { payload }) => ({
      ...state,
      ...settleSearches(state),
      // A longer list that doesn't come leaves the shorter one.
      searches: state.isFetchingMore ? state.searches : [],
      searchesError: payload,
    }));
});

/**
 * Returns the stored array itself, so its reference holds until an answer, an error or a reset
 * replaces it.
 */
export function getSocialActivityCallsAndSms(state: RootState): readonly ContactUsageRecord[] {
  return state.socialActivity.callsAndSms;
}

export function getSocialActivitySearches(state: RootState): readonly SearchTermUsageRecord[] {
  return state.socialActivity.searches;
}

export function isSocialActivityFetchingMore(state: RootState): boolean {
  return state.socialActivity.isFetchingMore;
}
