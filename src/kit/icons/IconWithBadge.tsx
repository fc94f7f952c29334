/*
 * Shows an icon with an optional dot at its left or right. The icon goes through `IconAdapter`,
 * which turns a string into an image and returns an element untouched.
 */
import type { ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { Icon } from './Icon';
import { IconAdapter } from './IconAdapter';
import { IconColor, IconFamily, IconType } from './iconType';
import './IconWithBadge.css';

interface IconWithBadgeProps {
  icon: ReactNode;
  showBadge?: boolean;
  badgeColor?: IconColor;
  badgePosition?: 'left' | 'right';
  containerClassName?: string;
  badgeClassname?: string;
  /**
   * Reaches only an icon given as an address; an element has to bring its own classes.
   */
  iconClassname?: string;
  testId?: string;
}

export function IconWithBadge({
  icon,
  showBadge = false,
  badgeColor = IconColor.secondary,
  badgePosition = 'left',
  containerClassName,
  badgeClassname,
  iconClassname,
  testId,
}: IconWithBadgeProps) {
  // The badge's wrapper is rendered even when `showBadge` is false, and only the dot inside comes
  // and goes. `badgeClassname` goes on that wrapper, while `badgeColor` colours the dot itself.
  return (
    <div
      className={kitClassNames('rck-icon-with-badge__container', containerClassName)}
      data-testid={kitTestId('IconWithBadge', testId)}
    >
      <IconAdapter
        icon={icon}
        className={kitClassNames('rck-icon-with-badge__icon', iconClassname)}
      />
      <div
        className={kitClassNames(
          'rck-icon-with-badge__badge',
          `rck-icon-with-badge__badge--${badgePosition}`,
          badgeClassname,
        )}
      >
        {showBadge && (
          <Icon
            type={IconType.circle}
            family={IconFamily.solid}
            color={badgeColor}
            className="rck-icon-with-badge__badge-icon"
            circle
            testId="new-item-list"
          />
        )}
      </div>
    </div>
  );
}
