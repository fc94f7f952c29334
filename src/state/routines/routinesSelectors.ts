import type { Table } from '~/state/core/records/recordStore';
import type { RootState } from '~/state/core/rootState';
import { createSelector } from '~/state/core/selectorTools';
import type { RoutineRecord } from './routineRecord';
import type { RoutineScheduleRecord } from './scheduleRecord';

// The store holds the routines of one child at a time: that of `getRoutinesProfileUid`.

export function getRoutinesProfileUid(state: RootState): string | null {
  return state.routines.profileUid;
}

/** How far a child's routines are, with the times of all of them. */
export function getRoutinesLoadStatus(
  { routines }: RootState,
  profileUid: string,
): 'loading' | 'success' | 'error' {
  if (routines.profileUid !== profileUid) return 'loading';
  const { routinesStatus, schedulesStatus } = routines;
  if (routinesStatus.read === 'error' || schedulesStatus.read === 'error') return 'error';
  const isThere = routinesStatus.read === 'settled' && schedulesStatus.read === 'success';
  return isThere ? 'success' : 'loading';
}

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

/** What a parent may use, paused ones included. */
export const getEnabledRoutinesList = createSelector([getRoutinesRecords], (records) =>
  Object.values(records).flatMap((routine) => (routine?.enabled ? routine : [])),
);

export const getEnabledRoutinesMap = createSelector(
  [getEnabledRoutinesList],
  (routines): Table<RoutineRecord> =>
    Object.fromEntries(routines.map((routine) => [routine.uid, routine])),
);

/** The routines that run when their time comes. */
export const getActiveRoutinesList = createSelector([getEnabledRoutinesList], (routines) =>
  routines.filter(({ paused }) => !paused),
);

/** When routines run, without switches by hand. */
export const getRoutinesSchedulesList = createSelector([getRoutineSchedulesRecords], (records) =>
  Object.values(records).flatMap((schedule) => (schedule && !schedule.overrides ? schedule : [])),
);

export const getActiveRoutinesSchedules = createSelector(
  [getActiveRoutinesList, getRoutinesSchedulesList],
  (routines, schedules) => {
    const uids = new Set(routines.map(({ uid }) => uid));
    return schedules.filter(({ routineUid }) => uids.has(routineUid));
  },
);

export function hasAnyRoutine(state: RootState): boolean {
  return Object.keys(getRoutinesRecords(state)).length > 0;
}

/** The state as it would be with this child, and its routines, on screen. */
export function withRoutines(
  state: RootState,
  profileUid: string,
  routines: Table<RoutineRecord>,
  routinesSchedules: Table<RoutineScheduleRecord> = {},
): RootState {
  return {
    ...state,
    records: { ...state.records, routines, routinesSchedules },
    routines: {
      ...state.routines,
      profileUid,
      routinesStatus: { ...state.routines.routinesStatus, read: 'settled' },
      schedulesStatus: { ...state.routines.schedulesStatus, read: 'success' },
    },
  };
}
