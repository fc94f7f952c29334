import { MINUTES_PER_DAY } from '~/config/dates/units';
import { clockMinuteOfWeek, MINUTES_PER_WEEK } from '~/config/dates/weekTime';
import type { DateValue } from '~/config/dates/zones';
import type { RoutineRecord } from '~/state/routines/routineRecord';
import type { RoutineScheduleRecord } from '~/state/routines/scheduleRecord';
import { findActiveInterval, findIntervalAt, getIntervalsAround } from './weekTime';

/** A time in which the same holds. Minutes of the week; what goes on after Sunday ends beyond it. */
export type ScheduleSegment = {
  readonly startMinutesOfWeek: number;
  readonly endMinutesOfWeek: number;
} & (
  | { readonly type: 'routine'; readonly routine: RoutineRecord }
  | { readonly type: 'baseRules' }
);

interface Schedule {
  /** As the family's clocks show it. */
  readonly now: DateValue;
  /** What runs now, a switch by hand included. */
  readonly activeSchedule: RoutineScheduleRecord | null;
  /** The schedules to expect, without switches by hand. */
  readonly routinesSchedules: readonly RoutineScheduleRecord[];
  readonly routinesList: readonly RoutineRecord[];
  /** Where the routine of a switch by hand is found: it may be one that is paused otherwise. */
  readonly allRoutinesList?: readonly RoutineRecord[];
}

interface Span {
  readonly start: number;
  readonly end: number;
  /** None while the base rules hold. */
  readonly routine?: RoutineRecord | undefined;
}

function toSegment({ start, end, routine }: Span): ScheduleSegment {
  // What began last week starts below 0.
  const shift = start < 0 ? MINUTES_PER_WEEK : 0;
  const times = { startMinutesOfWeek: start + shift, endMinutesOfWeek: end + shift };
  return routine ? { ...times, type: 'routine', routine } : { ...times, type: 'baseRules' };
}

/** What holds now, and what follows within a day. */
export function getRoutinesScheduleSegments({
  now,
  activeSchedule,
  routinesSchedules,
  routinesList,
  allRoutinesList = routinesList,
}: Schedule): { readonly current: ScheduleSegment; readonly upcoming: readonly ScheduleSegment[] } {
  const routines = new Map(routinesList.map((routine) => [routine.uid, routine]));
  const expected = routinesSchedules.filter(({ routineUid }) => routines.has(routineUid));
  const intervals = getIntervalsAround(now, expected);
  const minute = clockMinuteOfWeek(now);
  const horizon = minute + MINUTES_PER_DAY;

  function getSwitch(): Span | undefined {
    const run = activeSchedule?.overrides && findActiveInterval([activeSchedule], now);
    if (!run) return undefined;
    const routine = allRoutinesList.find(({ uid }) => uid === run.schedule.routineUid);
    return { start: run.start, end: run.end, routine };
  }

  function getSpanAt(time: number): Span {
    const run = findIntervalAt(time, intervals);
    if (run) {
      return { start: run.start, end: run.end, routine: routines.get(run.schedule.routineUid) };
    }
    const next = intervals.find(({ start }) => start > time);
    return { start: time, end: Math.min(next?.start ?? horizon, horizon) };
  }

  const current = getSwitch() ?? getSpanAt(minute);
  const upcoming: Span[] = [];
  for (let { end } = current; end < horizon; end = upcoming.at(-1)?.end ?? horizon) {
    upcoming.push({ ...getSpanAt(end), start: end });
  }
  return { current: toSegment(current), upcoming: upcoming.map(toSegment) };
}
