/*
 * Puts its children into a styled box, with one more class for the colour if one is given.
 */
import type { ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import './StyledInstruction.css';

interface StyledInstructionProps {
  /**
   * Left out, it adds no colour class, so the box keeps the look of its base class.
   */
  color?: 'error' | 'primary' | 'secondary' | 'success' | 'warning';
  className?: string;
  testId?: string;
  children?: ReactNode;
}

export function StyledInstruction({ color, className, testId, children }: StyledInstructionProps) {
  return (
    <div
      className={kitClassNames(
        'rck-styled-instruction',
        color && `rck-styled-instruction--color-${color}`,
        className,
      )}
      data-testid={kitTestId('StyledInstruction', testId)}
    >
      {children}
    </div>
  );
}
