import type { MarkAsViewedBody, NotificationPayload } from '~/api/payloads/alerts';
import { checkedBody, filledText, oneOf, partial } from '../../checks';
import { serviceTime } from '../../family/times';
import { json, noContent } from '../../http';
import { route, type Route } from '../../routes';
import { authorized, notFound } from '../authorized';
import { ofChild } from '../children/child';

type Test = (notification: NotificationPayload, value: string) => boolean;

function compareCreation(isWanted: (difference: number) => boolean): Test {
  return ({ created_at }, value) => {
    const time = new Date(/[Z+]/.test(value) ? value : `${value}Z`).getTime();
    return isWanted(Date.parse(`${created_at}Z`) - time);
  };
}

/** By query parameter. */
const FILTERS: Readonly<Record<string, Test>> = {
  viewed_at__isnull: ({ viewed_at }, value) => (viewed_at === null) === (value === 'true'),
  profile__uid: ({ profile_uid }, value) => profile_uid === value,
  notification_type__in: ({ notification_type }, value) =>
    value.split(',').includes(String(notification_type)),
  created_at__lt: compareCreation((difference) => difference < 0),
  created_at__lte: compareCreation((difference) => difference <= 0),
  created_at__gt: compareCreation((difference) => difference > 0),
  created_at__gte: compareCreation((difference) => difference >= 0),
};

const isMark = partial<{ all: true; notification_item_uid: string }>({
  all: oneOf(true),
  notification_item_uid: filledText,
});

const CENTER = 'v2/accounts/:accountUid/notification_center';
const THREATS = 'v2/accounts/:accountUid/profiles/:profileUid/threat_alerts';

export const alertRoutes: readonly Route[] = [
  route(
    `GET ${CENTER}/items`,
    authorized(({ query }, { family }) => {
      const wanted = Object.entries(FILTERS).flatMap(([name, test]) => {
        const value = query.get(name);
        return value === null ? [] : [(item: NotificationPayload) => test(item, value)];
      });
      const found = family.alerts
        .map(({ notification }) => notification)
        .filter((notification) => wanted.every((isWanted) => isWanted(notification)));
      const offset = Number(query.get('offset') ?? 0);
      const limit = Number(query.get('limit') ?? 15);
      return json({
        items_list: found.slice(offset, offset + limit),
        total_count: found.length,
      });
    }),
  ),
  route(
    `GET ${CENTER}/unread_count`,
    authorized((_call, { family }) => {
      const profiles: Record<string, Record<string, number>> = {};
      for (const { notification } of family.alerts) {
        if (notification.viewed_at !== null) continue;
        const counts = (profiles[notification.profile_uid] ??= {});
        const type = String(notification.notification_type);
        counts[type] = (counts[type] ?? 0) + 1;
      }
      return json({ profiles });
    }),
  ),
  route(
    `POST ${CENTER}/mark_as_viewed`,
    authorized((call, { family, now }) => {
      const body = checkedBody<MarkAsViewedBody>(call, isMark);
      const seen = family.alerts.filter(
        ({ notification }) => 'all' in body || notification.uid === body.notification_item_uid,
      );
      if (seen.length === 0 && !('all' in body)) return notFound('The notification');
      for (const { notification } of seen) notification.viewed_at ??= serviceTime(now());
      return noContent();
    }),
  ),
  route(
    `GET ${THREATS}/chat_monitoring/:messageId`,
    ofChild((call, { family }, profile) => {
      const alert = family.alerts.find(
        ({ profileUid, message }) =>
          profileUid === profile.uid &&
          message?.conversation_message_id === call.params['messageId'],
      );
      return alert ? json(alert.message) : notFound('The alert');
    }),
  ),
  route(
    `GET ${THREATS}/search_monitoring/:searchKey`,
    ofChild((call, { family }, profile) => {
      const alert = family.alerts.find(
        ({ profileUid, search }) =>
          profileUid === profile.uid && search?.key === call.params['searchKey'],
      );
      return alert ? json(alert.search) : notFound('The alert');
    }),
  ),
];
