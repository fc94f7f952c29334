/*
 * Serves a child's pauses and extra time, and the status of a request for more time. POST and PUT
 * take their body through readRestriction, which checks its form and then whether it belongs to
 * this child and family. The restrictions themselves are read and changed by the helpers from
 * family/rules, on the shared family object. Extra time added by POST also marks the child in
 * family.grantedRequests, and the status route reports the request as resolved from then on.
 */
import type { ProfilePayload } from '~/api/payloads/profiles';
import type {
  CalendarRestrictionPayload,
  ExtraTimeRequestStatusPayload,
} from '~/api/payloads/rules';
import { ALREADY_RESOLVED } from '~/state/now/extraTime/extraTimeRequestRecord';
import {
  anything,
  between,
  checkedBody,
  matching,
  nullable,
  oneOf,
  optional,
  refuseField,
  shape,
} from '../../checks';
import {
  addRestriction,
  EXTRA_TIME,
  PAUSE,
  removeRestrictions,
  restrictionsOf,
} from '../../family/rules/restrictions';
import { findRunningRoutine } from '../../family/rules/routines';
import { json, noContent, type Call } from '../../http';
import { route, type Route } from '../../routes';
import type { World } from '../../world';
import { notFound, refuse } from '../authorized';
import { ofChild } from '../children/child';

const FILTERS: ReadonlyMap<string, number> = new Map([
  ['newest_today_pause_internet', PAUSE],
  ['newest_today_extra_time', EXTRA_TIME],
]);

/**
 * Two lines: a start, then a daily rule that counts once, with or without "RRULE:" before it and
 * an end after it. Only the number of digits is checked, not whether they make a real date.
 */
const RULE = /^DTSTART:\d{8}T\d{6}\n(RRULE:)?FREQ=DAILY;COUNT=1(;UNTIL=\d{8}T\d{6})?$/;
const DAY_SECONDS = 24 * 60 * 60;

/**
 * Who it is for, its type, duration and rule must be there; uid, device and the separate times may
 * be missing or null.
 */
const isRestriction = shape<CalendarRestrictionPayload>({
  uid: optional(nullable(anything)),
  account_uid: anything,
  profile_uid: anything,
  device_uid: optional(nullable(anything)),
  restriction_type: oneOf(PAUSE, EXTRA_TIME),
  usage_type: oneOf(0),
  duration: between(0, DAY_SECONDS),
  rrule: matching(RULE, 'DTSTART:20240131T154500\\nRRULE:FREQ=DAILY;COUNT=1;UNTIL=20240131T163000'),
  rrule_dtstart: optional(nullable(anything)),
  rrule_until: optional(nullable(anything)),
  created_at: optional(nullable(anything)),
  updated_at: optional(nullable(anything)),
});

function readRestriction(call: Call, { family }: World, profile: ProfilePayload) {
  const body = checkedBody<CalendarRestrictionPayload>(call, isRestriction);
  const { account } = family;
  // The shape only asks for the field to be there; which child it must name is known from the
  // route alone.
  if (body.profile_uid !== profile.uid) refuseField('profile_uid', 'is another child');
  // An account below a master account may send either uid, its own or the master's.
  if (![account.uid, account.master_account_uid].includes(body.account_uid)) {
    refuseField('account_uid', 'is another family');
  }
  // The pattern leaves the end optional because extra time may come without one; for a pause it is
  // required.
  if (body.restriction_type === PAUSE && !body.rrule.includes('UNTIL=')) {
    refuseField('rrule', 'a pause needs an end');
  }
  return body;
}

/** Extra time adds up over the day, so the day has one restriction with all of it. */
function addExtraTime(
  { family, now }: World,
  profile: ProfilePayload,
  body: CalendarRestrictionPayload,
): CalendarRestrictionPayload {
  // Read before anything is added, so that only earlier extra time is summed and removed.
  const earlier = restrictionsOf(family, profile, EXTRA_TIME, now());
  // Makes getExtraTimeStatus answer ALREADY_RESOLVED for this child. Only POST gets here: setting
  // extra time by PUT leaves no such mark.
  family.grantedRequests.add(profile.uid);
  removeRestrictions(family, earlier);
  // An earlier 1800 and a new 900 are kept as one restriction of 2700.
  const duration = earlier.reduce((sum, restriction) => sum + restriction.duration, body.duration);
  return addRestriction(family, profile, { ...body, duration }, now());
}

function getExtraTimeStatus(
  { family, now }: World,
  profile: ProfilePayload,
): ExtraTimeRequestStatusPayload {
  const routines = family.routines.get(profile.uid) ?? [];
  // The first reason that applies is the one sent: a pause, then a request already granted, then a
  // running routine. A paused child whose request was granted therefore gets "internet_paused".
  if (restrictionsOf(family, profile, PAUSE, now()).length > 0) {
    return { can_resolve: false, reason: 'internet_paused' };
  }
  if (family.grantedRequests.has(profile.uid)) {
    return { can_resolve: false, reason: ALREADY_RESOLVED };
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
    ofChild((call, { family, now }, profile) => {
      const filter = call.query.get('custom_filter');
      // A filter name missing from FILTERS becomes undefined here and is answered with 400 before
      // anything is read.
      const types = filter ? [FILTERS.get(filter)] : [PAUSE, EXTRA_TIME];
      if (types.includes(undefined)) return json({ custom_filter: ['unknown'] }, 400);
      const found = types.flatMap((type = PAUSE) => restrictionsOf(family, profile, type, now()));
      // With a filter only the first match is sent, still as a list; with none in force the list
      // is empty.
      return json({ items_list: filter ? found.slice(0, 1) : found });
    }),
  ),
  route(
    `POST ${RESTRICTIONS}`,
    ofChild((call, world, profile) => {
      const { family, now } = world;
      const body = readRestriction(call, world, profile);
      // Extra time is answered before the check below, so a child whose devices cannot be paused
      // can still get it.
      if (body.restriction_type === EXTRA_TIME)
        return json(addExtraTime(world, profile, body), 201);
      return family.unpausable.has(profile.uid)
        ? refuse('The devices cannot be paused')
        : json(addRestriction(family, profile, body, now()), 201);
    }),
  ),
  // Without a uid this sets the day's extra time, and none takes it away.
  route(
    `PUT ${RESTRICTIONS}`,
    ofChild((call, world, profile) => {
      const { family, now } = world;
      const body = readRestriction(call, world, profile);
      // Clears what is in force of the same type only, so setting extra time leaves a pause alone.
      // It has to come before adding, or the new restriction could be removed with the old.
      removeRestrictions(family, restrictionsOf(family, profile, body.restriction_type, now()));
      // The shape allows a duration of 0, which here means taking away: nothing new is stored, and
      // uid null in the answer says so.
      return json(
        body.duration > 0 ? addRestriction(family, profile, body, now()) : { ...body, uid: null },
      );
    }),
  ),
  route(
    `DELETE ${RESTRICTIONS}/:restrictionUid`,
    ofChild((call, { family }, profile) => {
      // Searches the whole list and not just what is in force, so a restriction that is over can
      // be deleted too. The child's uid must fit as well as the restriction's.
      const gone = family.restrictions.filter(
        ({ uid, profile_uid }) =>
          uid === call.params['restrictionUid'] && profile_uid === profile.uid,
      );
      removeRestrictions(family, gone);
      return gone.length > 0 ? noContent() : notFound('The restriction');
    }),
  ),
  route(
    `GET ${PROFILE}/extra-time-request/status`,
    ofChild((_call, world, profile) => json(getExtraTimeStatus(world, profile))),
  ),
];
