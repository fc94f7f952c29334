/*
 * Draws the kit's button and keeps no state. Type, colour, size and the switches all become
 * `rck-btn` classes, so a new value needs a rule in the styles. Of the props that aren't named
 * here only what pickAriaProps picks reaches the element.
 */
import { cloneElement, memo } from 'react';
import type { AriaAttributes, MouseEventHandler, ReactElement, ReactNode, Ref } from 'react';
import { pickAriaProps } from '~/kit/base/ariaProps';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { ButtonColor, ButtonIconPosition, ButtonType, type ButtonSize } from './buttonType';
import './Button.css';

export interface ButtonProps extends AriaAttributes {
  /**
   * A falsy child such as 0 gives way to `label` too.
   */
  children?: ReactNode;
  /** Shown when there are no children. */
  label?: ReactNode;
  htmlType?: 'button' | 'submit';
  buttonType?: ButtonType;
  color?: ButtonColor;
  size?: ButtonSize;
  /**
   * Marks the button as busy and changes its look, but doesn't disable it: `onClick` stays
   * attached.
   */
  loading?: boolean;
  /** A button that may have the focus keeps it with `aria-disabled` instead, and no `onClick`. */
  disabled?: boolean;
  block?: boolean;
  centered?: boolean;
  /** Drawn only together with `iconPosition`. */
  icon?: ReactElement<{ className?: string }>;
  iconPosition?: ButtonIconPosition;
  /** The id of the form that the button submits from outside. */
  form?: string;
  onClick?: MouseEventHandler<HTMLButtonElement>;
  className?: string;
  testId?: string;
  ref?: Ref<HTMLButtonElement>;
}

export const Button = memo(function Button({
  children,
  label,
  htmlType = 'button',
  buttonType = ButtonType.primary,
  color = ButtonColor.secondary,
  size,
  loading = false,
  disabled = false,
  block = false,
  centered = true,
  icon,
  iconPosition,
  form,
  onClick,
  className,
  testId,
  ref,
  ...others
}: ButtonProps) {
  // Undefined unless both props are there. `iconPosition` alone still adds the with-icon classes
  // below, but no icon. The clone's class replaces the one that the icon came with.
  const drawnIcon = icon && iconPosition && cloneElement(icon, { className: 'rck-btn__icon' });

  // The order of the attributes matters. `aria-busy` stands before the picked aria props, so that
  // a value from outside can replace it. `aria-disabled` stands after them, so `disabled` wins
  // even over `'aria-disabled': false`.
  return (
    <button
      ref={ref}
      aria-busy={loading || undefined}
      {...pickAriaProps(others)}
      disabled={disabled}
      className={kitClassNames(
        'rck-btn',
        `rck-btn--type-${buttonType}`,
        `rck-btn--color-${color}`,
        loading && 'rck-btn--loading',
        block && 'rck-btn--block',
        size && `rck-btn--${size}`,
        centered && 'rck-btn--centered',
        iconPosition && `rck-btn--with-icon rck-btn--with-icon-${iconPosition}`,
        className,
      )}
      type={htmlType}
      form={form}
      onClick={onClick}
      data-testid={kitTestId('Button', testId)}
      aria-disabled={disabled || others['aria-disabled'] || false}
    >
      {iconPosition === ButtonIconPosition.left && drawnIcon}
      <span className="rck-btn__label">{children || label}</span>
      {iconPosition === ButtonIconPosition.right && drawnIcon}
    </button>
  );
});
