import type { AppThunk, RootState } from '~/state/core/rootState';
import { goTo } from '~/state/navigation/navigate';
import { getCurrentLocation, getPathnameWithoutModal } from '~/state/navigation/routingSelectors';
import { hasProfileDevices, isProfileLinkedToSchool } from '~/state/profiles/profileSelectors';
import { fetchStudentPolicies } from '~/state/school/policies/policiesThunks';
import {
  arePoliciesSettledForProfile,
  isProfileDelegationEnabled,
  isProfileDelegationOptedIn,
  isProfileDelegationOptedInByThisAccount,
} from '~/state/school/policies/policySelectors';

/** A notice that has opened over the page meanwhile stays, over the one that takes its place. */
function replacePage(path: string): AppThunk {
  return (dispatch, getState) => {
    const { pathname, query } = getCurrentLocation(getState());
    const modal = /\/modal\/[^/]+$/.exec(pathname)?.[0];
    dispatch(goTo(modal ? { pathname: `${path}${modal}`, query } : path, true));
  };
}

/**
 * Replaces a rule's page with its flyover for a child whose parents set the rules of the school's
 * devices, as long as it has none of the family's. True when it did; a school that doesn't answer, or
 * has switched the feature off, leaves the parent where they are.
 */
export function redirectToAddDeviceFlyover(
  profileId: string,
  path: string,
): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    if (!isProfileLinkedToSchool(getState(), profileId)) return false;
    const page = getPathnameWithoutModal(getState());
    if (!arePoliciesSettledForProfile(getState(), profileId)) {
      try {
        await dispatch(fetchStudentPolicies(profileId));
      } catch {
        return false;
      }
    }
    const state = getState();
    const needsDevice =
      isProfileDelegationEnabled(state, profileId) &&
      isProfileDelegationOptedIn(state, profileId) &&
      isProfileDelegationOptedInByThisAccount(state, profileId) &&
      !hasProfileDevices(state, profileId);
    // A parent who has gone on meanwhile is not called back.
    if (!needsDevice || getPathnameWithoutModal(state) !== page) return false;
    dispatch(replacePage(path));
    return true;
  };
}

interface DeviceNeed {
  /** Where the parent is about to arrive. */
  readonly page: string;
  /** Explains what to connect. */
  readonly path: string;
  readonly hasDevice: (state: RootState, profileId: string) => boolean;
}

/** Leads away from a rule that no device of the child could keep. True when the parent stays on its page. */
export function requireDevice(
  profileId: string,
  { page, path, hasDevice }: DeviceNeed,
): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    if (await dispatch(redirectToAddDeviceFlyover(profileId, `${page}/addDeviceFlyover`))) {
      return false;
    }
    // The parent may have gone on meanwhile.
    if (getPathnameWithoutModal(getState()) !== page) return false;
    if (hasDevice(getState(), profileId)) return true;
    dispatch(replacePage(path));
    return false;
  };
}
