export type ProfileStatusType = 'family' | 'combined' | 'school' | 'none';

/** What holds now for the devices that the family and the school protect of one child. */
export interface ProfileStatusRecord {
  readonly uid: string | null;
  readonly type: ProfileStatusType;
  readonly isFamilyPausable: boolean | null;
  readonly isFamilyBlocked: boolean | null;
  readonly isFamilyPaused: boolean | null;
  readonly devicesStats: { readonly total: number | null; readonly tampered: number | null } | null;
  readonly isCorvadelPausable: boolean | null;
  readonly isCorvadelPaused: boolean | null;
}
