import type { NotificationPayload } from '~/api/payloads/alerts';
import { NOTIFICATION_TYPE, type NotificationType } from '~/config/codes/alerts';
import { isNonEmptyString } from '~/config/text/texts';
import { createRecord, payloadToFields } from '~/state/core/records/createRecord';

/** What leads from an item to its subject. Which fields it has depends on the item's type. */
interface NotificationData {
  readonly conversationMessageUid?: string;
  readonly searchAlertKey?: string;
  /** The event of the activity timeline that the item is about. */
  readonly timelineAlertKey?: string;
  readonly serviceName?: string;
  readonly severity?: number;
  readonly [detail: string]: unknown;
}

/** One item of the notification centre. */
export interface NotificationCenterItemRecord {
  readonly uid: string;
  readonly notificationType: NotificationType;
  readonly createdAt: string;
  readonly profileUid: string;
  readonly isEnabled: boolean;
  readonly accountUid: string;
  readonly deviceUid: string;
  readonly notificationData: NotificationData | null;
  readonly version: number;
  /** Empty while unread. */
  readonly viewedAt: string;
}

const NOTIFICATION_TYPES = Object.values(NOTIFICATION_TYPE);

function readType(code: number | undefined): NotificationType {
  return NOTIFICATION_TYPES.find((type) => type === code) ?? NOTIFICATION_TYPE.Unknown;
}

/** Search alerts name their event in either of two fields. */
function settleTimelineKey(data: NotificationData): NotificationData {
  const { timelineEventKey, ...rest } = data;
  return isNonEmptyString(timelineEventKey) && !isNonEmptyString(rest.timelineAlertKey)
    ? { ...rest, timelineAlertKey: timelineEventKey }
    : rest;
}

export const NotificationCenterItemRecord = createRecord<NotificationCenterItemRecord>({
  defaultFields: {
    uid: '',
    notificationType: NOTIFICATION_TYPE.Unknown,
    createdAt: '',
    profileUid: '',
    isEnabled: false,
    accountUid: '',
    deviceUid: '',
    notificationData: null,
    version: 0,
    viewedAt: '',
  },
  mapIn: (payload) => {
    const fields = payloadToFields<NotificationCenterItemRecord>(payload);
    const { notification_type, viewed_at } = payload as Partial<NotificationPayload>;
    const notificationType = readType(notification_type);
    const data = fields.notificationData ?? null;
    const isSearch = notificationType === NOTIFICATION_TYPE.SearchAlert;
    return {
      ...fields,
      notificationType,
      notificationData: data && isSearch ? settleTimelineKey(data) : data,
      viewedAt: viewed_at ?? '',
    };
  },
});
