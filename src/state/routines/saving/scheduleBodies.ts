import type { RoutineScheduleRecord } from '~/state/routines/scheduleRecord';

/** What the service takes when a schedule is created or changed. */
export interface RoutineScheduleBody {
  readonly uid?: string;
  readonly overrides: boolean;
  readonly weekdays: readonly string[];
  readonly start_time: string | null;
  readonly duration_minutes: number | null;
  readonly from_date?: string;
  readonly to_date?: string;
  readonly routine_uid?: string;
}

export function scheduleToBody(schedule: RoutineScheduleRecord): RoutineScheduleBody {
  const { overrides, weekdays, startTime, durationMinutes, fromDate, toDate } = schedule;
  return {
    overrides,
    weekdays,
    // Only hours and minutes, though the service may tell seconds.
    start_time: startTime?.slice(0, 5) ?? null,
    duration_minutes: durationMinutes,
    ...(fromDate && { from_date: fromDate }),
    ...(toDate && { to_date: toDate }),
  };
}
