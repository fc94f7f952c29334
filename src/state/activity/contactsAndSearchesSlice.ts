import { createReducer } from '@reduxjs/toolkit';
import type { ContactUsageRecord, SearchTermUsageRecord } from './summaryRecords';

export interface SocialActivityState {
  readonly callsAndSms: readonly ContactUsageRecord[];
  readonly searches: readonly SearchTermUsageRecord[];
  readonly isFetching: boolean;
  readonly isFetchingCallAndSms: boolean;
  readonly isFetchingSearches: boolean;
  readonly isFetchingMore: boolean;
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
