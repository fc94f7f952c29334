import { useEffect, type RefObject } from 'react';
import { findControls } from './focusHeirs';

/** An area that scrolls but holds no control needs a tab stop, or the keyboard cannot scroll it. */
export function useScrollTabStop(ref: RefObject<HTMLElement | null>): void {
  useEffect(() => {
    const area = ref.current;
    if (!area) return undefined;

    const update = () => {
      const isScrollable = area.scrollHeight > area.clientHeight + 1;
      if (isScrollable && findControls(area).length === 0) area.tabIndex = 0;
      else area.removeAttribute('tabindex');
    };
    const observer = new ResizeObserver(update);
    for (const element of [area, ...area.children]) observer.observe(element);
    return () => observer.disconnect();
  });
}
