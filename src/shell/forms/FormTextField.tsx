/*
 * Binds one form field to the kit's text input: value and error flow in, and each edit goes back
 * through the field's change. On blur the field's touch runs, but an onBlur from the caller
 * replaces it instead of joining it.
 */
import type { ReactNode } from 'react';
import { TextField, type TextFieldProps } from '~/kit/inputs/TextField';
import type { Field } from '~/state/core/form/useForm';

export interface FormTextFieldProps extends Pick<
  TextFieldProps,
  | 'name'
  | 'id'
  | 'type'
  | 'label'
  | 'placeholder'
  | 'autoComplete'
  | 'autoCorrect'
  | 'autoCapitalize'
  | 'autoFocus'
  | 'spellCheck'
  | 'disabled'
  | 'readOnly'
  | 'onClick'
  | 'onKeyDown'
  | 'maxlength'
  | 'canBeCleared'
  | 'keepErrorLabelArea'
  | 'testId'
  | 'onFocus'
  | 'onBlur'
  | 'aria-label'
> {
  readonly field: Field<string>;
  readonly icon?: ReactNode;
  /** Marks the field also when nothing is wrong with its text. */
  readonly hasError?: boolean;
}

/** A text of a form. */
export function FormTextField({
  field: { value, error, change, touch },
  icon,
  hasError = false,
  onBlur = touch,
  ...input
}: FormTextFieldProps) {
  // Spread first, so the field's value and handlers win. An error text both marks the input and is
  // shown; hasError alone marks it without text.
  return (
    <TextField
      {...input}
      value={value}
      error={Boolean(error) || hasError}
      supportTextConfiguration={error ? { text: error, allowedLines: '1' } : undefined}
      iconLeft={icon}
      block
      onChange={(_event, text) => change(text)}
      onBlur={onBlur}
    />
  );
}
