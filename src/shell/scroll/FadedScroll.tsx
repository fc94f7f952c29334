/*
 * Draws a scrolling section and passes the height of its upper and lower fade to the stylesheet as
 * two custom properties. An effect measures the box on scroll and on resize, the state keeps
 * whether content is hidden above or below, and the next render turns that into the fades.
 */
import { useEffect, useRef, useState, type CSSProperties, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { useScrollTabStop } from '~/kit/overlay/useScrollTabStop';
import './FadedScroll.css';

interface FadedScrollProps {
  /** Said to who comes by the keyboard to scroll. */
  readonly label: string;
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
export function FadedScroll({
  label,
  fadeHeight = 50,
  className,
  testId,
  children,
}: FadedScrollProps) {
  const box = useRef<HTMLElement>(null);
  const content = useRef<HTMLDivElement>(null);
  const [hidden, setHidden] = useState<HiddenContent>({ above: false, below: false });
  useScrollTabStop(box);

  useEffect(() => {
    const scroller = box.current;
    if (!scroller || !content.current) return undefined;

    const measure = () => {
      const { scrollTop, clientHeight, scrollHeight } = scroller;
      const above = scrollTop > 0;
      // Zoomed pages end between two whole pixels.
      const below = scrollTop + clientHeight < scrollHeight - 1;
      // Returning the same object lets React skip the update, since scrolling calls this far more
      // often than either flag changes.
      setHidden((was) => (was.above === above && was.below === below ? was : { above, below }));
    };
    // The observer also reports once when it starts to observe, which gives the first measurement.
    const observer = new ResizeObserver(measure);
    observer.observe(scroller);
    // Content that grows inside a box of fixed height changes scrollHeight but not the box, so
    // both are observed.
    observer.observe(content.current);
    scroller.addEventListener('scroll', measure, { passive: true });
    return () => {
      observer.disconnect();
      scroller.removeEventListener('scroll', measure);
    };
  }, []);

  const fade = (isNeeded: boolean) => (isNeeded ? `min(${fadeHeight}px, 40%)` : '0px');
  const fades = { '--par-fade-above': fade(hidden.above), '--par-fade-below': fade(hidden.below) };

  return (
    <section
      ref={box}
      aria-label={label}
      className={kitClassNames('par-faded-scroll', className)}
      style={fades as CSSProperties}
      data-testid={testId}
    >
      <div ref={content}>{children}</div>
    </section>
  );
}
