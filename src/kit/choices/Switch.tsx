/*
 * Draws an on/off switch over a native checkbox with the role of a switch. It keeps no state: the
 * parent gets the input's own events and has to pass a new `checked` for the switch to move.
 */
import type { AriaAttributes, ComponentProps } from 'react';
import { pickAriaProps } from '~/kit/base/ariaProps';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import './Switch.css';

type InputHandlers = Pick<
  ComponentProps<'input'>,
  'onBlur' | 'onChange' | 'onClick' | 'onFocus' | 'onMouseDown' | 'onMouseUp'
>;

interface SwitchProps extends AriaAttributes, InputHandlers {
  /**
   * Defaults to false, so the input is controlled from the first render.
   */
  checked?: boolean;
  id?: string;
  name?: string;
  disabled?: boolean;
  className?: string;
  testId?: string;
}

export function Switch({
  checked = false,
  id,
  name,
  disabled = false,
  onBlur,
  onChange,
  onClick,
  onFocus,
  onMouseDown,
  onMouseUp,
  className,
  testId,
  ...otherProps
}: SwitchProps) {
  // The native `disabled` takes the input out of the tab order and blocks its clicks, so the
  // handlers need no check. The picked aria props come first, which lets `aria-checked` follow
  // `checked` whatever the caller passes.
  return (
    <label
      htmlFor={id}
      className={kitClassNames('rck-switch', disabled && 'rck-switch--disabled', className)}
      data-testid={kitTestId('Switch', testId)}
    >
      <input
        {...pickAriaProps(otherProps)}
        type="checkbox"
        role="switch"
        className="rck-switch__input"
        id={id}
        name={name}
        checked={checked}
        aria-checked={checked}
        disabled={disabled}
        data-testid={kitTestId('Switch', testId, 'Action-element')}
        onBlur={onBlur}
        onChange={(event) => onChange?.(event)}
        onClick={onClick}
        onFocus={onFocus}
        onMouseDown={onMouseDown}
        onMouseUp={onMouseUp}
      />
      <span
        className={kitClassNames('rck-switch__slider', disabled && 'rck-switch__slider--disabled')}
      />
    </label>
  );
}
