export const ROUTINE_WEEKDAYS = ['MO', 'TU', 'WE', 'TH', 'FR', 'SA', 'SU'] as const;
export type RoutineWeekday = (typeof ROUTINE_WEEKDAYS)[number];

export interface RoutineScheduleRecord {
  readonly uid: string | null;
  readonly routineUid: string | null;
  readonly weekdays: readonly RoutineWeekday[];
  readonly overrides: boolean;
  readonly startTime: string | null;
  readonly durationMinutes: number | null;
  readonly fromDate: string | null;
  readonly toDate: string | null;
}
