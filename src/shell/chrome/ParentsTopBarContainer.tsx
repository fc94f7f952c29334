/*
 * Binds the desktop top bar to the store and loads its code on demand. `mapState` supplies the
 * flags for what shows, `mapDispatch` the click handlers, which report the click and then act on
 * it. The referral zone is the exception: it depends on the advocate, so it is set up in the
 * component and passed beside the binding.
 */
import { useSelector } from 'react-redux';
import {
  trackBurgerMenuClick,
  trackDesktopTopbarItemClick,
  trackNotificationCenterClick,
} from '~/observers/helpers/menus';
import { BurgerMenuLocations } from '~/observers/names/options';
import { createReferralZoneMounter } from '~/shell/referral/referralZones';
import { getMenuActionVisibility } from '~/state/account/menuSelectors';
import { openDedicatedSupportContact, openSupportChat } from '~/state/account/menuThunks';
import { getReferralAdvocate } from '~/state/account/promotions/referralSelectors';
import { shouldShowNotificationBadge } from '~/state/alerts/notifications/notificationsSelectors';
import type { AppDispatch, AppThunk, RootState } from '~/state/core/rootState';
import { openNotificationsCenter } from '~/state/navigation/openers/alerts';
import { navigateToHomeUrl } from '~/state/navigation/openers/home';
import { getCurrentProfile } from '~/state/profiles/profileSelectors';
import { DEDICATED_SUPPORT_ITEM } from './accountMenu/dedicatedSupport';
import { desktopOnly } from './desktopOnly';
import type { ParentsTopBarProps } from './ParentsTopBar';
import { useBinding } from './useBinding';
import './ParentsTopBar.css';

/**
 * The dynamic import lets a bundler split the bar from this module. That holds only while the
 * import of `ParentsTopBarProps` above stays a type import; a value import would pull the bar in
 * again.
 */
const ParentsTopBar = desktopOnly(
  async () => (await import('./ParentsTopBar')).ParentsTopBar,
  'par-parents-top-bar',
);

function mapState(state: RootState) {
  const { getSupport, inviteFriend } = getMenuActionVisibility(state);
  return {
    shouldShowNotificationBadge: shouldShowNotificationBadge(state),
    shouldShowGetSupport: getSupport,
    shouldShowInviteFriend: inviteFriend,
  };
}

/**
 * A thunk, so that the profile is read from the state at the time of the click and not when the
 * handlers are made. Without a current profile the id is `undefined` and the click is still
 * reported.
 */
function trackTopBarItem(item: string): AppThunk {
  return (_dispatch, getState) =>
    trackDesktopTopbarItemClick({ item, profileId: getCurrentProfile(getState())?.id });
}

function mapDispatch(dispatch: AppDispatch) {
  return {
    // Reported before navigating, so the report carries the profile that was current at the click.
    // The handlers below keep the same order.
    onLogoClick: () => {
      dispatch(trackTopBarItem('logo'));
      dispatch(navigateToHomeUrl());
    },
    onChatBotClick: () => {
      dispatch(trackTopBarItem('chatbot'));
      // `void` marks the result as deliberately not awaited; the handler returns at once.
      void dispatch(openSupportChat());
    },
    onDedicatedSupportClick: () => {
      dispatch(trackTopBarItem(DEDICATED_SUPPORT_ITEM));
      dispatch(openDedicatedSupportContact());
    },
    // Has a tracker of its own, which takes no profile, so it doesn't go through
    // `trackTopBarItem`.
    onNotificationCenterClick: () => {
      trackNotificationCenterClick();
      dispatch(openNotificationsCenter());
    },
    onBurgerMenuClick: () => trackBurgerMenuClick(BurgerMenuLocations.TopBarNavigation),
    // Only reports the click; it opens nothing itself.
    onInviteFriendClick: () => dispatch(trackTopBarItem('invite_friend')),
  };
}

export function ParentsTopBarContainer(
  props: Pick<ParentsTopBarProps, 'accountMenuActive' | 'className'>,
) {
  // `binding` is spread after the props, so its values win if a name is ever in both.
  const binding = useBinding(mapState, mapDispatch);
  const advocate = useSelector(getReferralAdvocate);
  const onMountInviteFriendZone = createReferralZoneMounter({
    advocate,
    zoneName: 'desktop_top_menu',
  });
  return (
    <ParentsTopBar {...props} {...binding} onMountInviteFriendZone={onMountInviteFriendZone} />
  );
}
