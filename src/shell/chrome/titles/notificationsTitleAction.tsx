/*
 * Builds the bell for a title row as a TitleAction. One flag drives both forms of the badge:
 * notificationsBellIcon draws it and getBellLabel says it in words. Both are exported, so the bell
 * can also be drawn without the action.
 */
import { translate } from '~/config/translate';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { IconWithBadge } from '~/kit/icons/IconWithBadge';
import type { TitleAction } from './TitleWithActions';
import './notificationsTitleAction.css';

/** The badge, for who can't see it. */
export function getBellLabel(shouldShowNotificationBadge: boolean): string {
  // Each phrase is translated whole, which leaves the order of its words to the language.
  return shouldShowNotificationBadge ? translate('Notifications, new') : translate('Notifications');
}

interface BellOptions {
  readonly shouldShowNotificationBadge: boolean;
  readonly size?: IconSize;
  readonly badgeClassName?: string;
}

export function notificationsBellIcon({
  shouldShowNotificationBadge,
  size = IconSize.sm,
  badgeClassName,
}: BellOptions) {
  return (
    <IconWithBadge
      icon={<Icon type={IconType.bell} size={size} color={IconColor.black} />}
      showBadge={shouldShowNotificationBadge}
      badgeColor={IconColor.error}
      badgePosition="right"
      containerClassName="par-notifications-icon"
      badgeClassname={badgeClassName}
      testId="notifications-icon"
    />
  );
}

interface NotificationsOptions {
  readonly onNotificationsClick: () => void;
  readonly shouldShowNotificationBadge: boolean;
}

export function notificationsTitleAction({
  onNotificationsClick,
  shouldShowNotificationBadge,
}: NotificationsOptions): TitleAction {
  // The icon and the label must get the same flag, or the two would disagree. No size is passed,
  // so the bell has IconSize.sm, as the back arrow does.
  return {
    icon: notificationsBellIcon({ shouldShowNotificationBadge }),
    label: getBellLabel(shouldShowNotificationBadge),
    onClick: onNotificationsClick,
  };
}
