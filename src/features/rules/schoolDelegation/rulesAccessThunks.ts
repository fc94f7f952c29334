import {
  hasMasterAccount,
  isAdditionalParentDelegationRulesModalDismissed,
  isDelegationRulesModalDismissed,
} from '~/state/account/accountSelectors';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { goTo } from '~/state/navigation/navigate';
import { getAddDevicePath } from '~/state/navigation/openers/profiles';
import { openDelegationEnabled } from '~/state/navigation/openers/school';
import { getLocationPathname } from '~/state/navigation/routingSelectors';
import { hasProfileDevices, isProfileLinkedToSchool } from '~/state/profiles/profileSelectors';
import { fetchProfiles } from '~/state/profiles/profilesThunks';
import { toggleProfileDelegation } from '~/state/school/delegationThunks';
import { fetchStudentPolicies } from '~/state/school/policiesThunks';
import {
  arePoliciesSettledForProfile,
  isProfileDelegatedToThisAccount,
  isCombinedProfile,
} from '~/state/school/policySelectors';
import { getDelegationFacts, hasPoliciesFailed } from './delegationFacts';

/** A parent who has gone on while the child's data loaded is not called back. */
function isOnRulesOf(state: RootState, profileId: string): boolean {
  return `${getLocationPathname(state)}/`.startsWith(`/profiles/${profileId}/rules/`);
}

/** Asks the school only where the child's own data has not brought its answer. False when there is none. */
function settlePolicies(profileId: string): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    if (!arePoliciesSettledForProfile(getState(), profileId)) {
      await dispatch(fetchStudentPolicies(profileId));
    }
    return !hasPoliciesFailed(getState(), profileId);
  };
}

/** Without a school, rules need a device of the family. */
function leadToFirstDevice(profileId: string): AppThunk {
  return (dispatch, getState) => {
    if (hasProfileDevices(getState(), profileId) || !isOnRulesOf(getState(), profileId)) return;
    dispatch(goTo(getAddDevicePath(profileId), true));
  };
}

/** Leads to what a child needs who has only a school's device, whose rules the school keeps. */
export function loadRulesAccess(profileId: string): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    if (!isProfileLinkedToSchool(getState(), profileId)) return;
    if (!(await dispatch(settlePolicies(profileId)))) return;
    const state = getState();
    const hasRules =
      isCombinedProfile(state, profileId) || getDelegationFacts(state, profileId).canDelegate;
    if (hasRules || !isOnRulesOf(state, profileId)) return;
    dispatch(goTo(`/profiles/${profileId}/rules/add-device-school-flyover`, true));
  };
}

function hasDismissedDelegationInfo(state: RootState): boolean {
  return hasMasterAccount(state)
    ? isAdditionalParentDelegationRulesModalDismissed(state)
    : isDelegationRulesModalDismissed(state);
}

/** Runs when a parent comes to a child's rules, on whichever of their pages. */
export function settleRulesEntry(profileId: string): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    if (!isProfileLinkedToSchool(getState(), profileId)) {
      dispatch(leadToFirstDevice(profileId));
      return;
    }
    if (!(await dispatch(settlePolicies(profileId)))) return;
    const state = getState();
    const isNews =
      isProfileDelegatedToThisAccount(state, { id: Number(profileId) }) &&
      !hasDismissedDelegationInfo(state);
    if (isNews && isOnRulesOf(state, profileId)) dispatch(openDelegationEnabled());
  };
}

/** What a school refuses may leave a child without any rules that the parents could set. */
export function changeDelegation(profileId: number, isEnabled: boolean): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    if (await dispatch(toggleProfileDelegation(profileId, isEnabled))) return;
    // Perhaps the school no longer knows the child.
    await dispatch(fetchProfiles()).catch(() => undefined);
    const id = String(profileId);
    if (isProfileLinkedToSchool(getState(), id)) await dispatch(loadRulesAccess(id));
    else dispatch(leadToFirstDevice(id));
  };
}
