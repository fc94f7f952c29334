import type { Table } from '~/state/core/recordStore';
import type { RootState } from '~/state/core/rootState';
import type { RoutineRecord } from './routineRecord';
import type { RoutineScheduleRecord } from './scheduleRecord';

export function getRoutinesRecords(state: RootState): Table<RoutineRecord> {
  return state.records.routines;
}

export function getRoutineByUid(state: RootState, routineUid: string): RoutineRecord | undefined {
  return getRoutinesRecords(state)[routineUid];
}

export function getRoutineSchedulesRecords(state: RootState): Table<RoutineScheduleRecord> {
  return state.records.routinesSchedules;
}

/** Also the schedules of a switch by hand. */
export function getSchedulesOfRoutine(
  state: RootState,
  routineUid: string,
): readonly RoutineScheduleRecord[] {
  return Object.values(getRoutineSchedulesRecords(state)).flatMap((schedule) =>
    schedule?.routineUid === routineUid ? schedule : [],
  );
}
