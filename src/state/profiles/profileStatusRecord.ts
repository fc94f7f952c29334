import type { ProfileStatusPayload, SchoolProfileStatusPayload } from '~/api/payloads/profiles';
import { createRecord } from '~/state/core/records/createRecord';

export type ProfileStatusType = 'family' | 'combined' | 'school' | 'none';

export interface DevicesStatsRecord {
  readonly total: number | null;
  readonly tampered: number | null;
}

/** What holds now for the devices that the family and the school protect of one child. */
export interface ProfileStatusRecord {
  readonly uid: string | null;
  readonly type: ProfileStatusType;
  readonly isFamilyPausable: boolean | null;
  readonly isFamilyBlocked: boolean | null;
  readonly isFamilyPaused: boolean | null;
  readonly devicesStats: DevicesStatsRecord | null;
  readonly isCorvadelPausable: boolean | null;
  readonly isCorvadelPaused: boolean | null;
  /** What it was made of; a side that can't be asked again keeps its part. */
  readonly received?: JoinedStatusPayload;
}

/** What the two sides say of one child; each may know nothing of the child. */
interface JoinedStatusPayload {
  readonly family?: ProfileStatusPayload;
  /** The day on which that came, as in 2026-05-04; not known of the first one. */
  readonly familyDate?: string;
  readonly school?: SchoolProfileStatusPayload;
}

function toType({ family, school }: JoinedStatusPayload): ProfileStatusType {
  const isOfFamily = Boolean(family?.devices_stats?.total || family?.is_family_pausable);
  if (school) return isOfFamily ? 'combined' : 'school';
  return family ? 'family' : 'none';
}

const record = createRecord<ProfileStatusRecord>({
  defaultFields: {
    uid: null,
    type: 'none',
    isFamilyPausable: null,
    isFamilyBlocked: null,
    isFamilyPaused: null,
    devicesStats: { total: null, tampered: null },
    isCorvadelPausable: null,
    isCorvadelPaused: null,
    received: {},
  },
});

export const ProfileStatusRecord = {
  create: record.create,
  fromPayload: ({ family, familyDate, school }: JoinedStatusPayload): ProfileStatusRecord =>
    record.create({
      uid: family?.uid ?? school?.uid ?? '',
      type: toType({ family, school }),
      isFamilyPausable: family?.is_family_pausable ?? null,
      isFamilyBlocked: family?.is_family_blocked ?? null,
      isFamilyPaused: family?.is_family_paused ?? null,
      devicesStats: family?.devices_stats ?? null,
      isCorvadelPausable: school?.is_corvadel_pausable ?? null,
      isCorvadelPaused: school?.is_corvadel_paused ?? null,
      received: { family, familyDate, school },
    }),
};
