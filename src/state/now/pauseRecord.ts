/** A pause of the internet for one child. */
export interface CalendarRestrictionPauseRecord {
  readonly uid: string | null;
  readonly accountUid: string | null;
  readonly profileUid: string | null;
  readonly deviceUid: string | null;
  readonly restrictionType: 'PAUSE';
  readonly usageType: number;
  readonly duration: number;
  readonly rrule: string | null;
  /**
   * Read as the account's own time. Where this or rruleUntil is null, no moment counts as within
   * the pause.
   */
  readonly rruleDtstart: string | null;
  readonly rruleUntil: string | null;
  readonly createdAt: string | null;
  readonly updatedAt: string | null;
}
