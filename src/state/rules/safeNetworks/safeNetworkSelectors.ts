import { EVENT_TYPE } from '~/config/codes/events';
import type { RootState } from '~/state/core/rootState';
import type { DeviceRecord } from '~/state/devices/deviceRecord';
import { getOwnDevices, getProfileDevices } from '~/state/devices/deviceSelectors';
import type { SafeNetworkSettingsRecord } from './safeNetworkSettingsRecord';

type ProfileId = string | number;

/** What a device says of the network that it is in, as event types: one for each user. */
function getStatuses({ users }: DeviceRecord, isCounted: (profileId: number) => boolean) {
  return users
    .filter((user) => isCounted(Number(user.profileId)))
    .map(({ status }) => status?.safeNetwork?.status);
}

export function hasProfileSafeNetworkStatus(state: RootState, profileId: ProfileId): boolean {
  return getProfileDevices(state, profileId).some((device) =>
    getStatuses(device, (id) => id === Number(profileId)).some(Boolean),
  );
}

/** Whether any of the family's devices has met a network that protects by itself. */
export function hasAnySafeNetworkStatus(state: RootState): boolean {
  return getOwnDevices(state).some((device) => getStatuses(device, () => true).some(Boolean));
}

/** The devices on which a network has switched the child's protection off. */
export function getProfileDevicesOnSafeNetwork(
  state: RootState,
  profileId: ProfileId,
): readonly DeviceRecord[] {
  return getProfileDevices(state, profileId).filter((device) =>
    getStatuses(device, (id) => id === Number(profileId)).includes(
      EVENT_TYPE.SafeNetworkDisablingProtection,
    ),
  );
}

export function countProfileDevicesOnSafeNetwork(state: RootState, profileId: ProfileId): number {
  return getProfileDevicesOnSafeNetwork(state, profileId).length;
}

export function getSafeNetworkSettings(
  state: RootState,
  profileUid: string,
): SafeNetworkSettingsRecord | undefined {
  return state.records.safeNetworkSettings[profileUid];
}

export function isFetchingSafeNetworkSettings(state: RootState): boolean {
  return state.safeNetworksSettings.isFetching;
}

export function hasSafeNetworkSettingsError(state: RootState): boolean {
  return state.safeNetworksSettings.hasError;
}

export function shouldShowSafeNetworkOptInCampaign(state: RootState, profileUid: string): boolean {
  const settings = getSafeNetworkSettings(state, profileUid);
  return Boolean(settings?.isEligibleForOptInCampaign && !settings.isCampaignDismissed);
}
