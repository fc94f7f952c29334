/*
 * Binds one field of a form to a labelled text or email input.
 */
import { EmailInput } from '~/kit/inputs/labelled/EmailInput';
import { TextInput } from '~/kit/inputs/labelled/TextInput';
import type { LabelledInputProps } from '~/kit/inputs/labelled/BaseInput';
import type { Field } from '~/state/core/form/useForm';

/**
 * Lists what a caller may pass through. The value, the error and the change handler are missing on
 * purpose of the type: they come from the field.
 */
type InputProps = Pick<
  LabelledInputProps,
  | 'fieldName'
  | 'label'
  | 'placeholder'
  | 'autoComplete'
  | 'autoCorrect'
  | 'autoCapitalize'
  | 'spellCheck'
  | 'maxLength'
  | 'minLength'
  | 'disabled'
  | 'readOnly'
  | 'required'
  | 'pattern'
  | 'testId'
>;

interface LoginFormFieldProps extends InputProps {
  readonly field: Field<string>;
  readonly type?: 'text' | 'email';
}

export function LoginFormField({ field, type = 'text', ...input }: LoginFormFieldProps) {
  // Only 'email' selects the email input; without a type the plain text input is used. The event
  // of a change is dropped, and the field receives just the new text.
  const Input = type === 'email' ? EmailInput : TextInput;
  return (
    <Input
      {...input}
      value={field.value}
      errorMessage={field.error}
      onChange={(_event, text) => field.change(text)}
    />
  );
}
