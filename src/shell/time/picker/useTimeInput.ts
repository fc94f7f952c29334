import { useState } from 'react';
import { getFormattedTime, readTypedTime } from './timeInput';

interface TimeInputOptions {
  /** "HH:mm", the last valid one. */
  readonly value: string;
  readonly is24Hour: boolean;
  readonly onChange: (value: string) => void;
  readonly onValidationError?: ((isInvalid: boolean) => void) | undefined;
}

/** A time that is typed or chosen. What is typed stays as it is, valid or not. */
export function useTimeInput({ value, is24Hour, onChange, onValidationError }: TimeInputOptions) {
  const [typed, setTyped] = useState<string | null>(null);
  const invalid = typed !== null && readTypedTime(is24Hour, typed) === null;

  const take = (text: string | null, isNowInvalid: boolean, newValue: string) => {
    setTyped(text);
    if (isNowInvalid !== invalid) onValidationError?.(isNowInvalid);
    if (newValue !== value) onChange(newValue);
  };

  return {
    text: typed ?? getFormattedTime(is24Hour, value),
    invalid,
    onInputChangeHandler: (text: string) => {
      const time = readTypedTime(is24Hour, text);
      take(text, time === null, time ?? value);
    },
    onDropdownChangeHandler: (time: string) => take(null, false, time),
  };
}
