/*
 * Describes the shape of a notification centre item; its data is left as unknown, so a reader has
 * to narrow it before use.
 */
import type { NotificationType } from '~/config/codes/alerts';

/** One item of the notification centre. */
export interface NotificationCenterItemRecord {
  readonly uid: string;
  readonly notificationType: NotificationType;
  readonly createdAt: string;
  readonly profileUid: string;
  readonly isEnabled: boolean;
  readonly accountUid: string;
  readonly deviceUid: string;
  readonly notificationData: unknown;
  readonly version: number;
  /** Empty while unread. */
  readonly viewedAt: string;
}
