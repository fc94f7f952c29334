import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';
import type { Table } from '~/state/core/recordStore';
import type { RoutineRecord } from './routineRecord';
import type { RoutineScheduleRecord } from './scheduleRecord';

/** "settled" follows "success" once the records are in the store. */
export type RoutineRequestStatus = 'idle' | 'loading' | 'success' | 'settled' | 'error';
type Statuses<Operation extends string> = Readonly<Record<Operation, RoutineRequestStatus>>;

export interface RoutinesState {
  /** The child whose routines the store holds. */
  readonly profileUid: string | null;
  readonly mode: 'CREATE' | 'EDIT' | null;
  readonly isOpenMenu: boolean;
  readonly editedRoutine: string | null;
  readonly tempRoutine: { readonly uid: string | null; readonly creationMode: string | null };
  readonly machineAction: { readonly type: string | null; readonly params: unknown };
  readonly routinesStatus: Statuses<'read' | 'create'>;
  readonly routineDetailsStatus: Statuses<'read' | 'create' | 'delete' | 'update'>;
  readonly schedulesStatus: Statuses<'read' | 'create'>;
  readonly scheduleDetailsStatus: Statuses<'update' | 'delete'>;
}

/** How far one kind of request is, for each operation of that kind. */
function statusAction<Operation extends string>(name: string) {
  return createAction(name, (type: Operation, status: RoutineRequestStatus) => ({
    payload: { type, status },
  }));
}

export const setRoutinesStatus =
  statusAction<keyof RoutinesState['routinesStatus']>('ROUTINES_STATUS');
export const setRoutineDetailsStatus =
  statusAction<keyof RoutinesState['routineDetailsStatus']>('ROUTINE_DETAILS_STATUS');
export const setRoutineSchedulesStatus = statusAction<keyof RoutinesState['schedulesStatus']>(
  'ROUTINE_SCHEDULES_STATUS',
);
export const setRoutineScheduleDetailsStatus = statusAction<
  keyof RoutinesState['scheduleDetailsStatus']
>('ROUTINE_SCHEDULE_DETAILS_STATUS');

/** All routines of a child; those that it had and has no longer are gone. */
export const receiveRoutines = createAction(
  'ROUTINES_RECEIVE',
  (routines: Table<RoutineRecord>) => ({
    payload: { records: { routines } },
  }),
);
/** From here on, the routines in the store are this child's. */
export const claimRoutines = createAction<{ readonly profileUid: string }>('ROUTINES_CLAIM');
export const receiveRoutineDetails = createAction(
  'ROUTINE_DETAILS_RECEIVE',
  (routine: RoutineRecord) => ({
    payload: { records: { routines: { [routine.uid ?? '']: routine } } },
  }),
);
export const receiveRoutineSchedules = createAction(
  'ROUTINE_SCHEDULES_RECEIVE',
  (routinesSchedules: Table<RoutineScheduleRecord>) => ({
    payload: { records: { routinesSchedules } },
  }),
);

const defaultState: RoutinesState = {
  profileUid: null,
  mode: null,
  isOpenMenu: false,
  editedRoutine: null,
  tempRoutine: { uid: null, creationMode: null },
  machineAction: { type: null, params: null },
  routinesStatus: { read: 'idle', create: 'idle' },
  routineDetailsStatus: { read: 'idle', create: 'idle', delete: 'idle', update: 'idle' },
  schedulesStatus: { read: 'idle', create: 'idle' },
  scheduleDetailsStatus: { update: 'idle', delete: 'idle' },
};

type StatusField =
  | 'routinesStatus'
  | 'routineDetailsStatus'
  | 'schedulesStatus'
  | 'scheduleDetailsStatus';

function keepStatusIn(field: StatusField) {
  return (
    state: RoutinesState,
    { payload: { type, status } }: { payload: { type: string; status: RoutineRequestStatus } },
  ): RoutinesState => ({ ...state, [field]: { ...state[field], [type]: status } });
}

export const routinesReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(claimRoutines, (_state, { payload: { profileUid } }) => ({
      ...defaultState,
      profileUid,
    }))
    .addCase(receiveRoutines, (state) => ({
      ...state,
      routinesStatus: { ...state.routinesStatus, read: 'settled' },
    }))
    .addCase(setRoutinesStatus, keepStatusIn('routinesStatus'))
    .addCase(setRoutineDetailsStatus, keepStatusIn('routineDetailsStatus'))
    .addCase(setRoutineSchedulesStatus, keepStatusIn('schedulesStatus'))
    .addCase(setRoutineScheduleDetailsStatus, keepStatusIn('scheduleDetailsStatus'));
});
