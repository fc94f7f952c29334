import { useEffect, type RefObject } from 'react';
import { hasVisibleFocus } from '~/kit/base/hasVisibleFocus';
import { getScrollBehavior } from '~/shell/scroll/scrollBehavior';

/** Brings what gets the focus into view, as the keyboard walks through a list that scrolls. */
export function useFocusScrollIntoView(
  container: RefObject<HTMLElement | null>,
  selector: string,
  { block = 'center', inline = 'nearest' }: Pick<ScrollIntoViewOptions, 'block' | 'inline'> = {},
): void {
  useEffect(() => {
    const element = container.current;
    if (!element) return undefined;
    const reveal = ({ target }: FocusEvent) => {
      const item = (target as Element).closest(selector);
      // A finger that taps already sees what it taps.
      if (!hasVisibleFocus(item)) return;
      item?.scrollIntoView({ block, inline, behavior: getScrollBehavior() });
    };
    element.addEventListener('focusin', reveal);
    return () => element.removeEventListener('focusin', reveal);
  }, [container, selector, block, inline]);
}
