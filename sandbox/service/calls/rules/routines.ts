/*
 * Answers the calls that list, read, add, change and delete a child's routines and their
 * schedules. Calls about one item pass through nested wrappers: ofChild supplies the child,
 * ofRoutine picks the routine from that child's list and ofSchedule the schedule from that
 * routine, and a miss ends in notFound before the handler runs. The state is family.routines, a
 * map from the child's uid to an array. Handlers change those arrays and objects in place, so they
 * must work on the stored ones and never on copies.
 */
import type { RoutineSchedulePayload } from '~/api/payloads/routines';
import type { ProfilePayload } from '~/api/payloads/profiles';
import { checkedBody } from '../../checks';
import type { Family } from '../../family/makeFamily';
import { uidOf } from '../../family/makeChildren';
import type { Routine } from '../../family/rules/routines';
import { takeId } from '../../family/takeId';
import { json, noContent, type Call } from '../../http';
import { route, type Route } from '../../routes';
import type { World } from '../../world';
import { notFound } from '../authorized';
import { ofChild } from '../children/child';
import { isNewRoutine, isRoutineChange, isSchedule, isScheduleChange } from './routinesShape';
import type { RoutineBody } from './routinesShape';

/**
 * The array is put into the map even when it is new and empty. Callers push to what they get back,
 * so without the set a child's first routine would be lost.
 */
function routinesOf({ routines }: Family, { uid }: ProfilePayload): Routine[] {
  const known = routines.get(uid) ?? [];
  routines.set(uid, known);
  return known;
}

/**
 * Routines and schedules both draw from takeId, so the two kinds share one source of ids in the
 * family.
 */
function nextUid(family: Family): string {
  return uidOf(16, takeId(family));
}

/**
 * The uid comes after the spread, so one sent in the body is overwritten. A missing overrides is
 * stored as false.
 */
function makeSchedule(family: Family, body: RoutineSchedulePayload): RoutineSchedulePayload {
  return { ...body, uid: nextUid(family), overrides: body.overrides ?? false };
}

/** For calls about one routine, which the address names. */
function ofRoutine(
  handler: (call: Call, world: World, found: Routine, all: Routine[]) => Response,
) {
  return ofChild((call, world, profile) => {
    // The stored array itself is handed on with the routine, because deleting has to splice that
    // very array.
    const all = routinesOf(world.family, profile);
    const found = all.find(({ routine }) => routine.uid === call.params['routineUid']);
    return found ? handler(call, world, found, all) : notFound('The routine');
  });
}

/**
 * Builds on ofRoutine, so a wrong routine uid is answered before the schedule is looked for. The
 * routine goes along so that a handler can take the schedule out of it.
 */
function ofSchedule(handler: (call: Call, found: RoutineSchedulePayload, of: Routine) => Response) {
  return ofRoutine((call, _world, routine) => {
    const found = routine.schedules.find(({ uid }) => uid === call.params['scheduleUid']);
    return found ? handler(call, found, routine) : notFound('The schedule');
  });
}

const ROUTINES = 'v2/accounts/:accountUid/profiles/:profileUid/routines';
const ROUTINE = `${ROUTINES}/:routineUid`;
const SCHEDULE = `${ROUTINE}/schedules/:scheduleUid`;

export const routineRoutes: readonly Route[] = [
  route(
    `GET ${ROUTINES}`,
    ofChild((call, { family }, profile) => {
      // Only the exact value 1 counts; true or yes still leaves disabled routines out.
      const withDisabled = call.query.get('include_disabled') === '1';
      const routines = routinesOf(family, profile).map(({ routine }) => routine);
      return json({ items_list: routines.filter(({ enabled }) => enabled || withDisabled) });
    }),
  ),
  route(
    `POST ${ROUTINES}`,
    ofChild((call, { family }, profile) => {
      // Schedules are split off because they are kept beside the routine, not inside it, and are
      // read by a call of their own.
      const { schedules = [], ...body } = checkedBody<RoutineBody>(call, isNewRoutine);
      const routine = { ...body, uid: nextUid(family), enabled: body.enabled ?? true };
      routinesOf(family, profile).push({
        routine,
        schedules: schedules.map((schedule) => makeSchedule(family, schedule)),
      });
      return json(routine, 201);
    }),
  ),
  route(
    `GET ${ROUTINE}`,
    ofRoutine((_call, _world, { routine }) => json(routine)),
  ),
  route(
    `PATCH ${ROUTINE}`,
    ofRoutine((call, _world, { routine }) => {
      // Schedules change by their own calls alone.
      const { schedules: _schedules, ...changes } = checkedBody<Partial<RoutineBody>>(
        call,
        isRoutineChange,
      );
      // The argument holding the old uid is built before Object.assign runs, so a uid in the body
      // cannot stick. The merge is shallow: a sent policy replaces the whole stored policy.
      return json(Object.assign(routine, changes, { uid: routine.uid }));
    }),
  ),
  route(
    `DELETE ${ROUTINE}`,
    ofRoutine((_call, _world, found, all) => {
      // Splicing keeps the array that the map holds. The index is never -1, since found was taken
      // from this same array.
      all.splice(all.indexOf(found), 1);
      return noContent();
    }),
  ),
  route(
    `GET ${ROUTINE}/schedules`,
    ofRoutine((_call, _world, { schedules }) => json({ items_list: schedules })),
  ),
  route(
    `POST ${ROUTINE}/schedules`,
    ofRoutine((call, { family }, { schedules }) => {
      const schedule = makeSchedule(family, checkedBody<RoutineSchedulePayload>(call, isSchedule));
      schedules.push(schedule);
      return json(schedule, 201);
    }),
  ),
  route(
    `PATCH ${SCHEDULE}`,
    ofSchedule((call, schedule) =>
      json(
        Object.assign(schedule, checkedBody<object>(call, isScheduleChange), { uid: schedule.uid }),
      ),
    ),
  ),
  route(
    `DELETE ${SCHEDULE}`,
    ofSchedule((_call, schedule, { schedules }) => {
      schedules.splice(schedules.indexOf(schedule), 1);
      return noContent();
    }),
  ),
];
