import { EXPERIMENT_VARIANT, FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { fetchTopbarCampaigns } from '~/state/account/promotions/campaignThunks';
import type { AppThunk } from '~/state/core/rootState';

/** Asks for the bar above the home, and looks through the children's rules for one to set up. */
export function loadHomeExtras(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    void dispatch(fetchTopbarCampaigns());
    const wizard = FEATURE_FLAG_REGISTRY.useSimplifiedWizard.getValue();
    if (wizard !== EXPERIMENT_VARIANT.TREATMENT) return;
    const { inviteToRulesWizard } = await import('~/state/wizard/offer/invitationThunks');
    await dispatch(inviteToRulesWizard());
  };
}
