/*
 * Wraps content in a scrolling box with a fade at its top and bottom edge. Scrolling and changes
 * of size both lead to one measurement, which sets two flags, and each flag turns the opacity of
 * its fade to 1 or 0.
 */
import { useEffect, useRef, useState, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { useScrollTabStop } from '~/kit/overlay/useScrollTabStop';
import './FadedScroll.css';

interface FadedScrollProps {
  /** In pixels. */
  readonly fadeHeight?: number;
  readonly className?: string;
  readonly testId?: string;
  readonly children?: ReactNode;
}

interface HiddenContent {
  readonly above: boolean;
  readonly below: boolean;
}

/** Lets the content fade where there is more of it above or below. */
export function FadedScroll({ fadeHeight = 50, className, testId, children }: FadedScrollProps) {
  const box = useRef<HTMLDivElement>(null);
  const content = useRef<HTMLDivElement>(null);
  const [hidden, setHidden] = useState<HiddenContent>({ above: false, below: false });
  useScrollTabStop(box);

  useEffect(() => {
    const scroller = box.current;
    if (!scroller || !content.current) return undefined;

    // With scrollTop 0, clientHeight 300 and scrollHeight 500, nothing is above and 300 < 499 puts
    // more below. At scrollTop 199.5 the sum is 499.5, which counts as the end.
    const measure = () => {
      const { scrollTop, clientHeight, scrollHeight } = scroller;
      const above = scrollTop > 0;
      // Zoomed pages end between two whole pixels.
      const below = scrollTop + clientHeight < scrollHeight - 1;
      // Returning the old object lets React skip the render when neither flag changed, as in most
      // scroll events.
      setHidden((was) => (was.above === above && was.below === below ? was : { above, below }));
    };
    // An observer reports once when it starts to observe, which gives the first measurement. The
    // content is observed too, because it can grow while the box keeps its size.
    const observer = new ResizeObserver(measure);
    observer.observe(scroller);
    observer.observe(content.current);
    scroller.addEventListener('scroll', measure, { passive: true });
    return () => {
      observer.disconnect();
      scroller.removeEventListener('scroll', measure);
    };
  }, []);

  // Both fades stay in the layout even when unseen. The content's negative margins cancel their
  // height, 50 - 50 = 0 by default.
  const renderFade = (edge: 'top' | 'bottom', isShown: boolean) => (
    <div
      className={`par-faded-scroll__fade par-faded-scroll__fade--${edge}`}
      style={{ height: fadeHeight, opacity: isShown ? '1' : '0' }}
    />
  );

  return (
    <div ref={box} className={kitClassNames('par-faded-scroll', className)} data-testid={testId}>
      {renderFade('top', hidden.above)}
      <div
        ref={content}
        className="par-faded-scroll__children"
        style={{ marginTop: -fadeHeight, marginBottom: -fadeHeight }}
      >
        {children}
      </div>
      {renderFade('bottom', hidden.below)}
    </div>
  );
}
