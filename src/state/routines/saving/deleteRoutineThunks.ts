import { api } from '~/api/client';
import type { AppThunk } from '~/state/core/rootState';
import { showApiErrorToast } from '~/state/navigation/toasts/apiErrorToastThunks';
import type { RoutineRecord } from '~/state/routines/routineRecord';
import {
  getRoutineByUid,
  getRoutineSchedulesRecords,
  getSchedulesOfRoutine,
} from '~/state/routines/routinesSelectors';
import {
  markDeleted,
  receiveRoutineDetails,
  receiveRoutineSchedules,
  setRoutineDetailsStatus,
  setRoutineScheduleDetailsStatus,
} from '~/state/routines/routinesSlice';
import { readRoutinesAgain } from '~/state/routines/routinesThunks';
import type { RoutineScheduleRecord } from '~/state/routines/scheduleRecord';
import { isGone, takeOffScreen } from './goneRoutineThunks';
import { changeRoutines, type RoutineTarget } from './routineSavingThunks';

interface Deletion {
  readonly profileUid: string;
  readonly routine?: RoutineRecord;
  readonly schedules: readonly RoutineScheduleRecord[];
  readonly send: () => AppThunk<Promise<unknown>>;
}

/** What another parent has deleted already is what this one wants. */
async function unlessGone(request: Promise<unknown>): Promise<void> {
  try {
    await request;
  } catch (error) {
    if (!isGone(error)) throw error;
  }
}

/** Takes it off the screen at once, and brings it back when the service refuses. */
function deleteAtOnce({
  profileUid,
  routine,
  schedules,
  send,
}: Deletion): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    const uids = [routine, ...schedules].flatMap((record) => record?.uid ?? []);
    const scheduleUids = schedules.flatMap(({ uid }) => uid ?? []);
    dispatch(takeOffScreen(routine?.uid ?? undefined, scheduleUids));
    try {
      await dispatch(send());
      return true;
    } catch (error) {
      dispatch(markDeleted(uids, false));
      dispatch(showApiErrorToast(error));
      if (getState().routines.profileUid !== profileUid) return false;
      dispatch(receiveRoutineSchedules(Object.fromEntries(schedules.map((one) => [one.uid, one]))));
      if (routine) dispatch(receiveRoutineDetails(routine));
      dispatch(readRoutinesAgain(profileUid));
      return false;
    }
  };
}

/** True once the service has deleted it; else the parent knows. Only what is on screen can go. */
export function deleteRoutine({
  profileUid,
  routineUid,
}: RoutineTarget): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    const routine = getRoutineByUid(getState(), routineUid);
    if (!routine || getState().routines.profileUid !== profileUid) return false;
    const schedules = getSchedulesOfRoutine(getState(), routineUid);
    const send = () =>
      changeRoutines(
        (status) => setRoutineDetailsStatus('delete', status),
        () => unlessGone(api.routinesDetails.delete({ profileUid, routineUid })),
      );
    return dispatch(deleteAtOnce({ profileUid, routine, schedules, send }));
  };
}

/** The same for one time slot, or for a switch by hand. */
export function deleteSchedule({
  profileUid,
  routineUid,
  scheduleUid,
}: RoutineTarget & { readonly scheduleUid: string }): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    const schedule = getRoutineSchedulesRecords(getState())[scheduleUid];
    const isThere = schedule?.routineUid === routineUid;
    if (!isThere || getState().routines.profileUid !== profileUid) return false;
    const send = () =>
      changeRoutines(
        (status) => setRoutineScheduleDetailsStatus('delete', status),
        () =>
          unlessGone(api.routinesSchedulesDetails.delete({ profileUid, routineUid, scheduleUid })),
      );
    return dispatch(deleteAtOnce({ profileUid, schedules: [schedule], send }));
  };
}
