import { diffInMinutes } from '~/config/dates/days';
import { MINUTES_PER_DAY } from '~/config/dates/units';
import { atMinuteOfWeek, clockMinuteOfWeek } from '~/config/dates/weekTime';
import type { DateValue } from '~/config/dates/zones';
import type { RoutineRecord } from '~/state/routines/routineRecord';
import type { RoutineScheduleRecord } from '~/state/routines/scheduleRecord';
import { findIntervalAt, getIntervalsAround, type WeekInterval } from './weekTime';

type Schedules = readonly RoutineScheduleRecord[];
type Routines = readonly RoutineRecord[];

/** What changes next on a child's devices, within a day. Base rules hold while no routine runs. */
export type WhatsNextResult =
  | { readonly type: 'noUpcoming' | 'baseRulesAfterSchoolEnds' }
  | { readonly type: 'baseRules'; readonly timeUntilMinutes: number }
  | {
      readonly type: 'nextRoutine';
      readonly routine: RoutineRecord;
      readonly timeUntilMinutes: number;
    }
  | { readonly type: 'routineAfterSchoolEnds'; readonly routine: RoutineRecord };

/** The first run that starts after now. */
export function getNextScheduleInterval(
  now: DateValue,
  schedules: Schedules,
): WeekInterval | undefined {
  const minute = clockMinuteOfWeek(now);
  return getIntervalsAround(now, schedules).find(({ start }) => start > minute);
}

/** As the clock on the wall counts them; null when no routine starts within a day. */
export function getMinutesUntilNextRoutine(now: DateValue, schedules: Schedules): number | null {
  const next = getNextScheduleInterval(now, schedules);
  const minutes = next ? next.start - clockMinuteOfWeek(now) : Infinity;
  return minutes <= MINUTES_PER_DAY ? minutes : null;
}

/** The minutes that will really pass, also on a night on which the clocks are changed. */
function getMinutesUntil(minuteOfWeek: number, now: DateValue): number {
  return diffInMinutes(atMinuteOfWeek(minuteOfWeek, now), now.startOf('minute'));
}

interface Situation {
  /** As the family's clocks show it. */
  readonly now: DateValue;
  /** What runs now, a switch by hand included. */
  readonly activeSchedule: RoutineScheduleRecord | null;
  /** The schedules to expect, without switches by hand. */
  readonly routinesSchedules: Schedules;
  readonly routinesList: Routines;
}

function findRoutine(
  routines: Routines,
  schedule: RoutineScheduleRecord | null | undefined,
): RoutineRecord | undefined {
  return schedule ? routines.find(({ uid }) => uid === schedule.routineUid) : undefined;
}

function getNextChange(situation: Situation): WhatsNextResult {
  const { now, activeSchedule, routinesSchedules, routinesList } = situation;
  const minute = clockMinuteOfWeek(now);
  const expected = getIntervalsAround(
    now,
    routinesSchedules.filter((schedule) => findRoutine(routinesList, schedule)),
  );
  const running = activeSchedule
    ? findIntervalAt(minute, getIntervalsAround(now, [activeSchedule]))
    : undefined;
  let change = minute;
  let following = running;
  do {
    // A switch by hand holds until its end, whatever else would start.
    const isSwitched = following?.schedule.overrides ?? false;
    const next = isSwitched ? undefined : expected.find(({ start }) => start > change);
    change = Math.min(following?.end ?? Infinity, next?.start ?? Infinity);
    if (change - minute >= MINUTES_PER_DAY) return { type: 'noUpcoming' };
    following = findIntervalAt(change, expected);
    // A routine that goes on with its next time slot changes nothing.
  } while (following && following.schedule.routineUid === running?.schedule.routineUid);

  const timeUntilMinutes = getMinutesUntil(change, now);
  const routine = findRoutine(routinesList, following?.schedule);
  return routine
    ? { type: 'nextRoutine', routine, timeUntilMinutes }
    : { type: 'baseRules', timeUntilMinutes };
}

/** During school hours, the school's rules go before those of the family. */
export function getWhatsNext({
  inSchoolPeriod = false,
  ...situation
}: Situation & { readonly inSchoolPeriod?: boolean }): WhatsNextResult {
  const { now, activeSchedule, routinesSchedules, routinesList } = situation;
  if (!inSchoolPeriod) return getNextChange(situation);
  const isSwitched = activeSchedule?.overrides ?? false;
  const waiting = isSwitched
    ? activeSchedule
    : findIntervalAt(clockMinuteOfWeek(now), getIntervalsAround(now, routinesSchedules))?.schedule;
  const routine = findRoutine(routinesList, waiting);
  if (routine) return { type: 'routineAfterSchoolEnds', routine };
  const isCalm = !isSwitched && getNextChange(situation).type === 'noUpcoming';
  return { type: isCalm ? 'noUpcoming' : 'baseRulesAfterSchoolEnds' };
}

interface Conditions {
  readonly routinesFeatureEnabled: boolean;
  readonly hasRoutinesActive: boolean;
  readonly routineStatusSettled: boolean;
  readonly scheduleStatusSuccess: boolean;
  readonly isSchoolOnlyProfile: boolean;
  readonly hasValidRoutineAccessLevel: boolean;
  readonly hasAllDevicesTampered: boolean;
}

/** Not before all is loaded, nor where no routine could take effect. */
export function shouldShowWhatsNext({
  isSchoolOnlyProfile,
  hasAllDevicesTampered,
  ...required
}: Conditions): boolean {
  return !isSchoolOnlyProfile && !hasAllDevicesTampered && Object.values(required).every(Boolean);
}
