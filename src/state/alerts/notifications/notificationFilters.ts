/*
 * Sorts notification types into filters and sums the unread counts of the service, once by filter
 * and once by child. Both sums use the same sorting function, so an alert in one is an alert in
 * the other.
 */
import type { UnreadCountPayload } from '~/api/payloads/alerts';
import { NOTIFICATION_TYPE } from '~/config/codes/alerts';

export const NotificationFilter = {
  All: 'all',
  Alerts: 'alerts',
  Requests: 'requests',
  Other: 'other',
} as const;
export type NotificationFilter = (typeof NotificationFilter)[keyof typeof NotificationFilter];

export type UnreadCountByFilter = Readonly<Record<NotificationFilter, number>>;

const ALERT_TYPES: readonly number[] = [
  NOTIFICATION_TYPE.GamingVoiceAlert,
  NOTIFICATION_TYPE.SocialAlert,
  NOTIFICATION_TYPE.MessageAlert,
  NOTIFICATION_TYPE.SearchAlert,
  NOTIFICATION_TYPE.SmsAlert,
  NOTIFICATION_TYPE.AiChatbotAlert,
];

/** The one filter, besides all, under which an item shows. */
export function getNotificationFilter(type: number): Exclude<NotificationFilter, 'all'> {
  if (type === NOTIFICATION_TYPE.ExtraTimeRequest) return NotificationFilter.Requests;
  // An unknown type falls under Other, so no item is left without a filter.
  return ALERT_TYPES.includes(type) ? NotificationFilter.Alerts : NotificationFilter.Other;
}

export function countUnreadByFilter({ profiles }: UnreadCountPayload): UnreadCountByFilter {
  const counts = { all: 0, alerts: 0, requests: 0, other: 0 };
  // Object keys are strings, so the type is turned back into a number before it is compared.
  for (const [type, count] of Object.values(profiles).flatMap(Object.entries<number>)) {
    counts.all += count;
    // Each count goes to one filter besides all, so the three add up to it: 2 + 1 + 5 = 8.
    counts[getNotificationFilter(Number(type))] += count;
  }
  return counts;
}

/** By profile uid; children without unread alerts are left out. */
export function countUnreadAlertsByProfile({
  profiles,
}: UnreadCountPayload): Readonly<Record<string, number>> {
  const sums = Object.entries(profiles).map(([uid, counts]) => {
    const alerts = Object.entries(counts).filter(
      ([type]) => getNotificationFilter(Number(type)) === NotificationFilter.Alerts,
    );
    // A child with types 5, 2 and 12 at 2, 1 and 3 gets 2, as just type 5 is an alert.
    return [uid, alerts.reduce((sum, [, count]) => sum + count, 0)] as const;
  });
  return Object.fromEntries(sums.filter(([, sum]) => sum > 0));
}
