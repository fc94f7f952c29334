import type { ProfilePayload } from '~/api/payloads/profiles';
import { makeExtraTimeRequest } from './family/activity/alerts';
import { devicesOf } from './family/settleDevices';
import type { World } from './world';

/** What happens to a child or to the child's devices, as the service hears of it. */
export interface ChildChange {
  name: string;
  isOnline?: boolean;
  isTampered?: boolean;
  /** From now on the devices refuse to be paused. */
  refusesPause?: boolean;
  /** The child asks for more time, which the parents find among the requests. */
  asksForExtraTime?: true;
}

/** By name, id or uid. */
export function findChild({ family }: World, wanted: unknown): ProfilePayload | undefined {
  return family.profiles.find(({ name, id, uid }) =>
    [name, uid, String(id)].includes(String(wanted)),
  );
}

export function changeChild(world: World, change: ChildChange): boolean {
  const { family, now } = world;
  const { name, isOnline, isTampered, refusesPause, asksForExtraTime } = change;
  const profile = findChild(world, name);
  if (!profile) return false;
  if (isOnline !== undefined && profile.status) profile.status.is_online = isOnline;
  for (const device of devicesOf(profile, family.devices)) {
    if (isTampered !== undefined && device.alerts) device.alerts.unauthorized_remove = isTampered;
    for (const user of device.users) user.is_online = isOnline ?? user.is_online;
  }
  if (refusesPause === true) family.unpausable.add(profile.uid);
  if (refusesPause === false) family.unpausable.delete(profile.uid);
  if (asksForExtraTime) {
    family.alerts.unshift(makeExtraTimeRequest(family, profile, now()));
    family.grantedRequests.delete(profile.uid);
  }
  return true;
}
