import { catchError, filter, from, of, switchMap } from 'rxjs';
import { reportError } from '~/platform/report';
import type { Flow } from '~/state/core/flow';
import { requestFeatures, requestFeaturesError } from './featuresSlice';
import { fetchFeatures } from './featuresThunks';

/** Loads what the service offers to the account; a newer request replaces an older one. */
export const featuresEpic: Flow = (action$, _state$, { api }) =>
  action$.pipe(
    filter(requestFeatures.match),
    switchMap(() =>
      from(fetchFeatures(api)).pipe(
        catchError((error: unknown) => {
          reportError(error);
          return of(requestFeaturesError());
        }),
      ),
    ),
  );
