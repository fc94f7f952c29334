import type { AppThunk, RootState } from '~/state/core/rootState';
import { getProfileIosDevices } from '~/state/devices/deviceSelectors';
import { fetchDeviceDetails } from '~/state/devices/devicesThunks';
import type { DrawerName } from '~/state/navigation/drawerNames';
import { closeDrawer, openDrawer } from '~/state/navigation/drawerSlice';
import { navigateToProfile } from '~/state/navigation/openers/profiles';
import { navigateToFamilyAndSchool } from '~/state/navigation/openers/timeline';
import { getProfileOptions } from '~/state/profiles/profileOptionsSlice';
import { fetchProfileOptions } from '~/state/profiles/profileOptionsThunks';
import { getProfileById, getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { fetchRoutines } from '~/state/routines/routinesThunks';
import { fetchProfileRules } from '~/state/rules/loadRulesThunks';
import { fetchLinkedProfileStudentPolicies } from '~/state/school/policies/linkedPoliciesThunks';
import { isCombinedProfile } from '~/state/school/policies/policySelectors';
import { shouldShowRulesWizardCta } from '~/state/wizard/offer/callToActionSelectors';
import { loadPlacesForRulesWizard, openRulesWizard } from './openingThunks';
import {
  getNextRulesWizardStep,
  rememberDrawer,
  type RulesWizardRun,
  toRulesWizardDrawer,
} from './run';
import { getRulesWizardSaves } from './savesThunks';
import { type RulesWizardStep, shouldSkipRulesWizard } from './steps';
import {
  getRulesWizardCompletedSteps,
  getRulesWizardEligibility,
  isFastSetupEligible,
  isSimplifiedRulesWizardEnabled,
} from './wizardSelectors';

interface EntryOptions {
  /** The parent wants to see each step, also where all could be set at once. */
  readonly isStepByStep?: boolean;
}

/** Leads to a child's own page, and opens the wizard there. */
export function startRulesWizard(profileId: number): AppThunk {
  return (dispatch, getState) => {
    const isCombined = isCombinedProfile(getState(), profileId);
    dispatch(closeDrawer());
    dispatch(isCombined ? navigateToFamilyAndSchool(profileId) : navigateToProfile({ profileId }));
    dispatch(openRulesWizard(profileId));
  };
}

/** Rejects when something doesn't come: what is not known must not count as not set. */
function loadForRulesWizard(profileId: number): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const { id, uid, deviceIds, isCorvadelstudentLinked } = getProfileOrEmpty(
      getState(),
      profileId,
    );
    // A step that is still being saved would be offered again.
    await getRulesWizardSaves(profileId);
    // Only its options tell whether an iPhone reports messages, and a child's page asks for them last.
    const iphones = getProfileIosDevices(getState(), id);
    await Promise.all([
      iphones.some(({ settings }) => !settings.received) && dispatch(fetchDeviceDetails()),
      isCorvadelstudentLinked && dispatch(fetchLinkedProfileStudentPolicies(id, uid)),
      dispatch(fetchProfileOptions(uid)),
      dispatch(
        fetchRoutines({ profileUid: uid, purgeCache: true, isQuiet: true, isWizardRequest: true }),
      ),
      dispatch(fetchProfileRules(id, deviceIds)),
    ]);
    await dispatch(loadPlacesForRulesWizard(profileId));
    const { pendingReason } = getRulesWizardEligibility(getState(), profileId);
    const isMissing =
      pendingReason === 'missing-profile-rules' || pendingReason === 'rules-still-loading';
    if (isMissing || !getProfileOptions(getState(), uid)) {
      throw new Error('What the rules wizard has to know is missing');
    }
  };
}

/** With all at once while nothing is set, else with the first step that is left. */
function chooseBeginning(
  state: RootState,
  profileId: number,
  isStepByStep: boolean,
): { readonly drawer: DrawerName; readonly steps: readonly RulesWizardStep[] } {
  const completedSteps = getRulesWizardCompletedSteps(state, profileId);
  const eligibility = getRulesWizardEligibility(state, profileId);
  const eligibleSteps = eligibility.eligibleSteps ?? [];
  const hasSteps = eligibleSteps.length > 0;
  const isUntouched = completedSteps.length === 0 && isFastSetupEligible(state, profileId);
  if (isUntouched && !isStepByStep) {
    return { drawer: 'FastSetupRulesWizard', steps: eligibility.steps };
  }
  const isNothingToDo = shouldSkipRulesWizard({
    completedSteps,
    hasApplicableSimplifiedWizardSteps: hasSteps,
    canRetriggerSimplifiedWizard: hasSteps && shouldShowRulesWizardCta(state, profileId),
  });
  const steps = [...(isNothingToDo ? [] : eligibleSteps), 'WizardCompleted'] as const;
  return { drawer: toRulesWizardDrawer(getNextRulesWizardStep(steps, 'Welcome')), steps };
}

/**
 * Begins where the child's rules leave something to do. Another parent may have done it all
 * meanwhile: then the end says so.
 */
export function enterRulesWizard(
  profileId: number,
  { isStepByStep = false }: EntryOptions = {},
): AppThunk {
  return (dispatch, getState) => {
    const { drawer, steps } = chooseBeginning(getState(), profileId, isStepByStep);
    dispatch(closeDrawer());
    const run: RulesWizardRun = { profileId, steps, isActionOngoing: false };
    dispatch(openDrawer({ drawer, showBackButton: false, initialState: run }));
  };
}

/** The same once all is there that decides it, unless the parent has left by then. */
export function loadRulesWizard(profileId: number): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const isOn = isSimplifiedRulesWizardEnabled(getState());
    if (!isOn || !getProfileById(getState(), profileId)) {
      dispatch(closeDrawer());
      return;
    }
    const isStillThere = rememberDrawer(getState());
    await dispatch(loadForRulesWizard(profileId));
    if (isStillThere(getState())) dispatch(enterRulesWizard(profileId));
  };
}
