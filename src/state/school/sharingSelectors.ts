import type { RootState } from '~/state/core/rootState';
import { isProfileLinkedToSchool } from '~/state/profiles/profileSelectors';
import {
  arePoliciesSettledForProfile,
  getSchoolDataSharingTime,
  getStudentPolicyError,
  getStudentPolicyForProfile,
  isProfileDelegationEnabled,
  isProfileDelegationOptedInByThisAccount,
  isSchoolProfileWithDevices,
} from './policySelectors';
import { getStudentSummaryFetchError } from './studentSummarySelectors';

/** Whether the family may manage the devices that the school gave out. */
function isManagedByFamily(state: RootState, profileId: number): boolean {
  return (
    isProfileLinkedToSchool(state, profileId) &&
    isProfileDelegationEnabled(state, profileId) &&
    isProfileDelegationOptedInByThisAccount(state, profileId)
  );
}

/** Whether the school tells parents nothing of the child. */
export function isSchoolSharingUnavailable(state: RootState, profileId: number): boolean {
  const errors = [getStudentSummaryFetchError(state), getStudentPolicyError(state, profileId)];
  const sharingTime = getSchoolDataSharingTime(state, profileId) ?? 'none';
  const sharesNothing = arePoliciesSettledForProfile(state, profileId) && sharingTime === 'none';
  return (
    errors.includes('FeatureDisabled') ||
    sharesNothing ||
    (isManagedByFamily(state, profileId) && sharingTime === 'off_school')
  );
}

function hasBothTimelines(state: RootState, profileId: number): boolean {
  const hasBoth =
    isSchoolProfileWithDevices(state, profileId) || isManagedByFamily(state, profileId);
  return hasBoth && !isSchoolSharingUnavailable(state, profileId);
}

/** Whether a child has a timeline of the family and one of the school. */
export function canChooseTimeline(state: RootState, profileId: number): boolean {
  return arePoliciesSettledForProfile(state, profileId) && hasBothTimelines(state, profileId);
}

/** Whether the school's answer may still bring that choice. The last answer tells what to expect. */
export function isTimelineChoiceAwaited(state: RootState, profileId: number): boolean {
  if (arePoliciesSettledForProfile(state, profileId)) return false;
  if (!getStudentPolicyForProfile(state, profileId)) {
    return isProfileLinkedToSchool(state, profileId);
  }
  const sharingTime = getSchoolDataSharingTime(state, profileId) ?? 'none';
  return sharingTime !== 'none' && hasBothTimelines(state, profileId);
}

/** One device, that of the school: the hours tell the two timelines apart. */
export function hasTimelinesByHours(state: RootState, profileId: number): boolean {
  return isManagedByFamily(state, profileId) && !isSchoolProfileWithDevices(state, profileId);
}
