import { isAnyOf, type UnknownAction } from '@reduxjs/toolkit';
import {
  catchError,
  filter,
  from,
  map,
  mergeMap,
  type Observable,
  of,
  race,
  startWith,
  switchMap,
  take,
} from 'rxjs';
import { CACHE_TTL_10S } from '~/api/cache';
import { getAccountUid } from '~/state/account/accountSelectors';
import { isNotificationItemViewed } from '~/state/alerts/notifications/notificationsSelectors';
import { markNotificationViewed } from '~/state/alerts/notifications/notificationsSlice';
import { anewInEachSession, type EpicDependencies, type Flow } from '~/state/core/flow';
import type { RootState } from '~/state/core/rootState';
import { closeDrawer, drawerGoBack } from '~/state/navigation/drawerSlice';
import { showApiErrorToast } from '~/state/navigation/toasts/apiErrorToastThunks';
import {
  type AlertOrigin,
  receiveMessageAlertDetails,
  receiveSearchAlertDetails,
  requestMessageAlertDetails,
  requestSearchAlertDetails,
  setMessageAlertDetailsStatus,
  setSearchAlertDetailsStatus,
} from './alertDetailsSlice';

type AlertRequest = AlertOrigin & { readonly profileUid: string };

interface AlertAnswer {
  readonly notificationItemUid: string | null | undefined;
  readonly actions: readonly UnknownAction[];
}

interface AlertDetails<Request> {
  readonly request: {
    readonly match: (action: UnknownAction) => action is UnknownAction & { payload: Request };
  };
  readonly setStatus: (payload: {
    type: 'read';
    status: 'idle' | 'loading' | 'error';
  }) => UnknownAction;
  readonly load: (api: EpicDependencies['api'], request: Request) => Promise<AlertAnswer>;
}

/** Who looks at an alert has seen its notification. */
function markViewed(
  state: RootState,
  { profileUid, timelineAlertKey, ...request }: AlertRequest,
  answer: AlertAnswer,
): readonly UnknownAction[] {
  const accountUid = getAccountUid(state);
  const notificationItemUid = answer.notificationItemUid ?? request.notificationItemUid;
  if (!accountUid || !notificationItemUid) return [];
  return [
    markNotificationViewed({
      accountUid,
      notificationItemUid,
      skipMarkAsViewedRequest: isNotificationItemViewed(state, notificationItemUid),
      timelineAlertOrigin: timelineAlertKey ? { timelineAlertKey, profileUid } : undefined,
    }),
  ];
}

function createAlertDetailsEpic<Request extends AlertRequest>({
  request,
  setStatus,
  load,
}: AlertDetails<Request>): Flow {
  return (action$, state$, { api }) => {
    // Who leaves before the alert has come has not seen it, and need not hear that it failed.
    const leaving = action$.pipe(
      filter(isAnyOf(closeDrawer, drawerGoBack)),
      take(1),
      map(() => setStatus({ type: 'read', status: 'idle' })),
    );
    return action$.pipe(
      filter(request.match),
      switchMap(({ payload }) => {
        const answering: Observable<UnknownAction | ReturnType<typeof showApiErrorToast>> = from(
          load(api, payload),
        ).pipe(
          mergeMap((answer) => [...answer.actions, ...markViewed(state$.value, payload, answer)]),
          catchError((error: unknown) =>
            of(showApiErrorToast(error), setStatus({ type: 'read', status: 'error' })),
          ),
        );
        return race(answering, leaving).pipe(
          startWith(setStatus({ type: 'read', status: 'loading' })),
        );
      }),
    );
  };
}

/** What tells nothing of a child is no alert that a parent has seen, and not kept for the next try. */
function refuseEmptyAlert(endpoint: { readonly removeCache: () => void }): never {
  endpoint.removeCache();
  throw new TypeError('The alert tells nothing');
}

// The records load with the first alert, as few parents open one on every visit.

const messageAlertDetailsEpic = createAlertDetailsEpic({
  request: requestMessageAlertDetails,
  setStatus: setMessageAlertDetailsStatus,
  load: async (api, { profileUid, conversationMessageId }) => {
    const [alert, { MessageAlertRecord }] = await Promise.all([
      api.threatAlertDetails.withCache(CACHE_TTL_10S).get({ profileUid, conversationMessageId }),
      import('./messageAlertRecord'),
    ]);
    if (!alert?.alert_type && !alert?.messages?.length) refuseEmptyAlert(api.threatAlertDetails);
    return {
      notificationItemUid: alert.notification_center_item_uid,
      actions: [
        setMessageAlertDetailsStatus({ type: 'read', status: 'success' }),
        receiveMessageAlertDetails(conversationMessageId, MessageAlertRecord.fromPayload(alert)),
      ],
    };
  },
});

const searchAlertDetailsEpic = createAlertDetailsEpic({
  request: requestSearchAlertDetails,
  setStatus: setSearchAlertDetailsStatus,
  load: async (api, { profileUid, searchAlertKey }) => {
    const [alert, { SearchAlertRecord }] = await Promise.all([
      api.searchAlertDetails.withCache(CACHE_TTL_10S).get({ profileUid, searchAlertKey }),
      import('./searchAlertRecord'),
    ]);
    if (!alert?.search_term) refuseEmptyAlert(api.searchAlertDetails);
    return {
      notificationItemUid: alert.notification_center_item_uid,
      actions: [receiveSearchAlertDetails(searchAlertKey, SearchAlertRecord.fromPayload(alert))],
    };
  },
});

export const alertDetailsFlows: readonly Flow[] = [
  messageAlertDetailsEpic,
  searchAlertDetailsEpic,
].map(anewInEachSession);
