import { joinTestIds, kitTestId } from '~/kit/base/testIds';

/** Names the parts of a form input for test ids; each input has its own prefix and may name more parts. */
export const BaseInputTestData = {
  prefix: 'BaseInput',
  formGroup: 'FormItem',
  label: 'Label',
  textAbove: 'TextAbove',
  textBelow: 'TextBelow',
  statusMessage: 'StatusMessage',
  statusMessageIcon: 'StatusMessageIcon',
  field: 'Field',
  fieldLeftArea: 'FieldLeftArea',
  fieldRightArea: 'FieldRightArea',
} as const;

type BaseEntry = keyof typeof BaseInputTestData;
type OwnEntry =
  | 'searchIcon'
  | 'clearButton'
  | 'clearButtonIcon'
  | 'togglePasswordButton'
  | 'togglePasswordButtonIcon';

export type BaseInputTestData = Readonly<
  Record<BaseEntry, string> & Partial<Record<OwnEntry, string>>
>;

export type FormTestElement = Exclude<BaseEntry, 'prefix'> | OwnEntry;

/** What every part of a form input needs to build its test id. */
export interface FormTestProps {
  testData: BaseInputTestData;
  testId?: string;
  parentTestId?: string;
}

function formTestId(
  prefix: string,
  element?: string,
  testId?: string,
  parentTestId?: string,
): string | undefined {
  if (!testId || !element) return undefined;
  return joinTestIds(parentTestId, kitTestId(prefix, testId, element));
}

export function partTestId(
  { testData, testId, parentTestId }: FormTestProps,
  element?: FormTestElement,
): string | undefined {
  return formTestId(testData.prefix, element && testData[element], testId, parentTestId);
}
