/*
 * Draws the label above an input. A click on it focuses the input because htmlFor carries the same
 * fieldName that BaseInput hands to the field as its id.
 */
import type { ReactNode } from 'react';
import { Text } from '~/kit/text/Text';
import { partTestId, type FormTestProps } from './formTestData';

interface FormItemLabelProps extends FormTestProps {
  fieldName: string;
  labelSize?: 'small' | 'medium';
  children?: ReactNode;
}

export function FormItemLabel({
  fieldName,
  labelSize = 'small',
  children,
  ...testProps
}: FormItemLabelProps) {
  // There is no check for an absent label: the wrapper is drawn even then. 'medium' picks the
  // larger body-1 text, while 'small' picks body-2.
  return (
    <div className="rck-form-item__label">
      <Text
        variant={labelSize === 'medium' ? 'body-1-regular' : 'body-2-regular'}
        color="neutral-500"
        className={`rck-form-item-label rck-form-item-label--size-${labelSize}`}
        parentTestId={partTestId(testProps, 'label')}
        renderAs={
          <label htmlFor={fieldName} id={`${fieldName}-label`}>
            {children}
          </label>
        }
      >
        {children}
      </Text>
    </div>
  );
}
