/*
 * Draws a message box with an optional icon before the text and an optional close button after it.
 * renderIcon settles what the icon is, and its place is drawn only when there is one. The box has
 * no state of its own: closing is reported through `onClose`, and taking the box away is up to
 * whoever shows it.
 */
import { cloneElement, isValidElement, memo, type ReactElement, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { AlertBoxType } from './cardType';
import { MessageClose, type MessageCloseProps } from './MessageClose';
import './AlertBox.css';

type IconElement = ReactElement<{ size?: IconSize }>;

export interface AlertBoxProps extends MessageCloseProps {
  type?: AlertBoxType;
  /**
   * An element or just the name of an icon; either one wins over `showInfoIcon`.
   */
  icon?: IconElement | IconType;
  /** An information icon, when no other is given. */
  showInfoIcon?: boolean;
  /**
   * Without it MessageClose isn't drawn, and `onClose` is never passed on.
   */
  showCloseIcon?: boolean;
  centered?: boolean;
  fullWidth?: boolean;
  rounded?: boolean;
  /** Filled with the type's full colour. */
  solid?: boolean;
  className?: string;
  testId?: string;
  children?: ReactNode;
}

/**
 * An element keeps its own look, but its size is replaced by `lg`. A name becomes a solid Icon of
 * that same size. With neither, `showInfoIcon` decides between the information icon and undefined.
 */
function renderIcon(icon: AlertBoxProps['icon'], showInfoIcon: boolean): ReactNode {
  if (isValidElement(icon)) return cloneElement(icon, { size: IconSize.lg });
  const type = icon ?? (showInfoIcon ? IconType.infoCircle : undefined);
  return type && <Icon type={type} size={IconSize.lg} family={IconFamily.solid} />;
}

export const AlertBox = memo(function AlertBox({
  type = AlertBoxType.error,
  icon,
  showInfoIcon = false,
  showCloseIcon = false,
  onClose,
  centered = false,
  fullWidth = false,
  rounded = true,
  solid = false,
  className,
  testId,
  children,
}: AlertBoxProps) {
  const shownIcon = renderIcon(icon, showInfoIcon);

  // The close button's test id is built from the box's: 'x' gives "AlertBox__x--Action__close".
  // Without a `testId` both are undefined.
  return (
    <div
      className={kitClassNames(
        'rck-alert-box',
        `rck-alert-box--${type}`,
        fullWidth && 'rck-alert-box--full-width',
        !rounded && 'rck-alert-box--no-rounded',
        solid && 'rck-alert-box--solid',
        className,
      )}
      data-testid={kitTestId('AlertBox', testId)}
    >
      <div
        className={kitClassNames(
          'rck-alert-box__body',
          centered && 'rck-alert-box__body--centered',
        )}
      >
        {shownIcon && <div className="rck-alert-box__icon">{shownIcon}</div>}
        <div className="rck-alert-box__text">{children}</div>
      </div>
      {showCloseIcon && (
        <MessageClose
          onClose={onClose}
          className="rck-alert-box__icon-right"
          testId={kitTestId('AlertBox', testId, 'Action__close')}
        />
      )}
    </div>
  );
});
