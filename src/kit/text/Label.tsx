/*
 * Renders a native label, optionally with an ellipsis class.
 */
import { memo, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import './Label.css';

interface LabelProps {
  /**
   * The id of the control that the label names; without it, the browser ties the label only to a
   * control nested inside it.
   */
  htmlFor?: string;
  ellipsis?: boolean;
  className?: string;
  testId?: string;
  children?: ReactNode;
}

export const Label = memo(function Label({
  htmlFor,
  ellipsis = false,
  className,
  testId,
  children,
}: LabelProps) {
  return (
    <label
      htmlFor={htmlFor}
      className={kitClassNames('rck-label', ellipsis && 'rck-label--ellipsis', className)}
      data-testid={kitTestId('Label', testId)}
    >
      {children}
    </label>
  );
});
