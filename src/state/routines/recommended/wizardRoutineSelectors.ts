import type { RootState } from '~/state/core/rootState';
import type { RoutineEditorData } from '~/state/routines/editor/editorData';
import { findRoutineByName } from '~/state/routines/editor/editorSelectors';
import { timeSlotToScheduleRecord } from '~/state/routines/editor/timeSlots';
import { RoutineRecord } from '~/state/routines/routineRecord';
import {
  getEnabledRoutinesMap,
  getRoutineByUid,
  getRoutinesSchedulesList,
} from '~/state/routines/routinesSelectors';
import { findOverlapForSchedules } from '~/state/routines/schedule/scheduleOverlap';
import type { RoutineScheduleRecord } from '~/state/routines/scheduleRecord';

/** What the service has of a recommended routine: one that was just created goes by its name. */
export function findSavedRoutine(
  state: RootState,
  { uid, style }: RoutineEditorData,
): RoutineRecord | undefined {
  return (uid && getRoutineByUid(state, uid)) || findRoutineByName(state, style.name ?? '');
}

function toSchedules(
  { timeSlot }: RoutineEditorData,
  routineUid: string,
): readonly RoutineScheduleRecord[] {
  return timeSlot.map((slot, index) => ({
    ...timeSlotToScheduleRecord(slot),
    uid: `${routineUid}-${index}`,
    routineUid,
  }));
}

/**
 * For each of the routines, in the form in which they are to be saved together, the name of the one
 * that runs at the same time: another of them, or any that is saved.
 */
export function findNamesInTheWay(
  state: RootState,
  routines: readonly RoutineEditorData[],
): readonly (string | undefined)[] {
  const replaced = new Set(routines.map((routine) => findSavedRoutine(state, routine)?.uid));
  const drafts = routines.map((routine, index) => {
    const uid = `draft-${index}`;
    const { paused, style } = routine;
    const record = RoutineRecord.create({ uid, paused, name: style.name ?? '' });
    return { record, schedules: toSchedules(routine, uid) };
  });
  const routinesByUid = {
    ...getEnabledRoutinesMap(state),
    ...Object.fromEntries(drafts.map(({ record }) => [record.uid, record])),
  };
  const schedules = [
    ...drafts.flatMap((draft) => draft.schedules),
    ...getRoutinesSchedulesList(state).filter(({ routineUid }) => !replaced.has(routineUid ?? '')),
  ];
  return drafts.map(({ record, schedules: own }) => {
    if (record.paused) return undefined;
    const overlap = findOverlapForSchedules(own, schedules, routinesByUid);
    return routinesByUid[overlap?.routineUid ?? '']?.name ?? undefined;
  });
}
