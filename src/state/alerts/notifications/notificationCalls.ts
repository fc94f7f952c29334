/*
 * Fetches a page of notification items as records and drops the caches that a mark makes stale.
 * Answers are kept for ten seconds, except that a query with offset 0 asks for the old one to be
 * removed first.
 */
import { CACHE_TTL_10S } from '~/api/cache';
import type { NotificationQuery } from '~/api/endpoints/alerts';
import { readEntries, readSubject } from '~/state/activity/readEntries';
import type { EpicDependencies } from '~/state/core/flow';
import { NotificationCenterItemRecord } from './notificationRecord';

type Api = EpicDependencies['api'];

export async function fetchNotificationCenterItems(api: Api, query: NotificationQuery) {
  // A list that starts anew has to agree with the counts, which come anew as well.
  const removeWhen = () => query.offset === 0;
  const answer = await api.notificationCenterItems
    .withCache(CACHE_TTL_10S, { removeWhen })
    .get(query);
  // The last count is taken from the raw answer, not from the records made of it.
  return {
    notificationList: readEntries('notification', answer.items_list, (item) => {
      readSubject(item.uid);
      return NotificationCenterItemRecord.fromPayload(item);
    }),
    totalCount: answer.total_count,
    responseItemsCount: answer.items_list.length,
  };
}

export function removeNotificationCaches(api: Api): void {
  api.notificationCenterItems.removeCache();
  api.notificationCenterUnreadCount.removeCache();
}
