/*
 * Wraps content in a styled div, with a modifier class when `block` is set.
 */
import { memo, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import './InstructionBlock.css';

interface InstructionBlockProps {
  block?: boolean;
  className?: string;
  testId?: string;
  children?: ReactNode;
}

/**
 * `memo` compares props shallowly, so a string child can skip a render, while an element created
 * anew by the parent can't.
 */
export const InstructionBlock = memo(function InstructionBlock({
  block = false,
  className,
  testId,
  children,
}: InstructionBlockProps) {
  return (
    <div
      className={kitClassNames(
        'rck-instruction-block',
        block && 'rck-instruction-block--block',
        className,
      )}
      data-testid={kitTestId('InstructionBlock', testId)}
    >
      {children}
    </div>
  );
});
