import { isSameOrAfter } from '~/config/dates/days';
import { type DateValue, nowDateTime, nowInTimezone } from '~/config/dates/zones';
import { getAccountTimezone } from '~/state/account/accountSelectors';
import type { RootState } from '~/state/core/rootState';
import { hasProfileDevices, isProfileLinkedToSchool } from '~/state/profiles/profileSelectors';
import {
  getStudentPolicyForProfile,
  isProfileStudentPauseActive,
  isSchoolOnlyProfile,
} from '~/state/school/policySelectors';
import { getProfileStudentPauseEnd } from '~/state/school/schoolTimeSelectors';
import { getCalendarRestrictionPauseEnd, isWithinCalendarRestrictionPause } from './pauseSelectors';

type ProfileId = string | number;

/** Whose pause holds for a child: the school's, or the family's with or without a school beside. */
export type PauseKind = 'school' | 'non_delegated' | 'family';

export function getPauseKind(state: RootState, profileId: ProfileId): PauseKind {
  if (isSchoolOnlyProfile(state, profileId)) return 'school';
  return isProfileLinkedToSchool(state, profileId) ? 'non_delegated' : 'family';
}

function isFamilyPauseRunning(state: RootState, profileId: ProfileId): boolean {
  const now = nowInTimezone(getAccountTimezone(state));
  return isWithinCalendarRestrictionPause(state, now, profileId);
}

function isSchoolPauseRunning(state: RootState, profileId: ProfileId): boolean {
  const end = getProfileStudentPauseEnd(state, profileId);
  const isOver = end !== undefined && isSameOrAfter(nowDateTime(), end, 'milliseconds');
  return isProfileStudentPauseActive(state, profileId) && !isOver;
}

/** A child with nothing but the school's device is also paused while only the school's side is. */
function isSchoolPauseMeant(state: RootState, profileId: ProfileId): boolean {
  if (getPauseKind(state, profileId) === 'school') return true;
  return !hasProfileDevices(state, profileId) && !isFamilyPauseRunning(state, profileId);
}

/** Of the pause that holds, or of one that is over and was not loaded again since. */
export function getInternetPauseEnd(state: RootState, profileId: ProfileId): DateValue | undefined {
  return isSchoolPauseMeant(state, profileId)
    ? getProfileStudentPauseEnd(state, profileId)
    : getCalendarRestrictionPauseEnd(state, profileId);
}

export function isProfileInternetPaused(state: RootState, profileId: ProfileId): boolean {
  return isSchoolPauseMeant(state, profileId)
    ? isSchoolPauseRunning(state, profileId)
    : isFamilyPauseRunning(state, profileId);
}

/** Whether the child's pause is being taken back. */
export function isPauseDeleting(state: RootState, profileId: ProfileId): boolean {
  return state.calendarRestrictionPause.deletingByProfileId[profileId] ?? false;
}

/** Whether what the parents pause is also paused on the school's device. */
export function canPauseSchoolDevices(state: RootState, profileId: ProfileId): boolean {
  const policy = getStudentPolicyForProfile(state, profileId);
  if (!policy?.pause.enabled || !isProfileLinkedToSchool(state, profileId)) return false;
  const { enabled, optedIn, optedInByThisAccount } = policy.delegation;
  return !enabled || !optedIn || optedInByThisAccount;
}
