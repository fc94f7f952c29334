import { getAccountCurrentTime } from '~/state/account/accountTimeSelectors';
import type { RootState } from '~/state/core/rootState';
import { hasActiveRoutine } from '~/state/profiles/profileRecord';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { findActiveSchedule } from '~/state/routines/schedule/weekTime';
import type { RoutineRecord } from './routineRecord';
import {
  getActiveRoutinesSchedules,
  getRoutineByUid,
  getSchedulesOfRoutine,
} from './routinesSelectors';
import type { RoutineScheduleRecord } from './scheduleRecord';

interface ActiveRoutine {
  readonly activeRoutine: RoutineRecord | null;
  readonly activeSchedule: RoutineScheduleRecord | null;
}

const NO_ROUTINE: ActiveRoutine = { activeRoutine: null, activeSchedule: null };

/** Names, among what is not saved yet, the routine to which a child is being switched. */
export function getSwitchKey(profileUid: string): string {
  return `switch ${profileUid}`;
}

function findUnsavedSwitch(state: RootState, uid: string): readonly RoutineScheduleRecord[] {
  const schedule = state.routines.unsaved[getSwitchKey(uid)];
  return schedule ? [schedule as RoutineScheduleRecord] : [];
}

/** The routine that runs for a child now, and the schedule that started it. */
export function getActiveRoutineAndSchedule(
  state: RootState,
  profileId: string | number,
): ActiveRoutine {
  const now = getAccountCurrentTime(state);
  const profile = getProfileOrEmpty(state, profileId);
  const find = (schedules: readonly RoutineScheduleRecord[]): ActiveRoutine | null => {
    const activeSchedule = findActiveSchedule(schedules, now);
    const activeRoutine = getRoutineByUid(state, activeSchedule?.routineUid ?? '');
    return activeSchedule && activeRoutine ? { activeRoutine, activeSchedule } : null;
  };
  const switched = find(findUnsavedSwitch(state, profile.uid));
  if (switched) return switched;
  if (!hasActiveRoutine(profile)) return NO_ROUTINE;
  const named = getRoutineByUid(state, profile.activeRoutine);
  if (!named) return NO_ROUTINE;
  // A routine that is switched off runs only by a switch by hand.
  const schedules = getSchedulesOfRoutine(state, profile.activeRoutine).filter(
    ({ overrides }) => overrides || !named.paused,
  );
  return (
    find(schedules) ??
    // It has just ended, or its switch was undone: the service names the next one a moment later.
    find(getActiveRoutinesSchedules(state)) ??
    NO_ROUTINE
  );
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
