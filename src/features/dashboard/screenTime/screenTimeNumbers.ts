import { SECONDS_PER_MINUTE } from '~/config/dates/units';
import type {
  ScreenTimeDayRecord,
  ScreenTimeHourRecord,
} from '~/state/activity/summary/summaryRecords';
import type { Table } from '~/state/core/records/recordStore';
import type { RoutineRecord } from '~/state/routines/routineRecord';
import { shareOut } from './shareOut';

/** Stands where another has the uid of its routine. */
export const DEFAULT_RULES = 'default';

/** Whole minutes that passed under the default rules or under a routine. */
interface RuleMinutes {
  readonly uid: string;
  readonly minutes: number;
}

/** An hour, as "07:00", or a day, as "2026-05-04". */
export interface ScreenTimeSlot {
  readonly key: string;
  readonly minutes: number;
  readonly parts: readonly RuleMinutes[];
}

/** Screen time as the charts show it: all in whole minutes, and the parts make up their total. */
interface ScreenTimeNumbers {
  readonly minutes: number;
  /** Without routines that give time on top of the daily limit. */
  readonly countedMinutes: number;
  /** The default rules first; only those that have minutes. */
  readonly rules: readonly RuleMinutes[];
  readonly slots: readonly ScreenTimeSlot[];
}

type Seconds = ReadonlyMap<string, number>;
type Routines = Table<RoutineRecord>;

interface MeasuredSlot {
  readonly key: string;
  readonly seconds: number;
  readonly routines: readonly (readonly [uid: string, seconds: number])[];
}

export function measureHours(hours: readonly ScreenTimeHourRecord[]): readonly MeasuredSlot[] {
  const toSeconds = (minutes: number) => Math.round(minutes * SECONDS_PER_MINUTE);
  return hours.map(({ hour, minutes, routineScreenTime }) => ({
    key: hour,
    seconds: toSeconds(minutes),
    routines: (routineScreenTime ?? []).map((part) => [part.uid, toSeconds(part.minutes)]),
  }));
}

export function measureDays(days: readonly ScreenTimeDayRecord[]): readonly MeasuredSlot[] {
  const toSeconds = (hours: number) => Math.round(hours * 60 * SECONDS_PER_MINUTE);
  return days.map(({ date, hours, routineScreenTime }) => ({
    key: date,
    seconds: toSeconds(hours),
    routines: (routineScreenTime ?? []).map((part) => [part.uid, toSeconds(part.hours)]),
  }));
}

function sum(amounts: Iterable<number>): number {
  return [...amounts].reduce((total, amount) => total + amount, 0);
}

/** What no known routine accounts for, passed under the default rules. */
function splitByRule({ seconds, routines }: MeasuredSlot, known: Routines): Seconds {
  const parts = new Map([[DEFAULT_RULES, 0]]);
  for (const [uid, amount] of routines) {
    if (known[uid]) parts.set(uid, (parts.get(uid) ?? 0) + amount);
  }
  return parts.set(DEFAULT_RULES, Math.max(0, seconds - sum(parts.values())));
}

function addUp(slots: readonly Seconds[]): Seconds {
  const total = new Map([[DEFAULT_RULES, 0]]);
  for (const [uid, seconds] of slots.flatMap((parts) => [...parts])) {
    total.set(uid, (total.get(uid) ?? 0) + seconds);
  }
  return total;
}

/** A minute that has begun counts. */
function toBegunMinutes(seconds: number): number {
  return Math.ceil(seconds / SECONDS_PER_MINUTE);
}

function toRuleMinutes(minutes: number, seconds: Seconds): readonly RuleMinutes[] {
  const uids = [...seconds.keys()];
  return shareOut(minutes, [...seconds.values()])
    .map((share, index) => ({ uid: uids[index] ?? DEFAULT_RULES, minutes: share }))
    .filter((rule) => rule.minutes > 0);
}

export function countScreenTime(
  measured: readonly MeasuredSlot[],
  routines: Routines,
): ScreenTimeNumbers {
  const slots = measured.map((slot) => splitByRule(slot, routines));
  const total = addUp(slots);
  const minutes = toBegunMinutes(sum(total.values()));

  // Counted as for the daily limit, so that what is left of it fits the parts.
  const isCounted = ([uid]: readonly [string, number]) =>
    routines[uid]?.policy.countsTowardsDailyTimeQuota !== false;
  const counted = new Map([...total].filter(isCounted));
  const given = new Map([...total].filter((rule) => !isCounted(rule)));
  const countedMinutes = toBegunMinutes(sum(counted.values()));

  const slotMinutes = shareOut(
    minutes,
    slots.map((parts) => sum(parts.values())),
  );
  return {
    minutes,
    countedMinutes,
    rules: [
      ...toRuleMinutes(countedMinutes, counted),
      ...toRuleMinutes(minutes - countedMinutes, given),
    ],
    slots: slots.map((parts, index) => {
      const share = slotMinutes[index] ?? 0;
      return {
        key: measured[index]?.key ?? '',
        minutes: share,
        parts: toRuleMinutes(share, parts),
      };
    }),
  };
}
