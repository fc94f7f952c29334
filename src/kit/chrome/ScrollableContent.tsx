/*
 * Wraps children in two boxes: the outer one takes the height and the caller's class, the inner
 * one holds the content that scrolls. `useScrollTabStop` works on the inner box through a ref.
 */
import { useRef, type CSSProperties, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { useScrollTabStop } from '~/kit/overlay/useScrollTabStop';
import './ScrollableContent.css';

interface ScrollableContentProps {
  /**
   * React reads a plain number as pixels; when absent, no inline height is set and the stylesheet
   * decides.
   */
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
  const scrollRef = useRef<HTMLDivElement>(null);
  useScrollTabStop(scrollRef);

  return (
    <div
      className={kitClassNames('rck-scrollable-content', className)}
      style={{ height }}
      data-testid={kitTestId('ScrollableContent', testId)}
    >
      <div
        ref={scrollRef}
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
