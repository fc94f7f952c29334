import type { AppThunk, RootState } from '~/state/core/rootState';
import { sameValue } from '~/state/core/sameValue';
import { showApiErrorToast } from '~/state/navigation/apiErrorToastThunks';
import { createRoutine } from './createRoutineThunks';
import { mergeEditorData, type RoutineEditorData } from './editorData';
import { updateRoutineFromEditor, upsertTimeSlot } from './editRoutineThunks';
import { getRoutineSchedules } from './editorSelectors';
import type { RoutineRecord } from './routineRecord';
import { getRoutinesLoadStatus } from './routinesSelectors';
import { fetchRoutines, readRoutinesAgain } from './routinesThunks';
import { hasDays, scheduleToTimeSlot } from './timeSlots';
import { findNamesInTheWay, findSavedRoutine } from './wizardRoutineSelectors';

function runs({ paused, timeSlot }: RoutineEditorData): boolean {
  return !paused && hasDays(timeSlot[0]?.days);
}

/** Changes whether it runs, and its first time slot. All else stays as its parents have set it. */
function changeRoutine(
  target: { readonly profileUid: string; readonly routineUid: string },
  known: RoutineRecord,
  routine: RoutineEditorData,
): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    const [slot] = routine.timeSlot;
    const slots = getRoutineSchedules(getState(), target.routineUid).map(scheduleToTimeSlot);
    const savedSlot = slots.find(({ uid }) => uid === slot?.uid) ?? slots[0];
    const newSlot = hasDays(slot?.days) && slot && { ...slot, uid: savedSlot?.uid };
    const paused = !runs(routine);
    const outcomes = await Promise.all([
      paused === known.paused || dispatch(updateRoutineFromEditor(target, { paused })),
      !newSlot || sameValue(newSlot, savedSlot) || dispatch(upsertTimeSlot(target, newSlot)),
    ]);
    return outcomes.every(Boolean);
  };
}

function saveWizardRoutine(
  profileUid: string,
  routine: RoutineEditorData,
): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    const known = findSavedRoutine(getState(), routine);
    if (known?.uid) {
      return dispatch(changeRoutine({ profileUid, routineUid: known.uid }, known, routine));
    }
    if (!hasDays(routine.timeSlot[0]?.days)) return true;
    // Another parent may have deleted it while this one looked at it.
    const timeSlot = routine.timeSlot.map(({ from, to, days }) => ({ from, to, days }));
    const created = mergeEditorData(routine, { uid: undefined, timeSlot });
    return dispatch(createRoutine(profileUid, created, { isWizardRequest: true }));
  };
}

/** False when they don't come, which the parent then knows, or when another child's have. */
function readCurrentRoutines(profileUid: string): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    try {
      await dispatch(fetchRoutines({ profileUid, purgeCache: true, isQuiet: true }));
      return getRoutinesLoadStatus(getState(), profileUid) === 'success';
    } catch (error) {
      dispatch(showApiErrorToast(error));
      return false;
    }
  };
}

/**
 * Saves what the rules wizard recommends, chosen by what the child has by now: another parent, or the
 * same one before a reload, may have made some of it. True once the service has it all; saving again
 * does only what is missing. Nothing is saved while one of them would run beside another routine.
 */
export function saveWizardRoutines(
  profileUid: string,
  choose: (state: RootState) => readonly RoutineEditorData[],
): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    if (!(await dispatch(readCurrentRoutines(profileUid)))) return false;
    const routines = choose(getState());
    if (findNamesInTheWay(getState(), routines).some(Boolean)) return false;
    const outcomes = await Promise.all(
      routines.map((routine) => dispatch(saveWizardRoutine(profileUid, routine))),
    );
    // A new routine is saved also when its times could not be read for the child's page.
    const isUnread = getRoutinesLoadStatus(getState(), profileUid) === 'error';
    if (isUnread) dispatch(readRoutinesAgain(profileUid));
    return outcomes.every(Boolean);
  };
}
