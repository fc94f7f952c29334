/*
 * Draws a bar whose length comes from a percentage and which screen readers skip.
 */
import type { CSSProperties } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import './ProgressBar.css';

interface ProgressBarProps {
  /** 0 to 100 */
  readonly percent: number;
  /**
   * Forces the warning look below 100; from 100 on it applies anyway.
   */
  readonly warning?: boolean;
  readonly className?: string | undefined;
}

/** Repeats for the eye what stands beside it in words. */
export function ProgressBar({ percent, warning = false, className }: ProgressBarProps) {
  // The number reaches the stylesheet as a custom property, 45 as '45%'. React's style type does
  // not know such names, hence the cast.
  return (
    <div
      aria-hidden
      className={kitClassNames('ProgressBar', className)}
      style={{ '--percent': `${percent}%` } as CSSProperties}
    >
      <div
        className={kitClassNames(
          'ProgressBar__path',
          (warning || percent >= 100) && 'ProgressBar__path--warning',
        )}
      />
    </div>
  );
}
