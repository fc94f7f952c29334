/*
 * Draws a checkbox whose state belongs to the parent. A click or Enter runs `toggle`, which
 * reports the opposite of `checked`; the box changes once the parent passes that back. The text
 * before the box names the input through a generated id, and the remaining props go through
 * `pickAriaProps` to the input.
 */
import {
  useId,
  type AriaAttributes,
  type FocusEventHandler,
  type MouseEventHandler,
  type ReactNode,
  type SyntheticEvent,
} from 'react';
import { pickAriaProps } from '~/kit/base/ariaProps';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import './Checkbox.css';

interface CheckboxProps extends AriaAttributes {
  checked?: boolean;
  /**
   * Gets the state asked for, not the present one: true when an empty box is pressed.
   */
  onClick?: (checked: boolean) => void;
  /** Wins over `children`. */
  label?: ReactNode;
  children?: ReactNode;
  /** With it the text toggles the box too. */
  id?: string;
  name?: string;
  disabled?: boolean;
  block?: boolean;
  onBlur?: FocusEventHandler<HTMLInputElement>;
  onFocus?: FocusEventHandler<HTMLInputElement>;
  onMouseDown?: MouseEventHandler<HTMLInputElement>;
  onMouseUp?: MouseEventHandler<HTMLInputElement>;
  className?: string;
  testId?: string;
}

export function Checkbox({
  checked = false,
  onClick,
  label,
  children,
  id,
  name,
  disabled = false,
  block = false,
  onBlur,
  onFocus,
  onMouseDown,
  onMouseUp,
  className = '',
  testId,
  ...otherProps
}: CheckboxProps) {
  const textId = useId();
  // Falls back on null and undefined alone: an empty string as `label` still hides `children`, and
  // then neither the text nor its `aria-labelledby` is rendered.
  const text = label ?? children;

  const toggle = (event: SyntheticEvent) => {
    if (disabled || !onClick) return;
    // Keeps a pressable row around the box from acting on the same press. Without a handler the
    // function has already returned, and the press goes on to the row.
    event.stopPropagation();
    onClick(!checked);
  };

  // The input has `checked` but no `onChange`, and `readOnly` keeps React from warning about that.
  // Browsers turn Space into a click on a checkbox but not Enter, hence the key handler. The
  // picked aria props come after `aria-labelledby`, so a label given by the caller can replace the
  // text.
  return (
    <label
      // Never without a target: in a row that can be pressed, the text belongs to the row.
      htmlFor={id ?? name ?? ''}
      className={kitClassNames(
        className,
        'rck-checkbox',
        block && 'rck-checkbox--block',
        disabled && 'rck-checkbox--disabled',
      )}
      data-testid={kitTestId('Checkbox', testId)}
    >
      {text && <span id={textId}>{text}</span>}
      <span
        className={kitClassNames(
          'rck-checkbox__square',
          checked && 'rck-checkbox__square--checked',
          disabled && 'rck-checkbox__square--disabled',
        )}
        data-testid={kitTestId('Checkbox', testId, 'Box')}
      >
        <input
          aria-labelledby={text ? textId : undefined}
          {...pickAriaProps(otherProps)}
          type="checkbox"
          className="rck-checkbox__input"
          id={id}
          name={name}
          checked={checked}
          disabled={disabled}
          readOnly
          onClick={toggle}
          onBlur={onBlur}
          onFocus={onFocus}
          onMouseDown={onMouseDown}
          onMouseUp={onMouseUp}
          onKeyDown={(event) => event.key === 'Enter' && toggle(event)}
        />
        {checked && (
          <Icon
            type={IconType.check}
            family={IconFamily.solid}
            size={IconSize.xs}
            className={kitClassNames(
              'rck-checkbox__square__icon',
              disabled && 'rck-checkbox__square__icon--disabled',
            )}
          />
        )}
      </span>
    </label>
  );
}
