import type { RootState } from '~/state/core/rootState';
import { isProfileLinkedToSchool } from '~/state/profiles/profileSelectors';
import { STUDENT_POLICY_ERROR } from '~/state/school/policies/policiesSlice';
import {
  arePoliciesSettledForProfile,
  getSchoolDataSharingTime,
  getStudentPolicyError,
  getSchoolRulesRefusal,
  getStudentPolicyForProfile,
  isProfileDelegationEnabled,
  isProfileDelegationOptedInByThisAccount,
  isSchoolProfileWithDevices,
  isSchoolSwitchedOff,
} from '~/state/school/policies/policySelectors';
import { getStudentSummaryRefusal } from '~/state/school/summary/studentSummarySelectors';
import { STUDENT_SUMMARY_ERROR } from '~/state/school/summary/summarySlice';

/** Whether the family may manage the devices that the school gave out. */
function isManagedByFamily(state: RootState, profileId: number): boolean {
  return (
    isProfileLinkedToSchool(state, profileId) &&
    isProfileDelegationEnabled(state, profileId) &&
    isProfileDelegationOptedInByThisAccount(state, profileId)
  );
}

/** Whether the school has said that it tells parents nothing of the child. */
export function isSharingRefused(state: RootState, profileId: number): boolean {
  const sharingTime = getSchoolDataSharingTime(state, profileId);
  return (
    isSchoolSwitchedOff(state, profileId) ||
    sharingTime === 'none' ||
    (sharingTime === 'off_school' && isManagedByFamily(state, profileId))
  );
}

/** Whether there is nothing that the school tells parents of the child. */
export function isSchoolSharingUnavailable(state: RootState, profileId: number): boolean {
  const hasAnswered =
    arePoliciesSettledForProfile(state, profileId) &&
    getStudentPolicyError(state, profileId) !== STUDENT_POLICY_ERROR.UnhandledServerError;
  return (
    isSharingRefused(state, profileId) ||
    getStudentSummaryRefusal(state, profileId) === STUDENT_SUMMARY_ERROR.FeatureDisabled ||
    (hasAnswered && getSchoolDataSharingTime(state, profileId) === null)
  );
}

export type SharingRefusal = 'unlinked' | 'notShared';

/** Why parents see nothing of what the child does at school. */
export function getSchoolRefusal(state: RootState, profileId: number): SharingRefusal | undefined {
  const { Unlinked } = STUDENT_SUMMARY_ERROR;
  const isUnlinked =
    getStudentSummaryRefusal(state, profileId) === Unlinked ||
    getSchoolRulesRefusal(state, profileId) === Unlinked;
  if (isUnlinked) return Unlinked;
  return isSchoolSharingUnavailable(state, profileId) ? 'notShared' : undefined;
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
