/*
 * Finds the routine whose schedule collides with another. One function checks a slot that is still
 * being entered, the other the saved schedules of a whole routine. Both compare with the schedules
 * in the store and pass along the map of enabled routines.
 */
import type { AppThunk, RootState } from '~/state/core/rootState';
import type { RoutineTimeSlot } from '~/state/routines/editor/editorData';
import { getRoutineSchedules } from '~/state/routines/editor/editorSelectors';
import type { RoutineRecord } from '~/state/routines/routineRecord';
import {
  getEnabledRoutinesMap,
  getRoutinesSchedulesList,
} from '~/state/routines/routinesSelectors';
import {
  findOverlapForSchedules,
  findOverlappingSchedule,
} from '~/state/routines/schedule/scheduleOverlap';
import { timeSlotToScheduleRecord } from '~/state/routines/editor/timeSlots';

/** The routine that already runs at some time of the slot. */
export function findOverlappingRoutine(
  state: RootState,
  slot: RoutineTimeSlot,
): RoutineRecord | undefined {
  const routines = getEnabledRoutinesMap(state);
  const schedules = getRoutinesSchedulesList(state);
  // The slot is turned into a schedule record first, so that an entry not yet saved is compared
  // like the saved ones.
  const found = findOverlappingSchedule(timeSlotToScheduleRecord(slot), schedules, routines);
  // The fallback gives the lookup a string when nothing overlaps.
  return routines[found?.routineUid ?? ''];
}

/** The routine that already runs when this one would, if it were switched on. */
export function findRoutineInTheWay(routineUid: string): AppThunk<string | undefined> {
  // The state is read when the thunk is dispatched, not when it is created.
  return (_dispatch, getState) => {
    const overlap = findOverlapForSchedules(
      getRoutineSchedules(getState(), routineUid),
      getRoutinesSchedulesList(getState()),
      getEnabledRoutinesMap(getState()),
    );
    // Turns a null uid into undefined, so callers have one value to check for.
    return overlap?.routineUid ?? undefined;
  };
}
