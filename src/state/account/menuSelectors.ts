/*
 * Works out from the store and a feature flag which optional menu actions to offer, and whether
 * two-factor authentication is known to be on.
 */
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { isSupportChatEnabled } from '~/state/account/support/supportChatSelectors';
import type { RootState } from '~/state/core/rootState';
import { getAccountId, isTwoFactorAuthEnabled } from './accountSelectors';

export interface MenuActionVisibility {
  readonly dedicatedSupport: boolean;
  readonly helpCenter: boolean;
  readonly getSupport: boolean;
  readonly inviteFriend: boolean;
}

/** Which of the menus' optional actions this parent has. */
export function getMenuActionVisibility(state: RootState): MenuActionVisibility {
  // Builds a new object on each call, so a subscriber that compares by reference sees a change
  // every time.
  return {
    dedicatedSupport: true,
    helpCenter: true,
    getSupport: isSupportChatEnabled(state),
    inviteFriend: FEATURE_FLAG_REGISTRY.tmpReferralProgram.isEnabled(),
  };
}

/** Unknown until the account is there. */
export function getKnownTwoFactorAuth(state: RootState): boolean | undefined {
  // A caller has to keep undefined apart from false, which means that the account is there and the
  // feature is off.
  return getAccountId(state) ? isTwoFactorAuthEnabled(state) : undefined;
}
