import { PasswordInput, type PasswordInputProps } from '~/kit/inputs/PasswordInput';
import type { Field } from '~/state/core/useForm';

interface PasswordFieldProps extends Omit<
  PasswordInputProps,
  'value' | 'errorMessage' | 'onChange' | 'onBlur'
> {
  readonly field: Field<string>;
}

/** A password of a form. */
export function PasswordField({ field, ...input }: PasswordFieldProps) {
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
