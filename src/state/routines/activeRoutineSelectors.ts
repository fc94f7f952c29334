import { getAccountCurrentTime } from '~/state/account/accountTimeSelectors';
import type { RootState } from '~/state/core/rootState';
import { getProfileActiveRoutine } from '~/state/profiles/profileSelectors';
import type { RoutineRecord } from './routineRecord';
import { getRoutineByUid, getSchedulesOfRoutine } from './routinesSelectors';
import type { RoutineScheduleRecord } from './scheduleRecord';
import { findActiveSchedule } from './weekTime';

interface ActiveRoutine {
  readonly activeRoutine: RoutineRecord | null;
  readonly activeSchedule: RoutineScheduleRecord | null;
}

const NO_ROUTINE: ActiveRoutine = { activeRoutine: null, activeSchedule: null };

/** The routine that runs for a child now, and the schedule that started it. */
export function getActiveRoutineAndSchedule(
  state: RootState,
  profileId: string | number,
): ActiveRoutine {
  const uid = getProfileActiveRoutine(state, profileId);
  const activeRoutine = uid && getRoutineByUid(state, uid);
  if (!activeRoutine) return NO_ROUTINE;
  const schedules = getSchedulesOfRoutine(state, uid);
  const activeSchedule = findActiveSchedule(schedules, getAccountCurrentTime(state));
  return activeSchedule ? { activeRoutine, activeSchedule } : NO_ROUTINE;
}

/** Whether the routine locks, rather than filters what may be used. */
export function isBlockedRoutine(routine: RoutineRecord | null | undefined): boolean {
  return routine?.type === 'ROUTINE_TYPE_BLOCKED';
}

export function routineCountsTowardsDailyTimeQuota(
  routine: RoutineRecord | null | undefined,
): boolean {
  return routine?.policy.countsTowardsDailyTimeQuota ?? false;
}
