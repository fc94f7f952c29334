import type { NotificationCenterItemRecord } from '~/state/alerts/notificationRecord';
import { getNotificationFilter, NotificationFilter } from '~/state/alerts/notificationFilters';

type Notification = Pick<NotificationCenterItemRecord, 'notificationType' | 'notificationData'>;

/** The events of the timeline that a notification is about: only alerts have any. */
export function getNotificationTimelineKeys({
  notificationType,
  notificationData,
}: Notification): readonly string[] {
  const key = notificationData?.timelineAlertKey;
  const isAlert = getNotificationFilter(notificationType) === NotificationFilter.Alerts;
  return isAlert && key ? [key] : [];
}
