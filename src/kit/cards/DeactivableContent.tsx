/*
 * Wraps content that can be switched off as a whole. While disabled, inert keeps focus and clicks
 * away from what is inside, and an extra layer is drawn ahead of the children.
 */
import type { ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import './DeactivableContent.css';

interface DeactivableContentProps {
  disabled?: boolean;
  className?: string;
  testId?: string;
  children?: ReactNode;
}

/** Greys out and locks what it holds. */
export function DeactivableContent({
  disabled = false,
  className,
  testId,
  children,
}: DeactivableContentProps) {
  // The layer's place holds false while enabled, so switching does not remount the children and
  // their state survives.
  return (
    <div
      className={kitClassNames(
        'rck-deactivable-content',
        className,
        disabled && 'rck-deactivable-content--disabled',
      )}
      aria-disabled={disabled}
      inert={disabled}
      data-testid={kitTestId('DeactivableListItem', testId)}
    >
      {disabled && <div className="rck-deactivable-content__overlap" />}
      {children}
    </div>
  );
}
