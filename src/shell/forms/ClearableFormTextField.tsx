import type { ReactNode } from 'react';
import { translate } from '~/config/translate';
import { TextField, type TextFieldProps } from '~/kit/inputs/TextField';
import type { Field } from '~/state/core/useForm';

interface ClearableFormTextFieldProps extends Pick<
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
  | 'maxlength'
  | 'testId'
  | 'onFocus'
  | 'onBlur'
  | 'aria-label'
> {
  readonly field: Field<string>;
  readonly icon?: ReactNode;
}

/** A text of a form that can be emptied at once. */
export function ClearableFormTextField({
  field: { value, error, change, touch },
  icon,
  onBlur = touch,
  ...input
}: ClearableFormTextFieldProps) {
  return (
    <TextField
      {...input}
      value={value}
      error={Boolean(error)}
      supportTextConfiguration={error ? { text: error, allowedLines: '1' } : undefined}
      iconLeft={icon}
      block
      canBeCleared
      iconLabels={{
        showPassword: translate('Show password'),
        hidePassword: translate('Hide password'),
        clear: translate('Clear'),
      }}
      onChange={(_event, text) => change(text)}
      onBlur={onBlur}
    />
  );
}
