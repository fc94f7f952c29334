import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { tenant } from '~/config/tenant';
import { getAccountId } from '~/state/account/accountSelectors';
import { isFeatureAvailable } from '~/state/account/features/featureRecord';
import { getFeature } from '~/state/account/features/featuresSelectors';
import type { RootState } from '~/state/core/rootState';
import { isAppLocked } from '~/state/session/appSelectors';

const { key, script_url: scriptUrl } = tenant.tenant.parents_app.support_chat;

export function isSupportChatEnabled(state: RootState): boolean {
  const feature = getFeature(state, 'ai_chatbot');
  return (
    Boolean(key && scriptUrl) &&
    feature !== undefined &&
    isFeatureAvailable(feature) &&
    FEATURE_FLAG_REGISTRY.useSupportChatBot.isEnabled()
  );
}

/**
 * A refresh of what has come before must not take the chat away from a parent who writes. The lock does:
 * the chat lies above every page, and speaks in the parent's name.
 */
export function isSupportChatReady(state: RootState): boolean {
  const { profiles, devices } = state;
  const isLoaded = profiles.hasBeenFetched && devices.lastUpdated !== undefined;
  const isParentHere = Boolean(getAccountId(state)) && !isAppLocked(state);
  return isParentHere && isLoaded && isSupportChatEnabled(state);
}
