import { CACHE_TTL_0 } from '~/api/cache';
import { api } from '~/api/client';
import { APIError } from '~/api/errors';
import type { RoutinePayload, RoutineSchedulePayload } from '~/api/payloads/routines';
import { delayedCall } from '~/config/async/timers';
import type { RoutineRequestBody } from '~/state/routines/editor/editorMapping';
import { getRoutinesQueryParams } from '~/state/routines/routinesQuery';
import type { RoutineTarget } from './routineSavingThunks';
import type { RoutineScheduleBody } from './scheduleBodies';

// An answer may be lost or late although the service has taken what was sent. Nothing is created
// twice for that: it is looked for first.

/** A request that was given up may still be on its way. */
const LATE_MS = 2_000;

/** What was sent without hearing what became of it. */
const unanswered = new Set<string>();

interface Creation<Created> {
  /** Tells it from all others: whose it is, and all that is sent. */
  readonly subject: readonly unknown[];
  readonly post: () => Promise<Created>;
  readonly find: () => Promise<Created | undefined>;
}

function isRefusal(error: unknown): boolean {
  if (!APIError.is(error)) return false;
  return (error.status >= 400 && error.status < 500) || APIError.isSessionEnded(error);
}

async function findAfter<Created>(error: unknown, find: Creation<Created>['find']) {
  const found = await find();
  if (found || !APIError.isTimeout(error)) return found;
  return delayedCall(LATE_MS, find);
}

/** Gives what the service has created, also when it only says so on being asked again. */
export async function createSurely<Created extends { readonly uid: string }>({
  subject,
  post,
  find,
}: Creation<Created>): Promise<Created> {
  const name = JSON.stringify(subject);
  const arrived = unanswered.has(name) ? await find() : undefined;
  unanswered.delete(name);
  if (arrived) return arrived;
  try {
    const created = await post();
    if (!created?.uid) throw new Error('The service did not confirm what it was to create');
    return created;
  } catch (error) {
    if (isRefusal(error)) throw error;
    unanswered.add(name);
    const found = await findAfter(error, find).catch(() => undefined);
    if (!found) throw error;
    unanswered.delete(name);
    return found;
  }
}

function isSameTime(saved: RoutineSchedulePayload, sent: RoutineScheduleBody): boolean {
  return (
    saved.start_time.slice(0, 5) === sent.start_time?.slice(0, 5) &&
    saved.duration_minutes === sent.duration_minutes &&
    saved.overrides === sent.overrides &&
    // A switch by hand holds for one day; the same one may have been made a week ago.
    (!sent.overrides || saved.from_date === sent.from_date) &&
    saved.weekdays.length === sent.weekdays.length &&
    saved.weekdays.every((day) => sent.weekdays.includes(day))
  );
}

async function readSchedulesNow(target: RoutineTarget): Promise<readonly RoutineSchedulePayload[]> {
  const { items_list } = await api.routinesSchedules.withCache(CACHE_TTL_0).get({ ...target });
  return items_list;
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
