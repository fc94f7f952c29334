/*
 * Formats both ends of a slot alike, in the 24-hour or 12-hour style, and joins them, start first.
 */
import { getFormattedTime } from '~/shell/time/picker/timeInput';
import type { RoutineTimeSlot } from '~/state/routines/editor/editorData';

/** "15:00 - 17:00", or "3:00 pm - 5:00 pm". */
export function formatSlotTime(
  { from, to }: Pick<RoutineTimeSlot, 'from' | 'to'>,
  isMilitaryTime: boolean,
): string {
  return [from, to].map((time) => getFormattedTime(isMilitaryTime, time)).join(' - ');
}
