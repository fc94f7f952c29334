import type { CSSProperties, ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import './ScrollableContent.css';

export interface ScrollableContentProps {
  height?: CSSProperties['height'];
  hideScrollbar?: boolean;
  testId?: string;
  className?: string;
  children?: ReactNode;
}

export function ScrollableContent({
  height,
  hideScrollbar = false,
  testId,
  className = '',
  children,
}: ScrollableContentProps) {
  return (
    <div
      className={kitClassNames('rck-scrollable-content', className)}
      style={{ height }}
      data-testid={kitTestId('ScrollableContent', testId)}
    >
      <div
        className={kitClassNames(
          'rck-scrollable-content__scroll',
          hideScrollbar && 'rck-scrollable-content__scroll--no-scrollbar',
        )}
        data-testid={kitTestId('ScrollableContent', testId, 'Scroll')}
      >
        {children}
      </div>
    </div>
  );
}
