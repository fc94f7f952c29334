/*
 * Loads pages of the notification list and joins this flow with those that mark items, each
 * wrapped by anewInEachSession. For offset 0 the old list is cleared once the answer is there,
 * directly before the new items are received. A failed request thus leaves the old items in place.
 */
import { catchError, filter, from, mergeMap, of, switchMap } from 'rxjs';
import { reportError } from '~/platform/report';
import { anewInEachSession, type Flow } from '~/state/core/flow';
import { fetchNotificationCenterItems } from './notificationCalls';
import { notificationMarkFlows } from './notificationMarkFlows';
import {
  notificationsError,
  receiveNotifications,
  requestNotifications,
  resetNotifications,
} from './notificationsSlice';

const notificationCenterItemsEpic: Flow = (action$, _state$, { api }) =>
  action$.pipe(
    filter(requestNotifications.match),
    switchMap(({ payload }) =>
      from(fetchNotificationCenterItems(api, payload)).pipe(
        mergeMap(({ notificationList, totalCount }) => [
          // The list anew: what it was may have changed in the middle.
          ...(payload.offset === 0 ? [resetNotifications()] : []),
          receiveNotifications({ notificationList, totalNotifications: totalCount }),
        ]),
        catchError((error: unknown) => {
          // Caught inside switchMap, so the flow survives and the next request is still served.
          reportError(error);
          return of(notificationsError());
        }),
      ),
    ),
  );

export const notificationFlows: readonly Flow[] = [
  notificationCenterItemsEpic,
  ...notificationMarkFlows,
].map(anewInEachSession);
