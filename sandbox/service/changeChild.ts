import type { World } from './world';

/** What happens to a child's devices, as the service hears of it. */
export interface ChildChange {
  name: string;
  isOnline?: boolean;
  isTampered?: boolean;
}

export function changeChild(
  { family }: World,
  { name, isOnline, isTampered }: ChildChange,
): boolean {
  const profile = family.profiles.find((child) => child.name === name);
  if (!profile) return false;
  if (isOnline !== undefined && profile.status) profile.status.is_online = isOnline;
  for (const device of family.devices) {
    if (!profile.device_ids.includes(device.id)) continue;
    if (isTampered !== undefined && device.alerts) device.alerts.unauthorized_remove = isTampered;
    for (const user of device.users) user.is_online = isOnline ?? user.is_online;
  }
  return true;
}
