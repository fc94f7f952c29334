import { useLayoutEffect, useRef, type RefObject } from 'react';
import { prefersStillness } from '~/kit/base/prefersStillness';

const DURATION_MS = 300;

/**
 * Lets what stands below move gently when an element gets other content. Call what this gives right
 * before that: other changes of the height take place at once.
 */
export function useHeightTransition(element: RefObject<HTMLElement | null>): () => void {
  const oldHeight = useRef<number | null>(null);

  // After every render: only the first one after the call finds a height.
  useLayoutEffect(() => {
    const from = oldHeight.current;
    const to = element.current?.offsetHeight;
    oldHeight.current = null;
    if (from === null || !to || from === to) return;
    element.current?.animate(
      [
        { height: `${from}px`, overflow: 'clip' },
        { height: `${to}px`, overflow: 'clip' },
      ],
      { duration: DURATION_MS, easing: 'ease-out' },
    );
  });

  return () => {
    oldHeight.current = prefersStillness() ? null : (element.current?.offsetHeight ?? null);
  };
}
