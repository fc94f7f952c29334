import { useLayoutEffect, useRef, useState, type RefObject } from 'react';
import { findTyped } from './findTyped';

/** While the list scrolls by itself, options pass under a resting pointer. */
const OWN_SCROLL_TIME = 200;

/** After this pause a letter begins another name. */
const TYPING_TIME = 1000;

export type MoveKey = 'ArrowUp' | 'ArrowDown' | 'PageUp' | 'PageDown' | 'Home' | 'End';
type Reason = 'unset' | 'cursor' | 'key';

function countSteps(key: MoveKey, page: number): number {
  return {
    ArrowUp: -1,
    ArrowDown: 1,
    PageUp: -page,
    PageDown: page,
    Home: -Infinity,
    End: Infinity,
  }[key];
}

function scrollTarget(list: HTMLElement, option: HTMLElement, reason: Reason): number {
  const top = option.offsetTop;
  const bottom = top + option.offsetHeight;
  const isVisible = top >= list.scrollTop && bottom <= list.scrollTop + list.clientHeight;

  if (isVisible) return list.scrollTop;
  if (reason === 'unset') return top - option.offsetHeight / 2;
  return top < list.scrollTop ? top : bottom - list.clientHeight;
}

/** Without the initial that may stand for a picture before it. */
function readName(option: Element): string {
  return (option.querySelector('.rck-dropdown-option__text') ?? option).textContent.trim();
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
  const typed = useRef({ text: '', at: -Infinity });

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
    move: (key: MoveKey) => {
      const rows = (listRef.current?.clientHeight ?? 0) / (optionRef.current?.offsetHeight || 1);
      const steps = countSteps(key, Math.max(1, Math.floor(rows)));
      typed.current.text = '';
      setHighlight(({ index }) => ({
        index: Math.max(0, Math.min(count - 1, index + steps)),
        reason: 'key',
      }));
    },
    seek: (character: string) => {
      const at = performance.now();
      const text = (at - typed.current.at < TYPING_TIME ? typed.current.text : '') + character;
      const options = listRef.current?.querySelectorAll('[role="option"]') ?? [];
      const texts = Array.from(options, readName);
      const index = findTyped(texts, text, highlight.index);
      // A blank that continues no name chooses.
      if (character === ' ' && index < 0) return false;
      typed.current = { text, at };
      if (index >= 0) setHighlight({ index, reason: 'key' });
      return true;
    },
    point: (index: number) => {
      if (performance.now() - scrolledAt.current < OWN_SCROLL_TIME) return;
      setHighlight({ index, reason: 'cursor' });
    },
  };
}
