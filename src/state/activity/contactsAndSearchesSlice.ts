/*
 * Describes the state of a child's contacts and searches, with its starting values and the
 * selectors that read it. Both lists sit side by side, each with its own loading flag and error.
 */
import { createReducer } from '@reduxjs/toolkit';
import type { ContactUsageRecord, SearchTermUsageRecord } from './summaryRecords';
import type { RootState } from '~/state/core/rootState';

export interface SocialActivityState {
  readonly callsAndSms: readonly ContactUsageRecord[];
  readonly searches: readonly SearchTermUsageRecord[];
  readonly isFetching: boolean;
  readonly isFetchingCallAndSms: boolean;
  readonly isFetchingSearches: boolean;
  readonly isFetchingMore: boolean;
  /**
   * Undefined stands for no error. The type is unknown, so a reader must narrow it before using
   * it.
   */
  readonly callAndSmsError: unknown;
  readonly searchesError: unknown;
}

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

export const socialActivityReducer = createReducer(defaultState, () => undefined);

/**
 * Hands out the stored array itself, not a copy, so its reference changes only when the state
 * does.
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
