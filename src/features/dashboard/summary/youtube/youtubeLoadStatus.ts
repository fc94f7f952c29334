import { type LoadStatus, toLoadStatus } from '~/shell/widgets/loading/loadStatus';
import {
  getYoutubeLastVideos,
  getYoutubeLastVideosError,
  getYoutubeSummaryError,
  hasMoreYoutubeLastVideos,
  isLoadingYoutubeLastVideos,
  isLoadingYoutubeSummary,
} from '~/state/activity/videos/videoSummarySelectors';
import type { RootState } from '~/state/core/rootState';

export function getYoutubeLoadStatus(state: RootState): LoadStatus {
  return toLoadStatus({
    isFetching: isLoadingYoutubeSummary(state),
    hasError: getYoutubeSummaryError(state) !== undefined,
  });
}

export function getLastVideosLoadStatus(state: RootState): LoadStatus {
  const hasError = getYoutubeLastVideosError(state) !== undefined;
  // Until the first answer, there may be more than none.
  const isAwaited = getYoutubeLastVideos(state).length === 0 && hasMoreYoutubeLastVideos(state);
  return toLoadStatus({
    isFetching: isLoadingYoutubeLastVideos(state) || (isAwaited && !hasError),
    hasError,
  });
}
