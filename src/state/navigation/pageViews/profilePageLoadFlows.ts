import type { UnknownAction } from '@reduxjs/toolkit';
import { concat, from, merge, mergeMap, switchMap, takeUntil } from 'rxjs';
import { type Flow, tapNoEmit } from '~/state/core/flow';
import { profileLandingEntries } from '~/state/core/routeStreams';
import { getCurrentProfileId } from '~/state/profiles/profileSelectors';

/** What is told of a child's page would weigh on the first screen: it is loaded when one opens. */
export const profilePageLoadTrackingEpic: Flow = (action$, state$, { analytics }) =>
  profileLandingEntries(action$).pipe(
    switchMap(() => {
      const profileId = getCurrentProfileId(state$.value);
      if (profileId === null) return [];
      const code$ = from(import('./profilePageLoad'));
      // The page may say what it shows before the code has come.
      const missed: UnknownAction[] = [];
      return merge(
        action$.pipe(
          takeUntil(code$),
          tapNoEmit((action) => missed.push(action)),
        ),
        code$.pipe(
          mergeMap(({ trackProfilePageLoad }) =>
            trackProfilePageLoad({
              profileId,
              action$: concat(missed, action$),
              state$,
              analytics,
            }),
          ),
        ),
      );
    }),
  );
