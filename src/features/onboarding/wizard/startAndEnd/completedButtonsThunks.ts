/*
 * Builds the thunks that end a wizard run and lead on to a toast, the next child's wizard or
 * adding a device. They share leave, which reads the run, marks the wizard completed where that is
 * still missing, closes the drawer and then dispatches the follow-up with the run it read at the
 * start.
 */
import { ButtonNames } from '~/observers/names/buttons';
import { GenericPageNames } from '~/observers/names/pages';
import { trackButtonClick } from '~/observers/track';
import type { AppThunk } from '~/state/core/rootState';
import { closeDrawer } from '~/state/navigation/drawerSlice';
import { openAddDevice } from '~/state/navigation/openers/profiles';
import {
  markRulesWizardCompleted,
  showRulesWizardCompletedToast,
} from '~/state/wizard/finishThunks';
import { startRulesWizard } from '~/state/wizard/launchThunks';
import { getRulesWizardRun, type RulesWizardRun } from '~/state/wizard/run';
import { getRulesWizardCompletedSteps } from '~/state/wizard/wizardSelectors';

/** A child whose rules were all set by hand has not been through the wizard, but needs it no more. */
function leave(goOn: (run: RulesWizardRun) => AppThunk): AppThunk {
  return (dispatch, getState) => {
    const run = getRulesWizardRun(getState());
    // Without a run nothing happens, not even the closing of the drawer.
    if (!run) return;
    const completed = getRulesWizardCompletedSteps(getState(), run.profileId);
    if (!completed.includes('WizardCompleted')) {
      // Not awaited, so the drawer closes without waiting for the mark to be saved.
      void dispatch(markRulesWizardCompleted(run.profileId));
    }
    // Comes before the follow-up: a drawer opened by goOn would otherwise be closed again at once.
    dispatch(closeDrawer());
    dispatch(goOn(run));
  };
}

export function finish(): AppThunk {
  return leave(({ profileId, nextProfileId }) => (dispatch) => {
    if (nextProfileId) dispatch(showRulesWizardCompletedToast(profileId));
  });
}

export function setUpNextChild(): AppThunk {
  return leave(({ nextProfileId }) => (dispatch) => {
    // By now leave has done its part, so without a next child the drawer is closed and no click is
    // tracked.
    if (!nextProfileId) return;
    trackButtonClick(GenericPageNames.RulesWizardAllDone, ButtonNames.NextProfileSetup);
    dispatch(startRulesWizard(nextProfileId));
  });
}

export function protectPersonalDevice(): AppThunk {
  return leave(({ profileId }) => (dispatch) => {
    dispatch(openAddDevice(profileId));
  });
}
