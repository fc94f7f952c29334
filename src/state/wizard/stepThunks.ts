import { translate } from '~/config/translate';
import type { AppThunk } from '~/state/core/rootState';
import {
  drawerGoBack,
  getCurrentDrawer,
  openDrawer,
  setDrawerSharedState,
} from '~/state/navigation/drawerSlice';
import { openModal, toModalPath } from '~/state/navigation/openers/modals';
import { getProfileById } from '~/state/profiles/profileSelectors';
import { ROUTINE_PRESETS } from '~/state/routines/editor/presets';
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
import { getRulesWizardSaves, saveRulesWizardStepBehind } from './savesThunks';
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

const STEP_NAMES: Readonly<Partial<Record<RulesWizardStep, () => string>>> = {
  BlockedApps: () => translate('Blocked apps'),
  BlockedWebCategories: () => translate('Blocked web categories'),
  ContentAlerts: () => translate('Activity alerts'),
  DailyTimeLimit: () => translate('Free screen time'),
  SleepRoutine: ROUTINE_PRESETS.Bedtime.getName,
  StudyRoutine: ROUTINE_PRESETS.Study.getName,
};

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

/** Tells a failure itself, and then resolves false. */
type SaveStep = (profileId: number) => AppThunk<Promise<boolean>>;

/** A step counts as done only once it is saved. */
function saveStep(
  profileId: number,
  step: RulesWizardStep,
  save: SaveStep,
): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    if (!(await dispatch(save(profileId)))) return false;
    void dispatch(completeRulesWizardSteps(profileId, [step]));
    if (getRulesWizardRun(getState())?.profileId === profileId) {
      dispatch(changeRulesWizardRun({ ...SAVED_CHANGES[step] }));
    }
    return true;
  };
}

/**
 * The end says that the child is protected, so the last step waits for every save, and stays when its
 * own fails. A parent who has left by then stays where they are.
 */
function confirmLastStep(step: RulesWizardStep, save: SaveStep): AppThunk<Promise<void>> {
  return whileBusy((run) => async (dispatch, getState) => {
    const { profileId } = run;
    const isStillThere = rememberDrawer(getState());
    await getRulesWizardSaves(profileId);
    if (!getProfileById(getState(), profileId) || !(await dispatch(save(profileId)))) return;
    if (isStillThere(getState())) {
      void dispatch(markRulesWizardCompleted(profileId, [step]));
      dispatch(finishRulesWizard(run));
    } else {
      void dispatch(completeRulesWizardSteps(profileId, [step]));
    }
  });
}

/** Goes on at once, and saves behind the next step what the parent has confirmed in this one. */
export function confirmRulesWizardStep(
  step: RulesWizardStep,
  save: SaveStep,
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const run = getRulesWizardRun(getState());
    if (!run || run.isActionOngoing) return;
    const { profileId, steps } = run;
    const next = getNextRulesWizardStep(steps, step);
    if (next === 'WizardCompleted') return dispatch(confirmLastStep(step, save));
    const drawer = toRulesWizardDrawer(next);
    // A second press, while the next step is on its way.
    if (getCurrentDrawer(getState())?.drawer === drawer) return;
    const name = STEP_NAMES[step]?.() ?? '';
    dispatch(saveRulesWizardStepBehind({ profileId, name, save: saveStep(profileId, step, save) }));
    dispatch(openDrawer({ drawer }));
  };
}

/** A step shows what is saved, so the way back waits until that is what the parent chose there. */
export function goBackInRulesWizard(): AppThunk<Promise<void>> {
  return whileBusy(({ profileId }) => async (dispatch, getState) => {
    const isStillThere = rememberDrawer(getState());
    const saves = getRulesWizardSaves(profileId);
    if (saves) await saves;
    if (!isStillThere(getState())) return;
    dispatch(changeRulesWizardRun({ isActionOngoing: false }));
    dispatch(drawerGoBack());
  });
}
