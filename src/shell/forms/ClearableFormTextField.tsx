import { FormTextField, type FormTextFieldProps } from './FormTextField';

/** A text of a form that can be emptied at once. */
export function ClearableFormTextField(props: Omit<FormTextFieldProps, 'canBeCleared'>) {
  return <FormTextField {...props} canBeCleared />;
}
