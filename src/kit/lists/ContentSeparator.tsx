/*
 * Draws a dividing line as an hr or another element, keeping its meaning for assistive technology
 * in step with the element chosen. Colour and spacing add classes only when given.
 */
import { memo, type ElementType } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import './ContentSeparator.css';
import './ContentSeparator.generated.css';

export type SeparatorColor = 'lightest' | 'light' | 'dark';
export type SeparatorSpacing = '0' | '4' | '8' | '12' | '16' | '24' | '32';

interface ContentSeparatorProps {
  color?: SeparatorColor;
  /** Equal above and below. */
  spacing?: SeparatorSpacing;
  renderAs?: ElementType;
  className?: string;
  testId?: string;
}

export const ContentSeparator = memo(function ContentSeparator({
  color,
  spacing,
  renderAs: Element = 'hr',
  className,
  testId,
}: ContentSeparatorProps) {
  // An hr already has the separator role, so it is set only on other elements. Undefined leaves an
  // attribute out, so aria-hidden appears on li alone.
  return (
    <Element
      role={Element === 'hr' ? undefined : 'separator'}
      // Between the entries of a list it is only to be seen.
      aria-hidden={Element === 'li' || undefined}
      className={kitClassNames(
        'rck-content-separator',
        color && `rck-content-separator--color-${color}`,
        spacing && `rck-content-separator--spacing-${spacing}`,
        className,
      )}
      data-testid={kitTestId('ContentSeparator', testId)}
    />
  );
});
