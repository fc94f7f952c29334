import { createReducer } from '@reduxjs/toolkit';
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

const defaultState: YoutubeSummaryState = {
  summary: { totalVideos: 0, totalSearches: 0, lastSearches: [] },
  lastVideos: [],
  isLoadingLastVideos: false,
  isLoadingSummary: false,
  selectedLastVideo: undefined,
  hasMoreLastVideosToLoad: true,
  youtubeSummaryError: undefined,
};

export const youtubeSummaryReducer = createReducer(defaultState, () => undefined);
