/*
 * Changes a child's devices until they match a scene: first their number, then the trouble on
 * each, then the child's own summary. The order matters, because the last-seen time and online
 * flag of the profile are read back from the devices just set. All changes go straight into the
 * world's family, and times are counted back from its clock.
 */
import type { DevicePayload } from '~/api/payloads/devices';
import type { ProfilePayload } from '~/api/payloads/profiles';
import { EVENT_TYPE } from '~/config/codes/events';
import { PLATFORM } from '../family/apps';
import { HOME } from '../family/households';
import { makeDevice } from '../family/makeChildren';
import { takeId } from '../family/takeId';
import { DAY, HOUR, MINUTE, serviceTime } from '../family/times';
import type { World } from '../world';
import type { NowScene } from './nowScenes';

const NEW_DEVICES = [
  { name: 'phone', platform: PLATFORM.android, type: 'MOBILE' },
  { name: 'tablet', platform: PLATFORM.ios, type: 'MOBILE' },
  { name: 'laptop', platform: PLATFORM.windows, type: 'PC' },
] as const;

function getSilence(trouble: NowScene['trouble']): number {
  // Silence is the time since the device was last seen. A device without trouble, or with one
  // unrelated to silence, was seen a minute ago.
  if (trouble === 'silent') return 80 * HOUR;
  return trouble === 'longSilent' ? 40 * DAY : MINUTE;
}

/**
 * Writes every flag whether or not it applies, so trouble from an earlier scene is cleared from a
 * device that is kept.
 */
function setTrouble(device: DevicePayload, trouble: NowScene['trouble'], now: number): void {
  const lastseen = serviceTime(now - getSilence(trouble));
  device.lastseen = lastseen;
  device.alerts = {
    unauthorized_remove: trouble === 'tampered',
    keyboard_monitoring_off: false,
  };
  for (const user of device.users) {
    user.lastseen = lastseen;
    // Only a device without trouble or on a safe network is online; a tampered or disabled one is
    // offline despite being seen a minute ago.
    user.is_online = trouble === undefined || trouble === 'onSafeNetwork';
    user.status = {
      disable_protection: { status: trouble === 'disabled' },
      vpn_disable: { status: false },
      safe_network: {
        status: trouble === 'onSafeNetwork' ? EVENT_TYPE.SafeNetworkDisablingProtection : null,
      },
    };
  }
}

function addDevice({ family, now }: World, profile: ProfilePayload, index: number): void {
  // Names repeat after three devices: index 1 is a tablet, index 3 a phone again.
  const { name, ...plan } = NEW_DEVICES[index % NEW_DEVICES.length] ?? NEW_DEVICES[0];
  family.devices.push(
    makeDevice(
      { ...plan, name: `${profile.name}'s ${name}`, seenAgo: 0 },
      takeId(family),
      profile.id,
      HOME,
      now(),
    ),
  );
}

/** Gives the child as many devices as the scene has, none of them the school's. */
function chooseDevices(world: World, profile: ProfilePayload, count: number): DevicePayload[] {
  const { family } = world;
  const isOfChild = ({ users }: DevicePayload) =>
    users.some(({ profile_id }) => profile_id === profile.id);
  // Reuses the child's devices up to the count, so their ids survive a change of scene.
  const kept = family.devices
    .filter((device) => isOfChild(device) && !device.is_delegated)
    .slice(0, count);
  // Removes the child's surplus and delegated devices, and leaves those of other children alone.
  family.devices = family.devices.filter((device) => !isOfChild(device) || kept.includes(device));
  // Starting at the number kept varies the kinds: with one kept and two wanted, the new one is a
  // tablet.
  for (let index = kept.length; index < count; index += 1) addDevice(world, profile, index);
  return family.devices.filter(isOfChild);
}

/** Each device gets its part in the scene. */
export function setDevices(world: World, profile: ProfilePayload, scene: NowScene): void {
  const { family, now } = world;
  const own = chooseDevices(world, profile, scene.devices);
  for (const [index, device] of own.entries()) {
    // The first devices get the trouble: with 2 troubled of 3, indexes 0 and 1 have it and index 2
    // has none. Without a number, all have it.
    const isTroubled = index < (scene.troubled ?? own.length);
    setTrouble(device, isTroubled ? scene.trouble : undefined, now());
  }
  if (scene.trouble === 'onSafeNetwork') {
    family.safeNetworks.set(profile.uid, {
      is_eligible_for_opt_in_campaign: false,
      is_campaign_dismissed: true,
      disable_protection_in_safe_network: true,
    });
  }

  // These texts have a fixed length, so sorting them puts the latest time last. A child without
  // devices gets an empty text.
  const lastseen =
    own
      .map((device) => device.lastseen)
      .toSorted()
      .at(-1) ?? '';
  profile.lastseen = lastseen;
  // The null location comes before the spread and only fills a gap, while is_online comes after it
  // and replaces the old value. One online user on one device is enough.
  profile.status = {
    location: null,
    ...profile.status,
    is_online: own.some(({ users }) => users.some((user) => user.is_online)),
  };
}
