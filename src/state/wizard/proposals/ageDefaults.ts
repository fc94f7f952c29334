/*
 * Turns a child's birth date into recommended daily limits and routine times. The date becomes an
 * age, the age a group, and the group picks its row of one table; homework times and the days of
 * each routine don't depend on age. An unknown age is replaced before the group is chosen, by one
 * fallback for rules and another for routines.
 */
import { NO_BIRTHDAY } from '~/config/codes/devices';
import { DAYS_OF_WEEK, type Weekday } from '~/config/dates/weekTime';
import { getLocalDate } from '~/state/core/localDate';
import type { RoutineTimeSlot } from '~/state/routines/editor/editorData';

export type AgeGroup = '0-5' | '6-9' | '10-13' | '14-18';

interface GroupDefaults {
  readonly maxAge: number;
  readonly dailyLimitMinutes: number;
  readonly schoolNights: Times;
  readonly weekends: Times;
  readonly school: Times;
}
/**
 * Where from is later than to, as in 21:30 to 07:00, the time runs past midnight.
 */
type Times = Pick<RoutineTimeSlot, 'from' | 'to'>;

/**
 * Keep the groups from youngest to oldest: getAgeGroup takes the first whose maxAge is high
 * enough.
 */
const DEFAULTS: Readonly<Record<AgeGroup, GroupDefaults>> = {
  '0-5': {
    maxAge: 5,
    dailyLimitMinutes: 30,
    schoolNights: { from: '18:30', to: '07:00' },
    weekends: { from: '19:15', to: '07:00' },
    school: { from: '08:00', to: '14:00' },
  },
  '6-9': {
    maxAge: 9,
    dailyLimitMinutes: 60,
    schoolNights: { from: '19:00', to: '07:00' },
    weekends: { from: '19:45', to: '07:00' },
    school: { from: '08:00', to: '14:00' },
  },
  '10-13': {
    maxAge: 13,
    dailyLimitMinutes: 120,
    schoolNights: { from: '21:30', to: '07:00' },
    weekends: { from: '22:00', to: '07:00' },
    school: { from: '08:00', to: '15:00' },
  },
  '14-18': {
    maxAge: Infinity,
    dailyLimitMinutes: 150,
    schoolNights: { from: '22:00', to: '06:30' },
    weekends: { from: '23:00', to: '07:00' },
    school: { from: '08:00', to: '15:00' },
  },
};

const HOMEWORK: Times = { from: '16:00', to: '17:30' };
const ADULT_AGE = 18;
const AGE_FOR_RULES = 13;
const AGE_FOR_ROUTINES = 10;

export type Child = { readonly birthDate: string | null };

/** In whole years; null when nobody has told it. */
export function getAgeFromBirthDate({ birthDate }: Child, today = getLocalDate()): number | null {
  if (!birthDate || birthDate.startsWith(NO_BIRTHDAY.noBirthDayServerResponse)) return null;
  const years = Number(today.slice(0, 4)) - Number(birthDate.slice(0, 4));
  if (Number.isNaN(years)) return null;
  // Compares month and day as text, which works because both are padded with zeros. Born
  // 2015-09-20, on 2025-03-01: 10 years, but 03-01 comes before 09-20, so the age is 9.
  const hadBirthday = today.slice(5) >= birthDate.slice(5, 10);
  // A birth date in the future gives 0, not a negative age.
  return Math.max(0, hadBirthday ? years : years - 1);
}

/** The age that the recommended rules are for. A birth date that can't be a child's says nothing. */
export function getAgeForRules(child: Child): number {
  const age = getAgeFromBirthDate(child);
  // 18 still counts as given, while 19 or an unknown age becomes 13, which means 120 minutes a
  // day.
  return age === null || age > ADULT_AGE ? AGE_FOR_RULES : age;
}

export function getAgeGroup(age: number): AgeGroup {
  const groups = Object.keys(DEFAULTS) as AgeGroup[];
  return groups.find((group) => age <= DEFAULTS[group].maxAge) ?? '14-18';
}

export function getDefaultDailyLimitMinutes(age: number): number {
  return DEFAULTS[getAgeGroup(age)].dailyLimitMinutes;
}

export function getDefaultDailyQuotas(age: number): Readonly<Record<Weekday, number>> {
  const minutes = getDefaultDailyLimitMinutes(age);
  return Object.fromEntries(DAYS_OF_WEEK.map((day) => [day, minutes])) as Record<Weekday, number>;
}

export type WizardRoutineKey = 'schoolNights' | 'weekends' | 'school' | 'homework';

/**
 * Nights go by the evening they begin: Sunday's leads into a school day, Friday's doesn't.
 * Together the two night routines cover the week without overlap.
 */
const DAYS: Readonly<Record<WizardRoutineKey, RoutineTimeSlot['days']>> = {
  schoolNights: ['MO', 'TU', 'WE', 'TH', 'SU'],
  weekends: ['FR', 'SA'],
  school: ['MO', 'TU', 'WE', 'TH', 'FR'],
  homework: ['MO', 'TU', 'WE', 'TH', 'FR'],
};

/** When a recommended routine runs for a child of this age. */
export function getRoutinePresetTimeSlot(key: WizardRoutineKey, child: Child): RoutineTimeSlot {
  const group = DEFAULTS[getAgeGroup(getAgeFromBirthDate(child) ?? AGE_FOR_ROUTINES)];
  // The days are the shared list from DAYS, not a copy, so callers must not change them in place.
  return { ...(key === 'homework' ? HOMEWORK : group[key]), days: DAYS[key] };
}
