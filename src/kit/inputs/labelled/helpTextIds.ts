import type { FormItemTexts } from './FormItem';

/** The ids of the texts that describe the input: while it is in error, the error takes the place of the help below. */
export function helpTextIds({
  fieldName,
  textAbove,
  textBelow,
  errorMessage,
}: Pick<FormItemTexts, 'fieldName' | 'textAbove' | 'textBelow' | 'errorMessage'>): string {
  const below = errorMessage ? 'error-message' : textBelow && 'help-text-below';
  return [textAbove && `${fieldName}-help-text-above`, below && `${fieldName}-${below}`]
    .filter(Boolean)
    .join(' ');
}
