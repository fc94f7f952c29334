import type { DevicePayload, DeviceUserPayload } from '~/api/payloads/devices';
import type { ProfileLocationPayload, ProfilePayload } from '~/api/payloads/profiles';
import {
  type AccountKind,
  type ChildPlan,
  type DevicePlan,
  HOUSEHOLDS,
  type Spot,
} from './households';
import { birthDateOf, DAY, serviceTime } from './times';

export interface Child {
  profile: ProfilePayload;
  devices: DevicePayload[];
}

const LEFT_SAFE_NETWORK = 704;
const LOCATION_PERMISSION_REVOKED = 12;

export const SCHOOL_UID = '3d5b0e8a-7c24-4c19-a6f0-92e1d7b54c33';

/** A uid that is the same after every reset, so that addresses with it stay good. */
export function uidOf(kind: number, id: number): string {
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
    accuracy: 24,
    time: serviceTime(time),
    type,
    device,
    address: JSON.stringify({ addressLines: [spot.street], locality: 'Berlin' }),
  };
}

export function makeDevice(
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
  const locationType = plan.lacksLocationPermission ? LOCATION_PERMISSION_REVOKED : 1;
  return {
    devices,
    profile: {
      id,
      uid: uidOf(1, id),
      name: plan.name,
      picture_url: plan.picture && `${pictures}/${plan.picture}.svg`,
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
        location:
          plan.spot && firstDevice
            ? makeLocation(plan.spot, seen, firstDevice.id, locationType)
            : null,
      },
    },
  };
}

export function makeChildren(kind: AccountKind, pictures: string, now: number): Child[] {
  const plans: readonly ChildPlan[] = HOUSEHOLDS[kind];
  return plans.map((plan, index) => makeChild(plan, index, pictures, now));
}
