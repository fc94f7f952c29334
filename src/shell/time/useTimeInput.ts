/*
 * Holds the text of a time field apart from its valid value. Typing and choosing both go through
 * `take`, which stores the text and tells the parent only of what changed.
 */
import { useState } from 'react';
import { getFormattedTime, getNormalisedTime, isInputTimeValid } from './timeInput';

interface TimeInputOptions {
  /** "HH:mm", the last valid one. */
  readonly value: string;
  readonly is24Hour: boolean;
  readonly onChange: (value: string) => void;
  readonly onValidationError?: ((isInvalid: boolean) => void) | undefined;
}

/** A time that is typed or chosen. What is typed stays as it is, valid or not. */
export function useTimeInput({ value, is24Hour, onChange, onValidationError }: TimeInputOptions) {
  // Null means that nothing typed is held, and the field shows `value` in its usual format.
  const [typed, setTyped] = useState<string | null>(null);
  const invalid = typed !== null && !isInputTimeValid(is24Hour, typed.trim());

  const take = (text: string | null, isNowInvalid: boolean, newValue: string) => {
    setTyped(text);
    // `invalid` is still that of the last render here, so only a switch between valid and invalid
    // is reported.
    if (isNowInvalid !== invalid) onValidationError?.(isNowInvalid);
    if (newValue !== value) onChange(newValue);
  };

  return {
    text: typed ?? getFormattedTime(is24Hour, value),
    invalid,
    onInputChangeHandler: (text: string) => {
      const trimmed = text.trim();
      const isValid = isInputTimeValid(is24Hour, trimmed);
      // Invalid text passes the old value on, which keeps `onChange` silent.
      take(text, !isValid, isValid ? getNormalisedTime(is24Hour, trimmed) : value);
    },
    onDropdownChangeHandler: (time: string) => take(null, false, time),
  };
}
