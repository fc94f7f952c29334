/*
 * Works out how well each device of the account is protected. The selector joins devices to
 * profiles by device id, then passes each device with its profiles to getProtectionStatus, where
 * the first rule that matches decides.
 */
import { EVENT_TYPE } from '~/config/codes/events';
import { createSelector } from '~/state/core/selectorTools';
import { getProfiles } from '~/state/profiles/profileSelectors';
import type { DeviceRecord } from './deviceRecord';
import { getAccountDevices } from './deviceSelectors';

export const DeviceProtectionStatus = {
  ProtectionTampered: 'ProtectionTampered',
  ProtectionDisabled: 'ProtectionDisabled',
  SafeNetwork: 'SafeNetwork',
  ProtectionUnprotected: 'ProtectionUnprotected',
  ProtectionEnabled: 'ProtectionEnabled',
} as const;
export type DeviceProtectionStatus =
  (typeof DeviceProtectionStatus)[keyof typeof DeviceProtectionStatus];

/** A device without users counts as disabled. */
export function getProtectionStatus(
  { alerts, users }: Pick<DeviceRecord, 'alerts' | 'users'>,
  assignedProfiles: readonly unknown[],
): DeviceProtectionStatus {
  // Comes first, so an unauthorized removal shows even when protection is also disabled for each
  // user.
  if (alerts.unauthorizedRemove) return DeviceProtectionStatus.ProtectionTampered;
  // `every` is true for an empty list, which is how a device without users ends here. One user
  // without a disabled status is enough to go on to the next rule.
  if (users.every(({ status }) => status?.disableProtection?.status === true)) {
    return DeviceProtectionStatus.ProtectionDisabled;
  }
  // At least one user exists by now, so this cannot be true just because the list is empty.
  const isOnSafeNetwork = users.every(
    ({ status }) => status?.safeNetwork?.status === EVENT_TYPE.SafeNetworkDisablingProtection,
  );
  if (isOnSafeNetwork) return DeviceProtectionStatus.SafeNetwork;
  return assignedProfiles.length === 0
    ? DeviceProtectionStatus.ProtectionUnprotected
    : DeviceProtectionStatus.ProtectionEnabled;
}

/** The family's devices, with who uses each and how well it is protected. */
export const getAccountDevicesWithProfiles = createSelector(
  [getAccountDevices, getProfiles],
  (devices, allProfiles) =>
    devices.map((device) => {
      // A profile may list several devices and then appears under each of them.
      const profiles = allProfiles.filter(({ deviceIds }) => deviceIds.includes(device.id));
      return { device, profiles, status: getProtectionStatus(device, profiles) };
    }),
);
