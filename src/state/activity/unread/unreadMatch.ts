import {
  getNotificationFilter,
  NotificationFilter,
} from '~/state/alerts/notifications/notificationFilters';
import type { NotificationCenterItemRecord } from '~/state/alerts/notifications/notificationRecord';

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

interface UnreadMatchQuery {
  readonly unreadKeys: readonly string[];
  /** The events that the timeline has loaded. */
  readonly matchableKeys: ReadonlySet<string>;
  readonly isStopped: boolean;
  readonly hasNotificationCursor: boolean;
  /** The timeline reaches back to the oldest unread notification known. */
  readonly hasCrossedBoundary: boolean;
}

interface UnreadMatch {
  readonly matchedKeys: readonly string[];
  /** They can't turn up any more. */
  readonly staleKeys: readonly string[];
  readonly shouldRequestNextPage: boolean;
}

/** Compares what is unread with what the timeline has, and says whether to look for more of it. */
export function computeUnreadMatch({
  unreadKeys,
  matchableKeys,
  isStopped,
  hasNotificationCursor,
  hasCrossedBoundary,
}: UnreadMatchQuery): UnreadMatch {
  const matchedKeys = unreadKeys.filter((key) => matchableKeys.has(key));
  const missingKeys = unreadKeys.filter((key) => !matchableKeys.has(key));
  const mayTurnUp = missingKeys.length > 0 && !hasCrossedBoundary;
  if (unreadKeys.length === 0 || isStopped || mayTurnUp) {
    return { matchedKeys, staleKeys: [], shouldRequestNextPage: false };
  }
  return { matchedKeys, staleKeys: missingKeys, shouldRequestNextPage: hasNotificationCursor };
}
