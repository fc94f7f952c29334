/*
 * Shows a code as one input per slot and hands every change back as a single string. Blanks stand
 * for empty slots, so each digit keeps its position.
 */
import { translate } from '~/config/translate';
import { FragmentedInput } from '~/kit/inputs/code/FragmentedInput';

/**
 * The pattern in isCodeComplete spells out the same length, so the two have to change together.
 */
const VERIFICATION_CODE_LENGTH = 6;
const EMPTY_SLOT = ' ';

export function isCodeComplete(code: string): boolean {
  return /^\d{6}$/.test(code);
}

interface VerificationCodeFieldProps {
  /** A digit or a blank for each slot. */
  readonly code: string;
  readonly errorMessage: string | undefined;
  readonly onChange: (code: string) => void;
}

export function VerificationCodeField({
  code,
  errorMessage,
  onChange,
}: VerificationCodeFieldProps) {
  // Slots 1, empty, 3 and three more empty ones become "1 3   "; without the blanks the 3 would
  // slide into the second slot.
  const change = (slots: readonly string[]) =>
    onChange(slots.map((digit) => digit || EMPTY_SLOT).join(''));
  return (
    <FragmentedInput
      fieldName="code"
      type="numeric"
      fragments={VERIFICATION_CODE_LENGTH}
      values={code.split('').map((digit) => digit.trim())}
      fragmentSlotAriaLabel={(index, total) =>
        translate('Enter code digit {{current}} of {{total}}', { current: index + 1, total })
      }
      errorMessage={errorMessage}
      onSlotComplete={change}
      onFilled={change}
    />
  );
}
