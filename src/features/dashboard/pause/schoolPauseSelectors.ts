import { minutesUntil } from '~/config/dates/days';
import { translate } from '~/config/translate';
import { formatFamilyTime, isFamilyTomorrow } from '~/shell/time/untilText';
import type { RootState } from '~/state/core/rootState';
import { canPauseSchoolDevices } from '~/state/now/pause/internetPauseSelectors';
import { STUDENT_POLICY_ERROR } from '~/state/school/policies/policiesSlice';
import {
  arePoliciesSettledForProfile,
  getStudentPolicyError,
  getStudentPolicyForProfile,
  isProfileStudentPauseActive,
} from '~/state/school/policies/policySelectors';
import {
  getProfileStudentPauseEnd,
  getSchoolPeriod,
} from '~/state/school/policies/schoolTimeSelectors';
import { USUAL_MINUTES } from './pauseEndText';

export function isSchoolPausedAroundTheClock(state: RootState, profileId: number): boolean {
  return getStudentPolicyForProfile(state, profileId)?.pause247.enabled ?? false;
}

/** The school, or the other parent whose rules hold there, lets these parents pause nothing. */
export function isSchoolPauseRefused(state: RootState, profileId: number): boolean {
  return arePoliciesSettledForProfile(state, profileId) && !canPauseSchoolDevices(state, profileId);
}

/** What looks like a refusal is none where the school could not be asked. */
export function isSchoolPauseUnknown(state: RootState, profileId: number): boolean {
  const error = getStudentPolicyError(state, profileId);
  return (
    isSchoolPauseRefused(state, profileId) && error === STUDENT_POLICY_ERROR.UnhandledServerError
  );
}

/** How long a pause can last before classes end it: not at all during them. */
export function getLongestPause(state: RootState, profileId: number): number {
  if (isSchoolPauseRefused(state, profileId)) return 0;
  const { start } = getSchoolPeriod(state, profileId);
  if (!start || isSchoolPausedAroundTheClock(state, profileId)) return Infinity;
  return Math.max(0, minutesUntil(start));
}

/** What is left of the pause that holds, or else what to propose. */
export function getProposedMinutes(state: RootState, profileId: number): number {
  const end = getProfileStudentPauseEnd(state, profileId);
  return isProfileStudentPauseActive(state, profileId) && end
    ? Math.max(0, minutesUntil(end))
    : Math.min(USUAL_MINUTES, getLongestPause(state, profileId));
}

/** "(8:00 AM-2:00 PM tomorrow)", the school hours that run or come next; "" when none are known. */
export function getSchoolHoursText(state: RootState, profileId: number): string {
  const { start, end } = getSchoolPeriod(state, profileId);
  if (!start || !end) return '';
  const hours = `${formatFamilyTime(state, start)}-${formatFamilyTime(state, end)}`;
  return isFamilyTomorrow(state, start)
    ? translate('({{hours}} tomorrow)', { hours })
    : `(${hours})`;
}
