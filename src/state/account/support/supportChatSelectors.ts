import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { getAccountId } from '~/state/account/accountSelectors';
import { isFeatureAvailable } from '~/state/account/features/featureRecord';
import { getFeature } from '~/state/account/features/featuresSelectors';
import type { RootState } from '~/state/core/rootState';
import { createSelector } from '~/state/core/selectorTools';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { formatSupportChatDevices, formatSupportChatProfiles, hasSupportChat } from './supportChat';

export function isSupportChatEnabled(state: RootState): boolean {
  const feature = getFeature(state, 'ai_chatbot');
  return (
    hasSupportChat() &&
    feature !== undefined &&
    isFeatureAvailable(feature) &&
    FEATURE_FLAG_REGISTRY.useSupportChatBot.isEnabled()
  );
}

/** A refresh of what has come before must not take the chat away from a parent who writes. */
export function isSupportChatReady(state: RootState): boolean {
  const { profiles, devices } = state;
  const isLoaded = profiles.hasBeenFetched && devices.lastUpdated !== undefined;
  return Boolean(getAccountId(state)) && isLoaded && isSupportChatEnabled(state);
}

export const getSupportChatProfiles = createSelector([getProfiles], formatSupportChatProfiles);

export const getSupportChatDevices = createSelector(
  [(state) => state.devices.result, (state) => state.records.devices],
  (ids, records) => formatSupportChatDevices(ids.map((id) => records[id])),
);
