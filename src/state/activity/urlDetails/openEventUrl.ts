import { trackReportedVideoClick } from '~/observers/helpers/activity';
import { getEventByKey } from '~/state/activity/timeline/eventsSelectors';
import type { AppThunk } from '~/state/core/rootState';
import { openDrawer } from '~/state/navigation/drawerSlice';
import { openExternalUrl } from '~/state/navigation/openers/outside';
import { isVideo, type UrlDetailsEntry } from './urlDetailsRecord';

/** Tells what a web event of the timeline was about. */
export function openEventUrlDetails(profileId: string | number, eventKey: string) {
  return openDrawer({ drawer: 'EventUrlDetails', params: { profileId, eventKey } });
}

/** Leaves the app for a page or video of a web event, or for the website as a whole. */
export function openEventUrl(eventKey: string, entry?: UrlDetailsEntry): AppThunk {
  return (dispatch, getState) => {
    if (!entry) {
      const host = getEventByKey(getState(), eventKey)?.host;
      if (host) dispatch(openExternalUrl(`http://${host}`));
      return;
    }
    if (!isVideo(entry)) {
      dispatch(openExternalUrl(entry.url));
      return;
    }
    const { url, title, channelTitle, source, searchUrl } = entry;
    trackReportedVideoClick(url, title, channelTitle, source);
    dispatch(openExternalUrl(searchUrl || url));
  };
}
