import { weakMapMemoize } from 'reselect';
import {
  type DevicePlatform,
  PLATFORM_ANDROID,
  PLATFORM_CHROME,
  PLATFORM_IOS,
  PLATFORM_MAC,
  PLATFORM_WINDOWS,
} from '~/config/codes/devices';
import { tenant } from '~/config/tenant';
import { isVersionAtLeast } from '~/config/text/versions';
import type { Table } from '~/state/core/records/recordStore';
import type { RootState } from '~/state/core/rootState';
import { createSelector, NO_ENTRIES } from '~/state/core/selectorTools';
import { getProfileRecords } from '~/state/profiles/profileSelectors';
import type { DeviceRecord } from './deviceRecord';
import { isMobilePlatform } from './platforms';

type Id = string | number | null | undefined;
type Devices = readonly DeviceRecord[];

export function getDeviceRecords(state: RootState): Table<DeviceRecord> {
  return state.records.devices;
}

const getAllDevices = createSelector([getDeviceRecords], (records): Devices =>
  Object.values(records).flatMap((device) => device ?? []),
);

export function getDeviceById(state: RootState, deviceId: Id): DeviceRecord | undefined {
  return getDeviceRecords(state)[String(deviceId ?? '')];
}

/** The family's own devices, without those that a school lets the parents manage. */
export const getOwnDevices = createSelector([getAllDevices], (devices) =>
  devices.filter(({ isDelegated }) => !isDelegated),
);

export const getAccountDevices = createSelector(
  [getOwnDevices, ({ devices }: RootState) => devices.result],
  (devices, ids) => devices.filter(({ id }) => ids.includes(id)),
);

// One table for all children, so that rows which each ask for their own child's devices get the
// same lists until something changes.
const getDevicesByProfile = createSelector(
  [getProfileRecords, getOwnDevices],
  (profiles, devices): Table<Devices> =>
    Object.fromEntries(
      Object.entries(profiles).map(([profileId, profile]) => [
        profileId,
        devices.filter(({ id }) => profile?.deviceIds.includes(id)),
      ]),
    ),
);

export function getProfileDevices(state: RootState, profileId: Id): Devices {
  return getDevicesByProfile(state)[String(profileId ?? '')] ?? NO_ENTRIES;
}

/** Derives something from a child's devices, once for each list of them. */
function fromProfileDevices<Result>(derive: (devices: Devices) => Result) {
  const deriveOnce = weakMapMemoize(derive);
  return (state: RootState, profileId: Id): Result =>
    deriveOnce(getProfileDevices(state, profileId));
}

function profileDevicesWhere(test: (device: DeviceRecord) => boolean) {
  return fromProfileDevices((devices) => devices.filter(test));
}

export const getProfileDevicesByName = fromProfileDevices((devices) => {
  const named = devices.map((device) => ({ device, name: device.name.toLowerCase() }));
  return named
    .sort((a, b) => Number(a.name > b.name) - Number(a.name < b.name))
    .map(({ device }) => device);
});

export const getProfileMobileDevices = profileDevicesWhere(({ platform }) =>
  isMobilePlatform(platform),
);
export const getProfileAndroidDevices = profileDevicesWhere(
  ({ platform }) => platform === PLATFORM_ANDROID,
);
export const getProfileIosDevices = profileDevicesWhere(
  ({ platform }) => platform === PLATFORM_IOS,
);
export const getProfileWindowsDevices = profileDevicesWhere(
  ({ platform }) => platform === PLATFORM_WINDOWS,
);
export const getProfileTamperedDevices = profileDevicesWhere(
  ({ alerts }) => alerts.unauthorizedRemove,
);

/** On Android, every device says so. */
export function hasIosKeyboardMonitoringOff(state: RootState, profileId: string | number): boolean {
  return getProfileIosDevices(state, profileId).some(({ alerts }) => alerts.keyboardMonitoringOff);
}

/** Android devices with an app new enough to tell of calls and messages. */
export const getProfileCallsSmsAndroidDevices = profileDevicesWhere(
  ({ platform, version }) =>
    platform === PLATFORM_ANDROID &&
    isVersionAtLeast(version, tenant.tenant.common.callsms.not_available.maximum_version),
);
export const getProfileCallsSmsIosDevices = profileDevicesWhere(
  ({ platform, options }) => platform === PLATFORM_IOS && options.enabledCallsAndMessagesMonitoring,
);

export function hasProfileCallsSmsAndroidDevice(state: RootState, profileId: Id): boolean {
  return getProfileCallsSmsAndroidDevices(state, profileId).length > 0;
}

export function hasProfileCallsSmsIosDevice(state: RootState, profileId: Id): boolean {
  return getProfileCallsSmsIosDevices(state, profileId).length > 0;
}

export function profileHasMobileDevices(state: RootState, profileId: Id): boolean {
  return getProfileMobileDevices(state, profileId).length > 0;
}

export function areAllProfileDevicesTampered(state: RootState, profileId: Id): boolean {
  const tampered = getProfileTamperedDevices(state, profileId).length;
  return tampered > 0 && tampered === getProfileDevices(state, profileId).length;
}

export function areSomeProfileDevicesTampered(state: RootState, profileId: Id): boolean {
  const tampered = getProfileTamperedDevices(state, profileId).length;
  return tampered > 0 && tampered < getProfileDevices(state, profileId).length;
}

/** Gives a function that counts the child's devices of a platform. */
export const getProfilePlatformCounter = fromProfileDevices(
  (devices) => (platform: DevicePlatform) =>
    devices.filter((device) => device.platform === platform).length,
);

function neighbourOf(devices: Devices, deviceId: Id, step: 1 | -1): DeviceRecord | null {
  const position = devices.findIndex(({ id }) => id === Number(deviceId)) + step;
  return devices[Math.min(Math.max(position, 0), devices.length - 1)] ?? null;
}

/** By name; the last device is followed by itself. */
export function getNextProfileDevice(state: RootState, profileId: Id, deviceId: Id) {
  return neighbourOf(getProfileDevicesByName(state, profileId), deviceId, 1);
}

export function getPreviousProfileDevice(state: RootState, profileId: Id, deviceId: Id) {
  return neighbourOf(getProfileDevicesByName(state, profileId), deviceId, -1);
}

/** Every device, the school's too, on which the child has a user. */
export const getDevicesUsedByProfile = createSelector(
  [getAllDevices, (_state: RootState, profileId: Id) => Number(profileId)],
  (devices, profileId) =>
    devices.filter(({ users }) => users.some((user) => user.profileId === profileId)),
);

function delegatedDevicesOf(...platforms: readonly DevicePlatform[]) {
  return createSelector(
    [getAllDevices, (_state: RootState, profileId: Id) => Number(profileId)],
    (devices, profileId) =>
      devices.filter(
        ({ isDelegated, platform, users }) =>
          isDelegated && platforms.includes(platform) && users[0]?.profileId === profileId,
      ),
  );
}

export const getProfileDelegatedDesktopDevices = delegatedDevicesOf(PLATFORM_WINDOWS, PLATFORM_MAC);
export const getProfileDelegatedWindowsDevices = delegatedDevicesOf(PLATFORM_WINDOWS);
export const getProfileDelegatedChromeDevices = delegatedDevicesOf(PLATFORM_CHROME);

/** Whether the child's devices were asked for their location just now. */
export function isLocationRequestDisabled(state: RootState, profileId: Id): boolean {
  return state.devices.isLocationRequestDisabled[String(profileId ?? '')] ?? false;
}

export function isAnyLocationRequestDisabled(state: RootState): boolean {
  return Object.values(state.devices.isLocationRequestDisabled).some(Boolean);
}

export function isLocationRequestFetching(state: RootState, profileId: Id): boolean {
  return state.devices.isLocationRequestFetching[String(profileId ?? '')] ?? false;
}

export function isAnyLocationRequestFetching(state: RootState): boolean {
  return Object.values(state.devices.isLocationRequestFetching).some(Boolean);
}
