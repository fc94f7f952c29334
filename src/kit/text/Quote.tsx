/*
 * Renders a quotation in italics, with a class that stands for its line limit.
 */
import { memo, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import './Quote.css';

interface QuoteProps {
  /**
   * Left out, it means `one`, so a quote that may run to its full length has to pass `none`.
   */
  maxLines?: 'one' | 'two' | 'three' | 'four' | 'five' | 'none';
  className?: string;
  testId?: string;
  children?: ReactNode;
}

export const Quote = memo(function Quote({
  maxLines = 'one',
  className,
  testId,
  children,
}: QuoteProps) {
  return (
    <div
      className={kitClassNames('rck-quote', `rck-quote--${maxLines}`, className)}
      data-testid={kitTestId('Quote', testId)}
    >
      <i>{children}</i>
    </div>
  );
});
