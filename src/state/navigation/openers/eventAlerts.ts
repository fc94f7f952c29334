import type { EventRecord } from '~/state/activity/timeline/eventRecord';
import { openDrawer } from '~/state/navigation/drawerSlice';

/** Tells the alert where it was opened, so that the event no longer counts as unread. */
function getAlertParams({ key }: EventRecord, profileUid: string) {
  const timelineAlertOrigin = { timelineAlertKey: key, profileUid };
  return { profileUid, navigationScope: 'profile', timelineAlertOrigin };
}

export function openSearchAlert(event: EventRecord, profileUid: string) {
  const params = { searchAlertKey: event.searchAlertKey, ...getAlertParams(event, profileUid) };
  return openDrawer({ drawer: 'SearchAlertDetails', params });
}

/** For alerts from messages, social networks and games. */
export function openMessageAlert(event: EventRecord, profileUid: string) {
  const conversationMessageId = event.conversationMessageId ?? 'null';
  const params = { conversationMessageId, ...getAlertParams(event, profileUid) };
  return openDrawer({ drawer: 'MessageAlertDetails', params });
}
