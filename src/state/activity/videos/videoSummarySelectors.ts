import type { RootState } from '~/state/core/rootState';

function field<Field extends keyof RootState['youtubeSummary']>(name: Field) {
  return (state: RootState): RootState['youtubeSummary'][Field] => state.youtubeSummary[name];
}

export const getYoutubeSummary = field('summary');
export const isLoadingYoutubeSummary = field('isLoadingSummary');
export const getYoutubeSummaryError = field('youtubeSummaryError');
export const getYoutubeLastVideos = field('lastVideos');
export const isLoadingYoutubeLastVideos = field('isLoadingLastVideos');
export const hasMoreYoutubeLastVideos = field('hasMoreLastVideosToLoad');
export const getYoutubeLastVideosError = field('lastVideosError');
export const getSelectedYoutubeLastVideo = field('selectedLastVideo');

export function hasYoutubeActivity(state: RootState): boolean {
  const { totalSearches, totalVideos } = getYoutubeSummary(state);
  return totalSearches !== 0 || totalVideos !== 0;
}
