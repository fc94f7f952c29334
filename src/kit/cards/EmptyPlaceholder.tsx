/*
 * Shows an optional icon and a text in a column, inside a box whose variants are switched on by
 * class names. The flags work independently of each other and can be combined. Only the maximum
 * width goes to the inner layout instead of the box.
 */
import { memo, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { FlexLayout, type FlexLayoutProps } from '~/kit/layout/FlexLayout';
import './EmptyPlaceholder.css';

interface EmptyPlaceholderProps {
  /**
   * Put into the column as it is, without an element of its own around it.
   */
  text?: ReactNode;
  /**
   * An element written inline is a new object at each rendering of the parent, so memo cannot skip
   * this component then.
   */
  icon?: ReactNode;
  centered?: boolean;
  fillAvailableSpace?: boolean;
  coloredBackground?: boolean;
  smallText?: boolean;
  maxWidth?: FlexLayoutProps['maxWidth'];
  className?: string;
  testId?: string;
}

/** What a list or page shows while it has nothing. */
export const EmptyPlaceholder = memo(function EmptyPlaceholder({
  text,
  icon,
  centered = false,
  fillAvailableSpace = false,
  coloredBackground = false,
  smallText = false,
  maxWidth = '100%',
  className,
  testId,
}: EmptyPlaceholderProps) {
  return (
    <div
      className={kitClassNames(
        'rck-empty-placeholder',
        fillAvailableSpace && 'rck-empty-placeholder--fill',
        centered && 'rck-empty-placeholder--center',
        coloredBackground && 'rck-empty-placeholder--colored-background',
        smallText && 'rck-empty-placeholder--small-text',
        className,
      )}
      data-testid={kitTestId('EmptyPlaceholder', testId)}
    >
      <FlexLayout mainaxis="column" maxWidth={maxWidth}>
        {icon && <div className="rck-empty-placeholder__icon">{icon}</div>}
        {text}
      </FlexLayout>
    </div>
  );
});
