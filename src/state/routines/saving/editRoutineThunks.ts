import { getAccountCurrentTime, getAccountToday } from '~/state/account/accountTimeSelectors';
import type { AppThunk } from '~/state/core/rootState';
import type { RoutineEditorChanges, RoutineTimeSlot } from '~/state/routines/editor/editorData';
import { applyEditorChanges } from '~/state/routines/editor/editorMapping';
import {
  timeSlotToScheduleBody,
  timeSlotToScheduleRecord,
} from '~/state/routines/editor/timeSlots';
import { readRoutinesAgain } from '~/state/routines/routinesThunks';
import { findActiveSchedule } from '~/state/routines/schedule/weekTime';
import { routineSaving, type RoutineTarget, scheduleSaving } from './routineSavingThunks';
import { createSchedule } from './createRoutineThunks';

// How screens change a routine. Each shows the change at once, saves it, and resolves true once the
// service has taken it. None rejects: a refusal is told here and brings back what held before.

function settle(
  { profileUid }: RoutineTarget,
  saving: AppThunk<Promise<void>>,
): AppThunk<Promise<boolean>> {
  return async (dispatch) => {
    try {
      await dispatch(saving);
      return true;
    } catch {
      dispatch(readRoutinesAgain(profileUid));
      return false;
    }
  };
}

/** Changes a saved routine, but for its time slots. Only what is named changes. */
export function updateRoutineFromEditor(
  target: RoutineTarget,
  changes: RoutineEditorChanges,
): AppThunk<Promise<boolean>> {
  const saving = routineSaving.save([target.profileUid, target.routineUid], (routine) =>
    applyEditorChanges(routine, changes),
  );
  return settle(target, saving);
}

/** Changes a time slot of a saved routine, or adds one: also in place of one deleted meanwhile. */
export function upsertTimeSlot(
  target: RoutineTarget,
  slot: RoutineTimeSlot,
): AppThunk<Promise<boolean>> {
  return (dispatch, getState) => {
    const today = getAccountToday(getState());
    if (!slot.uid || getState().routines.deleted.includes(slot.uid)) {
      return dispatch(createSchedule(target, timeSlotToScheduleBody(slot, today)));
    }
    const key = [target.profileUid, target.routineUid, slot.uid] as const;
    const { weekdays, startTime, durationMinutes } = timeSlotToScheduleRecord(slot);
    const now = getAccountCurrentTime(getState());
    const saving = scheduleSaving.save(key, (schedule) => ({
      ...schedule,
      weekdays,
      startTime,
      durationMinutes,
      // From today on, but a night that is running must not end by this.
      fromDate: findActiveSchedule([schedule], now) ? schedule.fromDate : today,
    }));
    return dispatch(settle(target, saving));
  };
}
