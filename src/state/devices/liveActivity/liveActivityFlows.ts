import { filter, mergeMap, startWith, take } from 'rxjs';
import { isIos } from '~/platform/platformId';
import type { Flow } from '~/state/core/flow';
import { initialDataLoadFinished } from '~/state/session/appSlice';

/** Only iPhones have live activities. Elsewhere their code never loads. */
export const onboardingLiveActivityEpic: Flow = (action$, state$, dependencies) =>
  action$.pipe(
    filter((action) => isIos() && initialDataLoadFinished.match(action)),
    take(1),
    mergeMap(async (action) => ({ action, ...(await import('./liveActivityUpToDateFlows')) })),
    mergeMap(({ action, liveActivityUpToDateEpic }) =>
      liveActivityUpToDateEpic(action$.pipe(startWith(action)), state$, dependencies),
    ),
  );
