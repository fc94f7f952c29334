/*
 * Keeps a child's pauses and extra time, and tells whether a request for more time can be resolved
 * now. They lie together in family.restrictions, told apart by type; add puts new ones in front
 * and remove swaps the list for a shorter one. Listing, replacing and the status all read through
 * restrictionsOf, which leaves out what is no longer in force. POST adds extra time to the day's
 * earlier sum, while PUT puts a new value in place of the old.
 */
import type { ProfilePayload } from '~/api/payloads/profiles';
import type {
  CalendarRestrictionPayload,
  ExtraTimeRequestStatusPayload,
} from '~/api/payloads/rules';
import type { Family } from '../family/makeFamily';
import { uidOf } from '../family/makeChildren';
import { EXTRA_TIME, isInForce, makeRestriction, PAUSE } from '../family/restrictions';
import { findRunningRoutine } from '../family/routines';
import { bodyOf, json, noContent } from '../http';
import { route, type Route } from '../routes';
import type { World } from '../world';
import { notFound } from './authorized';
import { ofChild } from './child';

/** The newest first. What is over is over by the sandbox's clock. */
export function restrictionsOf(
  { family, now }: World,
  { uid }: ProfilePayload,
  type: number,
): CalendarRestrictionPayload[] {
  // Filtering keeps the stored order, and add puts new ones in front, so the first match is the
  // one added last.
  return family.restrictions.filter(
    (restriction) =>
      restriction.profile_uid === uid &&
      restriction.restriction_type === type &&
      isInForce(restriction, now(), family.account.timezone),
  );
}

const FILTERS: ReadonlyMap<string, number> = new Map([
  ['newest_today_pause_internet', PAUSE],
  ['newest_today_extra_time', EXTRA_TIME],
]);

function remove(family: Family, gone: readonly CalendarRestrictionPayload[]): void {
  // Compares by identity: the objects in "gone" must come from the family's list, as copies would
  // remove nothing.
  family.restrictions = family.restrictions.filter((restriction) => !gone.includes(restriction));
}

function add(world: World, profile: ProfilePayload, body: CalendarRestrictionPayload) {
  const { family, now } = world;
  family.nextId += 1;
  // The child comes from the route's profile, whatever profile_uid the body has.
  const made = makeRestriction(
    { ...body, profile_uid: profile.uid },
    uidOf(15, family.nextId),
    now(),
  );
  family.restrictions.unshift(made);
  return made;
}

/** Extra time adds up over the day, so the day has one restriction with all of it. */
function addExtraTime(world: World, profile: ProfilePayload, body: CalendarRestrictionPayload) {
  // Must be read before the new restriction is added, or the new one would be counted and removed
  // too.
  const earlier = restrictionsOf(world, profile, EXTRA_TIME);
  remove(world.family, earlier);
  // The sum starts from the new duration: 1800 from earlier and 900 now make one restriction of
  // 2700. With nothing earlier it is just the new duration.
  const duration = earlier.reduce((sum, restriction) => sum + restriction.duration, body.duration);
  return add(world, profile, { ...body, duration });
}

function getExtraTimeStatus(world: World, profile: ProfilePayload): ExtraTimeRequestStatusPayload {
  const { family, now } = world;
  const routines = family.routines.get(profile.uid) ?? [];
  // The pause is looked at first, so a child with both a pause and a running routine gets
  // "internet_paused".
  if (restrictionsOf(world, profile, PAUSE).length > 0) {
    return { can_resolve: false, reason: 'internet_paused' };
  }
  return findRunningRoutine(routines, now(), family.account.timezone)
    ? { can_resolve: false, reason: 'routine_in_progress' }
    : { can_resolve: true, reason: null };
}

const PROFILE = 'v2/accounts/:accountUid/profiles/:profileUid';
const RESTRICTIONS = `${PROFILE}/rules/calendar_restrictions`;

export const restrictionRoutes: readonly Route[] = [
  route(
    `GET ${RESTRICTIONS}`,
    ofChild((call, world, profile) => {
      const filter = call.query.get('custom_filter');
      // An unknown filter gives a list holding undefined, which the next line turns into a 400.
      // Without a filter, pauses come before extra time.
      const types = filter ? [FILTERS.get(filter)] : [PAUSE, EXTRA_TIME];
      if (types.includes(undefined)) return json({ custom_filter: ['unknown'] }, 400);
      // The default only satisfies the type checker, since undefined has been answered above.
      const found = types.flatMap((type = PAUSE) => restrictionsOf(world, profile, type));
      // A filter asks for the newest one, so at most one is sent, still within a list.
      return json({ items_list: filter ? found.slice(0, 1) : found });
    }),
  ),
  route(
    `POST ${RESTRICTIONS}`,
    ofChild((call, world, profile) => {
      const body = bodyOf<CalendarRestrictionPayload>(call);
      const save = body.restriction_type === EXTRA_TIME ? addExtraTime : add;
      return json(save(world, profile, body), 201);
    }),
  ),
  // Without a uid this sets the day's extra time, and none takes it away.
  route(
    `PUT ${RESTRICTIONS}`,
    ofChild((call, world, profile) => {
      const body = bodyOf<CalendarRestrictionPayload>(call);
      // The old ones go before the new one is made: the other way round, the new one could be
      // found and removed with them.
      remove(world.family, restrictionsOf(world, profile, body.restriction_type));
      // With a duration of 0 nothing is added after the removal, and the body goes back with uid
      // null.
      return json(body.duration > 0 ? add(world, profile, body) : { ...body, uid: null });
    }),
  ),
  route(
    `DELETE ${RESTRICTIONS}/:restrictionUid`,
    ofChild((call, { family }, profile) => {
      // Both uids must fit, so a restriction of another child is not removed through this child's
      // address. Whether it is still in force plays no part.
      const gone = family.restrictions.filter(
        ({ uid, profile_uid }) =>
          uid === call.params['restrictionUid'] && profile_uid === profile.uid,
      );
      remove(family, gone);
      return gone.length > 0 ? noContent() : notFound('The restriction');
    }),
  ),
  route(
    `GET ${PROFILE}/extra-time-request/status`,
    ofChild((_call, world, profile) => json(getExtraTimeStatus(world, profile))),
  ),
];
