/*
 * Holds what the fast setup drawer dispatches when the parent confirms, customizes or closes it.
 * Each thunk tracks the click before it dispatches anything, then hands over to the wizard's
 * state. Customizing and closing also dismiss the presentation modal.
 */
import { ButtonNames } from '~/observers/names/buttons';
import { GenericPageNames } from '~/observers/names/pages';
import { trackButtonClick } from '~/observers/track';
import type { AppThunk } from '~/state/core/rootState';
import { closeDrawer } from '~/state/navigation/drawerSlice';
import { confirmFastSetup } from '~/state/wizard/fastSetupThunks';
import { enterRulesWizard } from '~/state/wizard/launchThunks';
import { dismissRulesWizardPresentationModal } from '~/state/wizard/offer/dismissInvitationThunks';
import { getRulesWizardRun } from '~/state/wizard/run';

export function confirm(): AppThunk {
  return (dispatch) => {
    trackButtonClick(GenericPageNames.RulesWizardQuickSetup, ButtonNames.ConfirmRules);
    // Nothing here waits for the result or closes the drawer.
    void dispatch(confirmFastSetup());
  };
}

export function customize(): AppThunk {
  return (dispatch, getState) => {
    const run = getRulesWizardRun(getState());
    // The run names the child to go on with, so without one nothing is tracked or dispatched.
    if (!run) return;
    trackButtonClick(GenericPageNames.RulesWizardQuickSetup, ButtonNames.CustomizeSetup);
    dispatch(dismissRulesWizardPresentationModal());
    // Unlike dismiss, this does not close the drawer itself but leaves what comes next to
    // enterRulesWizard.
    dispatch(enterRulesWizard(run.profileId, { isStepByStep: true }));
  };
}

/** The child's own page goes on offering the wizard. */
export function dismiss(): AppThunk {
  return (dispatch) => {
    trackButtonClick(GenericPageNames.RulesWizardQuickSetup, ButtonNames.DismissQuickSetup);
    dispatch(dismissRulesWizardPresentationModal());
    dispatch(closeDrawer());
  };
}
