import type { UnknownAction } from '@reduxjs/toolkit';
import { catchError, concatMap, exhaustMap, filter, from, map, mergeMap, of } from 'rxjs';
import { reportError } from '~/platform/report';
import { getNotificationTimelineKeys } from '~/state/activity/unread/unreadMatch';
import { resetTimelineUnread, revokeTimelineUnreadKeys } from '~/state/activity/unread/unreadSlice';
import type { EpicDependencies, Flow } from '~/state/core/flow';
import type { RootState } from '~/state/core/rootState';
import { showApiErrorToast } from '~/state/navigation/toasts/apiErrorToastThunks';
import { removeNotificationCaches } from './notificationCalls';
import { getNotificationCenterItems } from './notificationsSelectors';
import {
  ALL_ITEMS,
  fetchUnreadCount,
  markAllNotificationsViewed,
  markNotificationViewed,
  type MarkViewedRequest,
  notificationMarkSettled,
} from './notificationsSlice';

type Mark = Pick<MarkViewedRequest, 'accountUid' | 'notificationItemUid'>;

/** Tells the service. What it refuses is unread again with the next counts. */
function tellMark(
  { api }: Pick<EpicDependencies, 'api'>,
  { accountUid, notificationItemUid }: Mark,
  whenTaken: readonly UnknownAction[],
) {
  const isForAll = notificationItemUid === ALL_ITEMS;
  const body = isForAll ? ({ all: true } as const) : { notification_item_uid: notificationItemUid };
  const settle = (isRefused: boolean) => {
    removeNotificationCaches(api);
    return notificationMarkSettled({ notificationItemUid, isRefused });
  };
  return from(api.notificationCenterMarkAsViewed.post(body, null, { accountUid })).pipe(
    mergeMap(() => [settle(false), ...whenTaken]),
    catchError((error: unknown) => {
      reportError(error);
      return of(
        settle(true),
        fetchUnreadCount({ accountUid }),
        // An alert marks itself as it opens; only here did the parent ask for it.
        ...(isForAll ? [showApiErrorToast(error)] : []),
      );
    }),
  );
}

/** What is to happen once the service knows of the mark. */
function getConsequences(
  state: RootState,
  { accountUid, notificationItemUid, timelineAlertOrigin: origin }: MarkViewedRequest,
) {
  const item = getNotificationCenterItems(state).find(({ uid }) => uid === notificationItemUid);
  const { profileUid = '' } = item ?? origin ?? {};
  const keys = item ? getNotificationTimelineKeys(item) : origin ? [origin.timelineAlertKey] : [];
  return {
    revoked: keys.length > 0 ? [revokeTimelineUnreadKeys({ profileUid, keys })] : [],
    // Nobody here knows what kind of item it was, so the service counts anew.
    counted: item ? [] : [fetchUnreadCount({ accountUid })],
  };
}

const notificationCenterMarkViewedEpic: Flow = (action$, state$, dependencies) =>
  action$.pipe(
    filter(markNotificationViewed.match),
    // By the time that it is its turn, another list may be there.
    map(({ payload }) => ({ payload, ...getConsequences(state$.value, payload) })),
    concatMap(({ payload, revoked, counted }) =>
      payload.skipMarkAsViewedRequest
        ? revoked
        : tellMark(dependencies, payload, [...revoked, ...counted]),
    ),
  );

const notificationCenterMarkAllViewedEpic: Flow = (action$, _state$, dependencies) =>
  action$.pipe(
    filter(markAllNotificationsViewed.match),
    exhaustMap(({ payload: { accountUid } }) =>
      tellMark(dependencies, { accountUid, notificationItemUid: ALL_ITEMS }, [
        resetTimelineUnread(),
      ]),
    ),
  );

export const notificationMarkFlows: readonly Flow[] = [
  notificationCenterMarkViewedEpic,
  notificationCenterMarkAllViewedEpic,
];
