import type { DevicePayload, DeviceUserPayload } from '~/api/payloads/devices';
import type {
  GenderPayload,
  ProfileLocationPayload,
  ProfilePayload,
} from '~/api/payloads/profiles';
import { birthDateOf, DAY, HOUR, MINUTE, serviceTime } from './times';

export interface Child {
  profile: ProfilePayload;
  devices: DevicePayload[];
}

export interface Spot {
  latitude: number;
  longitude: number;
  street: string;
  place?: string;
}

export const HOME: Spot = {
  latitude: 52.5326,
  longitude: 13.4133,
  street: 'Kollwitzstraße 12',
  place: 'Home',
};
export const SCHOOL: Spot = {
  latitude: 52.5391,
  longitude: 13.4266,
  street: 'Erich-Weinert-Straße 70',
};
export const SPORTS: Spot = { latitude: 52.5441, longitude: 13.4049, street: 'Cantianstraße 24' };

interface DevicePlan {
  name: string;
  platform: number;
  type: string;
  seenAgo: number;
  online?: boolean;
  tampered?: boolean;
  delegated?: boolean;
  /** Has been on a network that protects by itself. */
  knowsSafeNetwork?: boolean;
}

interface ChildPlan {
  name: string;
  age: number;
  gender: GenderPayload;
  picture: string;
  spot?: Spot;
  seenAgo?: number;
  linkedToSchool?: boolean;
  devices: DevicePlan[];
}

const PLATFORM = { windows: 0, android: 2, ios: 4, chromebook: 5 };

const LEFT_SAFE_NETWORK = 704;

const CHILDREN: readonly ChildPlan[] = [
  {
    name: 'Mila',
    age: 9,
    gender: 'FEMALE',
    picture: 'small',
    spot: HOME,
    seenAgo: 25 * MINUTE,
    devices: [
      {
        name: "Mila's tablet",
        platform: PLATFORM.android,
        type: 'MOBILE',
        seenAgo: 25 * MINUTE,
        tampered: true,
      },
    ],
  },
  {
    name: 'Jonas',
    age: 16,
    gender: 'MALE',
    picture: 'boy',
    spot: SPORTS,
    seenAgo: 2 * MINUTE,
    devices: [
      {
        name: "Jonas's iPhone",
        platform: PLATFORM.ios,
        type: 'MOBILE',
        seenAgo: 2 * MINUTE,
        online: true,
      },
      { name: 'Desk', platform: PLATFORM.windows, type: 'DESKTOP', seenAgo: 20 * HOUR },
    ],
  },
  {
    name: 'Élise',
    age: 6,
    gender: 'FEMALE',
    picture: 'small',
    devices: [],
  },
  {
    name: 'Charlotte-Sophie',
    age: 12,
    gender: 'FEMALE',
    picture: 'girl',
    spot: SCHOOL,
    seenAgo: 4 * MINUTE,
    linkedToSchool: true,
    devices: [
      {
        name: "Charlotte's phone",
        platform: PLATFORM.android,
        type: 'MOBILE',
        seenAgo: 4 * MINUTE,
        online: true,
        knowsSafeNetwork: true,
      },
      {
        name: 'School Chromebook',
        platform: PLATFORM.chromebook,
        type: 'DESKTOP',
        seenAgo: 3 * HOUR,
        delegated: true,
      },
    ],
  },
];

export const SCHOOL_UID = '3d5b0e8a-7c24-4c19-a6f0-92e1d7b54c33';

/** A uid that is the same after every reset, so that addresses with it stay good. */
export function uidOf(kind: number, id: number): string {
  const digits = (value: number, length: number) => value.toString(16).padStart(length, '0');
  return `${digits(kind, 8)}-5b1d-4e6f-8a2c-${digits(id, 12)}`;
}

function makeLocation(spot: Spot, time: number, device: number): ProfileLocationPayload {
  return {
    latitude: spot.latitude,
    longitude: spot.longitude,
    accuracy: 24,
    time: serviceTime(time),
    type: 1,
    device,
    address: JSON.stringify({ addressLines: [spot.street], locality: 'Berlin' }),
  };
}

function makeDevice(
  plan: DevicePlan,
  id: number,
  profileId: number,
  spot: Spot | undefined,
  now: number,
): DevicePayload {
  const lastseen = serviceTime(now - plan.seenAgo);
  const user: DeviceUserPayload = {
    id: 1,
    uid: uidOf(3, id),
    name: plan.name,
    profile_id: profileId,
    is_online: plan.online ?? false,
    lastseen,
    status: {
      disable_protection: { status: false },
      vpn_disable: { status: false },
      safe_network: { status: plan.knowsSafeNetwork ? LEFT_SAFE_NETWORK : null },
    },
  };
  const isMobile = plan.type === 'MOBILE';
  return {
    id,
    uid: uidOf(2, id),
    name: plan.name,
    platform: plan.platform,
    type: plan.type,
    users: [user],
    default_profile_id: profileId,
    hide_trayicon: 0,
    lastseen,
    created: serviceTime(now - 200 * DAY),
    version: '182.30.1',
    is_delegated: plan.delegated ?? false,
    alerts: { unauthorized_remove: plan.tampered ?? false, keyboard_monitoring_off: false },
    mdm: { status: { is_supervised: false, is_mdm_removable: true } },
    location_latitude: isMobile && spot ? spot.latitude : null,
    location_longitude: isMobile && spot ? spot.longitude : null,
    location_time: isMobile && spot ? lastseen : null,
    location_type: isMobile && spot ? 1 : null,
    location_address:
      isMobile && spot ? JSON.stringify({ addressLines: [spot.street], locality: 'Berlin' }) : null,
  };
}

function makeChild(plan: ChildPlan, index: number, pictures: string, now: number): Child {
  const id = 301 + index;
  const devices = plan.devices.map((device, position) =>
    makeDevice(device, 8000 + id * 10 + position, id, plan.spot, now),
  );
  const firstDevice = devices[0];
  const seen = now - (plan.seenAgo ?? 0);
  return {
    devices,
    profile: {
      id,
      uid: uidOf(1, id),
      name: plan.name,
      picture_url: `${pictures}/${plan.picture}.svg`,
      device_count: devices.length,
      gender: plan.gender,
      birth_date: birthDateOf(plan.age, now),
      lastseen: firstDevice ? serviceTime(seen) : '',
      created: serviceTime(now - 300 * DAY),
      device_ids: devices.map((device) => device.id),
      active_routine: null,
      is_corvadelstudent_linked: plan.linkedToSchool ?? false,
      school_uid: plan.linkedToSchool ? SCHOOL_UID : null,
      place_name: plan.spot?.place ?? null,
      status: {
        is_online: plan.devices.some((device) => device.online),
        location: plan.spot && firstDevice ? makeLocation(plan.spot, seen, firstDevice.id) : null,
      },
    },
  };
}

export function makeChildren(pictures: string, now: number): Child[] {
  return CHILDREN.map((plan, index) => makeChild(plan, index, pictures, now));
}

/** A child whom only the school protects: linked, without a device of the family. */
export function makeSchoolChild(pictures: string, now: number): Child {
  const plan = CHILDREN.find((child) => child.linkedToSchool) ?? CHILDREN[0];
  if (!plan) throw new Error('The sandbox has no child to link to a school');
  return makeChild({ ...plan, devices: [] }, 0, pictures, now);
}
