import type { StudentPolicyPayload } from '~/api/payloads/school';
import { toTimezone } from '~/config/dates/zones';
import type { DataSharingTime } from '~/state/school/policies/studentPolicyRecord';
import { startOfDay } from '../days';
import { HOUR, serviceTime } from '../times';

interface Period {
  start: number;
  end: number;
}

/** What the school allows, and what the parents have set there. */
export interface SchoolSide {
  /** The school has ended the service for parents: it refuses every call. */
  isSwitchedOff: boolean;
  pauseUntil: number | null;
  allowsPause: boolean;
  /** Also while the child is in class. */
  allowsPauseInClass: boolean;
  allowsDelegation: boolean;
  allowsEndOfDelegation: boolean;
  /** Whose rules hold on the school's device, when not the school's. */
  delegatedTo: 'here' | 'elsewhere' | null;
  /** From when it tells parents what the child does. */
  sharingTime: DataSharingTime;
  /** What it leaves out of that. */
  hides: readonly SharedKind[];
  /** Stands in for the timetable until it is over. */
  classes: Period | null;
  /** The first day without school, as "2026-07-20". */
  holidaysFrom: string | null;
}

export const SHARED_KINDS = ['searches', 'videos', 'blocked', 'allowed'] as const;
type SharedKind = (typeof SHARED_KINDS)[number];

export function makeSchoolSide(): SchoolSide {
  return {
    isSwitchedOff: false,
    pauseUntil: null,
    allowsPause: true,
    allowsPauseInClass: false,
    allowsDelegation: true,
    allowsEndOfDelegation: true,
    delegatedTo: null,
    sharingTime: 'all',
    hides: [],
    classes: null,
    holidaysFrom: null,
  };
}

export const FIRST_HOUR = 8;
export const LAST_HOUR = 14;

export function isSchoolDay({ holidaysFrom }: SchoolSide, day: string): boolean {
  return toTimezone(day).weekday < 6 && (holidaysFrom === null || day < holidaysFrom);
}

function listClasses(side: SchoolSide, now: number, timezone: string): Period[] {
  const { classes } = side;
  const today = toTimezone(now, { timezone });
  const days = Array.from({ length: 8 }, (_, index) =>
    today.plus({ days: index }).toFormat('yyyy-MM-dd'),
  );
  const timetable = days
    .filter((day) => isSchoolDay(side, day))
    .map((day) => ({
      start: startOfDay(day, timezone) + FIRST_HOUR * HOUR,
      end: startOfDay(day, timezone) + LAST_HOUR * HOUR,
    }));
  if (!classes || classes.end <= now) return timetable;
  return [classes, ...timetable.filter(({ start }) => start >= classes.end)];
}

function isNowWithin(now: number) {
  return ({ start, end }: Period) => start <= now && now < end;
}

function canBePausedNow(side: SchoolSide, now: number, timezone: string): boolean {
  const isInClass = listClasses(side, now, timezone).some(isNowWithin(now));
  return !side.isSwitchedOff && side.allowsPause && (side.allowsPauseInClass || !isInClass);
}

export function isSchoolPausable(side: SchoolSide, now: number, timezone: string): boolean {
  return side.delegatedTo !== 'elsewhere' && canBePausedNow(side, now, timezone);
}

/** Classes interrupt a pause, unless the school lets it hold around the clock. */
export function isSchoolPaused(side: SchoolSide, now: number, timezone: string): boolean {
  return side.pauseUntil !== null && now < side.pauseUntil && canBePausedNow(side, now, timezone);
}

export function makePolicies(
  side: SchoolSide,
  now: number,
  timezone: string,
): StudentPolicyPayload {
  const periods = listClasses(side, now, timezone);
  const current = periods.find(isNowWithin(now));
  const next = periods.find(({ start }) => start > now);
  const toText = (time: number | null | undefined) => (time ? `${serviceTime(time)}Z` : null);
  const isPaused = isSchoolPaused(side, now, timezone);
  return {
    timezone,
    pause: {
      enabled: side.allowsPause,
      active: isPaused,
      end_datetime: isPaused ? toText(side.pauseUntil) : null,
    },
    pause_24_7: { enabled: side.allowsPauseInClass },
    delegation: {
      enabled: side.allowsDelegation,
      opted_in: side.delegatedTo !== null,
      opted_in_by_this_account: side.delegatedTo === 'here',
    },
    school_times: {
      current_start_datetime: toText(current?.start),
      current_end_datetime: toText(current?.end),
      next_start_datetime: toText(next?.start),
      next_end_datetime: toText(next?.end),
    },
    active_class: { status: false, end_datetime: null },
    school: { data_sharing_time: side.sharingTime },
  };
}
