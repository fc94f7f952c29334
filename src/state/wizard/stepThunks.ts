import type { AppThunk } from '~/state/core/rootState';
import { openDrawer, setDrawerSharedState } from '~/state/navigation/drawerSlice';
import { openModal, toModalPath } from '~/state/navigation/openers/modals';
import {
  completeRulesWizardSteps,
  finishRulesWizard,
  markRulesWizardCompleted,
} from './finishThunks';
import {
  getNextRulesWizardStep,
  getRulesWizardRun,
  rememberDrawer,
  type RulesWizardRun,
  toRulesWizardDrawer,
} from './run';
import type { RulesWizardStep } from './steps';

export function changeRulesWizardRun(change: Partial<RulesWizardRun>): AppThunk {
  return (dispatch, getState) => {
    const run = getRulesWizardRun(getState());
    if (run) dispatch(setDrawerSharedState({ ...run, ...change }));
  };
}

/** Asks whether to leave the wizard, over the page and the drawer that are there. */
export function openRulesWizardContinueLater() {
  return openModal(toModalPath('RulesWizardContinueLater'));
}

/** Once saved, these must not be made again to what another parent decides later. */
const SAVED_CHANGES: Readonly<Partial<Record<RulesWizardStep, Partial<RulesWizardRun>>>> = {
  BlockedApps: { appsToBlock: undefined },
  BlockedWebCategories: { webCategoriesToBlock: undefined },
};

function goToNextRulesWizardStep(run: RulesWizardRun, step: RulesWizardStep): AppThunk {
  return (dispatch) => {
    const next = getNextRulesWizardStep(run.steps, step);
    if (next === 'WizardCompleted') {
      void dispatch(markRulesWizardCompleted(run.profileId, [step]));
      dispatch(finishRulesWizard(run));
      return;
    }
    void dispatch(completeRulesWizardSteps(run.profileId, [step]));
    dispatch(changeRulesWizardRun({ isActionOngoing: false, ...SAVED_CHANGES[step] }));
    dispatch(openDrawer({ drawer: toRulesWizardDrawer(next) }));
  };
}

/** Until the work is done, nothing in the wizard can be pressed. */
export function whileBusy(
  work: (run: RulesWizardRun) => AppThunk<Promise<void>>,
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const run = getRulesWizardRun(getState());
    if (!run || run.isActionOngoing) return;
    const isStillThere = rememberDrawer(getState());
    dispatch(changeRulesWizardRun({ isActionOngoing: true }));
    try {
      await dispatch(work(run));
    } finally {
      if (isStillThere(getState())) dispatch(changeRulesWizardRun({ isActionOngoing: false }));
    }
  };
}

/**
 * Saves what a parent confirms in a step, and goes on. The work tells a failure itself and resolves
 * false; the step then stays. A parent who has left by then stays where they are.
 */
export function confirmRulesWizardStep(
  step: RulesWizardStep,
  save: (profileId: number) => AppThunk<Promise<boolean>>,
): AppThunk<Promise<void>> {
  return whileBusy((run) => async (dispatch, getState) => {
    const isStillThere = rememberDrawer(getState());
    if (!(await dispatch(save(run.profileId)))) return;
    if (isStillThere(getState())) dispatch(goToNextRulesWizardStep(run, step));
    else void dispatch(completeRulesWizardSteps(run.profileId, [step]));
  });
}
