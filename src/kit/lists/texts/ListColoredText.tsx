/*
 * Draws a span whose colour and word breaking are chosen by class modifiers, with memo sparing a
 * redraw while the properties are shallowly equal.
 */
import { memo, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import './ListColoredText.css';

interface ListColoredTextProps {
  color: 'error' | 'secondary' | 'success' | 'warning';
  /**
   * Left out, it adds no modifier; 'break-all' adds rck-list-colored-text--word-break-break-all.
   */
  wordBreak?: 'normal' | 'break-all' | 'keep-all';
  className?: string;
  testId?: string;
  children?: ReactNode;
}

export const ListColoredText = memo(function ListColoredText({
  color,
  wordBreak,
  className,
  testId,
  children,
}: ListColoredTextProps) {
  return (
    <span
      className={kitClassNames(
        'rck-list-colored-text',
        `rck-list-colored-text--${color}`,
        wordBreak && `rck-list-colored-text--word-break-${wordBreak}`,
        className,
      )}
      data-testid={kitTestId('ListColoredText', testId)}
    >
      {children}
    </span>
  );
});
