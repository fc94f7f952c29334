import { filter, map } from 'rxjs';
import type { Flow } from '~/state/core/flow';
import { receiveAccount } from './accountSlice';
import { applyLocale } from './localeThunks';

/** The interface speaks the language of the account. */
const localeFlow: Flow = (action$) =>
  action$.pipe(
    filter(receiveAccount.match),
    map(({ payload }) => applyLocale(payload.locale)),
  );

export const accountFlows: readonly Flow[] = [localeFlow];
