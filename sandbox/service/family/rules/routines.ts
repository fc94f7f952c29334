/*
 * Gives a child two starting routines and finds the one that holds at a moment. Schedules are
 * weekly: weekdays, a start time and a length in minutes, which may run past midnight. To compare
 * them, both the start and the current time become minutes since the week began. The policy of the
 * routine found then decides in isLocked whether devices lock and whether the quota counts.
 */
import type { RoutinePayload, RoutineSchedulePayload } from '~/api/payloads/routines';
import { MINUTES_PER_DAY } from '~/config/dates/units';
import { minuteOfWeek, MINUTES_PER_WEEK, timeToMinutes } from '~/config/dates/weekTime';
import { ROUTINE_COLOR_VALUES } from '~/state/routines/colours';
import { ROUTINE_ICON } from '~/state/routines/routineRecord';
import { ROUTINE_WEEKDAYS } from '~/state/routines/scheduleRecord';
import { WEB_CATEGORY_IDS } from '~/state/rules/web/webCategories';
import { dayOf } from '../days';
import { uidOf } from '../makeChildren';

export interface Routine {
  routine: RoutinePayload;
  schedules: RoutineSchedulePayload[];
}

/** On school days, from the full hour on. */
export const HOMEWORK_HOUR = 16;

/**
 * Relies on ROUTINE_WEEKDAYS beginning with Monday.
 */
const SCHOOL_DAYS = ROUTINE_WEEKDAYS.slice(0, 5);
/**
 * The evenings before a school day, so Sunday is in and Friday is out.
 */
const SCHOOL_NIGHTS = ['MO', 'TU', 'WE', 'TH', 'SU'];

function makeSchedule(
  uid: string,
  weekdays: readonly string[],
  start_time: string,
  duration_minutes: number,
): RoutineSchedulePayload {
  // The weekdays are copied, so changing one schedule leaves the shared constants as they are.
  // Without dates it holds in all weeks.
  return {
    uid,
    weekdays: [...weekdays],
    overrides: false,
    start_time,
    duration_minutes,
    from_date: null,
    to_date: null,
  };
}

/** Homework without games, and nights without devices, which is off so that nights don't differ. */
export function makeRoutines(profileId: number): Routine[] {
  // The first numbers 10 to 13 tell apart the uids of one child, which share the profile id. Block
  // type 2 makes isLocked answer yes at once, while 0 lets it go on to the time rules. Neither
  // routine uses up the daily quota.
  return [
    {
      routine: {
        paused: false,
        enabled: true,
        uid: uidOf(10, profileId),
        name: 'Homework',
        description: 'Only educational websites',
        icon: ROUTINE_ICON.bookOpen,
        color: ROUTINE_COLOR_VALUES.yellow,
        type: 0,
        policy: {
          counts_towards_daily_time_quota: false,
          block_type: 0,
          app_rules: { default_action: 1, app_rules_list: [], app_category_rules_list: [] },
          web_rules: {
            default_action: 1,
            web_rules_list: [{ category: WEB_CATEGORY_IDS.educational, action: 0 }],
          },
        },
      },
      schedules: [makeSchedule(uidOf(11, profileId), SCHOOL_DAYS, `${HOMEWORK_HOUR}:00`, 60)],
    },
    {
      routine: {
        paused: false,
        enabled: false,
        uid: uidOf(12, profileId),
        name: 'Bedtime',
        description: 'Devices blocked completely',
        icon: ROUTINE_ICON.moon,
        color: ROUTINE_COLOR_VALUES.marine,
        type: 1,
        policy: {
          counts_towards_daily_time_quota: false,
          block_type: 2,
          app_rules: { default_action: null, app_rules_list: [] },
          web_rules: { default_action: null, web_rules_list: [] },
        },
      },
      schedules: [makeSchedule(uidOf(13, profileId), SCHOOL_NIGHTS, '21:00', 600)],
    },
  ];
}

function isRunning(schedule: RoutineSchedulePayload, time: number, timezone: string): boolean {
  const day = dayOf(time, timezone);
  // Both the first and the last day belong to the range, and a missing date leaves that side open.
  if (schedule.from_date && day < schedule.from_date) return false;
  if (schedule.to_date && day > schedule.to_date) return false;
  const minute = minuteOfWeek(time, timezone);
  return schedule.weekdays.some((weekday) => {
    // Minutes from the start of the week: Sunday at 21:00 is 6 * 1440 + 1260, or 9900. The list of
    // weekdays has to begin on the same day as minuteOfWeek does.
    const start =
      ROUTINE_WEEKDAYS.findIndex((known) => known === weekday) * MINUTES_PER_DAY +
      timeToMinutes(schedule.start_time);
    // Adding a week before the remainder carries a night over the week's end. On Monday at 01:00,
    // minute 60, the Sunday night gives 60 - 9900 + 10080 = 240, which is under 600, so it runs.
    // At 07:00 the result is exactly 600, and it is over.
    return (minute - start + MINUTES_PER_WEEK) % MINUTES_PER_WEEK < schedule.duration_minutes;
  });
}

/** The routine that holds at some time. One that overrides wins. */
export function findRunningRoutine(
  routines: readonly Routine[],
  time: number,
  timezone: string,
): RoutinePayload | undefined {
  // Schedules are paired with their routine, as a routine may have several and one that runs is
  // enough. A disabled routine drops out first, so an override can lift a pause but can't bring
  // back what is switched off.
  const running = routines
    .filter(({ routine }) => routine.enabled)
    .flatMap(({ routine, schedules }) => schedules.map((schedule) => ({ routine, schedule })))
    // Parents can also switch to a paused one by hand.
    .filter(({ routine, schedule }) => schedule.overrides || !routine.paused)
    .filter(({ schedule }) => isRunning(schedule, time, timezone));
  // Without an override the earlier routine in the list wins when two overlap, so the order of the
  // list matters. When none runs the result is undefined.
  return (running.find(({ schedule }) => schedule.overrides) ?? running[0])?.routine;
}
