/*
 * Finds the title for an event's menu: the caller for calls and messages, otherwise a name or a
 * fixed text chosen by type. The title also ends up in the label of the menu's button, so it is
 * used while the menu is closed.
 */
import { EVENT_TYPE, type EventType } from '~/config/codes/events';
import { translate } from '~/config/translate';
import { nameCaller } from '~/state/activity/callers';
import type { EventRecord } from '~/state/activity/timeline/eventRecord';

/**
 * Holds the general call and message types too, although the options table has no entry for those
 * two.
 */
const CALL_AND_SMS_TYPES: ReadonlySet<EventType> = new Set<EventType>([
  EVENT_TYPE.Calls,
  EVENT_TYPE.Sms,
  EVENT_TYPE.CallsIncoming,
  EVENT_TYPE.CallsOutgoing,
  EVENT_TYPE.CallsMissed,
  EVENT_TYPE.CallsUnanswered,
  EVENT_TYPE.CallsBlockedIncoming,
  EVENT_TYPE.CallsBlockedOutgoing,
  EVENT_TYPE.SmsIncoming,
  EVENT_TYPE.SmsOutgoing,
  EVENT_TYPE.SmsBlockedIncoming,
  EVENT_TYPE.SmsBlockedOutgoing,
]);

/** What the menu of an event is about. */
export function getEventActionsTitle(event: EventRecord): string {
  const { type, host, name, socialContactId } = event;
  // Comes before the switch, which has no cases for these types and would give them an empty
  // title.
  if (CALL_AND_SMS_TYPES.has(type)) return nameCaller(name, socialContactId);
  switch (type) {
    case EVENT_TYPE.Youtube:
      return 'YouTube';
    case EVENT_TYPE.Web:
      // An empty host falls back as well, not just a missing one.
      return host || 'domain';
    case EVENT_TYPE.App:
      return name || event.appName;
    case EVENT_TYPE.Panic:
      return translate('Panic button');
    case EVENT_TYPE.SafeNetworkDisablingProtection:
      return translate('School Safe Network connected');
    case EVENT_TYPE.SafeNetworkEnablingProtection:
      return translate('School Safe Network disconnected');
    case EVENT_TYPE.MessageAlert:
    case EVENT_TYPE.SocialMonitoringAlert:
      return translate('Message alert');
    case EVENT_TYPE.VoiceAlert:
      return translate('Gaming alert');
    case EVENT_TYPE.Search:
      return translate('Search alert');
    default:
      return '';
  }
}
