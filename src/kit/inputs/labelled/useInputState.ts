import { useState } from 'react';

/** An input keeps its own text: the value given at first only seeds it. */
export function useInputState({ value, defaultValue }: { value?: string; defaultValue?: string }) {
  const [text, setValue] = useState(value ?? defaultValue ?? '');
  const [hasFocus, setHasFocus] = useState(false);
  return { value: text, defaultValue: undefined, hasFocus, setValue, setHasFocus };
}
