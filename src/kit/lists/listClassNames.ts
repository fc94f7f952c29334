/*
 * Turns the look settings of a list into one string of class names.
 */
import { kitClassNames } from '~/kit/base/classNames';

/** "small" stands for the rows' own padding. */
type RowSpacing = '0' | '8' | '16' | '24' | 'small';

export interface ListLookProps {
  showSeparator?: boolean;
  /**
   * The only spacing with a default: left unset, it becomes 'small', while the other sides add no
   * class.
   */
  listItemPaddingTop?: RowSpacing;
  listItemPaddingBottom?: RowSpacing;
  listItemPaddingRight?: RowSpacing;
  listItemPaddingLeft?: RowSpacing;
  listItemMarginTop?: RowSpacing;
  listItemMarginBottom?: RowSpacing;
  /**
   * Adds a class even at its default, `rck-list--columns-1`.
   */
  columns?: '1' | '2' | '3' | '4';
  horizontalOrientation?: boolean;
  allowWrapping?: boolean;
  /**
   * On by default; a class is added only when it is switched off.
   */
  useNativeColumns?: boolean;
  className?: string;
}

export function listClassNames({
  showSeparator = true,
  listItemPaddingTop = 'small',
  listItemPaddingBottom,
  listItemPaddingRight,
  listItemPaddingLeft,
  listItemMarginTop,
  listItemMarginBottom,
  columns = '1',
  horizontalOrientation = false,
  allowWrapping = false,
  useNativeColumns = true,
  className,
}: ListLookProps): string {
  // '0' is a non-empty string and so truthy: `spacing('top-padding', '0')` gives
  // `rck-list--item-top-padding-spacing-0`. Were the values numbers, 0 would be skipped like an
  // unset side.
  const spacing = (side: string, value?: RowSpacing) =>
    value && `rck-list--item-${side}-spacing-${value}`;

  return kitClassNames(
    'rck-list',
    !showSeparator && 'rck-list--no-separator',
    spacing('top-padding', listItemPaddingTop),
    spacing('bottom-padding', listItemPaddingBottom),
    spacing('right-padding', listItemPaddingRight),
    spacing('left-padding', listItemPaddingLeft),
    spacing('top-margin', listItemMarginTop),
    spacing('bottom-margin', listItemMarginBottom),
    `rck-list--columns-${columns}`,
    horizontalOrientation && 'rck-list--horizontal',
    allowWrapping && 'rck-list--wrapped',
    !useNativeColumns && 'rck-list--no-native-columns',
    className,
  );
}
