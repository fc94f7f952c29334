/*
 * Sets up the recommended rules and routines of one wizard run with a single press. Both are saved
 * side by side, each chosen from current state, and only when both succeed are steps remembered,
 * the setup tracked and the end shown. A routine that clashes with an existing one doesn't fail
 * the run: it is left out, its step stays open and the parent is told.
 */
import { translate } from '~/config/translate';
import { trackFastWizardCompleted } from '~/observers/helpers/setup';
import { showAlertDialog } from '~/platform/dialogs';
import { getAccount, getMasterAccountUid } from '~/state/account/accountSelectors';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { profileHasMobileDevices } from '~/state/devices/deviceSelectors';
import { getProfileById, getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import type { RoutineEditorData } from '~/state/routines/editor/editorData';
import { findNamesInTheWay } from '~/state/routines/recommended/wizardRoutineSelectors';
import { saveWizardRoutines } from '~/state/routines/recommended/wizardRoutinesThunks';
import { dismissRulesWizardPresentationModal } from '~/state/wizard/offer/dismissInvitationThunks';
import { applyRecommendedRules } from '~/state/wizard/proposals/recommendedRules';
import type { WizardRoutinePreset } from '~/state/wizard/proposals/routineNames';
import { describeRoutineOverlap } from '~/state/wizard/proposals/routineOverlap';
import { getWizardRoutineProposals } from '~/state/wizard/proposals/routineProposalSelectors';
import { changeCurrentRules } from './currentRulesThunks';
import {
  completeRulesWizardSteps,
  finishRulesWizard,
  markRulesWizardCompleted,
} from './finishThunks';
import type { RulesWizardRun } from './run';
import { whileBusy } from './stepThunks';
import type { RulesWizardStep } from './steps';
import { getProfileContentAlertAvailability } from './wizardSelectors';

/** The others ask the parent something, or set nothing. */
const STEPS_AT_ONCE: readonly RulesWizardStep[] = [
  'BlockedApps',
  'BlockedWebCategories',
  'ContentAlerts',
  'DailyTimeLimit',
  'SleepRoutine',
  'StudyRoutine',
];

/**
 * The child and the available alerts are taken from the state handed in, which is the one after
 * the fresh read and not the one at the time of the press.
 */
function saveRecommendedRules({ profileId, steps }: RulesWizardRun): AppThunk<Promise<boolean>> {
  return changeCurrentRules(profileId, (rules, state) =>
    applyRecommendedRules(rules, {
      child: getProfileOrEmpty(state, profileId),
      steps,
      availableContentAlerts: getProfileContentAlertAvailability(state, profileId),
    }),
  );
}

interface MissingRoutine {
  readonly step: RulesWizardStep;
  readonly routine: RoutineEditorData;
  /** What keeps it from being made. */
  readonly nameInTheWay: string | undefined;
}

/** The recommended routines that the child lacks. */
function getMissingRoutines(
  state: RootState,
  { profileId, steps }: RulesWizardRun,
): readonly MissingRoutine[] {
  const list = (step: RulesWizardStep, preset: WizardRoutinePreset) =>
    steps.includes(step)
      ? getWizardRoutineProposals(state, profileId, preset).map((routine) => ({ step, routine }))
      : [];
  // A proposal with a uid exists already. Dropping it here is what keeps a second confirmation
  // from making the same routine twice.
  const missing = [...list('SleepRoutine', 'Bedtime'), ...list('StudyRoutine', 'Study')].filter(
    ({ routine }) => !routine.uid,
  );
  // The names are matched to the routines by index, so both lists must keep the same order and
  // length.
  const names = findNamesInTheWay(
    state,
    missing.map(({ routine }) => routine),
  );
  return missing.map((entry, index) => ({ ...entry, nameInTheWay: names[index] }));
}

/** Gives those that are left out: what another parent has made meanwhile comes first. Null on failure. */
function saveRecommendedRoutines(
  run: RulesWizardRun,
): AppThunk<Promise<readonly MissingRoutine[] | null>> {
  return async (dispatch, getState) => {
    // An empty list counts as success with nothing left out; it is truthy, unlike the null that
    // stands for a failed save.
    if (!run.steps.includes('SleepRoutine') && !run.steps.includes('StudyRoutine')) return [];
    const { uid } = getProfileOrEmpty(getState(), run.profileId);
    let leftOut: readonly MissingRoutine[] = [];
    // Besides choosing what to make, this notes what was left out. The list is replaced and not
    // added to, so if the choice is made again, the last one counts.
    const choose = (state: RootState) => {
      const missing = getMissingRoutines(state, run);
      leftOut = missing.filter(({ nameInTheWay }) => nameInTheWay);
      return missing.flatMap(({ routine, nameInTheWay }) => (nameInTheWay ? [] : [routine]));
    };
    return (await dispatch(saveWizardRoutines(uid, choose))) ? leftOut : null;
  };
}

/** The parent has to read this, and it is more than a toast holds. */
function tellLeftOutRoutines(profileId: number, leftOut: readonly MissingRoutine[]): AppThunk {
  return (_dispatch, getState) => {
    // A child that is no longer in the store is taken to mean that the account has been left, and
    // then there is nobody to tell.
    const isSignedOut = !getProfileById(getState(), profileId);
    if (leftOut.length === 0 || isSignedOut) return;
    const texts = leftOut.map(({ routine, nameInTheWay }) =>
      describeRoutineOverlap(routine.style.name ?? '', nameInTheWay ?? ''),
    );
    void showAlertDialog(
      translate('Not all routines were set up'),
      texts.join(' '),
      translate('OK'),
    );
  };
}

function trackCompleted(profileId: number): AppThunk {
  return (_dispatch, getState) => {
    const { uid, name } = getAccount(getState());
    const profile = getProfileOrEmpty(getState(), profileId);
    // An account without a master account is reported as its own.
    trackFastWizardCompleted({
      actorUid: uid,
      accountUid: getMasterAccountUid(getState()) || uid,
      name,
      profileName: profile.name,
      profileGender: profile.gender,
      hasValidLocationDevice: profileHasMobileDevices(getState(), profileId),
    });
  };
}

/** Sets all recommended rules and routines. What fails is told; confirming again does the rest. */
export function confirmFastSetup(): AppThunk<Promise<void>> {
  return whileBusy((run) => async (dispatch) => {
    // Neither save stops the other: if the routines fail, the rules may still be stored, and the
    // next press finds them as wanted.
    const [areRulesSaved, leftOut] = await Promise.all([
      dispatch(saveRecommendedRules(run)),
      dispatch(saveRecommendedRoutines(run)),
    ]);
    if (!areRulesSaved || !leftOut) return;
    const { profileId, steps } = run;
    // One routine left out keeps its whole step open. If only Weekends is in the way, SleepRoutine
    // is not done although School nights was made, while StudyRoutine is. Steps of the run that
    // this press doesn't handle are filtered out too.
    const leftSteps = new Set(leftOut.map(({ step }) => step));
    const doneSteps = steps.filter((step) => STEPS_AT_ONCE.includes(step) && !leftSteps.has(step));
    // What was left out is still to do.
    const remember = leftSteps.size > 0 ? completeRulesWizardSteps : markRulesWizardCompleted;
    // Not awaited, as the rules and routines are already saved and the parent can go on to the end
    // at once.
    void dispatch(remember(profileId, doneSteps));
    dispatch(trackCompleted(profileId));
    dispatch(dismissRulesWizardPresentationModal());
    dispatch(finishRulesWizard(run));
    // Comes after the change of screen, so that the message isn't put up before the wizard has
    // ended.
    dispatch(tellLeftOutRoutines(profileId, leftOut));
  });
}
