/*
 * Lays out a row with a picture, title and subtitle on the left and a free element on the right.
 * The left part is built once and then placed either bare or inside a button, depending on whether
 * there is an info action that may be used. The right element stays outside that button, so a
 * control placed there works on its own.
 */
import type { MouseEvent, ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import './ExpandCollapseRowItem.css';

interface ExpandCollapseRowItemProps {
  title: string;
  subtitle?: ReactNode;
  iconSrc?: string;
  icon?: ReactNode;
  rightElement?: ReactNode;
  isDisabled?: boolean;
  /** Makes picture and title a button that tells more. */
  onInfoActionClick?: () => void;
  className?: string;
  testId?: string;
}

/**
 * Shared by the test ids of the row, its title and its right element, so the three change
 * together.
 */
const PREFIX = 'Expandable-row-item';

export function ExpandCollapseRowItem(props: ExpandCollapseRowItemProps) {
  const { title, subtitle, iconSrc, icon, rightElement, isDisabled = false } = props;
  const { onInfoActionClick, className, testId } = props;

  // Used by the image and by the icon's wrapper alike; both are shown if both `iconSrc` and `icon`
  // are given.
  const iconClassName = kitClassNames(
    'rck-expand-collapse-row-item__icon',
    isDisabled && 'rck-expand-collapse-row-item__icon--disabled',
  );

  // The info icon depends on `onInfoActionClick` alone. A disabled row therefore still shows it,
  // in the disabled colour, although the button around it is gone.
  const leftElement = (
    <div className="rck-expand-collapse-row-item__left-element">
      {iconSrc && <img src={iconSrc} alt={title} className={iconClassName} />}
      {icon && <span className={iconClassName}>{icon}</span>}
      <div
        className="rck-expand-collapse-row-item__title"
        data-testid={kitTestId(PREFIX, testId, 'Title')}
      >
        <div>
          <Text variant="body-1-semibold" renderAs="span">
            {title}
          </Text>
          {/* Stays with the last word. */}
          {onInfoActionClick && '\u00A0'}
          {onInfoActionClick && (
            <Icon
              type={IconType.infoCircle}
              size={IconSize.sm}
              color={isDisabled ? IconColor.disabled : IconColor.secondary}
              className={kitClassNames(
                'rck-expand-collapse-row-item__action-icon',
                isDisabled && 'rck-expand-collapse-row-item__action-icon--disabled',
              )}
            />
          )}
        </div>
        {subtitle && <span className="rck-expand-collapse-row-item__subtitle">{subtitle}</span>}
      </div>
    </div>
  );

  const tellMore = (event: MouseEvent) => {
    // The row may stand inside something that opens and closes.
    event.stopPropagation();
    // The button exists only when there is a handler, so the optional call is there for the type
    // checker, which can't carry that condition into this closure.
    onInfoActionClick?.();
  };

  return (
    <div
      className={kitClassNames('rck-expand-collapse-row-item', className)}
      data-testid={kitTestId(PREFIX, testId)}
    >
      {onInfoActionClick && !isDisabled ? (
        <TransparentButton
          className="rck-expand-collapse-row-item__action-button"
          onClick={tellMore}
        >
          {leftElement}
        </TransparentButton>
      ) : (
        leftElement
      )}
      <div
        className="rck-expand-collapse-row-item__right-element"
        data-testid={kitTestId(PREFIX, testId, 'Right-element')}
      >
        {rightElement}
      </div>
    </div>
  );
}
