/*
 * Shows an avatar beside a name and a status message, with an optional element for an action at
 * the end. The caller supplies the avatar as an element, and this component clones it to set its
 * size and to hang the edit button on it. It keeps no state of its own.
 */
import { cloneElement, memo, type ReactElement, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitLabels } from '~/kit/base/kitLabels';
import { kitTestId } from '~/kit/base/testIds';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import type { AvatarProps } from '~/kit/icons/Avatar';
import { AvatarSize } from '~/kit/icons/avatarSize';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconType } from '~/kit/icons/iconType';
import './ProfileInfoHeader.css';

interface ProfileInfoHeaderProps {
  name: ReactNode;
  /**
   * Its own `size` and `icon` are overwritten, so setting them on the element has no effect here.
   */
  avatar: ReactElement<AvatarProps>;
  /** Colours the message: "active", "offline", "standby", "no-device", "tampered-device", "unknown". */
  status?: string;
  /**
   * The box around the message is drawn even when there is no message.
   */
  statusMessage?: ReactNode;
  size?: 'regular' | 'small';
  actionElement?: ReactElement;
  onEdit?: () => void;
  testId?: string;
  className?: string;
}

export const ProfileInfoHeader = memo(function ProfileInfoHeader({
  name,
  avatar,
  status,
  statusMessage,
  size = 'regular',
  actionElement,
  onEdit,
  testId,
  className,
}: ProfileInfoHeaderProps) {
  // Stays undefined without `onEdit`, and the avatar then gets an undefined icon. The arrow
  // function keeps the click event from reaching `onEdit`.
  const editButton = onEdit && (
    <TransparentButton
      className="rck-profile-info-header__edit"
      aria-label={kitLabels().editProfile}
      onClick={() => onEdit()}
    >
      <Icon
        type={IconType.pencil}
        color={IconColor.greenDecorationContrast}
        family={IconFamily.solid}
        circle
      />
    </TransparentButton>
  );

  // `status` goes into the class name unchecked, so a value without a matching style merely leaves
  // the message uncoloured.
  return (
    <div
      className={kitClassNames(
        'rck-profile-info-header',
        `rck-profile-info-header--${size}`,
        className,
      )}
      data-testid={kitTestId('ProfileInfoHeader', testId)}
    >
      <div className="rck-profile-info-header__avatar">
        {cloneElement(avatar, {
          size: size === 'small' ? AvatarSize.extraSmall : AvatarSize.medium,
          icon: editButton,
        })}
      </div>
      <div className="rck-profile-info-header__content">
        <div className="rck-profile-info-header__content__name">{name}</div>
        <div
          className={kitClassNames(
            'rck-profile-info-header__content__status',
            status && `rck-profile-info-header__content__status--${status}`,
          )}
        >
          {statusMessage}
        </div>
      </div>
      {actionElement && (
        <div className="rck-profile-info-header__action-element">{actionElement}</div>
      )}
    </div>
  );
});
