/*
 * Draws a list row as an `li` around a three-column grid, and can turn that grid into one button.
 * With `onClick`, the button from `asRowButton` takes the place of the caller's `renderAs`. `href`
 * and `disabled` go only into that button, so they have no effect without `onClick`. What is left
 * of the properties passes through to `ThreeColumnLayout`.
 */
import { kitClassNames } from '~/kit/base/classNames';
import { joinTestIds, kitTestId } from '~/kit/base/testIds';
import type { TransparentButtonProps } from '~/kit/buttons/TransparentButton';
import { asRowButton } from './asRowButton';
import { ThreeColumnLayout, type ThreeColumnLayoutProps } from './ThreeColumnLayout';
import './BaseListItem.css';

export interface BaseListItemProps extends ThreeColumnLayoutProps {
  /** Makes the whole row one button. */
  onClick?: TransparentButtonProps['onClick'];
  href?: TransparentButtonProps['href'];
  disabled?: boolean;
  /**
   * The value ends a class name: '200' gives `rck-base-list-item--border-radius-200`.
   */
  borderRadius?: '100' | '200' | '300' | '400' | '500' | '600' | '700' | '800';
  backgroundColor?: 'white' | 'brand-200' | 'brand-neutral-100';
  parentTestId?: string;
}

export function BaseListItem({
  variant = 'single-row',
  onClick,
  href,
  disabled,
  borderRadius,
  backgroundColor,
  renderAs,
  className,
  testId,
  parentTestId,
  ...layout
}: BaseListItemProps) {
  return (
    <li
      className="rck-base-list-item__wrapper"
      data-testid={kitTestId('BaseListItem', joinTestIds(parentTestId, testId))}
    >
      <ThreeColumnLayout
        {...layout}
        variant={variant}
        testId={testId}
        renderAs={onClick ? asRowButton(onClick, disabled, href) : renderAs}
        className={kitClassNames(
          'rck-base-list-item',
          borderRadius && `rck-base-list-item--border-radius-${borderRadius}`,
          backgroundColor && `rck-base-list-item--bg-color-${backgroundColor}`,
          className,
        )}
      />
    </li>
  );
}

BaseListItem.Left = ThreeColumnLayout.Left;
BaseListItem.Middle = ThreeColumnLayout.Middle;
BaseListItem.Right = ThreeColumnLayout.Right;
// The default 'single-row' variant has no bottom area, so a description needs one of the other
// variants.
BaseListItem.Description = ThreeColumnLayout.Bottom;
