import { EVENT_TYPE, type EventType } from '~/config/codes/events';
import { type AppRuleRecord, getAppKey } from '~/state/rules/apps/appRulesRecord';
import type { EventRecord } from './eventRecord';

/** How analytics calls the alerts about messages. */
export const ALERT_MESSAGE_TYPE: Readonly<Partial<Record<EventType, string>>> = {
  [EVENT_TYPE.MessageAlert]: 'sms',
  [EVENT_TYPE.SocialMonitoringAlert]: 'social_monitoring',
};

const ALERT_TYPES: readonly EventType[] = [
  EVENT_TYPE.MessageAlert,
  EVENT_TYPE.SocialMonitoringAlert,
  EVENT_TYPE.VoiceAlert,
];

/** An event that also reaches parents as an alert. */
export function isAlertEvent({
  searchInappropriate,
  type,
}: Pick<EventRecord, 'searchInappropriate' | 'type'>): boolean {
  return Boolean(searchInappropriate) || ALERT_TYPES.includes(type);
}

/** A website that was opened inside an app: the app's rule decides, not those of the web. */
export function isAppWebEvent({
  packageName,
  type,
}: Pick<EventRecord, 'packageName' | 'type'>): boolean {
  return type === EVENT_TYPE.Web && Boolean(packageName);
}

/** Whether a rule can be set from the event: some apps, such as a phone's settings, must run. */
export function isEventBlockable(
  { type }: Pick<EventRecord, 'type'>,
  appRule: Pick<AppRuleRecord, 'blockable'> | null | undefined,
): boolean {
  return type !== EVENT_TYPE.App || (appRule?.blockable ?? false);
}

/** Names the rule of the app that an event is about. */
export function getEventAppKey({
  appName,
  platform,
}: Pick<EventRecord, 'appName' | 'platform'>): string {
  return getAppKey({ exe: appName, platform });
}
