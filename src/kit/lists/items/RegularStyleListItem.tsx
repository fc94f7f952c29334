/*
 * Lays out the standard row: an optional icon, a title with up to two subtitles, and an optional
 * action element. The texts go through `fillTextSlot`, each with two sets of properties, of which
 * only the first carries the test ids. Icon and action element have their own vertical alignment,
 * written into the class name of their column. `ListRow` draws the `li` around it all and makes it
 * inert when disabled.
 */
import type { ReactElement, ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { joinTestIds, kitTestId } from '~/kit/base/testIds';
import { IconAdapter } from '~/kit/icons/IconAdapter';
import { fillTextSlot, type TextSlot } from '~/kit/lists/texts/fillTextSlot';
import { ListItemVerticalAlign } from './listItemType';
import { ListRow, type ListRowProps } from './ListRow';
import { ListSubtitle } from '~/kit/lists/texts/ListSubtitle';
import { ListTitle } from '~/kit/lists/texts/ListTitle';
import './RegularStyleListItem.css';

interface RegularStyleListItemProps extends ListRowProps {
  /** The address of an image, or an element. */
  icon?: string | ReactElement;
  iconAltText?: string;
  /**
   * Has an effect only when there is an icon, because the column that bears the class is left out
   * without one. For example, `top` gives `rck-regular-list-item__left--top`.
   */
  iconVerticalAlign?: ListItemVerticalAlign;
  title?: TextSlot;
  upperSubtitle?: TextSlot;
  lowerSubtitle?: TextSlot;
  /**
   * Adds a modifier class to the text column only; the icon and the action element follow their
   * own alignment settings.
   */
  centerMiddleContent?: boolean;
  actionElement?: ReactNode;
  actionElementVerticalAlign?: ListItemVerticalAlign;
}

/**
 * The common row properties are taken out by name, so one added to `ListRowProps` must also be
 * listed here and passed to `ListRow` by hand.
 */
export function RegularStyleListItem({
  icon,
  iconAltText,
  iconVerticalAlign = ListItemVerticalAlign.center,
  title,
  upperSubtitle,
  lowerSubtitle,
  centerMiddleContent = false,
  actionElement,
  actionElementVerticalAlign = ListItemVerticalAlign.center,
  disabled,
  className,
  testId,
  parentTestId,
}: RegularStyleListItemProps) {
  // Both ids are shared by the title and the two subtitles.
  const testIds = { testId, parentTestId };
  // The title's second property set adds `isBold: false`, which the first lacks, so the two sets
  // can give a different weight.
  const titleClass = { className: 'rck-regular-list-item__middle-left__title' };
  const subtitleClass = { className: 'rck-regular-list-item__middle-left__subtitle' };

  // The action element's box extends the row's test id with 'Action-element': it is built from the
  // same 'ListItem' prefix and the same joined ids that `ListRow` uses for the `li`.
  return (
    <ListRow
      block="rck-regular-list-item"
      disabled={disabled}
      className={className}
      testId={testId}
      parentTestId={parentTestId}
    >
      {icon && (
        <div
          className={`rck-regular-list-item__left rck-regular-list-item__left--${iconVerticalAlign}`}
        >
          <div className="rck-regular-list-item__left__icon">
            <IconAdapter icon={icon} altText={iconAltText} />
          </div>
        </div>
      )}
      <div
        className={kitClassNames(
          'rck-regular-list-item__middle-left',
          centerMiddleContent && 'rck-regular-list-item__middle-left--centered',
        )}
      >
        {fillTextSlot(
          title,
          ListTitle,
          { ...titleClass, ...testIds },
          { ...titleClass, isBold: false },
        )}
        {fillTextSlot(upperSubtitle, ListSubtitle, { ...subtitleClass, ...testIds }, subtitleClass)}
        {fillTextSlot(lowerSubtitle, ListSubtitle, { ...subtitleClass, ...testIds }, subtitleClass)}
      </div>
      {actionElement && (
        <div
          className={`rck-regular-list-item__right rck-regular-list-item__right--${actionElementVerticalAlign}`}
        >
          <div
            className="rck-regular-list-item__right__action-element"
            data-testid={kitTestId('ListItem', joinTestIds(parentTestId, testId), 'Action-element')}
          >
            {actionElement}
          </div>
        </div>
      )}
    </ListRow>
  );
}
