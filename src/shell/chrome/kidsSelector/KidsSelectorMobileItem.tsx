/*
 * Draws one pill of the mobile strip: an optional picture followed by the label, inside a menu
 * item with a link address. The active state and the colour become class modifiers. The active
 * pill also gets aria-current, which revealCurrentItem looks for when it scrolls the strip.
 */
import { isValidElement, memo, type ReactElement } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Avatar } from '~/kit/icons/Avatar';
import { AvatarSize } from '~/kit/icons/avatarSize';
import { Text } from '~/kit/text/Text';

/**
 * The desktop item takes this shape too and adds an icon to it.
 */
export interface AvatarContent {
  readonly text: string;
  readonly src?: string | undefined;
}

interface KidsSelectorMobileItemProps {
  readonly isActive: boolean;
  readonly label: string;
  /**
   * An element is drawn as it is and avatar data becomes a small Avatar; without either, as for
   * the family entry, the label stands alone.
   */
  readonly leftElement?: ReactElement | AvatarContent | undefined;
  readonly color?: 'warning' | 'error' | undefined;
  readonly href: string;
  readonly onClick: () => void;
}

/**
 * memo compares the props shallowly, so the pill is drawn again whenever one of them, such as
 * onClick or leftElement, has a new identity.
 */
export const KidsSelectorMobileItem = memo(function KidsSelectorMobileItem({
  isActive,
  label,
  leftElement,
  color,
  href,
  onClick,
}: KidsSelectorMobileItemProps) {
  return (
    <TransparentButton
      role="menuitem"
      aria-label={label}
      aria-current={isActive ? 'page' : undefined}
      className={kitClassNames(
        'par-kids-selector-mobile__item',
        isActive && 'par-kids-selector-mobile__item--active',
        color && `par-kids-selector-mobile__item--color-${color}`,
      )}
      href={href}
      onClick={onClick}
    >
      <span className="par-kids-selector-mobile__item-content">
        {!leftElement || isValidElement(leftElement) ? (
          leftElement
        ) : (
          <Avatar size={AvatarSize.extraExtraSmall} src={leftElement.src} emptyBackground>
            {leftElement.text}
          </Avatar>
        )}
        <Text variant="body-2-semibold" renderAs="span" noWrap>
          {label}
        </Text>
      </span>
    </TransparentButton>
  );
});
