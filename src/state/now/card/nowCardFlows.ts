import { isAnyOf } from '@reduxjs/toolkit';
import {
  Observable,
  catchError,
  concat,
  defer,
  filter,
  from,
  merge,
  mergeMap,
  of,
  retry,
  switchMap,
  take,
  throwError,
  timer,
} from 'rxjs';
import { getRetryDelay } from '~/config/async/retry';
import { serviceNow } from '~/config/dates/serviceClock';
import type { Flow } from '~/state/core/flow';
import { clearState } from '~/state/core/clearState';
import type { AppThunk } from '~/state/core/rootState';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { isReturnAfterAWhile } from '~/state/session/appSlice';
import { tick, updateCurrentTime } from '~/state/session/clockSlice';
import {
  cancelNowCardRefresh,
  refreshNowCard,
  requestNowCard,
  scheduleNowCardRefresh,
  updateNowCardStatus,
} from './nowCardSlice';

/** A phone that has just woken up may need a moment to be online again. */
const RETRY_MS = 5_000;
/** Rather than go on saying what has ended for longer, the card says that it failed. */
const LONGEST_RETRY_MS = 60_000;
const REFRESH_RETRIES = {
  count: 3,
  delay: (error: unknown) => {
    const delay = getRetryDelay(error, RETRY_MS);
    return delay > LONGEST_RETRY_MS ? throwError(() => error) : timer(delay);
  },
};

/** Lets the store run a thunk, to the end whoever still listens, and ends or fails with it. */
function runInStore(thunk: AppThunk<Promise<unknown>>): Observable<AppThunk<unknown>> {
  return new Observable((subscriber) => {
    subscriber.next((dispatch) =>
      dispatch(thunk).then(
        () => subscriber.complete(),
        (error: unknown) => subscriber.error(error),
      ),
    );
  });
}

/** The load would weigh on the first screen, which has no such card. */
const loadData = (profileId: string | number, isOpening: boolean) =>
  defer(() => import('./nowCardThunks')).pipe(
    mergeMap(({ fetchNowCardData }) => runInStore(fetchNowCardData(profileId, { isOpening }))),
  );

/** Only the load that was asked for last decides how the card stands. */
const nowCardEpic: Flow = (action$, state$) =>
  action$.pipe(
    filter(isAnyOf(requestNowCard, refreshNowCard, clearState)),
    // Another child's refresh must not end the load.
    filter(
      (action) =>
        clearState.match(action) ||
        state$.value.unifiedNowCard.profileId === String(action.payload.profileId),
    ),
    switchMap((action) => {
      if (clearState.match(action)) return [];
      const { profileId } = action.payload;
      const { statuses } = state$.value.unifiedNowCard;
      const load = loadData(profileId, requestNowCard.match(action));
      const tell = (status: 'LOADED' | 'ERROR') =>
        defer(() => {
          const { uid: profileUid } = getProfileOrEmpty(state$.value, profileId);
          return of(updateNowCardStatus({ profileId, profileUid, status }));
        });
      // Behind a card that says something, there is time to try again.
      const isQuiet = statuses[profileId] === 'LOADED';
      return concat(isQuiet ? load.pipe(retry(REFRESH_RETRIES)) : load, tell('LOADED')).pipe(
        catchError(() => tell('ERROR')),
      );
    }),
  );

/** Timers stand still while a phone sleeps, so the clock counts too, and a parent's return. */
const nowCardRefreshTimerEpic: Flow = (action$) =>
  action$.pipe(
    filter(isAnyOf(scheduleNowCardRefresh, cancelNowCardRefresh, clearState)),
    switchMap((action) => {
      if (!scheduleNowCardRefresh.match(action)) return [];
      const { profileId, durationMilliseconds } = action.payload;
      const dueAt = serviceNow() + durationMilliseconds;
      const ticks = action$.pipe(
        filter(isAnyOf(tick, updateCurrentTime)),
        filter(() => serviceNow() >= dueAt),
      );
      const returns = action$.pipe(filter(isReturnAfterAWhile));
      const end = merge(timer(Math.max(0, durationMilliseconds)), ticks).pipe(take(1));
      return merge(end, returns).pipe(
        mergeMap(() => from([updateCurrentTime(), refreshNowCard({ profileId })])),
      );
    }),
  );

export const nowCardFlows: readonly Flow[] = [nowCardEpic, nowCardRefreshTimerEpic];
