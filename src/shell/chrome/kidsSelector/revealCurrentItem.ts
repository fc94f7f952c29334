import { getScrollBehavior } from '~/shell/scroll/scrollBehavior';

interface Span {
  readonly start: number;
  readonly end: number;
}

function getShift(item: Span, box: Span, padding: string): number {
  const margin = Number.parseFloat(padding) || 0;
  const before = item.start - box.start - margin;
  const after = item.end - box.end + margin;
  return before < 0 ? before : Math.max(0, Math.min(after, before));
}

/**
 * Scrolls a list until the item of the present page shows. `scrollIntoView` would do the same, but
 * the keyboard would then go on from that item instead of from the start of the page.
 */
export function revealCurrentItem(list: Element | null, behavior = getScrollBehavior()): void {
  const item = list?.querySelector('[aria-current="page"]')?.getBoundingClientRect();
  if (!list || !item) return;
  const box = list.getBoundingClientRect();
  const { scrollPaddingLeft, scrollPaddingTop } = getComputedStyle(list);
  list.scrollBy({
    left: getShift(
      { start: item.left, end: item.right },
      { start: box.left, end: box.right },
      scrollPaddingLeft,
    ),
    top: getShift(
      { start: item.top, end: item.bottom },
      { start: box.top, end: box.bottom },
      scrollPaddingTop,
    ),
    behavior,
  });
}
