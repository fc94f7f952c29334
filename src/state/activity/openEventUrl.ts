/*
 * Leads from an event on the timeline to the web: it opens the page or video behind it, or a
 * drawer with the details of its addresses. It also tells whether an app of the child is a browser
 * without web filtering. The event is looked up by key in the store, so callers pass keys and not
 * events.
 */
import type { DevicePlatform } from '~/config/codes/devices';
import { trackReportedVideoClick } from '~/observers/helpers/activity';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { openDrawer } from '~/state/navigation/drawerSlice';
import { openExternalUrl } from '~/state/navigation/openers/outside';
import { getApplicationList } from '~/state/rules/appRuleSelectors';
import { getEventByKey } from './timelineSelectors';
import type { UrlDetailsItemRecord, UrlDetailsVideoRecord } from './urlDetailsRecord';

type UrlRecord = UrlDetailsItemRecord | UrlDetailsVideoRecord;

/**
 * Goes by the presence of the key, not its value: a record with an undefined `videoId` still
 * counts as a video.
 */
function isVideo(record: UrlRecord): record is UrlDetailsVideoRecord {
  return 'videoId' in record;
}

/**
 * A video's search address wins if it isn't empty; everything else uses its plain address.
 */
function getAddress(record: UrlRecord): string {
  return (isVideo(record) && record.searchUrl) || record.url;
}

/** Opens a page or video that a child has seen; without one, the website of the event. */
export function openEventUrl(eventKey: string, record?: UrlRecord | null): AppThunk {
  return (dispatch, getState) => {
    // Undefined when the event isn't in the store. With a record given, the opening goes on
    // without a host.
    const host = getEventByKey(getState(), eventKey)?.host;
    if (!record && !host) return;
    if (record && isVideo(record)) {
      trackReportedVideoClick(record.url, record.title, record.channelTitle, record.source);
    }
    dispatch(openExternalUrl(record ? getAddress(record) : `http://${host}`, host));
  };
}

export function openEventUrlDetails(profileId: string | number, eventKey: string) {
  return openDrawer({ drawer: 'EventUrlDetails', params: { profileId, eventKey } });
}

/** Whether an app of the child is a browser that the web filters don't reach. */
export function isUnsupportedBrowser(
  state: RootState,
  profileId: string | number,
  exe: string,
  platform: DevicePlatform,
): boolean {
  // An app list that isn't there counts as empty, so the answer is false. The same `exe` on
  // another platform doesn't match either.
  const apps = getApplicationList(state, profileId) ?? [];
  return apps.some(
    (app) => app.exe === exe && app.platform === platform && app.isUnsupportedBrowser,
  );
}
