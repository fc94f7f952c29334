import type { RootState } from '~/state/core/rootState';
import { createSelector } from '~/state/core/selectorTools';
import { getLocationPathname } from '~/state/navigation/routingSelectors';
import type { RoutineRecord } from '~/state/routines/routineRecord';
import { getRoutinesRecords, getRoutinesSchedulesList } from '~/state/routines/routinesSelectors';
import type { RoutinesState, TempRoutine } from '~/state/routines/routinesSlice';
import type { RoutineScheduleRecord } from '~/state/routines/scheduleRecord';

export function isRoutinesMenuOpen(state: RootState): boolean {
  return state.routines.isOpenMenu;
}

export function getRoutinesMode(state: RootState): RoutinesState['mode'] {
  return state.routines.mode;
}

export function getEditedRoutineUid(state: RootState): string | null {
  return state.routines.editedRoutine;
}

export function getTempRoutine(state: RootState): TempRoutine {
  return state.routines.tempRoutine;
}

export function getRoutinesStatus(state: RootState): RoutinesState['routinesStatus'] {
  return state.routines.routinesStatus;
}

export function getRoutineDetailsStatus(state: RootState): RoutinesState['routineDetailsStatus'] {
  return state.routines.routineDetailsStatus;
}

export function getSchedulesStatus(state: RootState): RoutinesState['schedulesStatus'] {
  return state.routines.schedulesStatus;
}

export function getScheduleDetailsStatus(state: RootState): RoutinesState['scheduleDetailsStatus'] {
  return state.routines.scheduleDetailsStatus;
}

/** When a routine runs, without switches by hand. */
export const getRoutineSchedules = createSelector(
  [getRoutinesSchedulesList, (_state: RootState, routineUid: string) => routineUid],
  (schedules, uid) => schedules.filter(({ routineUid }) => routineUid === uid),
);

export function findRoutineSchedule(
  state: RootState,
  routineUid: string,
  scheduleUid: string,
): RoutineScheduleRecord | undefined {
  return getRoutineSchedules(state, routineUid).find(({ uid }) => uid === scheduleUid);
}

export function findRoutineByName(state: RootState, name: string): RoutineRecord | undefined {
  return Object.values(getRoutinesRecords(state)).find((routine) => routine?.name === name);
}

/** Whether the address names a routine to edit. */
export function isRoutineEditRoute(state: RootState): boolean {
  return getLocationPathname(state).includes('/routines/edit/');
}
