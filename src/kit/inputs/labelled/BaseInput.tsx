/*
 * Joins the surrounding texts and the input element into one labelled row. The text properties go
 * to FormItem, while whatever is left over travels in fieldProps to the field. Both sides derive
 * their element ids from fieldName, so it must be unique on the page for the label and the aria
 * references to hit the right element.
 */
import type { HTMLInputTypeAttribute, ReactNode } from 'react';
import { FormItem, type FormItemTexts } from './FormItem';
import type { InputAttributes, InputOwnerProps } from './FormItemField';
import { BaseInputTestData } from './formTestData';
import { helpTextIds } from './helpTextIds';

/** What every labelled input takes from its caller. */
export interface LabelledInputProps extends FormItemTexts, InputAttributes {
  testId?: string;
  /** Reaches the input and its areas, not the texts around it. */
  parentTestId?: string;
}

/**
 * The text and focus state come from the component that renders this one; BaseInput keeps none.
 */
interface BaseInputProps extends LabelledInputProps, InputOwnerProps {
  type?: HTMLInputTypeAttribute;
  initialType?: HTMLInputTypeAttribute;
  testData?: BaseInputTestData;
  /** The areas at the left and right of the input. */
  children?: ReactNode;
}

export function BaseInput({
  fieldName,
  label,
  labelSize,
  textAbove,
  textBelow,
  errorMessage,
  className,
  testId,
  testData = BaseInputTestData,
  ...fieldProps
}: BaseInputProps) {
  // parentTestId stays in fieldProps, which is why the field gets it and FormItem does not. An
  // errorMessage sets the error status and also makes the described-by list name the error instead
  // of the text below.
  return (
    <FormItem
      fieldName={fieldName}
      label={label}
      labelSize={labelSize}
      textAbove={textAbove}
      textBelow={textBelow}
      errorMessage={errorMessage}
      className={className}
      testId={testId}
      testData={testData}
    >
      <FormItem.Field
        id={fieldName}
        status={errorMessage ? 'error' : undefined}
        errorMessageContainerId={`${fieldName}-error-message`}
        helpTextContainerId={helpTextIds({ fieldName, textAbove, textBelow, errorMessage })}
        testId={testId}
        testData={testData}
        {...fieldProps}
      />
    </FormItem>
  );
}
