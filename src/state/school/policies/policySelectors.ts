import { serviceNow } from '~/config/dates/serviceClock';
import type { RootState } from '~/state/core/rootState';
import { readServiceTime } from '~/state/core/serviceTime';
import type { ProfileRecord } from '~/state/profiles/profileRecord';
import {
  getProfiles,
  hasProfileDevices,
  isProfileLinkedToSchool,
} from '~/state/profiles/profileSelectors';
import { STUDENT_POLICY_ERROR, type StudentPolicyError } from './policiesSlice';
import type { RulesRefusal } from './rulesRefusal';
import type { DataSharingTime, StudentPolicyRecord } from './studentPolicyRecord';

type ProfileId = string | number | null | undefined;

export function isFetchingStudentPolicies(state: RootState): boolean {
  return state.studentPolicies.isFetching;
}

/** Whether the last answer was about this child, and no other is awaited. */
export function arePoliciesSettledForProfile(state: RootState, profileId: ProfileId): boolean {
  const { isFetching, resultProfileId } = state.studentPolicies;
  return !isFetching && resultProfileId !== undefined && resultProfileId === Number(profileId);
}

export function getStudentPolicyError(
  state: RootState,
  profileId: ProfileId,
): StudentPolicyError | undefined {
  return state.studentPolicies.studentPoliciesError[String(profileId ?? '')];
}

/** Whether the school has ended the service for parents. */
export function isSchoolSwitchedOff(state: RootState, profileId: ProfileId): boolean {
  return getStudentPolicyError(state, profileId) === STUDENT_POLICY_ERROR.FeatureDisabled;
}

export function getStudentPolicyForProfile(
  state: RootState,
  profileId: ProfileId,
): StudentPolicyRecord | undefined {
  return state.records.studentPolicies[String(profileId ?? '')];
}

/** A pause may have ended since the school has told of it. */
export function isProfileStudentPauseActive(state: RootState, profileId: ProfileId): boolean {
  const pause = getStudentPolicyForProfile(state, profileId)?.pause;
  const isOver = serviceNow() >= readServiceTime(pause?.endDatetime);
  return Boolean(pause?.active) && !isOver;
}

export function isProfileDelegationEnabled(state: RootState, profileId: ProfileId): boolean {
  return getStudentPolicyForProfile(state, profileId)?.delegation.enabled ?? false;
}

export function isProfileDelegationOptedIn(state: RootState, profileId: ProfileId): boolean {
  return getStudentPolicyForProfile(state, profileId)?.delegation.optedIn ?? false;
}

export function isProfileDelegationOptedInByThisAccount(
  state: RootState,
  profileId: ProfileId,
): boolean {
  return getStudentPolicyForProfile(state, profileId)?.delegation.optedInByThisAccount ?? false;
}

/** Another parent or guardian sets the rules of the device that the child has from school. */
export function isProfileDelegatedToOthers(state: RootState, profileId: ProfileId): boolean {
  return (
    isProfileDelegationEnabled(state, profileId) &&
    isProfileDelegationOptedIn(state, profileId) &&
    !isProfileDelegationOptedInByThisAccount(state, profileId)
  );
}

export function getSchoolDataSharingTime(
  state: RootState,
  profileId: ProfileId,
): DataSharingTime | null {
  return getStudentPolicyForProfile(state, profileId)?.school.dataSharingTime ?? null;
}

/** Nothing was heard of a school, not even that it no longer knows the child. */
export function isWithoutSchool(state: RootState, profileId: ProfileId): boolean {
  return (
    !isProfileLinkedToSchool(state, profileId) && !getStudentPolicyForProfile(state, profileId)
  );
}

/**
 * Why these parents can't set the rules of the device that a child has from school. Where the child has
 * others, a school that never lets parents do that is nothing to speak of.
 */
export function getSchoolRulesRefusal(
  state: RootState,
  profileId: ProfileId,
): RulesRefusal | undefined {
  if (!isProfileLinkedToSchool(state, profileId)) {
    return isWithoutSchool(state, profileId) ? undefined : 'unlinked';
  }
  if (isSchoolSwitchedOff(state, profileId)) return 'notAllowed';
  const hasFailed = getStudentPolicyError(state, profileId) !== undefined;
  if (hasFailed || !getStudentPolicyForProfile(state, profileId)) return undefined;
  if (!isProfileDelegationEnabled(state, profileId)) {
    return hasProfileDevices(state, profileId) ? undefined : 'notAllowed';
  }
  return isProfileDelegatedToOthers(state, profileId) ? 'otherGuardian' : undefined;
}

export function isSchoolProfileWithDevices(state: RootState, profileId: ProfileId): boolean {
  return isProfileLinkedToSchool(state, profileId) && hasProfileDevices(state, profileId);
}

export function isSchoolProfileDelegatedToThisAccount(
  state: RootState,
  profileId: ProfileId,
): boolean {
  return (
    isProfileLinkedToSchool(state, profileId) &&
    isProfileDelegationOptedInByThisAccount(state, profileId)
  );
}

/** As above, and the school still lets parents set rules for its devices. */
export function isProfileDelegatedToThisAccount(
  state: RootState,
  { id }: Pick<ProfileRecord, 'id'>,
): boolean {
  const isAllowed = getStudentPolicyForProfile(state, id)?.delegation.enabled ?? true;
  return isAllowed && isSchoolProfileDelegatedToThisAccount(state, id);
}

/** A child of whom the family sees only what the school shares. */
export function isSchoolOnlyProfile(state: RootState, profileId: ProfileId): boolean {
  return (
    isProfileLinkedToSchool(state, profileId) &&
    !hasProfileDevices(state, profileId) &&
    !isProfileDelegationOptedInByThisAccount(state, profileId)
  );
}

/** A child for whom both the school's and the family's rules matter to the parents. */
export function isCombinedProfile(state: RootState, profileId: ProfileId): boolean {
  return (
    isSchoolProfileWithDevices(state, profileId) ||
    isSchoolProfileDelegatedToThisAccount(state, profileId)
  );
}

export function hasSchoolProfileWithoutFamilyDevice(state: RootState): boolean {
  return getProfiles(state).some(
    ({ id }) => isProfileLinkedToSchool(state, id) && !hasProfileDevices(state, id),
  );
}

export function hasSchoolProfileDelegatedToThisAccount(state: RootState): boolean {
  return getProfiles(state).some(({ id }) => isSchoolProfileDelegatedToThisAccount(state, id));
}

export type DashboardKind = 'schoolOnly' | 'combined' | 'family';

/** Which of the three dashboards a child has. */
export function getDashboardKind(state: RootState, profileId: ProfileId): DashboardKind {
  if (isSchoolOnlyProfile(state, profileId)) return 'schoolOnly';
  return isCombinedProfile(state, profileId) ? 'combined' : 'family';
}

interface ProfileKindTexts {
  readonly isCombinedProfile: boolean;
  readonly isDelegatedProfile: boolean;
  readonly texts: Readonly<Record<'defaultText' | 'combinedProfileText' | 'delegatedText', string>>;
}

/** A text that depends on whose rules hold for the child. */
export function pickProfileKindText({
  isCombinedProfile: isCombined,
  isDelegatedProfile: isDelegated,
  texts,
}: ProfileKindTexts): string {
  if (!isCombined) return texts.defaultText;
  return isDelegated ? texts.delegatedText : texts.combinedProfileText;
}
