/*
 * Draws a transparent button with an icon in a circle and, if there are children, a label. Size
 * and axis only choose class names; the layout itself is left to the stylesheet.
 */
import type { ReactElement, ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { TransparentButton, type TransparentButtonProps } from '~/kit/buttons/TransparentButton';
import './CircleButton.css';

export interface CircleButtonProps extends TransparentButtonProps {
  readonly icon: ReactElement;
  readonly size?: 'x-small' | 'small' | 'medium' | 'large';
  /** Where the label stands: beside the circle or below it. */
  readonly axis?: 'row' | 'column';
  /**
   * The label. Without it no label element is rendered, so the button's name has to come from the
   * other button props.
   */
  readonly children?: ReactNode;
}

export function CircleButton({
  icon,
  size = 'medium',
  axis = 'row',
  className,
  children,
  ...button
}: CircleButtonProps) {
  // `className` is taken out of the spread props and joined last, so a caller's class adds to the
  // button's own classes instead of replacing them.
  return (
    <TransparentButton
      {...button}
      className={kitClassNames(
        'par-circle-button',
        `par-circle-button--size-${size}`,
        `par-circle-button--axis-${axis}`,
        className,
      )}
    >
      <span className="par-circle-button__circle">{icon}</span>
      {children && <span className="par-circle-button__label">{children}</span>}
    </TransparentButton>
  );
}
