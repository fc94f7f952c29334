import { api } from '~/api/client';
import type { VideoPayload } from '~/api/payloads/events';
import { DATE_TIME_FORMAT, formatPattern } from '~/config/dates/patterns';
import { toTimezone } from '~/config/dates/zones';
import { trackReportedVideoClick } from '~/observers/helpers/activity';
import { trackGaEvent } from '~/observers/webAnalytics';
import { getAccountTimezone } from '~/state/account/accountSelectors';
import { readEntries } from '~/state/activity/readEntries';
import { createSummaryLoad } from '~/state/activity/summary/summaryThunks';
import {
  getUrlDetailsItemTime,
  UrlDetailsVideoRecord,
} from '~/state/activity/urlDetails/urlDetailsRecord';
import type { AppThunk } from '~/state/core/rootState';
import { openExternalUrl } from '~/state/navigation/openers/outside';
import { showRefusal } from '~/state/navigation/toasts/refusalToastThunks';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { getYoutubeLastVideos } from './videoSummarySelectors';
import {
  fetchingYoutubeLastVideos,
  fetchYoutubeLastVideosFailed,
  receiveMoreYoutubeLastVideos,
  receiveYoutubeLastVideos,
} from './videoSummarySlice';

const PAGE = 20;

/** Where there are no more, the service may have no list. */
function readVideos(videos: readonly VideoPayload[] | null) {
  return readEntries('video', videos ?? [], UrlDetailsVideoRecord.fromPayload);
}

/** The videos watched last in the days on screen. */
export const fetchYoutubeLastVideos = createSummaryLoad({
  start: fetchingYoutubeLastVideos,
  ask: ({ profileUid, interval }) =>
    api.youtubeSummaryLastVideos.get({ profileUid, ...interval, limit: PAGE }),
  receive: (videos) => receiveYoutubeLastVideos({ lastVideos: readVideos(videos) }),
  fail: fetchYoutubeLastVideosFailed,
});

/** Goes on before the oldest video that is here. A failure is told and can be tried again. */
export function fetchMoreYoutubeLastVideos(profileId: string | number): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const anchor = getYoutubeLastVideos(getState()).at(-1);
    if (!anchor) return;

    const { uid: profileUid } = getProfileOrEmpty(getState(), profileId);
    const timezone = getAccountTimezone(getState());
    const load = createSummaryLoad({
      start: fetchingYoutubeLastVideos,
      ask: ({ interval: { minDate } }) => {
        // With a time of day, the service reads both as times of UTC.
        const firstDay = toTimezone(toTimezone(minDate, { timezone, fromSameTimezone: true }));
        return api.youtubeSummaryLastVideos.get({
          profileUid,
          minDate: formatPattern(firstDay, DATE_TIME_FORMAT),
          maxDate: formatPattern(getUrlDetailsItemTime(anchor), DATE_TIME_FORMAT),
          limit: PAGE,
        });
      },
      receive: (videos) =>
        receiveMoreYoutubeLastVideos({ lastVideos: readVideos(videos), anchorKey: anchor.key }),
      fail: fetchYoutubeLastVideosFailed,
    });
    try {
      await dispatch(load(profileUid));
    } catch (error) {
      await dispatch(showRefusal(error));
    }
  };
}

/** Shows a video, or the search that leads to it, outside the app. */
export function openYoutubeVideo({
  url,
  searchUrl,
  title,
  channelTitle,
  source,
}: UrlDetailsVideoRecord): AppThunk {
  return (dispatch) => {
    trackReportedVideoClick(url, title, channelTitle, source);
    trackGaEvent('summary-youtube-activity-page', 'url-path', 'click');
    dispatch(openExternalUrl(searchUrl || url));
  };
}
