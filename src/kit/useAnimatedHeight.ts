/*
 * Measures the natural height after each change, sets the element back to the previous height and
 * lets a CSS transition run to the new one.
 */
import { useLayoutEffect, useRef, type RefObject } from 'react';
import { prefersStillness } from '~/kit/base/prefersStillness';

/** Lets an element grow or shrink to the height of its new content whenever `change` changes. */
export function useAnimatedHeight(ref: RefObject<HTMLElement | null>, change: unknown): void {
  const lastHeight = useRef<number | undefined>(undefined);

  useLayoutEffect(() => {
    const element = ref.current;
    if (!element) return undefined;
    const { style } = element;

    // With a transition or a fixed height still in place, the measurement would not give the
    // natural height.
    style.transition = 'none';
    style.height = 'auto';
    const height = element.offsetHeight;
    const oldHeight = lastHeight.current;
    lastHeight.current = height;

    if (oldHeight === undefined || oldHeight === height || prefersStillness()) {
      style.height = '';
      style.transition = '';
      return undefined;
    }

    const finish = (event: TransitionEvent) => {
      // `transitionend` bubbles, so transitions of descendants or of other properties arrive here
      // too.
      if (event.target !== element || event.propertyName !== 'height') return;
      style.height = '';
      style.overflow = '';
      style.transition = '';
    };
    style.overflow = 'hidden';
    style.height = `${oldHeight}px`;
    element.addEventListener('transitionend', finish);
    // The old height has to be in place first; from 100px to 160px, the transition starts at 100px
    // a frame later.
    const frame = requestAnimationFrame(() => {
      style.transition = 'height 300ms ease';
      style.height = `${height}px`;
    });

    return () => {
      cancelAnimationFrame(frame);
      element.removeEventListener('transitionend', finish);
    };
  }, [ref, change]);
}
