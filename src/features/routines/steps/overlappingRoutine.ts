/*
 * Finds out whether a time slot collides with a routine by comparing it with the stored schedules,
 * then turns the schedule that was hit into its routine.
 */
import type { RootState } from '~/state/core/rootState';
import type { RoutineTimeSlot } from '~/state/routines/editorData';
import type { RoutineRecord } from '~/state/routines/routineRecord';
import {
  getEnabledRoutinesMap,
  getRoutinesSchedulesList,
} from '~/state/routines/routinesSelectors';
import { findOverlappingSchedule } from '~/state/routines/scheduleOverlap';
import { timeSlotToScheduleRecord } from '~/state/routines/timeSlots';

/** The routine that already runs at some time of the slot. */
export function findOverlappingRoutine(
  state: RootState,
  slot: RoutineTimeSlot,
): RoutineRecord | undefined {
  const routines = getEnabledRoutinesMap(state);
  const schedules = getRoutinesSchedulesList(state);
  // The slot is first put into the shape of a schedule record, the form the comparison works on.
  const found = findOverlappingSchedule(timeSlotToScheduleRecord(slot), schedules, routines);
  // Without an overlap there is no routineUid; the fallback keeps the index a string.
  return routines[found?.routineUid ?? ''];
}
