/*
 * A password input with a button that switches between hidden and readable text. The input's text
 * and focus live in useInputState, and whether the text is readable lives beside them, so
 * switching changes the element's type but not its value. The button shares the input's focus
 * setter.
 */
import { useState } from 'react';
import { kitLabels } from '~/kit/base/kitLabels';
import { IconSize, IconType } from '~/kit/icons/iconType';
import { BaseInput, type LabelledInputProps } from './BaseInput';
import { FormItemFieldRight } from './FormItemFieldArea';
import { BaseInputTestData } from './formTestData';
import { InputIconButton } from './InputIconButton';
import { useInputState } from './useInputState';

const TEST_DATA: BaseInputTestData = {
  ...BaseInputTestData,
  prefix: 'PasswordInput',
  togglePasswordButton: 'TogglePasswordButton',
  togglePasswordButtonIcon: 'TogglePasswordButtonIcon',
};

/**
 * className is not offered to callers of this input.
 */
export interface PasswordInputProps extends Omit<LabelledInputProps, 'className'> {
  /** Whether the password is readable at first. */
  showPassword?: boolean;
  showPasswordButtonLabel?: string;
  hidePasswordButtonLabel?: string;
}

export function PasswordInput({
  showPassword = false,
  showPasswordButtonLabel = kitLabels().showPassword,
  hidePasswordButtonLabel = kitLabels().hidePassword,
  ...inputProps
}: PasswordInputProps) {
  const input = useInputState(inputProps);
  // showPassword only seeds this state; a later change of the property has no effect.
  const [isShown, setIsShown] = useState(showPassword);
  const { testId, parentTestId, disabled } = inputProps;
  const testProps = { testId, parentTestId, testData: TEST_DATA };

  // The three attributes before inputProps are defaults that a caller can override; those after it
  // are fixed. The type goes from 'password' to 'text' when shown, while initialType keeps the
  // password styling. The button's label names the action to come, so a readable password gets the
  // hide label.
  return (
    <BaseInput
      autoCapitalize="none"
      autoCorrect="off"
      spellCheck={false}
      {...inputProps}
      {...input}
      type={isShown ? 'text' : 'password'}
      initialType="password"
      testData={TEST_DATA}
    >
      <FormItemFieldRight {...testProps}>
        <InputIconButton
          {...testProps}
          type={isShown ? IconType.eye : IconType.eyeSlash}
          size={IconSize.sm}
          buttonLabel={isShown ? hidePasswordButtonLabel : showPasswordButtonLabel}
          disabled={disabled}
          testElement="togglePasswordButton"
          testSubElement="togglePasswordButtonIcon"
          onClick={() => setIsShown(!isShown)}
          setHasFocus={input.setHasFocus}
        />
      </FormItemFieldRight>
    </BaseInput>
  );
}
