import { EventNames } from '~/observers/names/events';
import { trackEvent } from '~/observers/track';
import { getSharedAccountOption } from '~/state/account/options/sharedOptionsSlice';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { getCurrentDrawer } from '~/state/navigation/drawerSlice';
import { shouldShowStartWizardModal } from '~/state/navigation/uiSelectors';
import { showStartWizardModal } from '~/state/navigation/uiSlice';
import { isSimplifiedRulesWizardEnabled } from '~/state/wizard/wizardSelectors';
import { INVITATION_DISMISSED, isProfileSelectorPage } from './callToActionSelectors';
import { findProfileForRulesWizard } from './nextProfileThunks';

/** The parent has gone on, or the family is not to be asked, as far as is known. */
function isOver(state: RootState): boolean {
  return (
    !isProfileSelectorPage(state) ||
    getCurrentDrawer(state) !== undefined ||
    shouldShowStartWizardModal(state) ||
    state.sharedAccountOptions.status === 'error' ||
    Boolean(getSharedAccountOption(state, INVITATION_DISMISSED))
  );
}

/** On the family's home, invites to set up the first child who has no rules yet. */
export function inviteToRulesWizard(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    if (!isSimplifiedRulesWizardEnabled(getState()) || isOver(getState())) return;
    const profileId = await dispatch(findProfileForRulesWizard({ wanted: ['SHOW_MODAL'], isOver }));
    if (profileId === null) return;
    trackEvent(EventNames.OpenRulesWizardModal, { profileId });
    dispatch(showStartWizardModal({ showModal: true, profileId }));
  };
}
