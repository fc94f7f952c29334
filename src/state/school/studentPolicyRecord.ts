/**
 * Gives the types for what a school allows and has set for a child. The sharing times are a
 * runtime list from which their type is derived, so a value added here reaches both. The nested
 * groups can't be null: what is missing shows in their fields.
 */
export const DATA_SHARING_TIMES = ['all', 'school_time', 'off_school', 'none'] as const;
export type DataSharingTime = (typeof DATA_SHARING_TIMES)[number];

export interface StudentPolicyPauseRecord {
  readonly enabled: boolean;
  readonly active: boolean;
  readonly endDatetime: string | null;
}

export interface StudentPolicyDelegationRecord {
  readonly enabled: boolean;
  readonly optedIn: boolean;
  readonly optedInByThisAccount: boolean;
}

export interface SchoolTimesRecord {
  readonly currentStartDatetime: string | null;
  readonly currentEndDatetime: string | null;
  readonly nextStartDatetime: string | null;
  readonly nextEndDatetime: string | null;
}

export interface StudentPolicyActiveClassRecord {
  readonly status: boolean;
  readonly endDatetime: string | null;
}

/** What the school allows and has set for one linked child. */
export interface StudentPolicyRecord {
  readonly timezone: string | null;
  readonly pause: StudentPolicyPauseRecord;
  readonly delegation: StudentPolicyDelegationRecord;
  readonly schoolTimes: SchoolTimesRecord;
  readonly pause247: { readonly enabled: boolean };
  readonly activeClass: StudentPolicyActiveClassRecord;
  /**
   * Null is not 'none': the sharing selectors take 'none' as a refusal at once, but null only when
   * the policies have settled without a server error.
   */
  readonly school: { readonly dataSharingTime: DataSharingTime | null };
}
