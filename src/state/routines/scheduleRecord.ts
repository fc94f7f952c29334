import { createRecord } from '~/state/core/records/createRecord';

export const ROUTINE_WEEKDAYS = ['MO', 'TU', 'WE', 'TH', 'FR', 'SA', 'SU'] as const;
export type RoutineWeekday = (typeof ROUTINE_WEEKDAYS)[number];

/** When a routine runs. */
export interface RoutineScheduleRecord {
  readonly uid: string | null;
  /** The service names it only in the address of the schedule. */
  readonly routineUid: string | null;
  /** The days on which it starts. */
  readonly weekdays: readonly RoutineWeekday[];
  /** Wins over schedules that run at the same time. */
  readonly overrides: boolean;
  readonly startTime: string | null;
  readonly durationMinutes: number | null;
  readonly fromDate: string | null;
  readonly toDate: string | null;
}

export const RoutineScheduleRecord = createRecord<RoutineScheduleRecord>({
  defaultFields: {
    uid: null,
    routineUid: null,
    weekdays: [],
    overrides: false,
    startTime: null,
    durationMinutes: null,
    fromDate: null,
    toDate: null,
  },
});
