import { MINUTES_PER_WEEK } from '~/config/dates/weekTime';
import type { Table } from '~/state/core/records/recordStore';
import type { RoutineRecord } from '~/state/routines/routineRecord';
import type { RoutineScheduleRecord } from '~/state/routines/scheduleRecord';
import { expandSchedulesToWeekIntervals, type WeekInterval } from './weekTime';

type Schedules = readonly RoutineScheduleRecord[];
type RoutinesByUid = Table<RoutineRecord>;

/** Minutes from one start to the next of the other, over Sunday midnight where that is nearer. */
function getMinutesBetweenStarts(from: WeekInterval, to: WeekInterval): number {
  return (to.start - from.start + MINUTES_PER_WEEK) % MINUTES_PER_WEEK;
}

/** Runs that only touch don't collide. */
function collide(a: WeekInterval, b: WeekInterval): boolean {
  return (
    getMinutesBetweenStarts(a, b) < a.end - a.start ||
    getMinutesBetweenStarts(b, a) < b.end - b.start
  );
}

/**
 * The first of the schedules that would run at the same time as this one. It need not be saved yet.
 * Those of paused routines, and of routines that are not among the given ones, don't count.
 */
export function findOverlappingSchedule(
  schedule: RoutineScheduleRecord,
  schedules: Schedules,
  routinesByUid: RoutinesByUid,
): RoutineScheduleRecord | undefined {
  const runs = expandSchedulesToWeekIntervals([schedule]);
  return schedules.find((other) => {
    const routine = routinesByUid[other.routineUid ?? ''];
    if (!routine || routine.paused || other.uid === schedule.uid) return false;
    return expandSchedulesToWeekIntervals([other]).some((run) =>
      runs.some((own) => collide(own, run)),
    );
  });
}

/** What stands in the way of a routine that is to be switched on with these schedules. */
export function findOverlapForSchedules(
  routineSchedules: Schedules,
  schedules: Schedules,
  routinesByUid: RoutinesByUid,
): RoutineScheduleRecord | undefined {
  for (const schedule of routineSchedules) {
    const overlapping = findOverlappingSchedule(schedule, schedules, routinesByUid);
    if (overlapping) return overlapping;
  }
  return undefined;
}
