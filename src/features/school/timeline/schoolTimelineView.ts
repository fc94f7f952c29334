import type { RootState } from '~/state/core/rootState';
import { getProfileOrEmpty, hasProfileDevices } from '~/state/profiles/profileSelectors';
import {
  arePoliciesSettledForProfile,
  isProfileDelegatedToThisAccount,
  isSchoolOnlyProfile,
} from '~/state/school/policies/policySelectors';
import { isSharingRefused } from '~/state/school/sharingSelectors';

function hasOnlySchoolDevice(state: RootState, profileId: number): boolean {
  if (isSchoolOnlyProfile(state, profileId)) return true;
  const profile = getProfileOrEmpty(state, profileId);
  return isProfileDelegatedToThisAccount(state, profile) && !hasProfileDevices(state, profileId);
}

/**
 * What the page of a child's school activity is for. Where the school did not say what it shares, the
 * events themselves will tell.
 */
export function getSchoolTimelineView(
  state: RootState,
  profileId: number,
): 'awaited' | 'addDevice' | 'events' {
  if (!hasOnlySchoolDevice(state, profileId)) return 'events';
  if (isSharingRefused(state, profileId)) return 'addDevice';
  return arePoliciesSettledForProfile(state, profileId) ? 'events' : 'awaited';
}
