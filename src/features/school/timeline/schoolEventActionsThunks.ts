/*
 * Decides what a school event offers and builds the thunks that carry it out.
 * `getSchoolEventAction` picks the action from the event and the state, and its result tells which
 * thunk fits: insights, a visit or the details page. Videos and the filter have thunks of their
 * own. The thunks that open an address or change the filter record the button click first and
 * dispatch afterwards.
 */
import { haveSameDomain } from '~/config/text/domains';
import { ButtonNames } from '~/observers/names/buttons';
import { GenericPageNames } from '~/observers/names/pages';
import { format, trackButtonClick } from '~/observers/track';
import { canShowAppInsights } from '~/state/account/features/featuresSelectors';
import { hasAppInsights } from '~/state/activity/appInsights/appIdentifiers';
import { openSignatureAppInsights } from '~/state/activity/appInsights/openAppInsights';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { goTo } from '~/state/navigation/navigate';
import { openExternalUrl } from '~/state/navigation/openers/outside';
import { getSchoolTimelinePath } from '~/state/navigation/openers/timeline';
import {
  changeSchoolEventsFilter,
  type SchoolEventsFilter,
} from '~/state/school/timeline/eventsSlice';
import { requestNextSchoolEvents } from '~/state/school/timeline/eventsThunks';
import {
  isStudentWebEvent,
  type StudentEventRecord,
} from '~/state/school/timeline/studentEventRecord';

const { ProfileSchoolTimeline, ProfileSchoolTimelineDetails } = GenericPageNames;

/** What a parent can do about an event. */
type SchoolEventAction = 'insights' | 'visit' | 'details';

export function getSchoolEventAction(
  state: RootState,
  event: StudentEventRecord,
): SchoolEventAction | undefined {
  const { signatureId, signatureIdentifiedAsApp, urls } = event;
  if (!isStudentWebEvent(event)) return undefined;
  // This branch returns before the addresses are looked at, so an app whose insights can't be
  // shown offers nothing, even if `urls` is filled.
  if (signatureIdentifiedAsApp) {
    const canRead = Boolean(signatureId) && hasAppInsights(event) && canShowAppInsights(state);
    return canRead ? 'insights' : undefined;
  }
  if (urls.length === 0) return undefined;
  // `visitSchoolEventWebsite` opens just the first address, which can stand for the others only if
  // they share a domain.
  return haveSameDomain(urls) ? 'visit' : 'details';
}

function formatEvent({ key, type }: StudentEventRecord, eventTitle: string | null) {
  return format({ options: { eventKey: key, eventTitle: eventTitle ?? '', eventType: type } });
}

export function openSchoolEventInsights(profileId: number, event: StudentEventRecord): AppThunk {
  const { appIdentifiers, icon, signatureId, signatureName } = event;
  // `String` would turn a missing id into the text "null", so this relies on the check for
  // `signatureId` that comes before 'insights' is chosen.
  return openSignatureAppInsights({
    profileId,
    pageName: ProfileSchoolTimeline,
    signatureId: String(signatureId),
    appIdentifiers,
    name: signatureName ?? undefined,
    iconUrl: icon ?? undefined,
  });
}

export function visitSchoolEventWebsite(event: StudentEventRecord): AppThunk {
  return (dispatch) => {
    trackButtonClick(
      ProfileSchoolTimeline,
      ButtonNames.StudentTimelineActionViewDetails,
      formatEvent(event, event.signatureName),
    );
    dispatch(openExternalUrl(event.urls[0] ?? ''));
  };
}

export function watchSchoolEventVideo(event: StudentEventRecord): AppThunk {
  return (dispatch) => {
    trackButtonClick(
      ProfileSchoolTimeline,
      ButtonNames.StudentTimelineActionWatchVideo,
      formatEvent(event, event.title),
    );
    dispatch(openExternalUrl(event.url ?? ''));
  };
}

/** For a visit to several websites. */
export function openSchoolEventDetails(profileId: number, { key }: StudentEventRecord) {
  // Encoding keeps the key within one segment of the path: "a/b" becomes "a%2Fb".
  return goTo(`${getSchoolTimelinePath(profileId)}/details/${encodeURIComponent(key ?? '')}`);
}

export function visitSchoolEventDomain(event: StudentEventRecord, domain: string): AppThunk {
  return (dispatch) => {
    trackButtonClick(
      ProfileSchoolTimelineDetails,
      ButtonNames.StudentTimelineActionVisitUrl,
      formatEvent(event, event.signatureName),
    );
    dispatch(openExternalUrl(`https://${domain}`));
  };
}

export function chooseSchoolEventsFilter(profileId: number, filter: SchoolEventsFilter): AppThunk {
  return (dispatch) => {
    trackButtonClick(
      ProfileSchoolTimeline,
      ButtonNames.StudentTimelineFilter,
      format({ options: { filter } }),
    );
    // The filter changes first, then events are requested for that same filter, which is passed
    // along explicitly. `void` drops the result, so nothing here waits for the request or handles
    // its outcome.
    dispatch(changeSchoolEventsFilter({ filter }));
    void dispatch(requestNextSchoolEvents(profileId, filter));
  };
}
