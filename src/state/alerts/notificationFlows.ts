/*
 * Connects the notification centre to the service: it loads pages of items, keeps the unread
 * counts fresh and reports items as viewed. A page request sets off two flows, one for the items
 * and one for the counts. Fresh features or a return from the background lead to a count request,
 * which the count flow then answers. Marking drops both caches, so that later reads don't show the
 * old state. Errors are caught inside each inner stream, since one that reached the outer stream
 * would end the flow for good.
 */
import {
  catchError,
  concat,
  concatMap,
  EMPTY,
  exhaustMap,
  filter,
  from,
  ignoreElements,
  map,
  merge,
  type MonoTypeOperatorFunction,
  of,
  switchMap,
} from 'rxjs';
import { CACHE_TTL_10S } from '~/api/cache';
import type { NotificationQuery } from '~/api/endpoints/alerts';
import { reportError } from '~/platform/report';
import { getAccountUid } from '~/state/account/accountSelectors';
import { receiveFeatures } from '~/state/account/featuresSlice';
import { getNotificationTimelineKeys } from '~/state/activity/unreadMatch';
import { revokeTimelineUnreadKeys } from '~/state/activity/unreadSlice';
import type { EpicDependencies, Flow } from '~/state/core/flow';
import type { RootState } from '~/state/core/rootState';
import { setOpenedFromBackground } from '~/state/session/appSlice';
import { countUnreadAlertsByProfile, countUnreadByFilter } from './notificationFilters';
import { NotificationCenterItemRecord } from './notificationRecord';
import { getNotificationCenterItems } from './notificationsSelectors';
import {
  fetchUnreadCount,
  markAllNotificationsViewed,
  markNotificationViewed,
  type MarkViewedRequest,
  notificationsError,
  receiveNotifications,
  receiveUnreadCount,
  requestNotifications,
  unreadCountError,
} from './notificationsSlice';

type Api = EpicDependencies['api'];

/**
 * Two counts are returned: totalCount is the service's figure for the whole list,
 * responseItemsCount the number of entries in this answer.
 */
export async function fetchNotificationCenterItems(api: Api, query: NotificationQuery) {
  const answer = await api.notificationCenterItems.withCache(CACHE_TTL_10S).get(query);
  return {
    notificationList: answer.items_list.map((item) =>
      NotificationCenterItemRecord.fromPayload(item),
    ),
    totalCount: answer.total_count,
    responseItemsCount: answer.items_list.length,
  };
}

/**
 * Items and counts go together, because a mark changes both and a stale one would contradict the
 * other.
 */
export function removeNotificationCaches(api: Api): void {
  api.notificationCenterItems.removeCache();
  api.notificationCenterUnreadCount.removeCache();
}

/**
 * Belongs inside the inner pipe: the failed request then ends quietly, and the outer stream goes
 * on to the next action.
 */
function reportAndGoOn<T>(): MonoTypeOperatorFunction<T> {
  return catchError((error: unknown) => {
    reportError(error);
    return EMPTY;
  });
}

const notificationCenterItemsEpic: Flow = (action$, _state$, { api }) =>
  action$.pipe(
    filter(requestNotifications.match),
    switchMap(({ payload }) =>
      from(fetchNotificationCenterItems(api, payload)).pipe(
        map(({ notificationList, totalCount }) =>
          receiveNotifications({ notificationList, totalNotifications: totalCount }),
        ),
        catchError((error: unknown) => {
          // A later request makes switchMap drop an earlier one still under way, so neither its
          // answer nor its error gets here.
          reportError(error);
          return of(notificationsError());
        }),
      ),
    ),
  );

/** With a page of items the counts come anew; who asks soon after gets the same answer. */
const notificationCenterUnreadCountEpic: Flow = (action$, _state$, { api }) =>
  merge(
    action$.pipe(filter(requestNotifications.match)),
    action$.pipe(filter(fetchUnreadCount.match)),
  ).pipe(
    switchMap((action) => {
      // True for a page request, false for a plain count request. Both kinds share one switchMap,
      // so the later of two overlapping requests supplies the counts.
      const removeWhen = () => requestNotifications.match(action);
      const { accountUid } = action.payload;
      return from(
        api.notificationCenterUnreadCount
          .withCache(CACHE_TTL_10S, { removeWhen })
          .get({ accountUid }),
      ).pipe(
        map((counts) =>
          receiveUnreadCount({
            unreadCountByFilter: countUnreadByFilter(counts),
            unreadAlertsByProfile: countUnreadAlertsByProfile(counts),
          }),
        ),
        catchError((error: unknown) => {
          // Sits after the counting, so it also catches an answer without profiles, on which the
          // count functions throw.
          reportError(error);
          // An answer that makes no sense is not to be kept for those who try again.
          api.notificationCenterUnreadCount.removeCache();
          return of(unreadCountError());
        }),
      );
    }),
  );

/**
 * The payload is checked for setOpenedFromBackground because that action can also carry false,
 * which asks for nothing. The account uid is read when the action arrives, and without one no
 * request goes out.
 */
const notificationCenterUnreadCountTriggerEpic: Flow = (action$, state$) =>
  action$.pipe(
    filter(
      (action) =>
        receiveFeatures.match(action) || (setOpenedFromBackground.match(action) && action.payload),
    ),
    map(() => getAccountUid(state$.value)),
    filter(Boolean),
    map((accountUid) => fetchUnreadCount({ accountUid })),
  );

/** Takes the marks off the events that the notification, or the alert opened, is about. */
function revokeKeysOf(
  state: RootState,
  { notificationItemUid, timelineAlertOrigin: origin }: MarkViewedRequest,
) {
  // A listed item decides by itself, even if it yields no keys; the origin counts just when the
  // item isn't in the list. With neither there are no keys, and nothing is dispatched.
  const item = getNotificationCenterItems(state).find(({ uid }) => uid === notificationItemUid);
  const { profileUid = '' } = item ?? origin ?? {};
  const keys = item ? getNotificationTimelineKeys(item) : origin ? [origin.timelineAlertKey] : [];
  return keys.length > 0 ? of(revokeTimelineUnreadKeys({ profileUid, keys })) : EMPTY;
}

const notificationCenterMarkViewedEpic: Flow = (action$, state$, { api }) =>
  action$.pipe(
    filter(markNotificationViewed.match),
    concatMap(({ payload }) => {
      // Worked out before the request goes out, so a list that changes meanwhile doesn't alter
      // which keys are taken off. It is a cold stream: the action is dispatched when the stream is
      // returned and subscribed to.
      const revoked = revokeKeysOf(state$.value, payload);
      // Without a request the marks come off at once, and the caches stay as they are.
      if (payload.skipMarkAsViewedRequest) return revoked;
      const { accountUid, notificationItemUid } = payload;
      const isListed = getNotificationCenterItems(state$.value).some(
        ({ uid }) => uid === notificationItemUid,
      );
      const body = { notification_item_uid: notificationItemUid };
      // Marks are sent one after another, in the order they came. If one fails, the error is
      // reported and its timeline marks stay.
      return from(api.notificationCenterMarkAsViewed.post(body, null, { accountUid })).pipe(
        concatMap(() => {
          // Has to come before fetchUnreadCount is emitted, or the new count could be answered
          // from the cache with the old numbers.
          removeNotificationCaches(api);
          // Nobody here knows what kind of item it was, so the service counts anew.
          return isListed ? revoked : concat(revoked, of(fetchUnreadCount({ accountUid })));
        }),
        reportAndGoOn(),
      );
    }),
  );

/**
 * While one request runs, exhaustMap ignores further ones. Success emits no action: the map is
 * there to drop the caches, and ignoreElements swallows its result.
 */
const notificationCenterMarkAllViewedEpic: Flow = (action$, _state$, { api }) =>
  action$.pipe(
    filter(markAllNotificationsViewed.match),
    exhaustMap(({ payload: { accountUid } }) =>
      from(api.notificationCenterMarkAsViewed.post({ all: true }, null, { accountUid })).pipe(
        map(() => removeNotificationCaches(api)),
        ignoreElements(),
        reportAndGoOn(),
      ),
    ),
  );

export const notificationFlows: readonly Flow[] = [
  notificationCenterItemsEpic,
  notificationCenterUnreadCountEpic,
  notificationCenterUnreadCountTriggerEpic,
  notificationCenterMarkViewedEpic,
  notificationCenterMarkAllViewedEpic,
];
