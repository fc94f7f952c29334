/*
 * Feeds the mobile header with the badge flag from the store and with a click handler that tracks
 * the click before it opens the notifications. The props leave out rightAction because
 * MobileHeaderWithNotifications fills that place itself.
 */
import { trackNotificationCenterClick } from '~/observers/helpers/menus';
import type { AppDispatch, RootState } from '~/state/core/rootState';
import { shouldShowNotificationBadge } from '~/state/alerts/notifications/notificationsSelectors';
import { openNotificationsCenter } from '~/state/navigation/openers/alerts';
import type { MobileHeaderProps } from './MobileHeader';
import { MobileHeaderWithNotifications } from './MobileHeaderWithNotifications';
import { useBinding } from '~/shell/chrome/useBinding';

function mapState(state: RootState) {
  return { shouldShowNotificationBadge: shouldShowNotificationBadge(state) };
}

/**
 * Defined outside the component to keep its identity; otherwise useBinding would build a new
 * handler at every render.
 */
function mapDispatch(dispatch: AppDispatch) {
  return {
    onNotificationsClick: () => {
      trackNotificationCenterClick();
      dispatch(openNotificationsCenter());
    },
  };
}

export function MobileHeaderContainer(props: Omit<MobileHeaderProps, 'rightAction'>) {
  const binding = useBinding(mapState, mapDispatch);
  return <MobileHeaderWithNotifications {...props} {...binding} />;
}
