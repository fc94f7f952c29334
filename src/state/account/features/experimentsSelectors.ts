import { isNewAccount } from '~/state/account/accountSelectors';
import type { RootState } from '~/state/core/rootState';

export const EXPERIMENT_APP_ONBOARDING = 'app_onboarding';

/** Who may take part in the service's experiments. */
export const EXPERIMENT_ELIGIBILITY: Readonly<
  Record<string, { readonly isElegible: (state: RootState) => boolean }>
> = {
  [EXPERIMENT_APP_ONBOARDING]: { isElegible: isNewAccount },
};
