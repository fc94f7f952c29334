/*
 * Turns the store into what the account menu shows, and its clicks into tracking and dispatches.
 * mapAccountMenuState gives one flat object of flags with the referral advocate.
 * mapAccountMenuDispatch builds the handlers, which close the menu, track the item and then run a
 * thunk if the row has one; the invitation alone puts off the closing.
 */
import type { MouseEvent } from 'react';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { trackMainMenuItemClick } from '~/observers/helpers/menus';
import {
  getKnownTwoFactorAuth,
  getMenuActionVisibility,
  type MenuActionVisibility,
} from '~/state/account/menuSelectors';
import {
  logoutFromMenu,
  openDedicatedSupportContact,
  openHelpCenter,
  openSupportChat,
} from '~/state/account/menuThunks';
import { getReferralAdvocate } from '~/state/account/promotions/referralSelectors';
import type { AppDispatch, AppThunk, RootState } from '~/state/core/rootState';
import { openDrawer } from '~/state/navigation/drawerSlice';
import { getCurrentProfile, hasAnyProfileWithDevice } from '~/state/profiles/profileSelectors';
import { DEDICATED_SUPPORT_ITEM } from './dedicatedSupport';

export interface AccountMenuOptions {
  /** Where the menu stands: on a page of a phone, or on a desktop. */
  readonly layout: 'mobile' | 'desktop';
  /** Of a menu that lies over the page. */
  readonly closeMenu?: (() => void) | undefined;
}

/**
 * The object is new on each call but flat, so a shallow comparison can tell whether anything in it
 * has changed.
 */
export function mapAccountMenuState(state: RootState) {
  const { dedicatedSupport, helpCenter, getSupport, inviteFriend } = getMenuActionVisibility(state);
  return {
    dedicatedSupport,
    helpCenter,
    getSupport,
    inviteFriend,
    twoFactorAuthEnabled: getKnownTwoFactorAuth(state),
    isSecuritySettingsEnabled: FEATURE_FLAG_REGISTRY.tmp2FactorAuthSettings.isEnabled(),
    advocate: getReferralAdvocate(state),
  };
}

export function mapAccountMenuDispatch(
  dispatch: AppDispatch,
  { layout, closeMenu }: AccountMenuOptions,
) {
  // Dispatched as a thunk to reach getState, so the profile is read at the click and not when the
  // handlers were built. Without a current profile, profileId is undefined.
  const track = (item: string) =>
    dispatch((_dispatch, getState) => {
      const profileId = getCurrentProfile(getState())?.id;
      trackMainMenuItemClick({ item, layout, profileId });
    });
  // Tracking comes before run, so the event is built from the state as it was before the thunk.
  // Rows without run only close and track, as their link does the navigating.
  const choose = (item: string, run?: () => AppThunk) => () => {
    closeMenu?.();
    track(item);
    if (run) dispatch(run());
  };

  return {
    onAccountSettingsClick: choose('account'),
    onSecurityClick: choose('security'),
    onProfilesClick: choose('profiles'),
    onDevicesClick: choose('devices'),
    // With no device in the family, preventDefault keeps the link from being followed and the
    // drawer opens instead. The check has to run within the click, as the default can't be
    // prevented afterwards.
    onFamilyLocatorClick: (event: MouseEvent) => {
      choose('family_locator')();
      dispatch((_dispatch, getState) => {
        if (hasAnyProfileWithDevice(getState())) return;
        event.preventDefault();
        dispatch(openDrawer({ drawer: 'LocationRulesAddDevice' }));
      });
    },
    onInviteFriendClick: () => {
      // The referral service needs the row until it has handled the click.
      if (closeMenu) setTimeout(closeMenu);
      // Still comes before the closing, since the timer can't fire until this handler has
      // returned.
      track('invite_friend');
    },
    onDedicatedSupportClick: choose(DEDICATED_SUPPORT_ITEM, openDedicatedSupportContact),
    onHelpCenterClick: choose('help_center', openHelpCenter),
    onGetSupportClick: choose('chatbot', openSupportChat),
    onLogoutClick: choose('logout', logoutFromMenu),
  };
}

export interface AccountMenuProps extends ReturnType<typeof mapAccountMenuDispatch> {
  readonly layout: AccountMenuOptions['layout'];
  readonly shouldShowAction: MenuActionVisibility;
  /**
   * Undefined is neither on nor off; the security row shows its tag for false alone.
   */
  readonly twoFactorAuthEnabled: boolean | undefined;
  readonly isSecuritySettingsEnabled: boolean;
  readonly onMountInviteFriendZone: (element: HTMLElement) => void;
}
