/*
 * Builds a row from an icon, a title with free content under it, an optional right side and an
 * optional footer. The icon, title and children form one group, which becomes a button when
 * `onInfoActionClick` is given. The right side and the footer stay outside that button and can
 * hold controls of their own. `ListRow` supplies the `li` and the disabled state from the
 * properties gathered in `row`.
 */
import type { ReactElement, ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { Icon } from '~/kit/icons/Icon';
import { IconAdapter } from '~/kit/icons/IconAdapter';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { ClickableListItem } from './ClickableListItem';
import { fillTextSlot, type TextSlot } from '~/kit/lists/texts/fillTextSlot';
import { ListRow, type ListRowProps } from './ListRow';
import { ListTitle } from '~/kit/lists/texts/ListTitle';
import './CustomStyleListItem.css';

interface CustomStyleListItemProps extends ListRowProps {
  title?: TextSlot;
  /** The address of an image, or an element. */
  icon?: string | ReactElement;
  iconAltText?: string;
  rightContent?: ReactNode;
  footerContent?: ReactNode;
  /**
   * Off unless asked for: without it the row gets `rck-custom-list-item--no-border`.
   */
  showSeparator?: boolean;
  /** Makes the left side a button, marked with an information icon. */
  onInfoActionClick?: () => void;
  children?: ReactNode;
}

export function CustomStyleListItem({
  title,
  icon,
  iconAltText,
  rightContent,
  footerContent,
  showSeparator = false,
  onInfoActionClick,
  children,
  ...row
}: CustomStyleListItemProps) {
  // Copied out for the title, while `row` keeps both so that `ListRow` still receives them.
  const { testId, parentTestId } = row;
  // Shared by both property sets given to `fillTextSlot`; only the first of them adds the test
  // ids.
  const titleClass = { className: 'rck-custom-list-item__body__middle-left__title' };

  // The icon's boxes are rendered even when there is no icon, so the group has the same structure
  // either way; only the `IconAdapter` is left out.
  const leftGroup = (
    <>
      <div className="rck-custom-list-item__body__left">
        <div className="rck-custom-list-item__body__left__icon">
          {icon && <IconAdapter icon={icon} altText={iconAltText} />}
        </div>
      </div>
      <div className="rck-custom-list-item__body__middle-left">
        <div className="rck-custom-list-item__body__middle-left__title-container">
          {fillTextSlot(title, ListTitle, { ...titleClass, testId, parentTestId }, titleClass)}
          {onInfoActionClick && (
            <Icon
              type={IconType.infoCircle}
              color={IconColor.secondary}
              className="rck-custom-list-item__body__middle-left__action-icon"
            />
          )}
        </div>
        <div className="rck-custom-list-item__body__middle-left__content">{children}</div>
      </div>
    </>
  );

  // `block` comes after the spread and `disabled` travels inside it. As no `control` is passed, a
  // disabled row is inert, and that covers the information button and the right side as well.
  return (
    <ListRow
      {...row}
      block={kitClassNames(
        'rck-custom-list-item',
        !showSeparator && 'rck-custom-list-item--no-border',
      )}
    >
      <div className="rck-custom-list-item__body">
        {onInfoActionClick ? (
          <ClickableListItem
            className="rck-custom-list-item__info-button"
            onClick={() => onInfoActionClick()}
          >
            {leftGroup}
          </ClickableListItem>
        ) : (
          leftGroup
        )}
        {rightContent && <div className="rck-custom-list-item__body__right">{rightContent}</div>}
      </div>
      {footerContent && <div className="rck-custom-list-item__footer">{footerContent}</div>}
    </ListRow>
  );
}
