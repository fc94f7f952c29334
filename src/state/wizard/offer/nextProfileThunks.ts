import { isRoutinesEnabledForAccount } from '~/state/account/accountSelectors';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { getProfileOptions } from '~/state/profiles/profileOptionsSlice';
import { fetchProfileOptions } from '~/state/profiles/profileOptionsThunks';
import type { ProfileRecord } from '~/state/profiles/profileRecord';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { readRoutines } from '~/state/routines/recommended/readRoutines';
import { withRoutines } from '~/state/routines/routinesSelectors';
import { fetchAppRulesIfNeeded } from '~/state/rules/loadRulesThunks';
import { fetchLinkedProfileStudentPolicies } from '~/state/school/policies/linkedPoliciesThunks';
import { loadPlacesForRulesWizard } from '~/state/wizard/openingThunks';
import { getRulesWizardCompletedSteps } from '~/state/wizard/wizardSelectors';
import type { RulesWizardCtaDecision } from './callToAction';
import { canOfferRulesWizard, getRulesWizardCtaDecision } from './callToActionSelectors';

/** As far as it is known without asking: what a school leaves to the parents is not. */
function mayNeedRulesWizard(state: RootState, profile: ProfileRecord): boolean {
  const { id, uid, isCorvadelstudentLinked } = profile;
  if (!getProfileOptions(state, uid)) return true;
  // Who has been through it is invited on the child's own page at most.
  if (getRulesWizardCompletedSteps(state, id).includes('WizardCompleted')) return false;
  return isCorvadelstudentLinked || canOfferRulesWizard(state, id);
}

export function mayAnotherProfileNeedRulesWizard(state: RootState, profileId: number): boolean {
  return getProfiles(state).some(
    (profile) => profile.id !== profileId && mayNeedRulesWizard(state, profile),
  );
}

function decideFor(profile: ProfileRecord): AppThunk<Promise<RulesWizardCtaDecision>> {
  return async (dispatch, getState) => {
    const { id, uid, isCorvadelstudentLinked } = profile;
    // Without the child's options it isn't known what the parents have done or dismissed.
    const isKnown = getProfileOptions(getState(), uid) !== null;
    if (!isKnown || !mayNeedRulesWizard(getState(), profile)) return 'NONE';
    if (isCorvadelstudentLinked) await dispatch(fetchLinkedProfileStudentPolicies(id, uid));
    if (!canOfferRulesWizard(getState(), id)) return 'NONE';
    const [routines] = await Promise.all([
      isRoutinesEnabledForAccount(getState()) ? readRoutines(uid) : {},
      dispatch(fetchAppRulesIfNeeded(id)),
    ]);
    // Whether places are a step shows in the rules.
    await dispatch(loadPlacesForRulesWizard(id));
    return getRulesWizardCtaDecision(withRoutines(getState(), uid, routines), id);
  };
}

interface Search {
  readonly wanted: readonly RulesWizardCtaDecision[];
  readonly skipProfileId?: number;
  /** Ends the search as soon as nobody waits for it any more. */
  readonly isOver?: (state: RootState) => boolean;
}

/** The first child whom the wizard would help, or null. One whose data doesn't come is passed over. */
export function findProfileForRulesWizard({
  wanted,
  skipProfileId,
  isOver = () => false,
}: Search): AppThunk<Promise<number | null>> {
  return async (dispatch, getState) => {
    const profiles = getProfiles(getState()).filter(({ id }) => id !== skipProfileId);
    await Promise.all(profiles.map(({ uid }) => dispatch(fetchProfileOptions(uid))));
    for (const profile of profiles) {
      if (isOver(getState())) return null;
      const decision = await dispatch(decideFor(profile)).catch(() => 'NONE' as const);
      if (wanted.includes(decision)) return isOver(getState()) ? null : profile.id;
    }
    return null;
  };
}
