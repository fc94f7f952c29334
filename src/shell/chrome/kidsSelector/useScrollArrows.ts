import { useEffect, useState, type RefObject } from 'react';
import { getScrollBehavior } from '~/shell/scroll/scrollBehavior';

const STEP = 120;

/** Tells whether more lies above and below what a list shows, and scrolls there. */
export function useScrollArrows(container: RefObject<HTMLElement | null>) {
  const [showTopArrow, setShowTopArrow] = useState(false);
  const [showBottomArrow, setShowBottomArrow] = useState(false);

  useEffect(() => {
    const element = container.current;
    if (!element) return undefined;
    const update = () => {
      const { scrollTop, clientHeight, scrollHeight } = element;
      setShowTopArrow(scrollTop > 0);
      setShowBottomArrow(scrollTop + clientHeight < scrollHeight - 1);
    };
    // Tells at once, and again when the window or the list changes its height.
    const observer = new ResizeObserver(update);
    for (const watched of [element, ...element.children]) observer.observe(watched);
    element.addEventListener('scroll', update, { passive: true });
    return () => {
      observer.disconnect();
      element.removeEventListener('scroll', update);
    };
  }, [container]);

  const scrollBy = (top: number) =>
    container.current?.scrollBy({ top, behavior: getScrollBehavior() });
  return {
    showTopArrow,
    showBottomArrow,
    scrollUp: () => scrollBy(-STEP),
    scrollDown: () => scrollBy(STEP),
  };
}
