/*
 * Binds `AccountDropdown` to the store. `mapState` works out the name and which entries show, from
 * the state and the platform, and `mapDispatch` pairs the actions with their tracking. The
 * component only joins the two through `useBinding`.
 */
import { trackBurgerMenuClick } from '~/observers/helpers/menus';
import { ButtonNames } from '~/observers/names/buttons';
import { EventNames } from '~/observers/names/events';
import { BurgerMenuLocations } from '~/observers/names/options';
import { GenericPageNames } from '~/observers/names/pages';
import { trackButtonClick, trackEvent } from '~/observers/track';
import { isIos } from '~/platform/platformId';
import { getAccountFullname } from '~/state/account/accountSelectors';
import { getMenuActionVisibility } from '~/state/account/menuSelectors';
import {
  logoutFromMenu,
  openDedicatedSupportContact,
  openHelpCenter,
} from '~/state/account/menuThunks';
import { shouldShowNotificationBadge } from '~/state/alerts/notifications/notificationsSelectors';
import type { AppDispatch, RootState } from '~/state/core/rootState';
import { openNotificationsCenter } from '~/state/navigation/openers/alerts';
import { getPathnameWithoutModal } from '~/state/navigation/routingSelectors';
import { AccountDropdown } from './AccountDropdown';
import { useBinding } from '~/shell/chrome/useBinding';

/**
 * Home may come as an empty path or as "/", and both count; a path such as "/rules" doesn't.
 */
function isAtHome(state: RootState): boolean {
  return ['', '/'].includes(getPathnameWithoutModal(state));
}

/**
 * The help center depends on the platform alone and is left out on iOS. The bell shows only at
 * home, while its badge is worked out regardless of the page.
 */
function mapState(state: RootState) {
  return {
    accountName: getAccountFullname(state),
    isCurrentProductDedicatedSupport: getMenuActionVisibility(state).dedicatedSupport,
    shouldShowHelpCenter: !isIos(),
    shouldShowNotifications: isAtHome(state),
    shouldShowNotificationBadge: shouldShowNotificationBadge(state),
  };
}

function mapDispatch(dispatch: AppDispatch) {
  return {
    // Reports the opening under the same location name as the More menu of the top bar, so the two
    // can't be told apart by location.
    onOpen: () => trackBurgerMenuClick(BurgerMenuLocations.TopBarNavigation),
    onClickDedicatedSupport: () => dispatch(openDedicatedSupportContact()),
    // The event is sent before the thunk runs, so it is reported whatever the thunk then does.
    // Logging out keeps the same order.
    onClickHelpCenter: () => {
      trackEvent(EventNames.ClickedHelpCenter);
      dispatch(openHelpCenter());
    },
    onClickLogout: () => {
      trackEvent(EventNames.ClickedLogout);
      dispatch(logoutFromMenu());
    },
    onClickNotificationIcon: () => {
      // The page name is fixed, which fits because the bell is shown only at home.
      trackButtonClick(GenericPageNames.MyFamily, ButtonNames.NotificationCenter);
      dispatch(openNotificationsCenter());
    },
  };
}

export function AccountDropdownContainer() {
  return <AccountDropdown {...useBinding(mapState, mapDispatch)} />;
}
