import { api } from '~/api/client';
import { trackSaveNewRoutine } from '~/observers/helpers/setup';
import { getAccountToday } from '~/state/account/accountTimeSelectors';
import type { AppThunk } from '~/state/core/rootState';
import { createSurely } from '~/state/core/saving/createSurely';
import { showApiErrorToast } from '~/state/navigation/toasts/apiErrorToastThunks';
import type { RoutineEditorData } from '~/state/routines/editor/editorData';
import { routineEditorDataToPayload } from '~/state/routines/editor/editorMapping';
import { getTempRoutine } from '~/state/routines/editor/editorSelectors';
import { RoutineRecord } from '~/state/routines/routineRecord';
import { getRoutinesQueryParams } from '~/state/routines/routinesQuery';
import {
  receiveRoutineDetails,
  receiveRoutineSchedules,
  setRoutineSchedulesStatus,
  setRoutinesStatus,
  setTempRoutineUid,
} from '~/state/routines/routinesSlice';
import { readRoutinesAgain, readSchedules } from '~/state/routines/routinesThunks';
import { RoutineScheduleRecord } from '~/state/routines/scheduleRecord';
import { dropGoneRoutine, isGone } from './goneRoutineThunks';
import { changeRoutines, type RoutineTarget } from './routineSavingThunks';
import type { RoutineScheduleBody } from './scheduleBodies';
import { findCreatedRoutine, findCreatedSchedule } from './findCreated';

const underWay = new Map<string, Promise<boolean>>();

/** A second tap means the same as the first, and gets its outcome. */
function once(subject: readonly unknown[], create: () => Promise<boolean>): Promise<boolean> {
  const name = JSON.stringify(subject);
  const outcome = underWay.get(name) ?? create().finally(() => underWay.delete(name));
  underWay.set(name, outcome);
  return outcome;
}

/** The new routine and its times come on screen together, if its child is still there. */
function showNewRoutine(profileUid: string, routine: RoutineRecord): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const isOnScreen = () => getState().routines.profileUid === profileUid;
    if (!isOnScreen() || !routine.uid) return;
    const schedules = await dispatch(readSchedules({ profileUid }, routine.uid)).catch(() => null);
    if (!isOnScreen()) return;
    if (schedules) dispatch(receiveRoutineSchedules(schedules));
    else dispatch(setRoutineSchedulesStatus('read', 'error'));
    dispatch(receiveRoutineDetails(routine));
  };
}

/** Saves a new routine with its time slots. True once the service has it; else the parent knows. */
export function createRoutine(
  profileUid: string,
  data: RoutineEditorData,
  { isWizardRequest = false } = {},
): AppThunk<Promise<boolean>> {
  return (dispatch, getState) => {
    const body = routineEditorDataToPayload(data, getAccountToday(getState()));
    return once([profileUid, body], async () => {
      const { uid, creationMode } = getTempRoutine(getState());
      // What the parent once began in the editor is none of the wizard's routines.
      const tempUid = isWizardRequest ? null : uid;
      try {
        const query = getRoutinesQueryParams({ preset: data.preset, isWizardRequest });
        const created = await dispatch(
          changeRoutines(
            (status) => setRoutinesStatus('create', status),
            () =>
              createSurely({
                subject: [profileUid, body],
                post: () => api.routines.post(body, query, { profileUid }),
                find: () => findCreatedRoutine(profileUid, body),
              }),
          ),
        );
        if (tempUid) trackSaveNewRoutine(created.uid, tempUid, creationMode ?? undefined);
        // The parent may have begun another one by now.
        if (getTempRoutine(getState()).uid === tempUid) dispatch(setTempRoutineUid(null));
        await dispatch(showNewRoutine(profileUid, RoutineRecord.fromPayload(created)));
        return true;
      } catch (error) {
        dispatch(showApiErrorToast(error));
        dispatch(readRoutinesAgain(profileUid));
        return false;
      }
    });
  };
}

/** Adds a time to a saved routine: a slot of every week, or with `overrides` a switch by hand. */
export function createSchedule(
  { profileUid, routineUid }: RoutineTarget,
  body: RoutineScheduleBody,
): AppThunk<Promise<boolean>> {
  return (dispatch, getState) =>
    once([profileUid, routineUid, body], async () => {
      try {
        const created = await dispatch(
          changeRoutines(
            (status) => setRoutineSchedulesStatus('create', status),
            () =>
              createSurely({
                subject: [profileUid, routineUid, body],
                post: () => api.routinesSchedules.post(body, null, { profileUid, routineUid }),
                find: () => findCreatedSchedule({ profileUid, routineUid }, body),
              }),
          ),
        );
        const schedule = RoutineScheduleRecord.fromPayload({ ...created, routine_uid: routineUid });
        if (getState().routines.profileUid === profileUid) {
          dispatch(receiveRoutineSchedules({ [created.uid]: schedule }));
        }
        return true;
      } catch (error) {
        dispatch(isGone(error) ? dropGoneRoutine(routineUid) : showApiErrorToast(error));
        dispatch(readRoutinesAgain(profileUid));
        return false;
      }
    });
}
