import { trackFastWizardCompleted } from '~/observers/helpers/setup';
import { dismissRulesWizardPresentationModal } from '~/state/account/accountOptionsThunks';
import { getAccount, getMasterAccountUid } from '~/state/account/accountSelectors';
import type { AppThunk } from '~/state/core/rootState';
import { profileHasMobileDevices } from '~/state/devices/deviceSelectors';
import { showApiErrorToast } from '~/state/navigation/apiErrorToastThunks';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { saveWizardRoutines } from '~/state/routines/wizardRoutinesThunks';
import { fetchProfileRules } from '~/state/rules/loadRulesThunks';
import { updateProfileRules } from '~/state/rules/saveRulesThunks';
import { finishRulesWizard, markRulesWizardCompleted } from './finishThunks';
import { applyRecommendedRules } from './recommendedRules';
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
  return async (dispatch, getState) => {
    const child = getProfileOrEmpty(getState(), profileId);
    try {
      // Another parent may have set some while this one was reading.
      await dispatch(fetchProfileRules(profileId, child.deviceIds));
    } catch (error) {
      dispatch(showApiErrorToast(error));
      return false;
    }
    const availableContentAlerts = getProfileContentAlertAvailability(getState(), profileId);
    return dispatch(
      updateProfileRules(
        profileId,
        (rules) => applyRecommendedRules(rules, { child, steps, availableContentAlerts }),
        { delayMs: 0 },
      ),
    );
  };
}

function saveRecommendedRoutines({ profileId, steps }: RulesWizardRun): AppThunk<Promise<boolean>> {
  return (dispatch, getState) => {
    const routines = [
      ...(steps.includes('SleepRoutine')
        ? getWizardRoutineProposals(getState(), profileId, 'Bedtime')
        : []),
      ...(steps.includes('StudyRoutine')
        ? getWizardRoutineProposals(getState(), profileId, 'Study')
        : []),
    ];
    const { uid } = getProfileOrEmpty(getState(), profileId);
    return dispatch(saveWizardRoutines(uid, routines));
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
    const areSaved =
      (await dispatch(saveRecommendedRules(run))) && (await dispatch(saveRecommendedRoutines(run)));
    if (!areSaved) return;
    const { profileId, steps } = run;
    await dispatch(
      markRulesWizardCompleted(
        profileId,
        steps.filter((step) => STEPS_AT_ONCE.includes(step)),
      ),
    );
    dispatch(trackCompleted(profileId));
    dispatch(dismissRulesWizardPresentationModal());
    await dispatch(finishRulesWizard(run));
  });
}
