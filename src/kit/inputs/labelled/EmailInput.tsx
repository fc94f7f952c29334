/*
 * A labelled email input that keeps its own text and focus.
 */
import { BaseInput, type LabelledInputProps } from './BaseInput';
import { BaseInputTestData } from './formTestData';
import { useInputState } from './useInputState';

const TEST_DATA: BaseInputTestData = { ...BaseInputTestData, prefix: 'EmailInput' };

export function EmailInput(props: LabelledInputProps) {
  // The state is spread after the props so that the current text replaces the caller's initial
  // value.
  return <BaseInput {...props} {...useInputState(props)} type="email" testData={TEST_DATA} />;
}
