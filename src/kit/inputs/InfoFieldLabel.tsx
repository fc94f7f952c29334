/*
 * Renders the short text that belongs to a field, either as plain information or as an error that
 * starts with an error mark. The line limit becomes a class name, so the cutting itself is left to
 * the stylesheet.
 */
import { memo, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { ErrorMark } from './ErrorMark';
import './InfoFieldLabel.css';

export interface InfoFieldLabelProps {
  /** For the field that the text describes. */
  id?: string;
  /** The text is cut after this many lines. */
  allowedLines?: '1' | '2' | '3' | '4' | '5';
  mode?: 'info' | 'error';
  testId?: string;
  className?: string;
  children?: ReactNode;
}

export const InfoFieldLabel = memo(function InfoFieldLabel({
  id,
  allowedLines,
  mode = 'info',
  testId,
  className = '',
  children,
}: InfoFieldLabelProps) {
  // Without children the outer div still renders but the span does not, so nothing then carries
  // the id.
  return (
    <div className={kitClassNames('rck-info-field-label', className)}>
      {children && (
        <span
          id={id}
          className={kitClassNames(
            'rck-info-field-label__label',
            allowedLines && `rck-info-field-label__label--lines-${allowedLines}`,
            `rck-info-field-label__label--mode-${mode}`,
          )}
          data-testid={kitTestId('InfoFieldLabel', testId)}
        >
          {mode === 'error' && <ErrorMark />}
          {children}
        </span>
      )}
    </div>
  );
});
