/*
 * Draws a row that acts as a checkbox or a radio button, with its state held by the caller.
 * Normally the `li` is the control and takes the role, the focus, the Space key and the click.
 * With `onInfoActionClick` the left side becomes a button, so role, focus and key handling move to
 * the selection mark, while the `li` keeps the click. Either way a press ends in `select`, which
 * reports the id and the event through `onClick`.
 */
import {
  useId,
  type KeyboardEvent,
  type MouseEvent,
  type ReactElement,
  type ReactNode,
} from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { onSpaceKey } from '~/kit/base/keys';
import { Icon } from '~/kit/icons/Icon';
import { IconAdapter } from '~/kit/icons/IconAdapter';
import { IconColor, IconFamily, IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import { ClickableListItem } from './ClickableListItem';
import { ListRow, type ListRowProps } from './ListRow';
import { ListTitle } from '~/kit/lists/texts/ListTitle';
import './SelectableListItem.css';

type SelectEvent = MouseEvent<HTMLElement> | KeyboardEvent<HTMLElement>;

/**
 * `disabled` is replaced by `isDisabled`, which is handed to `ListRow` under the old name.
 */
export interface SelectableListItemProps extends Omit<ListRowProps, 'disabled'> {
  /**
   * Given back as the first argument of `onClick`. It isn't written to the DOM; the title's
   * element id comes from `useId`.
   */
  id: string;
  type?: 'checkbox' | 'radio';
  title?: ReactNode;
  subtitle?: ReactNode;
  description?: ReactNode;
  /** Held by the caller: a press only reports the id. */
  selected?: boolean;
  isDisabled?: boolean;
  /**
   * When false, the title is bold whether selected or not. When true, it is bold only while
   * selected.
   */
  boldTitleOnSelected?: boolean;
  /** The address of an image, or an element. */
  icon?: string | ReactElement;
  iconAltText?: string;
  onClick?: (id: string, event: SelectEvent) => void;
  /** Makes the title a button of its own, marked with an information icon. */
  onInfoActionClick?: () => void;
}

/**
 * Purely visual: the checked state is announced by `aria-checked` on the element that holds the
 * role.
 */
function SelectionMark({ type, selected }: { type: 'checkbox' | 'radio'; selected: boolean }) {
  if (type === 'checkbox') {
    return selected ? (
      <Icon type={IconType.checkCircle} color={IconColor.secondary} family={IconFamily.solid} />
    ) : (
      <Icon type={IconType.circle} color={IconColor.secondary} />
    );
  }
  return selected ? (
    <Icon type={IconType.circleDot} color={IconColor.secondary} />
  ) : (
    <Icon type={IconType.circle} color={IconColor.black} />
  );
}

export function SelectableListItem({
  id,
  type = 'checkbox',
  title,
  subtitle,
  description,
  selected = false,
  isDisabled = false,
  boldTitleOnSelected = false,
  icon,
  iconAltText,
  onClick,
  onInfoActionClick,
  className,
  testId,
  parentTestId,
}: SelectableListItemProps) {
  // Unique to each mounted row, so `aria-labelledby` finds the right title even if two lists show
  // the same `id`.
  const titleId = useId();
  const select = (event: SelectEvent) => onClick?.(id, event);
  const selectByKey = onSpaceKey<HTMLElement>((event) => {
    // Space would otherwise scroll the page as well.
    event.preventDefault();
    select(event);
  });

  // `Boolean` keeps a falsy subtitle such as 0 from being passed to `kitClassNames` as a value of
  // its own.
  const leftClassName = kitClassNames(
    'rck-selectable-list-item__left',
    Boolean(subtitle) && 'rck-selectable-list-item__left-subtitle',
  );
  const leftPart = (
    <>
      {icon && (
        <div className="rck-selectable-list-item__icon">
          <IconAdapter icon={icon} altText={iconAltText} />
        </div>
      )}
      <ListTitle
        className="rck-selectable-list-item__title"
        testId={testId}
        parentTestId={parentTestId}
        allowLines={1}
        isBold={!boldTitleOnSelected || selected}
      >
        <span id={titleId}>{title}</span>
      </ListTitle>
      {onInfoActionClick && (
        <Icon
          type={IconType.infoCircle}
          color={isDisabled ? IconColor.disabled : IconColor.secondary}
          className="rck-selectable-list-item__action-icon"
        />
      )}
      {subtitle && <div className="rck-selectable-list-item__subtitle">{subtitle}</div>}
    </>
  );

  // A disabled control keeps its role and stays focusable, so that assistive technology can still
  // reach it and read `aria-disabled`. Only the key handler is left out.
  const control = {
    role: type,
    tabIndex: 0,
    'aria-checked': selected,
    'aria-disabled': isDisabled,
    ...(!isDisabled && { onKeyDown: selectByKey }),
  };
  // Kept apart from `control` because the click belongs on the `li` in both layouts. With an
  // information button, a click on the mark bubbles up to the `li`; adding the handler to the mark
  // too would report one press twice.
  const press = isDisabled ? {} : { onClick: select };

  // `control` is set in both layouts, so `ListRow` never makes this row inert; when disabled, it
  // is the missing handlers that stop selection. The mark contains no text, so beside an
  // information button it takes its name from the title through `aria-labelledby`.
  return (
    <ListRow
      block={kitClassNames(
        'rck-list-item__no-border',
        'rck-selectable-list-item',
        `rck-selectable-list-item--${type}`,
        selected && 'rck-selectable-list-item--selected',
        Boolean(subtitle) && 'rck-selectable-list-item--has-subtitle',
      )}
      // A control can't hold another one: beside an information button, the mark is the control.
      control={onInfoActionClick ? { role: 'none', ...press } : { ...control, ...press }}
      disabled={isDisabled}
      className={className}
      testId={testId}
      parentTestId={parentTestId}
    >
      <div className="rck-selectable-list-item__body">
        {onInfoActionClick ? (
          <ClickableListItem
            className={leftClassName}
            onClick={(event) => {
              // The button lies inside the `li` that listens for clicks, so without this a press
              // for information would also select the row.
              event.stopPropagation();
              onInfoActionClick();
            }}
          >
            {leftPart}
          </ClickableListItem>
        ) : (
          <div className={leftClassName}>{leftPart}</div>
        )}
        <div
          className="rck-selectable-list-item__right"
          {...(onInfoActionClick && { ...control, 'aria-labelledby': titleId })}
        >
          <SelectionMark type={type} selected={selected} />
        </div>
        {description && (
          <div className="rck-selectable-list-item__footer">
            <div className="rck-selectable-list-item__description">
              {typeof description === 'string' ? (
                <Text color="grey-500" variant="body-1-regular">
                  {description}
                </Text>
              ) : (
                description
              )}
            </div>
          </div>
        )}
      </div>
    </ListRow>
  );
}
