import { atMinuteOfWeek } from '~/config/dates/weekTime';
import { type DateValue, toTimezone } from '~/config/dates/zones';
import { getAccountCurrentTime } from '~/state/account/accountTimeSelectors';
import type { RootState } from '~/state/core/rootState';
import { findRestrictionChange } from '~/state/devices/timeRulesNowSelectors';
import { getInternetPauseEnd } from '~/state/now/pause/internetPauseSelectors';
import { getActiveRoutineAndSchedule } from '~/state/routines/activeRoutineSelectors';
import { getRoutineSchedulesRecords } from '~/state/routines/routinesSelectors';
import { getActiveScheduleEnd } from '~/state/routines/schedule/weekTime';
import { getNextScheduleInterval } from '~/state/routines/schedule/whatsNext';
import { getStudentPolicyForProfile } from '~/state/school/policies/policySelectors';

type ProfileId = string | number;

/** The service takes a moment to go on to the next routine, the next day or the school's hours. */
const SERVICE_DELAY_MS = 10_000;

function findNextRoutineStart(state: RootState, now: DateValue): DateValue | undefined {
  const schedules = Object.values(getRoutineSchedulesRecords(state)).flatMap((one) => one ?? []);
  const next = getNextScheduleInterval(now, schedules);
  return next && atMinuteOfWeek(next.start, now);
}

function findSchoolTimes(state: RootState, profileId: ProfileId): DateValue[] {
  const times = Object.values(getStudentPolicyForProfile(state, profileId)?.schoolTimes ?? {});
  return times.flatMap((time) => (typeof time === 'string' ? toTimezone(time) : []));
}

/** When what the card of a child says may end, in milliseconds since 1970. */
export function findRefreshTime(state: RootState, profileId: ProfileId, isPaused: boolean): number {
  const now = getAccountCurrentTime(state);
  const { activeSchedule } = getActiveRoutineAndSchedule(state, profileId);
  const pauseEnd = isPaused ? getInternetPauseEnd(state, profileId) : undefined;
  const changes = [
    activeSchedule && getActiveScheduleEnd(activeSchedule, now),
    findNextRoutineStart(state, now),
    ...findSchoolTimes(state, profileId),
    findRestrictionChange(state, profileId),
    now.plus({ days: 1 }).startOf('day'),
  ].flatMap((time) => (time && time > now ? time.toMillis() + SERVICE_DELAY_MS : []));
  return Math.min(pauseEnd?.toMillis() ?? Infinity, ...changes);
}
