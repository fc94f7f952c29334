/*
 * Turns the badge flag and the click handler into the bell action and hands it to MobileHeader on
 * the right.
 */
import { MobileHeader, type MobileHeaderProps } from './MobileHeader';
import { notificationsTitleAction } from './notificationsTitleAction';

interface MobileHeaderWithNotificationsProps extends Omit<MobileHeaderProps, 'rightAction'> {
  readonly shouldShowNotificationBadge?: boolean;
  readonly onNotificationsClick: () => void;
}

export function MobileHeaderWithNotifications({
  shouldShowNotificationBadge = false,
  onNotificationsClick,
  ...header
}: MobileHeaderWithNotificationsProps) {
  const rightAction = notificationsTitleAction({
    onNotificationsClick,
    shouldShowNotificationBadge,
  });
  // Stands after the spread, so nothing in header can take the place of the bell.
  return <MobileHeader {...header} rightAction={rightAction} />;
}
