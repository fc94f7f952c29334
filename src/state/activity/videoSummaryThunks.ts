import { CACHE_TTL_60S } from '~/api/cache';
import { api } from '~/api/client';
import type {
  VideoSearchPayload,
  VideoSearchTotalPayload,
  VideoTotalPayload,
} from '~/api/payloads/summaries';
import type { AppThunk } from '~/state/core/rootState';
import { loadSummaryPart } from './summaryThunks';
import {
  fetchingYoutubeSummary,
  receiveYoutubeSummary,
  youtubeSummaryError,
  type YoutubeSummaryRecord,
} from './videoSummarySlice';

const SHOWN = 5;

type Answers = readonly [
  videos: readonly VideoTotalPayload[] | null,
  searches: readonly VideoSearchTotalPayload[] | null,
  lastSearches: readonly VideoSearchPayload[] | null,
];

function readSummary([videos, searches, lastSearches]: Answers): YoutubeSummaryRecord {
  return {
    totalVideos: (videos ?? []).reduce((sum, { total_videos }) => sum + total_videos, 0),
    totalSearches: (searches ?? []).reduce((sum, { total_searches }) => sum + total_searches, 0),
    lastSearches: (lastSearches ?? []).map(({ text }) => text),
  };
}

export function fetchYoutubeSummary(profileUid: string): AppThunk<Promise<void>> {
  return loadSummaryPart<Answers>({
    profileUid,
    start: fetchingYoutubeSummary(),
    ask: (interval) => {
      const params = { profileUid, ...interval, limit: SHOWN };
      return Promise.all([
        api.youtubeSummaryTotalVideos.withCache(CACHE_TTL_60S).get(params),
        api.youtubeSummaryTotalSearches.withCache(CACHE_TTL_60S).get(params),
        api.youtubeSummaryLastVideoSearches.withCache(CACHE_TTL_60S).get(params),
      ]);
    },
    receive: (answers) => receiveYoutubeSummary({ summary: readSummary(answers) }),
    fail: youtubeSummaryError,
  });
}
