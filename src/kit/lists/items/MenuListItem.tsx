/*
 * Builds a navigation entry on top of `BaseListItem`, with fixed padding, corner radius and a
 * single-row layout. Selection changes several things together: the background, a modifier class,
 * the icon family and `aria-current`. Pressing is left to `BaseListItem`, which makes the whole
 * row one button when `onClick` is given.
 */
import type { ReactNode } from 'react';
import { pickAriaProps } from '~/kit/base/ariaProps';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, type IconType } from '~/kit/icons/iconType';
import { BaseListItem, type BaseListItemProps } from './BaseListItem';
import './MenuListItem.css';

/**
 * The last member picks each `aria-` key that `BaseListItemProps` has. Layout properties such as
 * `variant` or `gap` are left out, so callers can't set them.
 */
type RowProps = Pick<
  BaseListItemProps,
  | 'onClick'
  | 'href'
  | 'disabled'
  | 'renderAs'
  | 'id'
  | 'role'
  | 'tabIndex'
  | 'className'
  | 'testId'
  | (`aria-${string}` & keyof BaseListItemProps)
>;

export interface MenuListItemProps extends RowProps {
  iconType?: IconType;
  title?: ReactNode;
  /**
   * Lies inside the row's button when `onClick` is given, so it shouldn't hold a control of its
   * own then.
   */
  rightArea?: ReactNode;
  isSelected?: boolean;
  color?: 'red';
  /** Keeps the title on one line. */
  ellipses?: boolean;
}

/** An entry of a navigation menu. */
export function MenuListItem({
  iconType,
  title,
  rightArea,
  isSelected = false,
  color,
  ellipses = false,
  onClick,
  href,
  disabled,
  renderAs,
  id,
  role,
  tabIndex,
  className,
  testId,
  ...others
}: MenuListItemProps) {
  // `aria-current` stands before the spread, so a value coming from `pickAriaProps` wins over the
  // one derived from `isSelected`. An unselected entry gets undefined, which leaves the attribute
  // out instead of writing "false".
  return (
    <BaseListItem
      aria-current={isSelected || undefined}
      {...pickAriaProps(others)}
      id={id}
      role={role}
      tabIndex={tabIndex}
      testId={kitTestId('MenuListItem', testId)}
      variant="single-row"
      padding="16"
      disabled={disabled}
      href={href}
      onClick={onClick}
      renderAs={renderAs}
      borderRadius="100"
      backgroundColor={isSelected ? 'brand-200' : undefined}
      className={kitClassNames(
        'rck-menu-list-item',
        isSelected && 'rck-menu-list-item--selected',
        color && `rck-menu-list-item--color-${color}`,
        ellipses && 'rck-menu-list-item--ellipses',
        className,
      )}
    >
      {iconType && (
        <BaseListItem.Left className="rck-menu-list-item__icon" paddingRight="16">
          <Icon type={iconType} family={isSelected ? IconFamily.solid : IconFamily.regular} />
        </BaseListItem.Left>
      )}
      <BaseListItem.Middle className="rck-menu-list-item__text">{title}</BaseListItem.Middle>
      {rightArea && <BaseListItem.Right paddingLeft="16">{rightArea}</BaseListItem.Right>}
    </BaseListItem>
  );
}
