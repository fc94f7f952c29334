import type { RoutineEditorData, RoutineTimeSlot } from '~/state/routines/editor/editorData';
import { hasDays } from '~/state/routines/editor/timeSlots';

// The wizard shows the first time slot of a routine. Others that it may have stay as they are.

function changeFirstSlot(
  routine: RoutineEditorData,
  change: Partial<RoutineTimeSlot>,
): RoutineEditorData {
  const [first, ...others] = routine.timeSlot;
  return first ? { ...routine, timeSlot: [{ ...first, ...change }, ...others] } : routine;
}

/** Without days a routine is off. On again, it runs on those that were recommended. */
export function setRoutineOn(
  routine: RoutineEditorData,
  isOn: boolean,
  recommended: RoutineEditorData,
): RoutineEditorData {
  const changed = { ...routine, paused: !isOn };
  const needsDays = isOn && !hasDays(routine.timeSlot[0]?.days);
  return needsDays
    ? changeFirstSlot(changed, { days: recommended.timeSlot[0]?.days ?? [] })
    : changed;
}

export function setRoutineDays(
  routine: RoutineEditorData,
  days: RoutineTimeSlot['days'],
): RoutineEditorData {
  return changeFirstSlot({ ...routine, paused: routine.paused || !hasDays(days) }, { days });
}

export function setRoutineTime(
  routine: RoutineEditorData,
  key: 'from' | 'to',
  time: string,
): RoutineEditorData {
  return changeFirstSlot(routine, { [key]: time });
}
