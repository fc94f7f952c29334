/*
 * Draws a strip with an optional icon, the content and an optional close button. It is built like
 * AlertBox and shares MessageClose with it, but it has no default type and takes its icon
 * ready-made. It keeps no state, so hiding it after `onClose` is up to the parent component.
 */
import { memo, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { MessageClose, type MessageCloseProps } from './MessageClose';
import './Banner.css';

interface BannerProps extends MessageCloseProps {
  /**
   * Without a type no type class is set, and the basic look of `rck-banner` stays.
   */
  type?: 'error' | 'primary' | 'warning' | 'white';
  /**
   * Drawn as given; its size isn't changed here.
   */
  icon?: ReactNode;
  showCloseIcon?: boolean;
  centered?: boolean;
  fullWidth?: boolean;
  rounded?: boolean;
  className?: string;
  testId?: string;
  children?: ReactNode;
}

export const Banner = memo(function Banner({
  type,
  icon,
  showCloseIcon = false,
  onClose,
  centered = false,
  fullWidth = false,
  rounded = true,
  className,
  testId,
  children,
}: BannerProps) {
  // The test id 'x' gives "Banner__x" here and "Banner__x--Action__close" at the close button.
  return (
    <div
      className={kitClassNames(
        'rck-banner',
        type && `rck-banner--${type}`,
        fullWidth && 'rck-banner--full-width',
        !rounded && 'rck-banner--no-rounded',
        className,
      )}
      data-testid={kitTestId('Banner', testId)}
    >
      {icon && <div className="rck-banner__icon">{icon}</div>}
      <div className={kitClassNames('rck-banner__text', centered && 'rck-banner__text--centered')}>
        {children}
      </div>
      {showCloseIcon && (
        <MessageClose
          onClose={onClose}
          className="rck-banner__icon-right"
          testId={kitTestId('Banner', testId, 'Action__close')}
        />
      )}
    </div>
  );
});
