/*
 * Defines the values of the child form and converts them in both directions: a profile record
 * becomes form values on opening, and form values become a request body on saving. In the form, a
 * missing birthday is a string; the record and body have their own forms.
 */
import type { ProfileBody } from '~/api/payloads/profiles';
import { NEW_PROFILE_ID, NO_BIRTHDAY } from '~/config/codes/devices';
import { parseBirthDate, toBirthDateValue } from '~/config/dates/birthDate';
import { GENDER, ProfileRecord, type Gender } from '~/state/profiles/profileRecord';

export interface ProfileFormValues {
  readonly id: number;
  readonly name: string;
  readonly gender: Gender;
  /** As in 2014-01-01; "-" for none. */
  readonly birthDate: string;
  readonly pictureUrl: string | null;
}

export function createProfileFormValues(
  values: Partial<ProfileFormValues> = {},
): ProfileFormValues {
  // The given values come last and win over the defaults. A key passed as undefined would also
  // win, so leave out what should keep its default.
  return {
    id: NEW_PROFILE_ID,
    name: '',
    gender: GENDER.MALE,
    birthDate: NO_BIRTHDAY.noBirthDayUI,
    pictureUrl: null,
    ...values,
  };
}

export function toFormValues(profile: ProfileRecord): ProfileFormValues {
  const { id, name, gender, birthDate, pictureUrl } = profile;
  return createProfileFormValues({
    id,
    name,
    gender,
    pictureUrl,
    birthDate: toBirthDateValue(birthDate),
  });
}

export function toProfileBody({ name, birthDate, ...values }: ProfileFormValues): ProfileBody {
  return ProfileRecord.serialize(
    ProfileRecord.create({
      ...values,
      // Keyboards that complete words leave a space behind.
      name: name.trim(),
      birthDate: parseBirthDate(birthDate),
    }),
  );
}
