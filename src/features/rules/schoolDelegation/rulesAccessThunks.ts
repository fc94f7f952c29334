import {
  hasMasterAccount,
  isAdditionalParentDelegationRulesModalDismissed,
  isDelegationRulesModalDismissed,
} from '~/state/account/accountSelectors';
import { reportError } from '~/platform/report';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { goTo } from '~/state/navigation/navigate';
import { getAddDevicePath } from '~/state/navigation/openers/profiles';
import { openDelegationEnabled } from '~/state/navigation/openers/school';
import { getLocationPathname } from '~/state/navigation/routingSelectors';
import { hasProfileDevices, isProfileLinkedToSchool } from '~/state/profiles/profileSelectors';
import { toggleProfileDelegation } from '~/state/school/policies/delegationThunks';
import { fetchStudentPolicies } from '~/state/school/policies/policiesThunks';
import {
  arePoliciesSettledForProfile,
  isProfileDelegatedToThisAccount,
  isCombinedProfile,
} from '~/state/school/policies/policySelectors';
import { getDelegationFacts, hasPoliciesFailed } from './delegationFacts';

/** A parent who has gone on while the child's data loaded is not called back. */
function isOnRulesOf(state: RootState, profileId: string): boolean {
  return `${getLocationPathname(state)}/`.startsWith(`/profiles/${profileId}/rules/`);
}

/** Stands in for the rules of a child who has only a school's device, whose rules the school keeps. */
function getAddDevicePage(profileId: string): string {
  return `/profiles/${profileId}/rules/add-device-school-flyover`;
}

function hasRules(state: RootState, profileId: string): boolean {
  return isCombinedProfile(state, profileId) || getDelegationFacts(state, profileId).canDelegate;
}

/** Asks the school only where the child's own data has not brought its answer. */
function settlePolicies(profileId: string): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    if (arePoliciesSettledForProfile(getState(), profileId)) return;
    // A refusal fails as well. What came of it is in the store.
    await dispatch(fetchStudentPolicies(profileId)).catch(() => undefined);
  };
}

/** Without a school, rules need a device of the family. */
function leadToFirstDevice(profileId: string): AppThunk {
  return (dispatch, getState) => {
    if (hasProfileDevices(getState(), profileId) || !isOnRulesOf(getState(), profileId)) return;
    dispatch(goTo(getAddDevicePath(profileId), true));
  };
}

/**
 * Leads away from rules that the school keeps. As one that has trouble, or has changed its mind, says
 * the same, it is asked once more before, unless it has only just answered.
 */
export function loadRulesAccess(profileId: string, isFresh = false): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    if (!isProfileLinkedToSchool(getState(), profileId)) return;
    // A change that is on its way already holds here, and the school would not know of it yet.
    if (hasRules(getState(), profileId)) return;
    await dispatch(settlePolicies(profileId));
    if (hasRules(getState(), profileId)) return;
    if (!isFresh || hasPoliciesFailed(getState(), profileId)) {
      await dispatch(fetchStudentPolicies(profileId, true)).catch(() => undefined);
    }
    const state = getState();
    if (!isProfileLinkedToSchool(state, profileId)) {
      dispatch(leadToFirstDevice(profileId));
      return;
    }
    if (hasRules(state, profileId) || !isOnRulesOf(state, profileId)) return;
    if (hasPoliciesFailed(state, profileId)) throw new Error('The school does not answer');
    dispatch(goTo(getAddDevicePage(profileId), true));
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
    await dispatch(settlePolicies(profileId));
    const state = getState();
    const hasFailed = hasPoliciesFailed(state, profileId);
    const isAway = getLocationPathname(state) === getAddDevicePage(profileId);
    if (isAway && (hasFailed || hasRules(state, profileId))) {
      dispatch(goTo(`/profiles/${profileId}/rules`, true));
    }
    if (hasFailed) return;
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
    const id = String(profileId);
    if (isProfileLinkedToSchool(getState(), id)) {
      await dispatch(loadRulesAccess(id, true)).catch(reportError);
    } else {
      dispatch(leadToFirstDevice(id));
    }
  };
}
