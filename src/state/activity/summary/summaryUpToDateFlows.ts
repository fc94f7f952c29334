import {
  distinctUntilChanged,
  filter,
  map,
  merge,
  mergeMap,
  of,
  share,
  skip,
  switchMap,
  takeUntil,
  timer,
} from 'rxjs';
import { getAccountToday } from '~/state/account/accountTimeSelectors';
import type { Flow } from '~/state/core/flow';
import type { RootState } from '~/state/core/rootState';
import { getCurrentProfileUid } from '~/state/profiles/profileSelectors';
import { isReturnAfterAWhile } from '~/state/session/appSlice';
import { updateCurrentTime } from '~/state/session/clockSlice';
import { changeDateRange, resetSummary } from './summarySlice';
import { fetchShownSummary } from './wholeSummaryThunks';

/** What was asked for on another day must not pass for today, nor stand beside it. */
function startAnew(state: RootState) {
  const { profileUid, activeDateRange } = state.summary;
  if (profileUid === null) return [];
  return profileUid === getCurrentProfileUid(state)
    ? [changeDateRange(activeDateRange), fetchShownSummary()]
    : [resetSummary({ profileUid: null, isExpected: false })];
}

/** Keeps a summary that stays open about one day, and shows a parent who comes back what is new. */
export const summaryUpToDateEpic: Flow = (action$, state$) => {
  const newDays = state$.pipe(map(getAccountToday), distinctUntilChanged(), skip(1), share());
  const returns = action$.pipe(filter(isReturnAfterAWhile));
  // Where the clock tells only now that a night has passed, all starts anew instead.
  const refresh = timer(0).pipe(
    map(() => fetchShownSummary({ isRefresh: true })),
    takeUntil(newDays),
  );
  return merge(
    newDays.pipe(mergeMap(() => startAnew(state$.value))),
    returns.pipe(switchMap(() => merge(refresh, of(updateCurrentTime())))),
  );
};
