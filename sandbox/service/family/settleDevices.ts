/*
 * Derives each child's device ids from the users on the devices, and looks devices up by those
 * ids. The ids are a stored copy, so settleProfileDevices must run again after devices or their
 * users change.
 */
import type { DevicePayload } from '~/api/payloads/devices';
import type { ProfilePayload } from '~/api/payloads/profiles';
import type { Family } from './makeFamily';

/** A child has the devices on which one of the users is the child's. */
export function settleProfileDevices({
  profiles,
  devices,
}: Pick<Family, 'profiles' | 'devices'>): void {
  for (const profile of profiles) {
    profile.device_ids = devices
      .filter(({ users }) => users.some(({ profile_id }) => profile_id === profile.id))
      .map(({ id }) => id);
    profile.device_count = profile.device_ids.length;
  }
}

export function devicesOf(
  { device_ids }: ProfilePayload,
  devices: readonly DevicePayload[],
): DevicePayload[] {
  // Keeps the order of devices, and skips an id that has no device.
  return devices.filter(({ id }) => device_ids.includes(id));
}
