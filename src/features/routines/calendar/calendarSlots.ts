import { getWeekdayPluralLabel } from '~/config/dates/dateTexts';
import { formatMinuteOfWeekRange, toClock } from '~/config/dates/durationTexts';
import { MINUTES_PER_DAY } from '~/config/dates/units';
import { DAYS_OF_WEEK, type Weekday } from '~/config/dates/weekTime';
import { translate } from '~/config/translate';
import type { IconType } from '~/kit/icons/iconType';
import { getRoutineIconType } from '~/shell/icons/routineIconType';
import { toRoutineColor, type RoutineColorName } from '~/state/routines/colours';
import type { RoutineRecord } from '~/state/routines/routineRecord';
import {
  ROUTINE_WEEKDAYS,
  type RoutineScheduleRecord,
  type RoutineWeekday,
} from '~/state/routines/scheduleRecord';
import {
  expandSchedulesToWeekIntervals,
  type WeekInterval,
} from '~/state/routines/schedule/weekTime';
import { type DrawnRun, snapToHalfHours } from './halfHours';
import { resolveOverlaps, type SharedStretch, type Stretch } from './resolveOverlaps';

/** What the calendar draws in one place: a routine, or several that run at the same time. */
export interface CalendarViewSlotData {
  readonly uid: string;
  readonly weekday: RoutineWeekday;
  /** "16:00" */
  readonly time: string;
  readonly duration: number;
  readonly isGrouped: boolean;
  /** The hours of the routine; on the day after a night there is none. */
  readonly label?: string;
  readonly shortLabel?: string;
  /** The names of the routines. */
  readonly description: readonly string[];
  /** All of it in words, for who doesn't see where it stands. */
  readonly fullLabel: string;
  readonly bgBolor?: RoutineColorName;
  readonly icon?: IconType;
  /** Whether it goes on from the day before, or into the next. */
  readonly isFromDayBefore?: boolean;
  readonly isIntoNextDay?: boolean;
  readonly metadata: { readonly routineUids: readonly string[] };
}

/** What of a run falls on one day. */
interface DayPart extends Stretch {
  readonly run: WeekInterval;
  readonly routine: RoutineRecord;
  readonly day: Weekday;
  /** Whether the run began on the day before. */
  readonly isOverflown: boolean;
  readonly isLast: boolean;
}

/** Sunday night goes on into Monday. */
function splitAtMidnight(
  { run, start, end }: DrawnRun,
  routine: RoutineRecord,
): readonly DayPart[] {
  const first = Math.floor(start / MINUTES_PER_DAY);
  const count = Math.ceil(end / MINUTES_PER_DAY) - first;
  return Array.from({ length: count }, (_, index) => {
    const midnight = (first + index) * MINUTES_PER_DAY;
    return {
      run,
      routine,
      day: ((first + index) % DAYS_OF_WEEK.length) as Weekday,
      isOverflown: index > 0,
      isLast: index === count - 1,
      start: Math.max(start - midnight, 0),
      end: Math.min(end - midnight, MINUTES_PER_DAY),
    };
  });
}

function toCalendarViewSlotData(
  { start, end, items }: SharedStretch<DayPart>,
  day: Weekday,
  use24Hours: boolean,
): CalendarViewSlotData {
  const routines = [...new Set(items.map(({ routine }) => routine))];
  const schedules = new Set(items.map(({ run }) => run.schedule));
  const names = routines.map(({ name }) => name ?? '');
  const explain = (weekday: Weekday, hours: string) =>
    [...names, getWeekdayPluralLabel(weekday), hours].join(', ');
  const write = (from: number, to: number) => formatMinuteOfWeekRange(from, to, use24Hours);
  const common = {
    uid: [...schedules].map(({ uid }) => uid).join('&'),
    weekday: ROUTINE_WEEKDAYS[day],
    time: toClock(start),
    duration: end - start,
    description: names,
    metadata: { routineUids: routines.flatMap(({ uid }) => uid ?? []) },
  };

  if (schedules.size > 1) {
    const label = translate('+{{num}} routines', { num: schedules.size });
    return {
      ...common,
      isGrouped: true,
      label,
      shortLabel: `+${schedules.size}`,
      fullLabel: `${label}: ${explain(day, write(start, end))}`,
    };
  }
  const [{ run, routine, isOverflown, isLast }] = items;
  const hours = write(run.start, run.end);
  return {
    ...common,
    isGrouped: false,
    ...(!isOverflown && { label: hours }),
    fullLabel: explain(ROUTINE_WEEKDAYS.indexOf(run.day) as Weekday, hours),
    bgBolor: toRoutineColor(routine.color),
    isFromDayBefore: isOverflown && start === 0,
    isIntoNextDay: !isLast && end === MINUTES_PER_DAY,
    icon: routine.icon ? getRoutineIconType(routine.icon) : undefined,
  };
}

/**
 * When the routines run in any week, by the clock on the wall. Paused ones don't, nor does a schedule
 * whose routine is not among those given.
 */
export function buildCalendarSlots(
  routines: readonly RoutineRecord[],
  schedules: readonly RoutineScheduleRecord[],
  use24Hours: boolean,
): readonly CalendarViewSlotData[] {
  const active = new Map(
    routines
      .filter(({ enabled, paused }) => enabled && !paused)
      .map((routine) => [routine.uid, routine]),
  );
  const runs = expandSchedulesToWeekIntervals(
    schedules.filter(({ routineUid }) => active.has(routineUid)),
  );
  const parts = snapToHalfHours(runs).flatMap((drawn) => {
    const routine = active.get(drawn.run.schedule.routineUid);
    return routine ? splitAtMidnight(drawn, routine) : [];
  });
  return DAYS_OF_WEEK.flatMap((day) =>
    resolveOverlaps(parts.filter((part) => part.day === day)).map((stretch) =>
      toCalendarViewSlotData(stretch, day, use24Hours),
    ),
  );
}
