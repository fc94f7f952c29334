import { isAnyOf } from '@reduxjs/toolkit';
import {
  catchError,
  distinctUntilChanged,
  EMPTY,
  filter,
  from,
  map,
  mergeMap,
  type Observable,
  of,
  switchMap,
  take,
} from 'rxjs';
import { CACHE_TTL_10S } from '~/api/cache';
import { reportError } from '~/platform/report';
import { getAccountUid } from '~/state/account/accountSelectors';
import { receiveFeatures } from '~/state/account/features/featuresSlice';
import { anewInEachSession, type Flow, type StateStream } from '~/state/core/flow';
import { getCurrentDrawer } from '~/state/navigation/drawerSlice';
import { setOpenedFromBackground } from '~/state/session/appSlice';
import { countUnreadAlertsByProfile, countUnreadByFilter } from './notificationFilters';
import {
  fetchUnreadCount,
  receiveUnreadCount,
  requestNotifications,
  unreadCountError,
} from './notificationsSlice';
import { refreshNotifications } from './notificationsThunks';

/** Counts that were made while a mark was under way may lack it: they are made after it. */
function whenMarksAreTold<T>(state$: StateStream, count: () => Observable<T>): Observable<T> {
  return state$.pipe(
    map(({ notificationCenter }) => Object.keys(notificationCenter.marksUnderWay).length > 0),
    distinctUntilChanged(),
    switchMap((isUnderWay) => (isUnderWay ? EMPTY : count())),
    take(1),
  );
}

/** With a page of items the counts come anew; who asks soon after gets the same answer. */
const notificationCenterUnreadCountEpic: Flow = (action$, state$, { api }) =>
  action$.pipe(
    filter(isAnyOf(requestNotifications, fetchUnreadCount)),
    switchMap((action) => {
      const removeWhen = () => requestNotifications.match(action);
      const { accountUid } = action.payload;
      const { withCache } = api.notificationCenterUnreadCount;
      return whenMarksAreTold(state$, () =>
        from(withCache(CACHE_TTL_10S, { removeWhen }).get({ accountUid })),
      ).pipe(
        map((counts) =>
          receiveUnreadCount({
            unreadCountByFilter: countUnreadByFilter(counts),
            unreadAlertsByProfile: countUnreadAlertsByProfile(counts),
          }),
        ),
        catchError((error: unknown) => {
          reportError(error);
          // An answer that makes no sense is not to be kept for those who try again.
          api.notificationCenterUnreadCount.removeCache();
          return of(unreadCountError());
        }),
      );
    }),
  );

/** Who comes back to the open notification centre finds it up to date as well. */
const notificationCenterUnreadCountTriggerEpic: Flow = (action$, state$) =>
  action$.pipe(
    filter(
      (action) =>
        receiveFeatures.match(action) || (setOpenedFromBackground.match(action) && action.payload),
    ),
    mergeMap((action) => {
      const state = state$.value;
      const accountUid = getAccountUid(state);
      if (!accountUid) return EMPTY;
      const isListShown = getCurrentDrawer(state)?.drawer === 'NotificationsCenter';
      return of(
        isListShown && setOpenedFromBackground.match(action)
          ? refreshNotifications()
          : fetchUnreadCount({ accountUid }),
      );
    }),
  );

/** How much is unread stands on the first screen. */
export const unreadCountFlows: readonly Flow[] = [
  notificationCenterUnreadCountEpic,
  notificationCenterUnreadCountTriggerEpic,
].map(anewInEachSession);
