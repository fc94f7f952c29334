import type { ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { FormItemField } from './FormItemField';
import { FormItemLabel } from './FormItemLabel';
import { FormItemText } from './FormItemText';
import { partTestId, type FormTestProps } from './formTestData';
import './FormItem.css';

/** The texts around a labelled input. */
export interface FormItemTexts {
  /** The base of all element ids, and the input's name. */
  fieldName: string;
  label?: ReactNode;
  labelSize?: 'small' | 'medium';
  textAbove?: ReactNode;
  textBelow?: ReactNode;
  /** Its presence puts the row in error. */
  errorMessage?: ReactNode;
  className?: string;
}

interface FormItemProps extends FormItemTexts, FormTestProps {
  children?: ReactNode;
}

function Item({
  fieldName,
  label,
  labelSize,
  textAbove,
  textBelow,
  errorMessage,
  className,
  children,
  ...testProps
}: FormItemProps) {
  return (
    <div
      className={kitClassNames('rck-form-item', className)}
      data-testid={partTestId(testProps, 'formGroup')}
    >
      <FormItemLabel {...testProps} fieldName={fieldName} labelSize={labelSize}>
        {label}
      </FormItemLabel>
      {textAbove && (
        <FormItemText
          {...testProps}
          id={`${fieldName}-help-text-above`}
          position="above"
          testElement="textAbove"
        >
          {textAbove}
        </FormItemText>
      )}
      {children}
      {textBelow && (
        <FormItemText
          {...testProps}
          id={`${fieldName}-help-text-below`}
          hideVisually={Boolean(errorMessage)}
          testElement="textBelow"
        >
          {textBelow}
        </FormItemText>
      )}
      {/* Always there: the input names it, and a live region speaks only when it was there before its text. */}
      <FormItemText
        {...testProps}
        id={`${fieldName}-error-message`}
        status="error"
        hideVisually={!errorMessage}
        testElement="statusMessage"
        testSubElement="statusMessageIcon"
      >
        {errorMessage}
      </FormItemText>
    </div>
  );
}

export const FormItem = Object.assign(Item, { displayName: 'FormItem', Field: FormItemField });
