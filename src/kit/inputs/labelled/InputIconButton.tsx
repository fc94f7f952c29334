/*
 * Draws a button with an icon inside an input field, such as the one that clears a search. It
 * reports its focus through the same setter as the input, so the field looks focused while either
 * of them has it. The remaining properties describe the icon and are passed on to InputIcon.
 */
import type { MouseEvent } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { IconColor } from '~/kit/icons/iconType';
import { partTestId, type FormTestElement } from './formTestData';
import { InputIcon, type InputIconProps } from './InputIcon';
import './InputIconButton.css';

/**
 * The colour is left out because it follows from disabled.
 */
interface InputIconButtonProps extends Omit<InputIconProps, 'color'> {
  buttonLabel: string;
  disabled?: boolean;
  testSubElement?: FormTestElement;
  onClick: (event: MouseEvent<HTMLButtonElement>) => void;
  /** The field keeps its focused look while its button has the focus. */
  setHasFocus: (hasFocus: boolean) => void;
}

export function InputIconButton({
  buttonLabel,
  disabled = false,
  className,
  testElement,
  testSubElement,
  onClick,
  setHasFocus,
  ...iconProps
}: InputIconButtonProps) {
  // The explicit type matters: a button without one submits the form around it. testElement names
  // the button and testSubElement the icon inside it, both under the same testId.
  return (
    <button
      type="button"
      title={buttonLabel}
      className={kitClassNames('rck-input-field-icon-button', className)}
      disabled={disabled}
      data-testid={partTestId(iconProps, testElement)}
      onClick={onClick}
      onFocus={() => setHasFocus(true)}
      onBlur={() => setHasFocus(false)}
      // A press leaves the focus, and with it a phone's keyboard, where it is.
      onMouseDown={(event) => event.preventDefault()}
    >
      <InputIcon
        {...iconProps}
        color={disabled ? IconColor.neutral : IconColor.secondary}
        testElement={testSubElement}
      />
    </button>
  );
}
