import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';
import { caseReducersOf } from '~/state/core/caseReducers';
import { resetSummary } from './summarySlice';
import type { UrlDetailsVideoRecord } from './urlDetailsRecord';

export interface YoutubeSummaryRecord {
  readonly totalVideos: number;
  readonly totalSearches: number;
  readonly lastSearches: readonly string[];
}

export interface YoutubeSummaryState {
  readonly summary: YoutubeSummaryRecord;
  readonly lastVideos: readonly UrlDetailsVideoRecord[];
  readonly isLoadingLastVideos: boolean;
  readonly isLoadingSummary: boolean;
  readonly selectedLastVideo: UrlDetailsVideoRecord | undefined;
  readonly hasMoreLastVideosToLoad: boolean;
  readonly youtubeSummaryError: unknown;
}

export const fetchingYoutubeSummary = createAction('FETCHING_YOUTUBE_SUMMARY');
export const receiveYoutubeSummary = createAction<{ readonly summary: YoutubeSummaryRecord }>(
  'RECEIVE_YOUTUBE_SUMMARY',
);
export const youtubeSummaryError = createAction<unknown>('YOUTUBE_SUMMARY_ERROR');

const defaultState: YoutubeSummaryState = {
  summary: { totalVideos: 0, totalSearches: 0, lastSearches: [] },
  lastVideos: [],
  isLoadingLastVideos: false,
  isLoadingSummary: false,
  selectedLastVideo: undefined,
  hasMoreLastVideosToLoad: true,
  youtubeSummaryError: undefined,
};

const { assign } = caseReducersOf<YoutubeSummaryState>();

export const youtubeSummaryReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(resetSummary, (_state, { payload: { isExpected } }) => ({
      ...defaultState,
      isLoadingSummary: isExpected,
    }))
    .addCase(
      fetchingYoutubeSummary,
      assign({ isLoadingSummary: true, youtubeSummaryError: undefined }),
    )
    .addCase(receiveYoutubeSummary, (state, { payload: { summary } }) => ({
      ...state,
      isLoadingSummary: false,
      summary,
    }))
    .addCase(youtubeSummaryError, (_state, { payload }) => ({
      ...defaultState,
      youtubeSummaryError: payload,
    }));
});
