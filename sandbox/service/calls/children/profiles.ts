/*
 * Serves the profiles of the children: reading, adding, changing and deleting them, their
 * pictures, and a summary of which are blocked or paused. Stored profiles live in family.profiles,
 * while whatever depends on the clock, such as the running routine or a lock, is worked out for
 * each answer. Deleting a child also clears the alerts and device users that point to it.
 */
import type { ProfileBody, ProfilePayload } from '~/api/payloads/profiles';
import {
  checkedBody,
  filledText,
  matching,
  nullable,
  number,
  oneOf,
  optional,
  shape,
  text,
} from '../../checks';
import { PICTURES_PATH, type Family } from '../../family/makeFamily';
import { uidOf } from '../../family/makeChildren';
import { PAUSE, restrictionsOf } from '../../family/rules/restrictions';
import { findRunningRoutine } from '../../family/rules/routines';
import { isLocked } from '../../family/rules/rules';
import { devicesOf } from '../../family/settleDevices';
import { takeId } from '../../family/takeId';
import { serviceTime } from '../../family/times';
import { json, noContent, type Call } from '../../http';
import { route, type Route } from '../../routes';
import type { World } from '../../world';
import { authorized, notFound } from '../authorized';
import { ofChild } from './child';

/**
 * Each name becomes a file name in a picture URL, so 'girl' is offered as girl.svg under
 * PICTURES_PATH.
 */
const PICTURES = [
  'girl',
  'boy',
  'small',
  'toddler',
  'puffs',
  'curls',
  'braids',
  'cap',
  'scarf',
  'glasses',
  'baby',
  'ponytail',
  'bob',
  'afro',
  'headphones',
  'hoodie',
];

/**
 * A birth date is written like 2014-05-01; a lone hyphen and null are accepted as well. An id may
 * be sent along, but no handler here takes it over.
 */
const isProfile = shape<ProfileBody>({
  id: optional(number),
  name: filledText,
  birth_date: nullable(matching(/^(\d{4}-\d\d-\d\d|-)$/, '2014-05-01')),
  gender: oneOf('MALE', 'FEMALE', 'UNSPECIFIED'),
  picture_url: nullable(text),
});

/**
 * A child without an entry in the map counts as having no routines. The account's timezone is
 * passed on because a routine runs by the family's local clock.
 */
function getRunningRoutine({ family, now }: World, { uid }: ProfilePayload) {
  return findRunningRoutine(family.routines.get(uid) ?? [], now(), family.account.timezone);
}

/** The routine that runs changes with the clock. */
function withPresent(world: World, profile: ProfilePayload): ProfilePayload {
  // This is a copy: the stored active_routine is left alone, so an outdated value can't stay
  // behind in the family. It is null while no routine runs.
  return { ...profile, active_routine: getRunningRoutine(world, profile)?.uid ?? null };
}

function findProfile(call: Call, family: Family): ProfilePayload | undefined {
  // Text that isn't a number becomes NaN, which equals no id, so such a path ends as not found.
  return family.profiles.find(({ id }) => id === Number(call.params['profileId']));
}

/**
 * Also open to callers outside the routes, which is why it takes the time as a number and expects
 * a body that is already checked.
 */
export function addProfile(family: Family, body: ProfileBody, now: number): ProfilePayload {
  const id = takeId(family);
  // The body is spread first, so the fresh id wins over one that was sent. The same number feeds
  // the uid, and the child starts without devices, routine or location.
  const profile: ProfilePayload = {
    ...body,
    id,
    uid: uidOf(1, id),
    device_count: 0,
    lastseen: '',
    created: serviceTime(now),
    device_ids: [],
    active_routine: null,
    is_corvadelstudent_linked: false,
    school_uid: null,
    place_name: null,
    status: { is_online: false, location: null },
  };
  family.profiles.push(profile);
  return profile;
}

export const profileRoutes: readonly Route[] = [
  route(
    'GET v1/accounts/:accountId/profiles',
    authorized((_call, world) =>
      json(world.family.profiles.map((profile) => withPresent(world, profile))),
    ),
  ),
  route(
    'POST v1/accounts/:accountId/profiles',
    authorized((call, { family, now }) => {
      return json(addProfile(family, checkedBody<ProfileBody>(call, isProfile), now()));
    }),
  ),
  route(
    'GET v1/accounts/:accountId/profiles/:profileId',
    authorized((call, world) => {
      const profile = findProfile(call, world.family);
      return profile ? json(withPresent(world, profile)) : notFound('The profile');
    }),
  ),
  route(
    'PUT v1/accounts/:accountId/profiles/:profileId',
    authorized((call, { family }) => {
      const profile = findProfile(call, family);
      if (!profile) return notFound('The profile');
      // The four fields are picked by name, so an id in the body can't change which child this is.
      const { name, birth_date, gender, picture_url } = checkedBody<ProfileBody>(call, isProfile);
      return json(Object.assign(profile, { name, birth_date, gender, picture_url }));
    }),
  ),
  route(
    'DELETE v1/accounts/:accountId/profiles/:profileId',
    authorized((call, { family }) => {
      const profile = findProfile(call, family);
      if (!profile) return notFound('The profile');
      family.profiles = family.profiles.filter((other) => other !== profile);
      // Alerts refer to a child by uid, while device users below refer to it by numeric id.
      family.alerts = family.alerts.filter(({ profileUid }) => profileUid !== profile.uid);
      // The users stay on their devices and only lose their owner, so they can be given to another
      // child later.
      for (const user of family.devices.flatMap(({ users }) => users)) {
        if (user.profile_id === profile.id) user.profile_id = null;
      }
      return noContent();
    }),
  ),
  route(
    'POST v2/accounts/:accountUid/profiles/:profileUid/onboarding_token',
    ofChild((_call, _world, { uid }) => json({ token: `onboarding-${uid}` })),
  ),
  route(
    'GET v2/accounts/:accountUid/profile-pictures',
    authorized(() =>
      json({
        eligible_pictures: PICTURES.map((name) => ({ url: `${PICTURES_PATH}/${name}.svg` })),
      }),
    ),
  ),
  route(
    'GET v2/accounts/:accountUid/profiles-statuses',
    authorized((_call, world) => {
      const { family } = world;
      // Read once, so that all children in one answer are judged at the same moment.
      const now = world.now();
      return json(
        family.profiles.map((profile) => {
          const { id, uid } = profile;
          // Delegated devices are left out, so both total and tampered count only the family's
          // own: three devices with one delegated give a total of 2.
          const own = devicesOf(profile, family.devices).filter((device) => !device.is_delegated);
          return {
            id,
            uid,
            // A school's device that obeys the family's rules is the family's here.
            is_family_pausable: own.length > 0 || family.schools.get(uid)?.delegatedTo === 'here',
            is_family_blocked: isLocked(family, profile, now),
            is_family_paused: restrictionsOf(family, profile, PAUSE, now).length > 0,
            devices_stats: {
              total: own.length,
              tampered: own.filter((device) => device.alerts?.unauthorized_remove).length,
            },
          };
        }),
      );
    }),
  ),
];
