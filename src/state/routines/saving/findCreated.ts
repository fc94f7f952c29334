import { CACHE_TTL_0 } from '~/api/cache';
import { api } from '~/api/client';
import type { RoutinePayload, RoutineSchedulePayload } from '~/api/payloads/routines';
import type { RoutineRequestBody } from '~/state/routines/editor/editorMapping';
import { getRoutinesQueryParams } from '~/state/routines/routinesQuery';
import type { RoutineTarget } from './routineSavingThunks';
import type { RoutineScheduleBody } from './scheduleBodies';

export function isSameTime(saved: RoutineSchedulePayload, sent: RoutineScheduleBody): boolean {
  return (
    saved.start_time.slice(0, 5) === sent.start_time?.slice(0, 5) &&
    saved.duration_minutes === sent.duration_minutes &&
    Boolean(saved.overrides) === sent.overrides &&
    // A switch by hand holds for one day; the same one may have been made a week ago.
    (!sent.overrides || saved.from_date === sent.from_date) &&
    saved.weekdays.length === sent.weekdays.length &&
    saved.weekdays.every((day) => sent.weekdays.includes(day))
  );
}

async function readSchedulesNow(target: RoutineTarget): Promise<readonly RoutineSchedulePayload[]> {
  const { items_list } = await api.routinesSchedules.get({ ...target });
  return items_list;
}

/** The service tells the schedules of a routine together, none by itself. */
export async function findSchedule({
  scheduleUid,
  ...target
}: RoutineTarget & { readonly scheduleUid: string }): Promise<RoutineSchedulePayload | undefined> {
  return (await readSchedulesNow(target)).find(({ uid }) => uid === scheduleUid);
}

export async function findCreatedSchedule(
  target: RoutineTarget,
  sent: RoutineScheduleBody,
): Promise<RoutineSchedulePayload | undefined> {
  return (await readSchedulesNow(target)).find((schedule) => isSameTime(schedule, sent));
}

/** Names are unique among the routines of a child; the times tell it from another parent's. */
export async function findCreatedRoutine(
  profileUid: string,
  sent: RoutineRequestBody,
): Promise<RoutinePayload | undefined> {
  const { items_list } = await api.routines
    .withCache(CACHE_TTL_0)
    .get({ profileUid }, getRoutinesQueryParams());
  const namesake = items_list.find(({ name }) => name === sent.name);
  if (!namesake) return undefined;
  const schedules = await readSchedulesNow({ profileUid, routineUid: namesake.uid });
  const hasAll = sent.schedules.every((one) => schedules.some((saved) => isSameTime(saved, one)));
  return hasAll ? namesake : undefined;
}
