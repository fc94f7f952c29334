import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { isTwoFactorAuthEnabled } from '~/state/account/accountSelectors';
import type { RootState } from '~/state/core/rootState';

/** The bell also asks for two-step verification where that can be set up. */
export function shouldShowNotificationBadge(state: RootState): boolean {
  const canSetUpTwoSteps =
    FEATURE_FLAG_REGISTRY.tmp2FactorAuthSettings.isEnabled() && !isTwoFactorAuthEnabled(state);
  return state.notificationCenter.unreadCountByFilter.all > 0 || canSetUpTwoSteps;
}
