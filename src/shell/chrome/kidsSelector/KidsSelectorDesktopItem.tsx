/*
 * Draws one entry of the desktop rail: a menu item with a link address, wrapped in a tooltip that
 * carries its label. The picture is either a ready element, which is rendered as it is, or plain
 * avatar data, from which an Avatar is built here. The visible content is hidden from assistive
 * technology, so the name it reads comes from the label alone, and aria-current marks the entry of
 * the present page.
 */
import { isValidElement, type ReactElement } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Avatar } from '~/kit/icons/Avatar';
import type { AvatarIconProps } from '~/kit/icons/AvatarIcon';
import { AvatarSize } from '~/kit/icons/avatarSize';
import { Text } from '~/kit/text/Text';
import type { AvatarContent } from './KidsSelectorMobileItem';
import { RailTooltip } from './RailTooltip';

interface KidsSelectorDesktopItemProps {
  readonly isActive: boolean;
  /**
   * isValidElement tells the two forms apart at run time, so a plain object here must never look
   * like a React element.
   */
  readonly topElement: ReactElement | (AvatarContent & Pick<AvatarIconProps, 'icon' | 'iconColor'>);
  /**
   * Serves as the tooltip's title and the accessible name, and as visible text too unless
   * showLabelInTooltip is set.
   */
  readonly label: string;
  /** Leaves the picture to speak for itself until it is pointed at. */
  readonly showLabelInTooltip?: boolean;
  readonly href: string;
  readonly onClick: () => void;
}

export function KidsSelectorDesktopItem({
  isActive,
  topElement,
  label,
  showLabelInTooltip = false,
  href,
  onClick,
}: KidsSelectorDesktopItemProps) {
  return (
    <RailTooltip title={label}>
      <TransparentButton
        role="menuitem"
        aria-label={label}
        aria-current={isActive ? 'page' : undefined}
        className={kitClassNames(
          'par-kids-selector-desktop__item',
          isActive && 'par-kids-selector-desktop__item--active',
        )}
        href={href}
        onClick={onClick}
      >
        <span className="par-kids-selector-desktop__item-content" aria-hidden>
          {isValidElement(topElement) ? (
            topElement
          ) : (
            <Avatar
              size={AvatarSize.medium}
              src={topElement.src}
              icon={topElement.icon}
              iconColor={topElement.iconColor}
              emptyBackground
            >
              {topElement.text}
            </Avatar>
          )}
          {!showLabelInTooltip && (
            <Text
              variant="body-2-semibold"
              renderAs="span"
              align="center"
              className="par-kids-selector-desktop__label"
            >
              {label}
            </Text>
          )}
        </span>
      </TransparentButton>
    </RailTooltip>
  );
}
