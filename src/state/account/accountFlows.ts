import { filter, map } from 'rxjs';
import type { Flow } from '~/state/core/flow';
import { setLocale } from '~/state/session/appSlice';
import { receiveAccount } from './accountSlice';

/** The interface speaks the language of the account. */
const localeFlow: Flow = (action$) =>
  action$.pipe(
    filter(receiveAccount.match),
    map(({ payload }) => setLocale(payload.locale)),
  );

export const accountFlows: readonly Flow[] = [localeFlow];
