import type { DateValue } from '~/config/dates/zones';
import { translate } from '~/config/translate';
import type { RootState } from '~/state/core/rootState';
import { getProfileDevices } from '~/state/devices/deviceSelectors';
import {
  isProfilePausedNow,
  isInSchoolHours,
  isStudentPausedNow,
} from '~/state/devices/timeRulesNowSelectors';
import { hasProfileDevices, isProfileLinkedToSchool } from '~/state/profiles/profileSelectors';
import {
  getStudentPolicyForProfile,
  isProfileDelegatedToOthers,
  isProfileStudentPauseActive,
  isSchoolOnlyProfile,
} from '~/state/school/policies/policySelectors';
import { getProfileStudentPauseEnd } from '~/state/school/policies/schoolTimeSelectors';
import { getCalendarRestrictionPauseEnd } from './pauseSelectors';

type ProfileId = string | number;

/** Whose pause holds for a child: the school's, or the family's with or without a school beside. */
type PauseKind = 'school' | 'non_delegated' | 'family';

export function getPauseKind(state: RootState, profileId: ProfileId): PauseKind {
  if (isSchoolOnlyProfile(state, profileId)) return 'school';
  return isProfileLinkedToSchool(state, profileId) ? 'non_delegated' : 'family';
}

/** School hours go before a pause of the school's device, but for one that holds around the clock. */
function isSchoolDevicePaused(state: RootState, profileId: ProfileId): boolean {
  const isAroundTheClock = getStudentPolicyForProfile(state, profileId)?.pause247.enabled;
  const isRunning = isProfileStudentPauseActive(state, profileId);
  return isStudentPausedNow(isRunning, isInSchoolHours(state, profileId), isAroundTheClock);
}

/** On whose devices a pause holds. */
export interface PausedSides {
  readonly family: boolean;
  readonly school: boolean;
}

/** As far as these parents can take it back. */
export function getPausedSides(state: RootState, profileId: ProfileId): PausedSides {
  if (getPauseKind(state, profileId) === 'school') {
    return { family: false, school: isProfileStudentPauseActive(state, profileId) };
  }
  return {
    family: isProfilePausedNow(state, profileId),
    school: canPauseSchoolDevices(state, profileId) && isSchoolDevicePaused(state, profileId),
  };
}

export function isProfileInternetPaused(state: RootState, profileId: ProfileId): boolean {
  const { family, school } = getPausedSides(state, profileId);
  return family || school;
}

/** Two pauses end with the first on different devices, and with the last on the school's alone. */
export function getInternetPauseEnd(state: RootState, profileId: ProfileId): DateValue | undefined {
  const { family, school } = getPausedSides(state, profileId);
  const familyEnd = family ? getCalendarRestrictionPauseEnd(state, profileId) : undefined;
  const schoolEnd = school ? getProfileStudentPauseEnd(state, profileId) : undefined;
  if (!familyEnd || !schoolEnd) return familyEnd ?? schoolEnd;
  const [first, last] = schoolEnd < familyEnd ? [schoolEnd, familyEnd] : [familyEnd, schoolEnd];
  return hasProfileDevices(state, profileId) ? first : last;
}

/** The names of a child's devices where a pause holds on some and leaves others out; else none. */
export function getDevicesOfPartialPause(state: RootState, profileId: ProfileId) {
  const { family, school } = getPausedSides(state, profileId);
  const own = getProfileDevices(state, profileId).map(({ name }) => name);
  const ofSchool = [translate('School device')];
  const hasBothSides = isProfileLinkedToSchool(state, profileId) && own.length > 0;
  if (!hasBothSides || family === school) return { paused: [], others: [] };
  return family ? { paused: own, others: ofSchool } : { paused: ofSchool, others: own };
}

/** Whether a pause of the child was asked for that the service has not yet confirmed. */
export function isPauseCreating(state: RootState, profileId: ProfileId): boolean {
  return state.calendarRestrictionPause.creatingByProfileId[profileId] ?? false;
}

/** Whether the child's pause is being taken back. */
export function isPauseDeleting(state: RootState, profileId: ProfileId): boolean {
  return state.calendarRestrictionPause.deletingByProfileId[profileId] ?? false;
}

/** Whether what the parents pause is also paused on the school's device. */
export function canPauseSchoolDevices(state: RootState, profileId: ProfileId): boolean {
  return (
    isProfileLinkedToSchool(state, profileId) &&
    Boolean(getStudentPolicyForProfile(state, profileId)?.pause.enabled) &&
    !isProfileDelegatedToOthers(state, profileId)
  );
}
