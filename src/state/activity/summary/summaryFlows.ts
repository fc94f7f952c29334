import { filter, mergeMap, take } from 'rxjs';
import type { Flow } from '~/state/core/flow';
import { resetSummary } from './summarySlice';

/** Before a parent comes to a child there is no summary, and its flow would weigh on the first screen. */
const summaryEpic: Flow = (action$, state$, dependencies) =>
  action$.pipe(
    filter(resetSummary.match),
    take(1),
    mergeMap(() => import('./summaryUpToDateFlows')),
    mergeMap(({ summaryUpToDateEpic }) => summaryUpToDateEpic(action$, state$, dependencies)),
  );

export const summaryFlows: readonly Flow[] = [summaryEpic];
