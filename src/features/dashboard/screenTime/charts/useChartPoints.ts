import { useState, type FocusEvent, type KeyboardEvent, type PointerEvent } from 'react';
import { hasVisibleFocus } from '~/kit/base/hasVisibleFocus';

/**
 * Lets a parent go through the points of a chart: with the mouse, by a tap, or with the arrow keys.
 * The chart is one stop of the Tab key.
 */
export function useChartPoints(count: number, first = 0) {
  const [chosen, setChosen] = useState<number | null>(null);
  const active = chosen !== null && chosen < count ? chosen : null;

  const goTo = (index: number) => setChosen(Math.min(Math.max(index, 0), count - 1));
  const keys: Readonly<Record<string, () => void>> = {
    ArrowRight: () => goTo(active === null ? first : active + 1),
    ArrowLeft: () => goTo(active === null ? first : active - 1),
    Home: () => goTo(0),
    End: () => goTo(count - 1),
    ...(active !== null && { Escape: () => setChosen(null) }),
  };

  return {
    active,
    chartProps: {
      role: 'group',
      tabIndex: 0,
      onFocus: ({ currentTarget }: FocusEvent) => {
        if (hasVisibleFocus(currentTarget)) goTo(first);
      },
      onBlur: () => setChosen(null),
      onKeyDown: (event: KeyboardEvent) => {
        const go = keys[event.key];
        if (!go) return;
        // The page would scroll, and a carousel around the chart would turn.
        event.preventDefault();
        event.stopPropagation();
        go();
      },
      onPointerLeave: ({ pointerType }: PointerEvent) => {
        if (pointerType === 'mouse') setChosen(null);
      },
    },
    getPointProps: (index: number) => ({
      // A finger that scrolls past means nothing.
      onPointerEnter: ({ pointerType }: PointerEvent) => {
        if (pointerType === 'mouse') goTo(index);
      },
      onClick: () => goTo(index),
    }),
  };
}
