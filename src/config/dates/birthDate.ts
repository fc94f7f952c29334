import { NO_BIRTHDAY } from '~/config/codes/devices';

/** The day that stands for a birth year, of which no more is known. */
const FIRST_OF_JANUARY = '-01-01';

/** What stands for a birth date ("YYYY-MM-DD") in a form; "-" when none is known. */
export function toBirthDateValue(birthDate: string | null | undefined): string {
  return birthDate && birthDate !== NO_BIRTHDAY.noBirthDayServerResponse
    ? birthDate
    : NO_BIRTHDAY.noBirthDayUI;
}

/** A birth date as it shows: the year alone when that is all it says. */
export function formatBirthYear(birthDate: string | null | undefined): string {
  return toBirthDateValue(birthDate).replace(FIRST_OF_JANUARY, '');
}

/** The birth date that a form's value stands for, or null when none was chosen. */
export function parseBirthDate(value: string | null | undefined): string | null {
  if (!value || value === NO_BIRTHDAY.noBirthDayUI) return null;
  return /^\d{4}$/.test(value) ? value + FIRST_OF_JANUARY : value;
}
