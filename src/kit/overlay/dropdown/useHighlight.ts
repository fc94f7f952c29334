import { useLayoutEffect, useRef, useState, type RefObject } from 'react';

/** While the list scrolls by itself, options pass under a resting pointer. */
const OWN_SCROLL_TIME = 200;

type Reason = 'unset' | 'cursor' | 'ArrowUp' | 'ArrowDown';

function scrollTarget(list: HTMLElement, option: HTMLElement, reason: Reason): number {
  const top = option.offsetTop;
  const bottom = top + option.offsetHeight;
  const isVisible = top >= list.scrollTop && bottom <= list.scrollTop + list.clientHeight;

  if (isVisible) return list.scrollTop;
  if (reason === 'unset') return top - option.offsetHeight / 2;
  return top < list.scrollTop ? top : bottom - list.clientHeight;
}

export function useHighlight(listRef: RefObject<HTMLElement | null>, first: number, count: number) {
  const [highlight, setHighlight] = useState<{ index: number; reason: Reason }>({
    index: first,
    reason: 'unset',
  });
  // Typing leaves other options: the old place says nothing among them.
  const [knownCount, setKnownCount] = useState(count);
  if (count !== knownCount) {
    setKnownCount(count);
    setHighlight({ index: first, reason: 'unset' });
  }
  const optionRef = useRef<HTMLLIElement>(null);
  const scrolledAt = useRef(-Infinity);

  useLayoutEffect(() => {
    const list = listRef.current;
    const option = optionRef.current;
    if (!list || !option || highlight.reason === 'cursor') return;

    const target = scrollTarget(list, option, highlight.reason);
    if (target === list.scrollTop) return;
    list.scrollTop = target;
    scrolledAt.current = performance.now();
  }, [listRef, highlight]);

  return {
    index: highlight.index,
    /** A finger has no place in the list: there, a first option that stands out looks chosen. */
    isShown: highlight.reason !== 'unset' || !window.matchMedia('(hover: none)').matches,
    optionRef,
    move: (reason: 'ArrowUp' | 'ArrowDown') =>
      setHighlight(({ index }) => ({
        index: Math.max(0, Math.min(count - 1, index + (reason === 'ArrowDown' ? 1 : -1))),
        reason,
      })),
    point: (index: number) => {
      if (performance.now() - scrolledAt.current < OWN_SCROLL_TIME) return;
      setHighlight({ index, reason: 'cursor' });
    },
  };
}
