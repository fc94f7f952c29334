/*
 * Lays out a dense row: an optional icon with title and subtitle on the left, two more texts on
 * the right. The four texts go through one local helper, which gives each its class and a test id
 * built from the row's own. The left side is built once and then placed either bare or inside a
 * `ClickableListItem`, depending on `onInfoActionClick`. The properties common to rows stay
 * together in `row` and go on to `ListRow`, which handles the disabled state.
 */
import type { ComponentType, ReactElement } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { joinTestIds, kitTestId } from '~/kit/base/testIds';
import { Icon } from '~/kit/icons/Icon';
import { IconAdapter } from '~/kit/icons/IconAdapter';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { ClickableListItem } from './ClickableListItem';
import { fillTextSlot, type TextSlot } from '~/kit/lists/texts/fillTextSlot';
import { ListCompactRightSubtitle } from '~/kit/lists/texts/ListCompactRightSubtitle';
import { ListCompactSubtitle } from '~/kit/lists/texts/ListCompactSubtitle';
import type { ListCompactTextProps } from '~/kit/lists/texts/ListCompactText';
import { ListCompactTitle } from '~/kit/lists/texts/ListCompactTitle';
import { ListRow, type ListRowProps } from './ListRow';
import './CompactStyleListItem.css';

interface CompactStyleListItemProps extends ListRowProps {
  title?: TextSlot;
  subtitle?: TextSlot;
  subtitleClassName?: string;
  rightTitle?: TextSlot;
  rightSubtitle?: TextSlot;
  /** The address of an image, or an element. */
  icon?: string | ReactElement;
  iconAltText?: string;
  /**
   * Ends the modifier class of the row: 'extra' gives `rck-compact-list-item--padding-b-extra`.
   */
  bottomPadding?: 'compact' | 'extra';
  /** Makes the left side a button, marked with an information icon. */
  onInfoActionClick?: () => void;
}

export function CompactStyleListItem({
  title,
  subtitle,
  subtitleClassName,
  rightTitle,
  rightSubtitle,
  icon,
  iconAltText,
  bottomPadding = 'compact',
  onInfoActionClick,
  ...row
}: CompactStyleListItemProps) {
  // Read from `row` without taking the ids out of it, because `ListRow` needs the same two for the
  // test id of the `li`.
  const rowTestId = joinTestIds(row.parentTestId, row.testId);

  const renderText = (
    content: TextSlot | undefined,
    Text: ComponentType<ListCompactTextProps>,
    className: string,
    testIdPrefix: string,
  ) => {
    // The same object serves as both sets of slot properties, so class and test id are identical
    // whichever one `fillTextSlot` uses.
    const slotProps = { className, testId: kitTestId(testIdPrefix, rowTestId) };
    return fillTextSlot(content, Text, slotProps, slotProps);
  };

  // Holds no control of its own: the information icon is only a mark, and the press is handled by
  // the button that may wrap the whole group. That wrapper exists under the same condition as the
  // icon, so the two appear together.
  const leftGroup = (
    <>
      {icon && (
        <div className="rck-compact-list-item__icon-wrapper">
          <IconAdapter icon={icon} altText={iconAltText} className="rck-compact-list-item__icon" />
        </div>
      )}
      <div className="rck-compact-list-item__left-content">
        <div className="rck-compact-list-item__left-title">
          {renderText(title, ListCompactTitle, 'rck-compact-list-item__title', 'Title-content')}
          {onInfoActionClick && (
            <Icon
              type={IconType.infoCircle}
              color={row.disabled ? IconColor.disabled : IconColor.secondary}
              className="rck-compact-list-item__action-icon"
            />
          )}
        </div>
        {renderText(
          subtitle,
          ListCompactSubtitle,
          kitClassNames('rck-compact-list-item__subtitle', subtitleClassName),
          'Subtitle-content',
        )}
      </div>
    </>
  );

  // The right side stays outside the information button, so pressing it doesn't call
  // `onInfoActionClick`. The handler is wrapped in an arrow function to keep the click event from
  // being passed to a callback that takes no arguments.
  return (
    <ListRow
      {...row}
      block={`rck-compact-list-item rck-compact-list-item--padding-b-${bottomPadding}`}
    >
      <div className="rck-compact-list-item__content">
        {onInfoActionClick ? (
          <ClickableListItem
            className="rck-compact-list-item__info-button"
            onClick={() => onInfoActionClick()}
          >
            {leftGroup}
          </ClickableListItem>
        ) : (
          leftGroup
        )}
        <div className="rck-compact-list-item__right-content">
          {renderText(
            rightTitle,
            ListCompactRightSubtitle,
            'rck-compact-list-item__right-title',
            'Title-right-content',
          )}
          {renderText(
            rightSubtitle,
            ListCompactRightSubtitle,
            'rck-compact-list-item__right-subtitle',
            'Subtitle-right-content',
          )}
        </div>
      </div>
    </ListRow>
  );
}
