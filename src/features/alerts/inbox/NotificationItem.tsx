/*
 * Draws one inbox entry as a button with a picture, title, time, description and severity. The
 * notification type is looked up first and decides the title, the text and the test id; without a
 * known kind nothing is drawn. Whether viewedAt is set controls the unread look of both the
 * picture and the text, and a click hands the entry back through onOpen.
 */
import { memo } from 'react';
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { AvatarSize } from '~/kit/icons/avatarSize';
import { CircleBadge } from '~/kit/icons/CircleBadge';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { FreePosition } from '~/kit/layout/FreePosition';
import { Text } from '~/kit/text/Text';
import { NOTIFICATION_TYPE } from '~/config/codes/alerts';
import { AlertSeverityLabel } from '~/shell/widgets/AlertSeverityLabel';
import { ProfileAvatar } from '~/shell/pictures/ProfileAvatar';
import { renderStrong } from '~/shell/widgets/renderStrong';
import type { InboxEntry } from './inboxSelectors';
import { getNotificationKind } from './notificationKinds';
import './NotificationItem.css';

interface NotificationItemProps extends InboxEntry {
  /**
   * Already formatted by the list. As a string it compares equal until its wording changes, so the
   * passing of time alone doesn't redraw the item.
   */
  readonly time: string;
  /**
   * Has to keep its identity between renders, or the memo around the item saves nothing.
   */
  readonly onOpen: (entry: InboxEntry) => void;
}

/**
 * The keyboard monitoring type gets a warning sign, any other type the child's avatar, which is
 * hidden from screen readers. The unread mark is a mere red dot, so a visually hidden word goes
 * with it for those who can't see it.
 */
function Visual({ item, profile }: InboxEntry) {
  const isUnread = !item.viewedAt;
  return (
    <FreePosition renderAs="span" className="par-notification-base__visual">
      {item.notificationType === NOTIFICATION_TYPE.KeyboardMonitoringOff ? (
        <span className="par-notification-base__icon">
          <Icon
            type={IconType.exclamationTriangle}
            family={IconFamily.solid}
            size={IconSize.lg}
            color={isUnread ? IconColor.contrast : IconColor.warning}
            testId="notification-icon"
          />
        </span>
      ) : (
        <span aria-hidden>
          <ProfileAvatar profile={profile} size={AvatarSize.small} />
        </span>
      )}
      {isUnread && (
        <FreePosition.Item
          position="top-left"
          offset={{ x: -3, y: -3 }}
          testId="notification-unread-indicator"
        >
          <CircleBadge variant="plain" size={12} color="red" />
          <span className="rck-screen-reader-text">{translate('Unread')}</span>
        </FreePosition.Item>
      )}
    </FreePosition>
  );
}

/** One thing that a parent was told of. Rests while it stays the same. */
export const NotificationItem = memo(function NotificationItem({
  item,
  profile,
  time,
  onOpen,
}: NotificationItemProps) {
  // Looked up by type at each render, because the title and text are functions of the kind and are
  // called further down.
  const kind = getNotificationKind(item.notificationType);
  // A type without a kind has no title or text to show. Leaving early is allowed here because no
  // hook follows.
  if (!kind) return null;
  const isUnread = !item.viewedAt;
  // The data may be absent as a whole. The empty object then lets both fields be read without an
  // error: the name takes its default and the severity stays undefined.
  const { serviceName = '', severity } = item.notificationData ?? {};
  return (
    <TransparentButton
      className={kitClassNames(
        'par-notification-base',
        isUnread && 'par-notification-base--unread',
      )}
      testId={`notification-item--${kind.testId}`}
      onClick={() => onOpen({ item, profile })}
    >
      <Visual item={item} profile={profile} />
      <span className="par-notification-base__text">
        <span className="par-notification-base__head">
          <Text renderAs="span" variant="body-1-semibold" className="par-notification-base__title">
            {kind.getTitle()}
          </Text>
          <Text
            renderAs="span"
            noWrap
            variant={isUnread ? 'caption-1-semibold' : 'caption-1-regular'}
            color={isUnread ? 'brand-primary-600' : 'grey-300'}
          >
            {time}
          </Text>
        </span>
        <Text
          renderAs="span"
          variant="body-2-regular"
          className="par-notification-base__description"
        >
          {kind.getText({ childName: profile.name, platform: serviceName, 1: renderStrong })}
        </Text>
        <span className="par-notification-base__details">
          <AlertSeverityLabel severity={severity} />
        </span>
      </span>
    </TransparentButton>
  );
});
