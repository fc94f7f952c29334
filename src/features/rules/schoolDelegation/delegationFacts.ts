import type { LoadStatus } from '~/shell/widgets/loading/loadStatus';
import type { RootState } from '~/state/core/rootState';
import { hasProfileDevices, isProfileLinkedToSchool } from '~/state/profiles/profileSelectors';
import { STUDENT_POLICY_ERROR } from '~/state/school/policies/policiesSlice';
import {
  arePoliciesSettledForProfile,
  getStudentPolicyError,
  getStudentPolicyForProfile,
  isProfileDelegationEnabled,
  isProfileDelegationOptedIn,
  isSchoolProfileDelegatedToThisAccount,
} from '~/state/school/policies/policySelectors';

type ProfileId = string | number;

/** Whose rules hold for a child, and what the parents can do about it. */
interface DelegationFacts {
  readonly isDelegated: boolean;
  readonly canDelegate: boolean;
  /** The parents could set rules for the school's devices, and nobody does yet. */
  readonly isOffered: boolean;
  readonly canSetRules: boolean;
}

export function getDelegationFacts(state: RootState, profileId: ProfileId): DelegationFacts {
  const isLinked = isProfileLinkedToSchool(state, profileId);
  const isAllowed = isLinked && isProfileDelegationEnabled(state, profileId);
  const isTaken = isAllowed && isProfileDelegationOptedIn(state, profileId);
  const isDelegated = isSchoolProfileDelegatedToThisAccount(state, profileId);
  const hasDevices = hasProfileDevices(state, profileId);
  return {
    isDelegated,
    canDelegate: isAllowed && (!isTaken || isDelegated),
    isOffered: isAllowed && !isTaken && !hasDevices,
    canSetRules: !isLinked || isDelegated || hasDevices,
  };
}

/** The school did not say what it allows. That it allows nothing is an answer. */
export function hasPoliciesFailed(state: RootState, profileId: ProfileId): boolean {
  return getStudentPolicyError(state, profileId) === STUDENT_POLICY_ERROR.UnhandledServerError;
}

/** The parents might be able to take over, had the school answered. */
export function isDelegationUnknown(state: RootState, profileId: ProfileId): boolean {
  return (
    isProfileLinkedToSchool(state, profileId) &&
    hasPoliciesFailed(state, profileId) &&
    !getDelegationFacts(state, profileId).canDelegate
  );
}

/** The school has not said yet whether the parents may take over. Asking anew is no such time. */
export function isDelegationAwaited(state: RootState, profileId: ProfileId): boolean {
  return (
    isProfileLinkedToSchool(state, profileId) &&
    !getStudentPolicyForProfile(state, profileId) &&
    !arePoliciesSettledForProfile(state, profileId)
  );
}

/**
 * Whether it is known who sets a child's rules. Where the school allows something, or the child has
 * devices of the family, the parents go on while that is asked for anew.
 */
export function getDelegationStatus(state: RootState, profileId: ProfileId): LoadStatus {
  if (!isProfileLinkedToSchool(state, profileId)) return 'success';
  const { canDelegate, canSetRules } = getDelegationFacts(state, profileId);
  if (canDelegate || canSetRules) return 'success';
  if (!arePoliciesSettledForProfile(state, profileId)) return 'loading';
  return hasPoliciesFailed(state, profileId) ? 'error' : 'success';
}
