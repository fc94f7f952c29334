/*
 * A search input with an icon at its left and a button at its right that empties it. Typing and
 * clearing both end in the same state setter and the same onChange, so the caller learns of either
 * through the text argument. The input's ref is needed here as well as by the caller, because
 * clearing moves the focus back to the input.
 */
import type { MouseEvent } from 'react';
import { useObjectRef } from 'react-aria/useObjectRef';
import { kitLabels } from '~/kit/base/kitLabels';
import { IconSize, IconType } from '~/kit/icons/iconType';
import { BaseInput, type LabelledInputProps } from './BaseInput';
import { FormItemFieldLeft, FormItemFieldRight } from './FormItemFieldArea';
import { BaseInputTestData } from './formTestData';
import { InputIcon } from './InputIcon';
import { InputIconButton } from './InputIconButton';
import { useInputState } from './useInputState';

const TEST_DATA: BaseInputTestData = {
  ...BaseInputTestData,
  prefix: 'SearchInput',
  searchIcon: 'SearchIcon',
  clearButton: 'ClearButton',
  clearButtonIcon: 'ClearButtonIcon',
};

interface SearchInputProps extends LabelledInputProps {
  clearButtonLabel?: string;
}

export function SearchInput({ clearButtonLabel, ref, ...inputProps }: SearchInputProps) {
  // Gives an object ref to use here and keeps the caller's ref, object or callback, up to date
  // with the same element.
  const inputRef = useObjectRef(ref);
  const input = useInputState(inputProps);
  const { testId, parentTestId, disabled, readOnly, fieldSize, onChange, label, placeholder } =
    inputProps;
  const testProps = { testId, parentTestId, testData: TEST_DATA };
  // A read-only field must not be emptied by the button either, so it disables the button just as
  // an empty text does.
  const isClearDisabled = disabled || readOnly || input.value === '';

  const clear = (event: MouseEvent<HTMLButtonElement>) => {
    // Setting the state fires no change event on the input, so onChange is called by hand. Its
    // event is the button's click: a caller has to take the text from the second argument, not
    // from the event's target.
    input.setValue('');
    onChange?.(event, '');
    // The button is about to be disabled, which would lose the focus.
    inputRef.current?.focus();
  };

  // Without a visible label the placeholder names the input, or the kit's search label if that is
  // missing or empty. An aria-label from the caller replaces this, since inputProps is spread
  // later.
  return (
    <BaseInput
      aria-label={label ? undefined : placeholder || kitLabels().search}
      {...inputProps}
      {...input}
      ref={inputRef}
      type="search"
      testData={TEST_DATA}
    >
      <FormItemFieldLeft {...testProps}>
        <InputIcon
          {...testProps}
          type={IconType.search}
          size={fieldSize === 'large' ? IconSize.lg : IconSize.sm}
          testElement="searchIcon"
        />
      </FormItemFieldLeft>
      <FormItemFieldRight {...testProps}>
        <InputIconButton
          {...testProps}
          type={IconType.times}
          size={IconSize.lg}
          buttonLabel={clearButtonLabel ?? kitLabels().clear}
          disabled={isClearDisabled}
          className={isClearDisabled ? 'rck-search-input__clear-button--field-empty' : undefined}
          testElement="clearButton"
          testSubElement="clearButtonIcon"
          onClick={clear}
          setHasFocus={input.setHasFocus}
        />
      </FormItemFieldRight>
    </BaseInput>
  );
}
