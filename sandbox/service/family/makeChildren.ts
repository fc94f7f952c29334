/*
 * Turns the plans of a household into profile and device payloads. Each child gets an id from its
 * position, then its devices with their users, and last its profile, because the child's location
 * names the first device. Times are reckoned back from the now that is passed in, while ids and
 * uids rest on positions alone, so the same household gets the same ones on every run.
 */
import type { DevicePayload, DeviceUserPayload } from '~/api/payloads/devices';
import type { ProfileLocationPayload, ProfilePayload } from '~/api/payloads/profiles';
import { EVENT_TYPE } from '~/config/codes/events';
import {
  type AccountKind,
  type ChildPlan,
  type DevicePlan,
  getAccuracy,
  HOUSEHOLDS,
  type Spot,
  writeAddress,
} from './households';
import { birthDateOf, DAY, serviceTime } from './times';

/**
 * The devices stand beside the profile, whose own device_count and device_ids are still empty at
 * this point.
 */
export interface Child {
  profile: ProfilePayload;
  devices: DevicePayload[];
}

const LOCATION_PERMISSION_REVOKED = 12;

/**
 * Takes the plan of a child or of a device, as both carry the flag.
 */
function getLocationType({ lacksLocationPermission }: { lacksLocationPermission?: boolean }) {
  return lacksLocationPermission ? LOCATION_PERMISSION_REVOKED : 1;
}

export const SCHOOL_UID = '3d5b0e8a-7c24-4c19-a6f0-92e1d7b54c33';

/** A uid that is the same after every reset, so that addresses with it stay good. */
export function uidOf(kind: number, id: number): string {
  // Writes hexadecimal padded with zeros: uidOf(1, 301) begins with 00000001 and ends with
  // 00000000012d. Kind 1 is for profiles, 2 for devices, and 3 upwards for the users of a
  // computer, so equal ids of different kinds don't clash.
  const digits = (value: number, length: number) => value.toString(16).padStart(length, '0');
  return `${digits(kind, 8)}-5b1d-4e6f-8a2c-${digits(id, 12)}`;
}

function makeLocation(
  spot: Spot,
  time: number,
  device: number,
  type: number,
): ProfileLocationPayload {
  return {
    latitude: spot.latitude,
    longitude: spot.longitude,
    accuracy: getAccuracy(spot),
    time: serviceTime(time),
    type,
    device,
    address: writeAddress(spot),
  };
}

/** A phone has one user, whom the service calls "1". */
function makeUsers(
  { users, ...plan }: DevicePlan,
  deviceId: number,
  profileId: number,
  lastseen: string,
): DeviceUserPayload[] {
  // Without a list, the sole user bears the device's name and belongs to the child.
  const planned = users ?? [{ name: plan.name, child: profileId }];
  // The choice counts only if the device knows such a network; otherwise the status below is null.
  // Knowing one without being on it gives the enabling type.
  const safeNetwork = plan.isOnSafeNetwork
    ? EVENT_TYPE.SafeNetworkDisablingProtection
    : EVENT_TYPE.SafeNetworkEnablingProtection;
  const knowsSafeNetwork = plan.knowsSafeNetwork || plan.isOnSafeNetwork;
  // All users of a device share its online state and last time. Ids start at 1 on each device, so
  // they are unique only within it.
  return planned.map(({ name, child }, index) => ({
    id: index + 1,
    uid: plan.type === 'MOBILE' ? '1' : uidOf(3 + index, deviceId),
    name,
    profile_id: child,
    is_online: plan.online ?? false,
    lastseen,
    status: {
      disable_protection: { status: plan.isProtectionOff ?? false },
      vpn_disable: { status: false },
      safe_network: { status: knowsSafeNetwork ? safeNetwork : null },
    },
  }));
}

export function makeDevice(
  plan: DevicePlan,
  id: number,
  profileId: number,
  spot: Spot | undefined,
  now: number,
): DevicePayload {
  const lastseen = serviceTime(now - plan.seenAgo);
  // The default applies to every platform, so an Android phone also gets an mdm status that says
  // removable. While a device is being set up, mdm is null.
  const { management = 'removable' } = plan;
  const isSettingUp = management === 'settingUp';
  // Computers and phones still being set up have no place, which makes all five location fields
  // null together.
  const place = plan.type === 'MOBILE' && !isSettingUp ? spot : undefined;
  // Made before the payload, since default_profile_id depends on whether one of the users is this
  // child. The old phone's only user is nobody's, so there it is null.
  const users = makeUsers(plan, id, profileId, lastseen);
  return {
    id,
    uid: uidOf(2, id),
    name: plan.name,
    platform: plan.platform,
    type: plan.type,
    users,
    default_profile_id: users.some((user) => user.profile_id === profileId) ? profileId : null,
    hide_trayicon: 0,
    lastseen,
    created: serviceTime(now - 200 * DAY),
    version: '182.30.1',
    is_delegated: plan.delegated ?? false,
    alerts: { unauthorized_remove: plan.tampered ?? false, keyboard_monitoring_off: false },
    mdm: isSettingUp
      ? null
      : {
          status: {
            is_supervised: management === 'fixed',
            is_mdm_removable: management === 'removable',
          },
        },
    location_latitude: place?.latitude ?? null,
    location_longitude: place?.longitude ?? null,
    location_time: place ? lastseen : null,
    location_type: place ? getLocationType(plan) : null,
    location_address: place ? writeAddress(place) : null,
  };
}

function makeChild(plan: ChildPlan, index: number, pictures: string, now: number): Child {
  // The numbers that DeviceUserPlan refers to; the two have to agree.
  const id = 301 + index;
  // Leaves ten ids for each child: the second device of child 302 is 8000 + 3020 + 1 = 11021. An
  // eleventh device would take the id of the next child's first one.
  const devices = plan.devices.map((device, position) =>
    makeDevice(device, 8000 + id * 10 + position, id, plan.spot, now),
  );
  // Undefined for a child without devices, whose lastseen is then empty and whose location is
  // null.
  const firstDevice = devices[0];
  const seen = now - (plan.seenAgo ?? 0);
  // The child is online as soon as one planned device is. A picture of null stays null instead of
  // becoming an address.
  return {
    devices,
    profile: {
      id,
      uid: uidOf(1, id),
      name: plan.name,
      picture_url: plan.picture && `${pictures}/${plan.picture}.svg`,
      device_count: 0,
      gender: plan.gender,
      birth_date: birthDateOf(plan.age, now),
      lastseen: firstDevice ? serviceTime(seen) : '',
      created: serviceTime(now - 300 * DAY),
      device_ids: [],
      active_routine: null,
      is_corvadelstudent_linked: plan.linkedToSchool ?? false,
      school_uid: plan.linkedToSchool ? SCHOOL_UID : null,
      place_name: plan.spot?.place ?? null,
      status: {
        is_online: plan.devices.some((device) => device.online),
        location:
          plan.spot && firstDevice
            ? makeLocation(plan.spot, seen, firstDevice.id, getLocationType(plan))
            : null,
      },
    },
  };
}

/**
 * The annotation brings the differing list types of the households under one type for map. An
 * empty household gives an empty list.
 */
export function makeChildren(kind: AccountKind, pictures: string, now: number): Child[] {
  const plans: readonly ChildPlan[] = HOUSEHOLDS[kind];
  return plans.map((plan, index) => makeChild(plan, index, pictures, now));
}
