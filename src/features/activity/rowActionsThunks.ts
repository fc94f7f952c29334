import { EVENT_TYPE, type EventType } from '~/config/codes/events';
import { serviceNow } from '~/config/dates/serviceClock';
import { staticFeatureFlags } from '~/config/flags/staticFlags';
import { translate } from '~/config/translate';
import { trackTimelineCardClick } from '~/observers/helpers/activity';
import { trackTimelineLastLocationRequest } from '~/observers/helpers/locator';
import { ButtonNames } from '~/observers/names/buttons';
import { GenericPageNames } from '~/observers/names/pages';
import { format, trackButtonClick } from '~/observers/track';
import type { EventRecord } from '~/state/activity/timeline/eventRecord';
import { showEventActions } from '~/state/activity/timeline/eventsSlice';
import { ALERT_MESSAGE_TYPE } from '~/state/activity/timeline/eventTraits';
import { openEventUrlDetails } from '~/state/activity/urlDetails/openEventUrl';
import type { AppThunk } from '~/state/core/rootState';
import { openMessageAlert, openSearchAlert } from '~/state/navigation/openers/eventAlerts';
import { openEventLocation, openLocationInMaps } from '~/state/navigation/openers/locator';
import { showToast, TOAST_ICON_TICK } from '~/state/navigation/toasts/toastSlice';
import { isLocationDisabledOnDevice } from '~/state/places/location/locationStatusSelectors';
import {
  refreshLastLocationWithRetries,
  showLocationUpdateFailure,
} from '~/state/places/location/refreshLocationThunks';
import type { ProfileRecord } from '~/state/profiles/profileRecord';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';

type OpenEvent = (event: EventRecord, profile: ProfileRecord) => AppThunk;

function trackClick(event: EventRecord): void {
  const { type, conversationType = 'private' } = event;
  const isVoice = type === EVENT_TYPE.VoiceAlert;
  const messageType = isVoice ? 'voice' : ALERT_MESSAGE_TYPE[type];
  if (!messageType) {
    trackTimelineCardClick(event);
    return;
  }
  const options = { messageType, origin: 'timeline', ...(!isVoice && { conversationType }) };
  trackButtonClick(GenericPageNames.Timeline, ButtonNames.MessageAlertEvent, format({ options }));
}

const openMenu: OpenEvent = (event) => (dispatch) => void dispatch(showEventActions(event));

const openDetails: OpenEvent =
  ({ key }, { id }) =>
  (dispatch) =>
    void dispatch(openEventUrlDetails(id, key));

const openVisit: OpenEvent = (event, profile) =>
  staticFeatureFlags.active('disable_url_monitoring')
    ? openMenu(event, profile)
    : openDetails(event, profile);

/** Nothing, where the event says that the device can't be located. */
const openTimelineLocationEvent: OpenEvent = (event, profile) => (dispatch) => {
  if (!isLocationDisabledOnDevice(event.location)) dispatch(openEventLocation(event, profile));
};

const openLastLocation: OpenEvent =
  ({ location }) =>
  (dispatch) => {
    if (!isLocationDisabledOnDevice(location)) dispatch(openLocationInMaps(location));
  };

const openSearchAlertFromTimeline: OpenEvent =
  (event, { uid }) =>
  (dispatch) => {
    if (event.searchAlertKey && uid) dispatch(openSearchAlert(event, uid));
  };

const openMessageAlertFromTimeline: OpenEvent =
  (event, { uid }) =>
  (dispatch) => {
    if (uid) dispatch(openMessageAlert(event, uid));
  };

const OPENERS: Readonly<Partial<Record<EventType, OpenEvent>>> = {
  [EVENT_TYPE.App]: openMenu,
  [EVENT_TYPE.Web]: openVisit,
  [EVENT_TYPE.Youtube]: openDetails,
  [EVENT_TYPE.SafeNetworkDisablingProtection]: openDetails,
  [EVENT_TYPE.SafeNetworkEnablingProtection]: openDetails,
  [EVENT_TYPE.CallsIncoming]: openMenu,
  [EVENT_TYPE.CallsOutgoing]: openMenu,
  [EVENT_TYPE.CallsMissed]: openMenu,
  [EVENT_TYPE.CallsUnanswered]: openMenu,
  [EVENT_TYPE.CallsBlockedIncoming]: openMenu,
  [EVENT_TYPE.CallsBlockedOutgoing]: openMenu,
  [EVENT_TYPE.SmsIncoming]: openMenu,
  [EVENT_TYPE.SmsOutgoing]: openMenu,
  [EVENT_TYPE.SmsBlockedIncoming]: openMenu,
  [EVENT_TYPE.SmsBlockedOutgoing]: openMenu,
  [EVENT_TYPE.Panic]: openMenu,
  [EVENT_TYPE.Location]: openTimelineLocationEvent,
  [EVENT_TYPE.LocationUnvailable]: openTimelineLocationEvent,
  [EVENT_TYPE.LocationLast]: openLastLocation,
  [EVENT_TYPE.Search]: openSearchAlertFromTimeline,
  [EVENT_TYPE.MessageAlert]: openMessageAlertFromTimeline,
  [EVENT_TYPE.SocialMonitoringAlert]: openMessageAlertFromTimeline,
  [EVENT_TYPE.VoiceAlert]: openMessageAlertFromTimeline,
};

/** What a press on a row of the timeline does. */
export function openTimelineEvent(event: EventRecord, profileId: string | number): AppThunk {
  return (dispatch, getState) => {
    trackClick(event);
    const open = OPENERS[event.type];
    if (open) dispatch(open(event, getProfileOrEmpty(getState(), profileId)));
  };
}

/** Quick presses count as one. */
const PRESS_PAUSE_MS = 600;
let lastPressAt = -Infinity;

export function refreshTimelineLastLocation(profileId: number): AppThunk<Promise<void>> {
  return async (dispatch) => {
    trackTimelineLastLocationRequest(profileId);
    const isRepeated = serviceNow() - lastPressAt < PRESS_PAUSE_MS;
    lastPressAt = serviceNow();
    if (isRepeated) return;
    try {
      await dispatch(refreshLastLocationWithRetries(profileId));
      dispatch(showToast(translate('Location updated'), TOAST_ICON_TICK));
    } catch {
      dispatch(showLocationUpdateFailure());
    }
  };
}
