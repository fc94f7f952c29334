/*
 * Turns the school's datetimes, kept as text, into date values in the account's timezone. One set
 * of selectors reads the records of the student on screen, the other takes a profile id and reads
 * that child's policy. Both go through readTime, so a missing text gives undefined either way.
 */
import { isBefore } from '~/config/dates/days';
import { type DateValue, toTimezone } from '~/config/dates/zones';
import { getAccountTimezone } from '~/state/account/accountSelectors';
import type { RootState } from '~/state/core/rootState';
import { createSelector } from '~/state/core/selectorTools';
import { getStudentPolicyForProfile } from './policySelectors';
import { getStudentPause } from './schoolSelectors';
import type { SchoolTimesRecord, StudentPolicyRecord } from './studentPolicyRecord';

type ProfileId = string | number | null | undefined;
type Period = { readonly start: DateValue | undefined; readonly end: DateValue | undefined };

/** As the family's clocks show it. */
function readTime(text: string | null | undefined, timezone: string): DateValue | undefined {
  // Null, undefined and the empty string don't reach toTimezone.
  return text ? toTimezone(text, { timezone }) : undefined;
}

/**
 * The field name is fixed when the selector is made, so the four selectors below differ in nothing
 * else.
 */
function schoolTime(field: keyof SchoolTimesRecord) {
  return createSelector(
    [({ records }: RootState) => records.schoolTimes?.[field], getAccountTimezone],
    readTime,
  );
}

export const getSchoolCurrentPeriodStart = schoolTime('currentStartDatetime');
export const getSchoolCurrentPeriodEnd = schoolTime('currentEndDatetime');
export const getSchoolNextPeriodStart = schoolTime('nextStartDatetime');
export const getSchoolNextPeriodEnd = schoolTime('nextEndDatetime');

/** The period that runs, or else the next one. */
export function getSchoolPeriod(state: RootState): Period {
  const end = getSchoolCurrentPeriodEnd(state);
  // Start and end are taken from the same period. Without a current end, or once it has passed,
  // both come from the next one, even if a current start is still in the records.
  return !end || isBefore(end)
    ? { start: getSchoolNextPeriodStart(state), end: getSchoolNextPeriodEnd(state) }
    : { start: getSchoolCurrentPeriodStart(state), end };
}

export const getStudentPauseEnd = createSelector(
  [(state) => getStudentPause(state)?.endDatetime, getAccountTimezone],
  readTime,
);

/**
 * The policy carries a timezone of its own, but the account's is used here, so that times agree
 * with those of the student on screen.
 */
function profileTime(read: (policy: StudentPolicyRecord) => string | null) {
  return (state: RootState, profileId: ProfileId): DateValue | undefined => {
    const policy = getStudentPolicyForProfile(state, profileId);
    // A profile without a policy gives undefined before read is called, which would otherwise
    // destructure nothing and throw.
    return policy && readTime(read(policy), getAccountTimezone(state));
  };
}

export const getProfileSchoolPeriodStart = profileTime(
  ({ schoolTimes }) => schoolTimes.currentStartDatetime,
);
export const getProfileSchoolPeriodEnd = profileTime(
  ({ schoolTimes }) => schoolTimes.currentEndDatetime,
);
export const getProfileStudentPauseEnd = profileTime(({ pause }) => pause.endDatetime);
