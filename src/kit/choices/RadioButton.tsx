/*
 * Draws a radio button over a native input, which leaves the grouping by `name` to the browser.
 * The parent may hold the state through `checked` or leave it to the input with `defaultChecked`.
 * A press reports the `value` through `onClick`, while `onChange` passes on the input's own event.
 */
import type { AriaAttributes, ChangeEventHandler, ComponentProps } from 'react';
import { pickAriaProps } from '~/kit/base/ariaProps';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import './RadioButton.css';

/**
 * Taken from React's input props so that the types stay in step. `onClick` is not among them
 * because it gets the value here, not the event.
 */
type InputHandlers = Pick<
  ComponentProps<'input'>,
  'onBlur' | 'onFocus' | 'onMouseDown' | 'onMouseUp'
>;

interface RadioButtonProps extends AriaAttributes, InputHandlers {
  id?: string;
  name?: string;
  value?: string;
  /**
   * Has no default: any boolean would make the input controlled, and `defaultChecked` would then
   * have no effect.
   */
  checked?: boolean;
  defaultChecked?: boolean;
  /**
   * Runs on a press of a button that is already chosen too, when the browser sends no change
   * event.
   */
  onClick?: (value: string | undefined) => void;
  onChange?: ChangeEventHandler<HTMLInputElement>;
  disabled?: boolean;
  block?: boolean;
  className?: string;
  testId?: string;
}

export function RadioButton({
  id,
  name,
  value,
  checked,
  defaultChecked,
  onClick,
  onChange,
  disabled = false,
  block = false,
  onBlur,
  onFocus,
  onMouseDown,
  onMouseUp,
  className = '',
  testId,
  ...otherProps
}: RadioButtonProps) {
  // Being disabled is expressed by `aria-disabled`, a tab index of -1 and the check before
  // `onClick`; the native attribute is not set. The label contains the input, so its association
  // holds without an id. The wrapper around `onChange` is there on every render, which keeps React
  // from warning about `checked` without a handler.
  return (
    <label
      htmlFor={id}
      className={kitClassNames(
        className,
        'rck-radiobutton',
        block && 'rck-radiobutton--block',
        disabled && 'rck-radiobutton--disabled',
      )}
      data-testid={kitTestId('RadioButton', testId)}
    >
      <input
        {...pickAriaProps(otherProps)}
        type="radio"
        className="rck-radiobutton__input"
        id={id}
        name={name}
        value={value}
        checked={checked}
        defaultChecked={defaultChecked}
        tabIndex={disabled ? -1 : 0}
        aria-disabled={disabled || undefined}
        onClick={() => !disabled && onClick?.(value)}
        onChange={(event) => onChange?.(event)}
        onBlur={onBlur}
        onFocus={onFocus}
        onMouseDown={onMouseDown}
        onMouseUp={onMouseUp}
      />
      <span
        className={kitClassNames(
          'rck-radiobutton__square',
          checked && 'rck-radiobutton__square--checked',
          disabled && 'rck-radiobutton__square--disabled',
        )}
      >
        {checked && (
          <Icon
            type={IconType.circle}
            family={IconFamily.solid}
            size={IconSize.xs}
            role="presentation"
            className={kitClassNames(
              'rck-radiobutton__square__icon',
              disabled && 'rck-radiobutton__square__icon--disabled',
            )}
          />
        )}
      </span>
    </label>
  );
}
