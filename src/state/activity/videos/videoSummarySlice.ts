import { createAction } from '@reduxjs/toolkit';
import {
  changeDateRange,
  resetSummary,
  selectedPastDateChanged,
} from '~/state/activity/summary/summarySlice';
import type { UrlDetailsVideoRecord } from '~/state/activity/urlDetails/urlDetailsRecord';
import { caseReducersOf } from '~/state/core/caseReducers';
import { createReducer } from '~/state/core/createReducer';

export interface YoutubeSummaryRecord {
  readonly totalVideos: number;
  readonly totalSearches: number;
  readonly lastSearches: readonly string[];
}

export interface YoutubeSummaryState {
  readonly summary: YoutubeSummaryRecord;
  /** The latest first. */
  readonly lastVideos: readonly UrlDetailsVideoRecord[];
  readonly isLoadingLastVideos: boolean;
  readonly isLoadingSummary: boolean;
  /** The video whose menu is open. */
  readonly selectedLastVideo: UrlDetailsVideoRecord | undefined;
  readonly hasMoreLastVideosToLoad: boolean;
  readonly youtubeSummaryError: unknown;
  readonly lastVideosError: unknown;
}

export const fetchingYoutubeSummary = createAction('FETCHING_YOUTUBE_SUMMARY');
export const receiveYoutubeSummary = createAction<{ readonly summary: YoutubeSummaryRecord }>(
  'RECEIVE_YOUTUBE_SUMMARY',
);
export const youtubeSummaryError = createAction<unknown>('YOUTUBE_SUMMARY_ERROR');

interface VideoPage {
  readonly lastVideos: readonly UrlDetailsVideoRecord[];
}

export const fetchingYoutubeLastVideos = createAction(
  'FETCHING_YOUTUBE_SUMMARY_DETAIL_LAST_VIDEOS',
);
export const receiveYoutubeLastVideos = createAction<VideoPage>(
  'RECEIVE_YOUTUBE_SUMMARY_DETAIL_LAST_VIDEOS',
);
export const receiveMoreYoutubeLastVideos = createAction<
  VideoPage & {
    /** The video after which the page comes. */
    readonly anchorKey: string;
  }
>('RECEIVE_MORE_YOUTUBE_SUMMARY_DETAIL_LAST_VIDEOS');
export const fetchYoutubeLastVideosFailed = createAction<unknown>(
  'FETCH_YOUTUBE_SUMMARY_DETAIL_LAST_VIDEOS_FAILED',
);
/** Opens the menu of a video; without one, closes it. */
export const showYoutubeSummaryDetailsActions = createAction<UrlDetailsVideoRecord | undefined>(
  'SHOW_YOUTUBE_SUMMARY_DETAILS_ACTIONS',
);

const defaultState: YoutubeSummaryState = {
  summary: { totalVideos: 0, totalSearches: 0, lastSearches: [] },
  lastVideos: [],
  isLoadingLastVideos: false,
  isLoadingSummary: false,
  selectedLastVideo: undefined,
  hasMoreLastVideosToLoad: true,
  youtubeSummaryError: undefined,
  lastVideosError: undefined,
};

/** All of it is about the days for which it was asked. */
function forget({ isLoadingSummary }: YoutubeSummaryState): YoutubeSummaryState {
  return { ...defaultState, isLoadingSummary };
}

const { assign, keepIn } = caseReducersOf<YoutubeSummaryState>();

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
      youtubeSummaryError: undefined,
    }))
    .addCase(
      youtubeSummaryError,
      keepIn('youtubeSummaryError', { isLoadingSummary: false, summary: defaultState.summary }),
    )
    .addCase(changeDateRange, forget)
    .addCase(selectedPastDateChanged, forget)
    .addCase(
      fetchingYoutubeLastVideos,
      assign({ isLoadingLastVideos: true, lastVideosError: undefined }),
    )
    .addCase(receiveYoutubeLastVideos, (state, { payload: { lastVideos } }) => ({
      ...state,
      isLoadingLastVideos: false,
      lastVideos,
      hasMoreLastVideosToLoad: lastVideos.length > 0,
    }))
    .addCase(receiveMoreYoutubeLastVideos, (state, { payload }) => {
      // The list began anew meanwhile.
      if (state.lastVideos.at(-1)?.key !== payload.anchorKey) return state;
      const known = new Set(state.lastVideos.map(({ key }) => key));
      const news = payload.lastVideos.filter(({ key }) => !known.has(key));
      return {
        ...state,
        isLoadingLastVideos: false,
        lastVideos: [...state.lastVideos, ...news],
        hasMoreLastVideosToLoad: news.length > 0,
      };
    })
    .addCase(
      fetchYoutubeLastVideosFailed,
      keepIn('lastVideosError', { isLoadingLastVideos: false }),
    )
    .addCase(showYoutubeSummaryDetailsActions, keepIn('selectedLastVideo'));
});
