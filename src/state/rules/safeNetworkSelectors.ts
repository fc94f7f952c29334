import { EVENT_TYPE } from '~/config/codes/events';
import type { RootState } from '~/state/core/rootState';
import { getProfileDevices } from '~/state/devices/deviceSelectors';
import type { SafeNetworkSettingsRecord } from './safeNetworkSettingsRecord';

type ProfileId = string | number;

/** What each of the child's devices says of the network that it is in, as an event type. */
function getSafeNetworkStatuses(state: RootState, profileId: ProfileId) {
  return getProfileDevices(state, profileId).map(({ users }) =>
    users
      .filter((user) => user.profileId === Number(profileId))
      .map(({ status }) => status?.safeNetwork?.status),
  );
}

export function hasProfileSafeNetworkStatus(state: RootState, profileId: ProfileId): boolean {
  return getSafeNetworkStatuses(state, profileId).flat().some(Boolean);
}

/** On how many devices a network has switched the child's protection off. */
export function countProfileDevicesOnSafeNetwork(state: RootState, profileId: ProfileId): number {
  return getSafeNetworkStatuses(state, profileId).filter((statuses) =>
    statuses.includes(EVENT_TYPE.SafeNetworkDisablingProtection),
  ).length;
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
