import { EVENT_TYPE } from '~/config/codes/events';
import { ButtonNames } from '~/observers/names/buttons';
import { EventNames } from '~/observers/names/events';
import { GenericPageNames } from '~/observers/names/pages';
import { format, trackButtonClick, trackEvent } from '~/observers/track';
import type { EventRecord } from '~/state/activity/timeline/eventRecord';
import { openEventUrlDetails } from '~/state/activity/urlDetails/openEventUrl';
import type { AppThunk } from '~/state/core/rootState';
import { openMessageAlert, openSearchAlert } from '~/state/navigation/openers/eventAlerts';
import { getCurrentProfile, getCurrentProfileUid } from '~/state/profiles/profileSelectors';

// These events have one thing to do each: to look closer.

export function applySafeNetworkEventAction({ key }: EventRecord): AppThunk {
  return (dispatch, getState) => {
    const profile = getCurrentProfile(getState());
    if (!profile) return;
    trackEvent(EventNames.ClickedSafeNetworkViewDetails);
    dispatch(openEventUrlDetails(profile.id, key));
  };
}

export function applySearchAlertEventAction(event: EventRecord): AppThunk {
  return (dispatch, getState) => {
    const profileUid = getCurrentProfileUid(getState());
    if (!profileUid || !event.searchAlertKey) return;
    const options = { origin: 'dropdown' };
    trackButtonClick(GenericPageNames.Timeline, ButtonNames.SearchAlertEvent, format({ options }));
    dispatch(openSearchAlert(event, profileUid));
  };
}

function describeMessage({ type, conversationType = 'private' }: EventRecord) {
  if (type === EVENT_TYPE.VoiceAlert) return { messageType: 'voice', origin: 'dropdown' };
  const messageType = type === EVENT_TYPE.MessageAlert ? 'sms' : 'social_monitoring';
  return { messageType, origin: 'dropdown', conversationType };
}

/** For alerts from messages, social networks and games. */
export function applyMessageAlertEventAction(event: EventRecord): AppThunk {
  return (dispatch, getState) => {
    const profileUid = getCurrentProfileUid(getState());
    if (!profileUid) return;
    const options = describeMessage(event);
    trackButtonClick(GenericPageNames.Timeline, ButtonNames.MessageAlertEvent, format({ options }));
    dispatch(openMessageAlert(event, profileUid));
  };
}
