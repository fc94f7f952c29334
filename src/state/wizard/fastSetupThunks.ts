import { trackFastWizardCompleted } from '~/observers/helpers/setup';
import { getAccount, getMasterAccountUid } from '~/state/account/accountSelectors';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { profileHasMobileDevices } from '~/state/devices/deviceSelectors';
import { showToast, TOAST_ICON_WARNING } from '~/state/navigation/toastSlice';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import type { RoutineEditorData } from '~/state/routines/editorData';
import { getRoutinesLoadStatus } from '~/state/routines/routinesSelectors';
import { findNamesInTheWay } from '~/state/routines/wizardRoutineSelectors';
import { saveWizardRoutines } from '~/state/routines/wizardRoutinesThunks';
import { changeCurrentRules } from './currentRulesThunks';
import { dismissRulesWizardPresentationModal } from './dismissInvitationThunks';
import { finishRulesWizard, markRulesWizardCompleted } from './finishThunks';
import { applyRecommendedRules } from './recommendedRules';
import { describeRoutineOverlap } from './routineOverlap';
import { getWizardRoutineProposals } from './routineProposalSelectors';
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

function saveRecommendedRules({ profileId, steps }: RulesWizardRun): AppThunk<Promise<boolean>> {
  return changeCurrentRules(profileId, (rules, state) =>
    applyRecommendedRules(rules, {
      child: getProfileOrEmpty(state, profileId),
      steps,
      availableContentAlerts: getProfileContentAlertAvailability(state, profileId),
    }),
  );
}

/** The recommended routines that the child lacks, and what keeps each from being made. */
function getMissingRoutines(
  state: RootState,
  { profileId, steps }: RulesWizardRun,
): readonly (readonly [routine: RoutineEditorData, nameInTheWay: string | undefined])[] {
  const missing = [
    ...(steps.includes('SleepRoutine')
      ? getWizardRoutineProposals(state, profileId, 'Bedtime')
      : []),
    ...(steps.includes('StudyRoutine') ? getWizardRoutineProposals(state, profileId, 'Study') : []),
  ].filter(({ uid }) => !uid);
  const names = findNamesInTheWay(state, missing);
  return missing.map((routine, index) => [routine, names[index]]);
}

function saveRecommendedRoutines(run: RulesWizardRun): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    if (!run.steps.includes('SleepRoutine') && !run.steps.includes('StudyRoutine')) return true;
    const { uid } = getProfileOrEmpty(getState(), run.profileId);
    return dispatch(
      saveWizardRoutines(uid, (state) =>
        getMissingRoutines(state, run).flatMap(([routine, name]) => (name ? [] : [routine])),
      ),
    );
  };
}

/** What another parent has made meanwhile comes first. */
function tellLeftOutRoutines(run: RulesWizardRun): AppThunk {
  return (dispatch, getState) => {
    const { uid } = getProfileOrEmpty(getState(), run.profileId);
    if (getRoutinesLoadStatus(getState(), uid) !== 'success') return;
    const texts = getMissingRoutines(getState(), run).flatMap(([{ style }, name]) =>
      name ? [describeRoutineOverlap(style.name ?? '', name)] : [],
    );
    if (texts.length > 0) dispatch(showToast(texts, TOAST_ICON_WARNING));
  };
}

function trackCompleted(profileId: number): AppThunk {
  return (_dispatch, getState) => {
    const { uid, name } = getAccount(getState());
    const profile = getProfileOrEmpty(getState(), profileId);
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
    const areSaved = await Promise.all([
      dispatch(saveRecommendedRules(run)),
      dispatch(saveRecommendedRoutines(run)),
    ]);
    if (!areSaved.every(Boolean)) return;
    const { profileId, steps } = run;
    const doneSteps = steps.filter((step) => STEPS_AT_ONCE.includes(step));
    void dispatch(markRulesWizardCompleted(profileId, doneSteps));
    dispatch(trackCompleted(profileId));
    dispatch(dismissRulesWizardPresentationModal());
    dispatch(finishRulesWizard(run));
    dispatch(tellLeftOutRoutines(run));
  });
}
