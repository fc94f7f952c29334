import type { FormItemTexts } from './FormItem';

/** The ids of the help texts that are there, for the input that they describe. */
export function helpTextIds({
  fieldName,
  textAbove,
  textBelow,
}: Pick<FormItemTexts, 'fieldName' | 'textAbove' | 'textBelow'>): string {
  return [textAbove && `${fieldName}-help-text-above`, textBelow && `${fieldName}-help-text-below`]
    .filter(Boolean)
    .join(' ');
}
