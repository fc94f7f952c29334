import { CACHE_TTL_60S } from '~/api/cache';
import { api } from '~/api/client';
import type {
  VideoSearchPayload,
  VideoSearchTotalPayload,
  VideoTotalPayload,
} from '~/api/payloads/summaries';
import type { AppThunk } from '~/state/core/rootState';
import { readEntries, readNumber, readText } from './readEntries';
import { type LoadOptions, loadSummaryPart, readCacheOptions } from './summaryThunks';
import {
  fetchingYoutubeSummary,
  receiveYoutubeSummary,
  youtubeSummaryError,
  type YoutubeSummaryRecord,
} from './videoSummarySlice';

const SHOWN = 5;

type Answers = readonly [
  videos: readonly VideoTotalPayload[],
  searches: readonly VideoSearchTotalPayload[],
  lastSearches: readonly VideoSearchPayload[],
];

function readSummary([videos, searches, lastSearches]: Answers): YoutubeSummaryRecord {
  return {
    totalVideos: videos.reduce((sum, { total_videos }) => sum + readNumber(total_videos), 0),
    totalSearches: searches.reduce(
      (sum, { total_searches }) => sum + readNumber(total_searches),
      0,
    ),
    lastSearches: readEntries('video search', lastSearches, ({ text }) => readText(text)),
  };
}

export function fetchYoutubeSummary(
  profileUid: string,
  options?: LoadOptions,
): AppThunk<Promise<void>> {
  const cache = readCacheOptions(options);
  return loadSummaryPart<Answers>({
    profileUid,
    options,
    start: fetchingYoutubeSummary(),
    ask: (interval) => {
      const params = { profileUid, ...interval, limit: SHOWN };
      return Promise.all([
        api.youtubeSummaryTotalVideos.withCache(CACHE_TTL_60S, cache).get(params),
        api.youtubeSummaryTotalSearches.withCache(CACHE_TTL_60S, cache).get(params),
        api.youtubeSummaryLastVideoSearches.withCache(CACHE_TTL_60S, cache).get(params),
      ]);
    },
    receive: (answers) => receiveYoutubeSummary({ summary: readSummary(answers) }),
    fail: youtubeSummaryError,
  });
}
