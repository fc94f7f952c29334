/*
 * Renders inline text whose size, weight and color are each chosen by the caller and turned into
 * one class name each.
 */
import type { ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import type { FreeFontSize } from './textValues.generated';
import './FreeText.css';

interface FreeTextProps {
  fontSize: FreeFontSize;
  fontWeight: 'normal' | 'semi-bold';
  /**
   * The value goes into the class name as it stands, `gray` becoming `rck-free-text--color-gray`,
   * so a new color here also needs a style rule under that name.
   */
  color:
    | 'gray-dark'
    | 'gray'
    | 'gray-semi'
    | 'gray-light'
    | 'gray-lighter'
    | 'error-dark'
    | 'warning-dark'
    | 'success-dark'
    | 'white';
  className?: string;
  testId?: string;
  children?: ReactNode;
}

export function FreeText({
  fontSize,
  fontWeight,
  color,
  className,
  testId,
  children,
}: FreeTextProps) {
  return (
    <span
      className={kitClassNames(
        'rck-free-text',
        `rck-free-text--font-size-${fontSize}`,
        `rck-free-text--color-${color}`,
        `rck-free-text--font-weight-${fontWeight}`,
        className,
      )}
      data-testid={kitTestId('FreeText', testId)}
    >
      {children}
    </span>
  );
}
