/*
 * Draws a title with an optional icon in front of its content. The icon is either an element,
 * drawn as it is, or a name that isIconType has to know. Any other string draws nothing, so the
 * address of an image leaves the title without an icon.
 */
import { isValidElement, memo, type ReactElement, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { ColorType } from '~/kit/base/colorType';
import { kitTestId } from '~/kit/base/testIds';
import { Icon } from '~/kit/icons/Icon';
import { isIconType } from './isIconType';
import './CardActionTitle.css';

interface CardActionTitleProps {
  /** An element, or the name of a glyph. */
  icon?: ReactElement | string;
  color?: ColorType | 'inherit';
  className?: string;
  testId?: string;
  children?: ReactNode;
}

export const CardActionTitle = memo(function CardActionTitle({
  icon,
  color = ColorType.default,
  className,
  testId,
  children,
}: CardActionTitleProps) {
  // An element is never a known name, so at most one of the two icon lines draws.
  return (
    <div
      className={kitClassNames(
        'rck-card-action-title',
        `rck-card-action-title--color-${color}`,
        className,
      )}
      data-testid={kitTestId('CardActionTitle', testId)}
    >
      {isValidElement(icon) && icon}
      {isIconType(icon) && <Icon type={icon} className="rck-card-action-title__icon" />}
      {children}
    </div>
  );
});
