/*
 * Binds one field of a form to a password input.
 */
import { PasswordInput, type PasswordInputProps } from '~/kit/inputs/labelled/PasswordInput';
import type { Field } from '~/state/core/form/useForm';

/**
 * The four omitted props are set from the field, so a caller cannot pass them.
 */
interface PasswordFieldProps extends Omit<
  PasswordInputProps,
  'value' | 'errorMessage' | 'onChange' | 'onBlur'
> {
  readonly field: Field<string>;
}

/** A password of a form. */
export function PasswordField({ field, ...input }: PasswordFieldProps) {
  // Leaving the input calls the field's touch, besides the changes that are passed on as text.
  return (
    <PasswordInput
      {...input}
      value={field.value}
      errorMessage={field.error}
      onChange={(_event, text) => field.change(text)}
      onBlur={field.touch}
    />
  );
}
