import { updateSharedAccountOption } from '~/state/account/options/saveSharedOptionThunks';
import type { AppThunk } from '~/state/core/rootState';
import { showStartWizardModal } from '~/state/navigation/uiSlice';
import { INVITATION_DISMISSED } from './callToActionSelectors';

/** No parent of the family is invited again on its home. */
export function dismissRulesWizardPresentationModal(): AppThunk {
  return (dispatch) => {
    void dispatch(updateSharedAccountOption(INVITATION_DISMISSED, true));
    dispatch(showStartWizardModal({ showModal: false, profileId: 0 }));
  };
}
