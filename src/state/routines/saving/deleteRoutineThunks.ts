import { api } from '~/api/client';
import type { AppThunk } from '~/state/core/rootState';
import { deleteSurely } from '~/state/core/saving/createSurely';
import { showApiErrorToast } from '~/state/navigation/toasts/apiErrorToastThunks';
import type { RoutineRecord } from '~/state/routines/routineRecord';
import { getRoutinesQueryParams } from '~/state/routines/routinesQuery';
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
import { findSchedule } from './findCreated';
import { isGone, takeOffScreen } from './goneRoutineThunks';
import { changeRoutines, type RoutineTarget } from './routineSavingThunks';

interface Deletion {
  readonly profileUid: string;
  readonly routine?: RoutineRecord;
  readonly schedules: readonly RoutineScheduleRecord[];
  readonly send: () => AppThunk<Promise<unknown>>;
}

function isFound(reading: Promise<unknown>): Promise<boolean> {
  return reading.then(Boolean, (error: unknown) => !isGone(error));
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
    const params = { profileUid, routineUid };
    const send = () =>
      changeRoutines(
        (status) => setRoutineDetailsStatus('delete', status),
        () =>
          deleteSurely(api.routinesDetails.delete(params), () =>
            isFound(api.routinesDetails.get(params, getRoutinesQueryParams())),
          ),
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
    const params = { profileUid, routineUid, scheduleUid };
    const send = () =>
      changeRoutines(
        (status) => setRoutineScheduleDetailsStatus('delete', status),
        () =>
          deleteSurely(api.routinesSchedulesDetails.delete(params), () =>
            isFound(findSchedule(params)),
          ),
      );
    return dispatch(deleteAtOnce({ profileUid, schedules: [schedule], send }));
  };
}
