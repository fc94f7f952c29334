import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';
import type { Table } from '~/state/core/records/recordStore';
import type { RoutineRecord } from './routineRecord';
import type { RoutineScheduleRecord } from './scheduleRecord';

/** "settled" follows "success" once the records are in the store. */
export type RoutineRequestStatus = 'idle' | 'loading' | 'success' | 'settled' | 'error';
type Statuses<Operation extends string> = Readonly<Record<Operation, RoutineRequestStatus>>;

export type RoutineEditorMode = 'CREATE' | 'EDIT';
type RoutineCreationMode = 'preset' | 'custom';

/** A routine that is being created. By its uid, what a parent does there is told as one. */
export interface TempRoutine {
  readonly uid: string | null;
  readonly creationMode: RoutineCreationMode | null;
}

type Unsaved = RoutineRecord | RoutineScheduleRecord;

export interface RoutinesState {
  /** The child whose routines the store holds. */
  readonly profileUid: string | null;
  readonly mode: RoutineEditorMode | null;
  /** Whether the editor is open. */
  readonly isOpenMenu: boolean;
  readonly editedRoutine: string | null;
  readonly tempRoutine: TempRoutine;
  readonly routinesStatus: Statuses<'read' | 'create'>;
  readonly routineDetailsStatus: Statuses<'read' | 'create' | 'delete' | 'update'>;
  readonly schedulesStatus: Statuses<'read' | 'create'>;
  readonly scheduleDetailsStatus: Statuses<'update' | 'delete'>;
  /** Routines and schedules whose changes are on their way, also when another child has come. */
  readonly unsaved: Readonly<Record<string, Unsaved>>;
  /** What was deleted; an answer from before must not bring it back. */
  readonly deleted: readonly string[];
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

/** What is shown of a routine or schedule until the service has confirmed it; then nothing. */
export const keepUnsaved = createAction(
  'ROUTINES_KEEP_UNSAVED',
  (uid: string, record: Unsaved | null) => ({ payload: { uid, record } }),
);
/** Marks routines and schedules as deleted, or as there after all. */
export const markDeleted = createAction(
  'ROUTINES_MARK_DELETED',
  (uids: readonly string[], isDeleted = true) => ({ payload: { uids, isDeleted } }),
);

export const setRoutinesMenuOpen = createAction<boolean>('ROUTINES_SET_IS_OPEN_MENU');
export const editRoutine = createAction('ROUTINES_EDIT', (routineUid: string) => ({
  payload: { routineUid },
}));
export const newRoutine = createAction('ROUTINES_NEW');
export const finishRoutine = createAction('ROUTINES_FINISH');
export const setTempRoutineUid = createAction(
  'ROUTINES_SET_TEMP_ROUTINE_UID',
  (uid: string | null) => ({ payload: { uid } }),
);
export const setTempRoutineCreationMode = createAction(
  'ROUTINES_SET_TEMP_ROUTINE_CREATION_MODE',
  (creationMode: RoutineCreationMode | null) => ({ payload: { creationMode } }),
);

const CLOSED_EDITOR = { mode: null, isOpenMenu: false, editedRoutine: null } as const;

const defaultState: RoutinesState = {
  profileUid: null,
  ...CLOSED_EDITOR,
  tempRoutine: { uid: null, creationMode: null },
  routinesStatus: { read: 'idle', create: 'idle' },
  routineDetailsStatus: { read: 'idle', create: 'idle', delete: 'idle', update: 'idle' },
  schedulesStatus: { read: 'idle', create: 'idle' },
  scheduleDetailsStatus: { update: 'idle', delete: 'idle' },
  unsaved: {},
  deleted: [],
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

function keepTempRoutine(
  state: RoutinesState,
  { payload }: { payload: Partial<TempRoutine> },
): RoutinesState {
  return { ...state, tempRoutine: { ...state.tempRoutine, ...payload } };
}

export const routinesReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(claimRoutines, ({ unsaved, deleted }, { payload: { profileUid } }) => ({
      ...defaultState,
      unsaved,
      deleted,
      profileUid,
    }))
    .addCase(setRoutinesMenuOpen, (state, { payload: isOpenMenu }) =>
      isOpenMenu ? { ...state, isOpenMenu } : { ...state, ...CLOSED_EDITOR },
    )
    .addCase(editRoutine, (state, { payload: { routineUid } }) => ({
      ...state,
      mode: 'EDIT',
      isOpenMenu: true,
      editedRoutine: routineUid,
    }))
    .addCase(newRoutine, (state) => ({
      ...state,
      mode: 'CREATE',
      isOpenMenu: true,
      editedRoutine: null,
    }))
    .addCase(finishRoutine, (state) => ({ ...state, ...CLOSED_EDITOR }))
    .addCase(setTempRoutineUid, keepTempRoutine)
    .addCase(setTempRoutineCreationMode, keepTempRoutine)
    .addCase(keepUnsaved, (state, { payload: { uid, record } }) => {
      const { [uid]: _saved, ...others } = state.unsaved;
      return { ...state, unsaved: record ? { ...others, [uid]: record } : others };
    })
    .addCase(markDeleted, (state, { payload: { uids, isDeleted } }) => ({
      ...state,
      deleted: [...state.deleted.filter((uid) => !uids.includes(uid)), ...(isDeleted ? uids : [])],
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
