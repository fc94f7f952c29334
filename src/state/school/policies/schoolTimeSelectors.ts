/*
 * Turns the school times stored for a child, which are ISO strings or null, into date values in
 * the account's timezone. The selectors made by profileTime look up the policy of a given profile,
 * while getStudentPauseEnd reads the pause that getStudentPause finds in the state without a
 * profile id. A missing policy and a missing time both come out as undefined.
 */
import { isBefore } from '~/config/dates/days';
import { type DateValue, toTimezone } from '~/config/dates/zones';
import { getAccountTimezone } from '~/state/account/accountSelectors';
import type { RootState } from '~/state/core/rootState';
import { createSelector } from '~/state/core/selectorTools';
import { getStudentPause } from '~/state/school/schoolSelectors';
import { getStudentPolicyForProfile } from './policySelectors';
import type { StudentPolicyRecord } from './studentPolicyRecord';

type ProfileId = string | number | null | undefined;
type Period = { readonly start: DateValue | undefined; readonly end: DateValue | undefined };

/** As the family's clocks show it. */
function readTime(text: string | null | undefined, timezone: string): DateValue | undefined {
  return text ? toTimezone(text, { timezone }) : undefined;
}

export const getStudentPauseEnd = createSelector(
  [(state) => getStudentPause(state)?.endDatetime, getAccountTimezone],
  readTime,
);

/**
 * Builds a selector from a function that picks one string out of a policy. The result isn't
 * memoized: each call converts the string again.
 */
function profileTime(read: (policy: StudentPolicyRecord) => string | null) {
  return (state: RootState, profileId: ProfileId): DateValue | undefined => {
    const policy = getStudentPolicyForProfile(state, profileId);
    return policy && readTime(read(policy), getAccountTimezone(state));
  };
}

export const getProfileSchoolPeriodStart = profileTime(
  ({ schoolTimes }) => schoolTimes.currentStartDatetime,
);
export const getProfileSchoolPeriodEnd = profileTime(
  ({ schoolTimes }) => schoolTimes.currentEndDatetime,
);
const getNextPeriodStart = profileTime(({ schoolTimes }) => schoolTimes.nextStartDatetime);
const getNextPeriodEnd = profileTime(({ schoolTimes }) => schoolTimes.nextEndDatetime);

/** The period that runs, or else the next one. */
export function getSchoolPeriod(state: RootState, profileId: ProfileId): Period {
  // With an end of 13:00Z, the running period is returned at 12:59Z and the next one at 13:01Z.
  // Without a known end the next period is taken too, even if a current start is known.
  const end = getProfileSchoolPeriodEnd(state, profileId);
  return !end || isBefore(end)
    ? { start: getNextPeriodStart(state, profileId), end: getNextPeriodEnd(state, profileId) }
    : { start: getProfileSchoolPeriodStart(state, profileId), end };
}

export const getProfileStudentPauseEnd = profileTime(({ pause }) => pause.endDatetime);
