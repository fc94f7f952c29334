/*
 * Turns the service's profile payload into the record that the app keeps, and back into the
 * smaller body used for saving. On the way in, status, location, gender and birth date are derived
 * or given fallbacks, so readers needn't handle the raw forms. The helpers at the end give labels
 * and initials, check for a running routine and read ids from routes.
 */
import type { ProfileBody } from '~/api/payloads/profiles';
import { NEW_PROFILE_ID, NO_BIRTHDAY } from '~/config/codes/devices';
import { translate } from '~/config/translate';
import { createRecord, payloadToFields } from '~/state/core/records/createRecord';
import { fromProfileResponse, LocationRecord } from '~/state/places/location/locationRecord';

export const GENDER = { MALE: 'MALE', FEMALE: 'FEMALE', UNSPECIFIED: 'UNSPECIFIED' } as const;
export type Gender = (typeof GENDER)[keyof typeof GENDER];

export const PROFILE_STATUS = {
  PROFILE_STATUS_ACTIVE: 'active',
  PROFILE_STATUS_NO_DEVICE: 'no-device',
  PROFILE_STATUS_OFFLINE: 'offline',
  PROFILE_STATUS_STANDBY: 'standby',
} as const;
type ProfileStatus = (typeof PROFILE_STATUS)[keyof typeof PROFILE_STATUS];

/** One child of the family. */
export interface ProfileRecord {
  readonly id: number;
  readonly uid: string;
  readonly name: string;
  readonly status: ProfileStatus;
  readonly pictureUrl: string | null;
  readonly deviceCount: number;
  readonly gender: Gender;
  /** As in 2014-05-01. */
  readonly birthDate: string | null;
  readonly location: LocationRecord;
  readonly lastseen: string;
  readonly created: string;
  readonly deviceIds: readonly number[];
  readonly isCorvadelstudentLinked: boolean;
  /** The routine that runs now. */
  readonly activeRoutine: string | null;
  readonly schoolUid: string | null;
}

/**
 * The fields as they arrive, where `status` is still an object with an online flag and not yet one
 * of the words above.
 */
type ProfileFields = Partial<Omit<ProfileRecord, 'status'>> &
  Parameters<typeof fromProfileResponse>[0] & {
    readonly status?: { readonly isOnline?: boolean } | null;
  };

function toStatus({ deviceCount, status }: ProfileFields): ProfileStatus {
  // Checked first, so a profile without devices is never active: a count of 0 with `isOnline` true
  // still gives `no-device`. A missing count is treated like 0.
  if (!deviceCount) return PROFILE_STATUS.PROFILE_STATUS_NO_DEVICE;
  return status?.isOnline
    ? PROFILE_STATUS.PROFILE_STATUS_ACTIVE
    : PROFILE_STATUS.PROFILE_STATUS_OFFLINE;
}

/** A word that the app doesn't know stays as it came, so that saving a name doesn't change it. */
function toGender(word: string | undefined): Gender {
  // Only a missing or empty word falls back to `MALE`. The cast checks nothing, so code that reads
  // a gender may meet a word outside `GENDER`.
  return (word || GENDER.MALE) as Gender;
}

function toBirthDate(text: string | null | undefined): string | null {
  // The placeholder for no birthday becomes `null`, so the rest of the app has just one way to say
  // that there is none.
  return text && text !== NO_BIRTHDAY.noBirthDayUI ? text : null;
}

export const ProfileRecord = createRecord<ProfileRecord, ProfileBody>({
  defaultFields: {
    id: NEW_PROFILE_ID,
    uid: '',
    name: '',
    status: PROFILE_STATUS.PROFILE_STATUS_NO_DEVICE,
    pictureUrl: null,
    deviceCount: 0,
    gender: GENDER.MALE,
    birthDate: null,
    location: LocationRecord.create(),
    lastseen: '',
    created: '',
    deviceIds: [],
    isCorvadelstudentLinked: false,
    activeRoutine: null,
    schoolUid: null,
  },
  mapIn: (payload) => {
    const fields = payloadToFields<ProfileFields>(payload) as ProfileFields;
    // The raw fields come first so that the derived ones below replace them. With the spread last,
    // `status` would be the service's object again.
    return {
      ...fields,
      status: toStatus(fields),
      location: fromProfileResponse(fields),
      gender: toGender(fields.gender),
      pictureUrl: fields.pictureUrl ?? null,
      birthDate: toBirthDate(fields.birthDate),
      deviceIds: fields.deviceIds ?? [],
      created: fields.created ?? '',
      isCorvadelstudentLinked: fields.isCorvadelstudentLinked === true,
    };
  },
  // Just these fields are sent when saving; status, location and devices are not. A new profile
  // goes out without an id, as its id is only the app's own marker.
  mapOut: ({ id, name, birthDate, gender, pictureUrl }) => ({
    ...(id === NEW_PROFILE_ID ? {} : { id }),
    name,
    birth_date: birthDate,
    gender,
    picture_url: pictureUrl,
  }),
});

/**
 * Takes any string, so a word outside `PROFILE_STATUS` gets the label for unknown instead of
 * failing.
 */
export function getProfileStatusLabel(status: string): string {
  switch (status) {
    case PROFILE_STATUS.PROFILE_STATUS_ACTIVE:
      return translate('Active');
    case PROFILE_STATUS.PROFILE_STATUS_NO_DEVICE:
      return translate('Connect a device');
    case PROFILE_STATUS.PROFILE_STATUS_OFFLINE:
      return translate('Offline');
    case PROFILE_STATUS.PROFILE_STATUS_STANDBY:
      return translate('Standby');
    default:
      return translate('Unknown');
  }
}

/**
 * The overloads spare callers with a certain name the check for `undefined`.
 */
export function getProfileInitial(name: string): string;
export function getProfileInitial(name: string | null | undefined): string | undefined;
export function getProfileInitial(name: string | null | undefined): string | undefined {
  // The `u` flag takes a whole code point, so an emoji at the start isn't cut in half. An empty
  // name gives an empty text, and upper case can be longer than one letter: "ß" becomes "SS".
  return name == null ? undefined : (/^./su.exec(name)?.[0] ?? '').toUpperCase();
}

/**
 * Narrows the type as well, so after a true answer `activeRoutine` can be used as a string.
 */
export function hasActiveRoutine(
  profile: ProfileRecord | null | undefined,
): profile is ProfileRecord & { readonly activeRoutine: string } {
  return profile?.activeRoutine != null;
}

/** Reads a profile's id from a route. What is no number gives `NaN`. */
export function parseProfileId(value: string | number | null | undefined): number | undefined {
  // Only a missing value gives `undefined`, so callers must tell that case from `NaN`.
  return value == null ? undefined : Number(value);
}
