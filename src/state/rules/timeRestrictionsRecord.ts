import type { Weekday } from '~/config/dates/weekTime';

/** A day without a value is missing. */
export type ByWeekday<T> = Readonly<Partial<Record<Weekday, T>>>;

export interface TimeRestrictionsRecord {
  /** Restricted hours as a bit mask: bit h stands for the hour that begins at h. */
  readonly timeRanges: ByWeekday<number>;
  /** Minutes allowed. */
  readonly quotas: ByWeekday<number>;
  readonly usage: Readonly<Record<string, unknown>>;
  readonly isMultiDevices: boolean;
  readonly isDailyLimit: boolean;
  readonly isLockNavigation: boolean;
  readonly isLockComputer: boolean;
  readonly isReportAlerts: boolean;
}
