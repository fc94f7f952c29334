import { toClock } from '~/config/dates/durationTexts';
import { MINUTES_PER_DAY } from '~/config/dates/units';
import { timeToMinutes } from '~/config/dates/weekTime';
import { type RoutineScheduleBody, scheduleToBody } from '~/state/routines/saving/scheduleBodies';
import { RoutineScheduleRecord } from '~/state/routines/scheduleRecord';
import type { RoutineTimeSlot } from './editorData';

/** From one "HH:mm" to the next time that the clock shows the other. */
export function getDurationMinutes(from: string, to: string): number {
  const minutes = timeToMinutes(to) - timeToMinutes(from);
  return minutes > 0 ? minutes : minutes + MINUTES_PER_DAY;
}

/** A time slot without days never runs. */
export function hasDays(days: readonly unknown[] | null | undefined): boolean {
  return Boolean(days?.length);
}

type Times = Pick<RoutineScheduleRecord, 'startTime' | 'durationMinutes'>;

/** "HH:mm", on a 24-hour clock. */
export function getScheduleStartTime({ startTime }: Times): string | undefined {
  return startTime ? toClock(timeToMinutes(startTime)) : undefined;
}

export function getScheduleEndTime({ startTime, durationMinutes }: Times): string | undefined {
  if (!startTime) return undefined;
  return toClock(timeToMinutes(startTime) + (durationMinutes ?? 0));
}

export function scheduleToTimeSlot(schedule: RoutineScheduleRecord): RoutineTimeSlot {
  return {
    uid: schedule.uid ?? undefined,
    from: getScheduleStartTime(schedule) ?? '',
    to: getScheduleEndTime(schedule) ?? '',
    days: schedule.weekdays,
  };
}

export function timeSlotToScheduleRecord(slot: RoutineTimeSlot): RoutineScheduleRecord {
  return RoutineScheduleRecord.create({
    uid: slot.uid ?? null,
    routineUid: slot.routineUid ?? null,
    weekdays: slot.days,
    startTime: slot.from,
    durationMinutes: getDurationMinutes(slot.from, slot.to),
  });
}

/** It holds from today on, by the family's calendar: the parent may be abroad. */
export function timeSlotToScheduleBody(slot: RoutineTimeSlot, today: string): RoutineScheduleBody {
  return scheduleToBody({ ...timeSlotToScheduleRecord(slot), fromDate: today });
}
