import { useEffect, useState, type RefObject } from 'react';
import { onAnyScroll } from './onAnyScroll';

interface ScrolledPastOptions {
  readonly targetRef: RefObject<Element | null>;
  /** Finds what scrolls around the target. */
  readonly scrollContainerSelector: string;
  readonly offsetPx?: number;
  /** Looks again for the target whenever one of these changes; always as many. */
  readonly watch?: readonly unknown[];
  readonly isEnabled?: boolean;
}

const NOTHING: readonly unknown[] = [];

/** Whether an element, such as the page's own title, has left its container at the top. */
export function useIsScrolledPast({
  targetRef,
  scrollContainerSelector,
  offsetPx = 0,
  watch = NOTHING,
  isEnabled = true,
}: ScrolledPastOptions): boolean {
  const [isPast, setIsPast] = useState(false);

  useEffect(() => {
    const target = targetRef.current;
    if (!isEnabled || !target) return undefined;
    let container = target.closest(scrollContainerSelector);
    let frame = 0;

    const measure = () => {
      frame = 0;
      if (!container) return;
      const edge = container.getBoundingClientRect().top + offsetPx;
      setIsPast(target.getBoundingClientRect().bottom <= edge);
    };
    const measureSoon = () => {
      frame ||= requestAnimationFrame(measure);
    };

    measureSoon();
    const stopListening = onAnyScroll((scrolled) => {
      if (!scrolled.matches(scrollContainerSelector) || !scrolled.contains(target)) return;
      container = scrolled;
      measureSoon();
    });
    return () => {
      stopListening();
      cancelAnimationFrame(frame);
      setIsPast(false);
    };
    // oxlint-disable-next-line react/exhaustive-deps -- the caller says what else to watch
  }, [targetRef, scrollContainerSelector, offsetPx, isEnabled, ...watch]);

  return isPast;
}
