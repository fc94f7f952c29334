/*
 * Draws the box at the left or right of an input, for icons and buttons. The two side components
 * only fix the position, which picks the class name and the test id.
 */
import type { ReactNode } from 'react';
import { partTestId, type FormTestProps } from './formTestData';

interface FormItemFieldAreaProps extends FormTestProps {
  position: 'left' | 'right';
  children?: ReactNode;
}

export function FormItemFieldArea({ position, children, ...testProps }: FormItemFieldAreaProps) {
  // Without content there is no box at all, so no empty element takes part in the field's layout.
  if (!children) return null;
  return (
    <div
      className={`rck-form-item-field__${position}-area`}
      data-testid={partTestId(testProps, position === 'left' ? 'fieldLeftArea' : 'fieldRightArea')}
    >
      {children}
    </div>
  );
}

type SideAreaProps = Omit<FormItemFieldAreaProps, 'position'>;

export function FormItemFieldLeft(props: SideAreaProps) {
  return <FormItemFieldArea {...props} position="left" />;
}

export function FormItemFieldRight(props: SideAreaProps) {
  return <FormItemFieldArea {...props} position="right" />;
}
