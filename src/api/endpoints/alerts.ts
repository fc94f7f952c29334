import { answers, type EndpointFactory, takes } from '~/api/endpoint';
import { fillPath } from '~/api/pathTemplate';
import type {
  MarkAsViewedBody,
  MessageAlertPayload,
  NotificationPayload,
  SearchAlertPayload,
  UnreadCountPayload,
} from '~/api/payloads/alerts';
import type { CountedItemsPayload } from '~/api/payloads/lists';
import { encodeForm } from '~/config/text/formEncoding';

const CENTER = 'v2/accounts/{accountUid}/notification_center';
const THREATS = 'v2/accounts/{accountUid}/profiles/{profileUid}/threat_alerts';

/** Which notifications to list. Dates are compared with the notification's creation. */
export interface NotificationQuery {
  accountUid?: string;
  profileUid?: string | undefined;
  unread?: boolean | undefined;
  createdAtLt?: string | undefined;
  createdAtLte?: string | undefined;
  createdAtGt?: string | undefined;
  createdAtGte?: string | undefined;
  limit?: number | undefined;
  offset?: number | undefined;
  notificationTypeIn?: readonly number[] | undefined;
}

function getNotificationsPath({ accountUid, ...query }: NotificationQuery): string {
  const path = fillPath(`${CENTER}/items`, { accountUid });
  const fields = encodeForm({
    viewed_at__isnull: query.unread,
    created_at__lt: query.createdAtLt,
    created_at__lte: query.createdAtLte,
    created_at__gt: query.createdAtGt,
    created_at__gte: query.createdAtGte,
    profile__uid: query.profileUid,
    limit: query.limit,
    offset: query.offset,
    notification_type__in: query.notificationTypeIn?.join(',') || undefined,
  });
  return fields ? `${path}?${fields}` : path;
}

/** The notification centre and the alerts that it leads to. */
export function createAlertEndpoints(endpoint: EndpointFactory) {
  return {
    notificationCenterItems: endpoint('notificationCenterItems', getNotificationsPath, {
      get: answers<CountedItemsPayload<NotificationPayload>>(),
    }),
    notificationCenterUnreadCount: endpoint(
      'notificationCenterUnreadCount',
      `${CENTER}/unread_count`,
      { get: answers<UnreadCountPayload>() },
    ),
    notificationCenterMarkAsViewed: endpoint(
      'notificationCenterMarkAsViewed',
      `${CENTER}/mark_as_viewed`,
      { post: takes<MarkAsViewedBody>() },
    ),
    threatAlertDetails: endpoint(
      'threatAlertDetails',
      `${THREATS}/chat_monitoring/{conversationMessageId}`,
      { get: answers<MessageAlertPayload>() },
    ),
    searchAlertDetails: endpoint(
      'searchAlertDetails',
      `${THREATS}/search_monitoring/{searchAlertKey}`,
      { get: answers<SearchAlertPayload>() },
    ),
  };
}
