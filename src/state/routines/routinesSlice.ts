import { createReducer } from '@reduxjs/toolkit';

/** "settled" follows "success" once the records are in the store. */
export type RoutineRequestStatus = 'idle' | 'loading' | 'success' | 'settled' | 'error';
type Statuses<Operation extends string> = Readonly<Record<Operation, RoutineRequestStatus>>;

export interface RoutinesState {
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

const defaultState: RoutinesState = {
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

export const routinesReducer = createReducer(defaultState, () => undefined);
