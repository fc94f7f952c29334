/*
 * Shows a small text box at an anchor element and keeps it within the sides of its positioned
 * ancestor. The place is measured from the rendered elements and written straight to the style,
 * without state, so placing it causes no further render.
 */
import { useLayoutEffect, useRef, type ReactNode, type RefObject } from 'react';
import './ChartTooltip.css';

interface ChartTooltipProps {
  /** What it is about: it stands above. */
  readonly anchor: RefObject<Element | null>;
  readonly title: ReactNode;
  readonly subtitle: ReactNode;
}

/** Stands in a positioned box, whose sides it keeps to. */
export function ChartTooltip({ anchor, title, subtitle }: ChartTooltipProps) {
  const tip = useRef<HTMLDivElement>(null);

  // Without a dependency list this runs after each render, as new text changes the width and the
  // anchor ref may hold another element.
  useLayoutEffect(() => {
    const element = tip.current;
    const box = element?.offsetParent;
    if (!element || !box) return undefined;

    const place = () => {
      if (!anchor.current) return;
      const point = anchor.current.getBoundingClientRect();
      const frame = box.getBoundingClientRect();
      const middle = point.left + point.width / 2 - frame.left;
      // In a frame of 300, a tip of 80 around a middle of 290 moves from 250 to 220; around 10 it
      // would start at -30 and is held at 0 below.
      const left = Math.min(middle - element.offsetWidth / 2, frame.width - element.offsetWidth);
      element.style.left = `${Math.max(0, left)}px`;
      element.style.top = `${point.top - frame.top}px`;
    };
    place();
    // Scroll events do not bubble, so capture is what lets the box hear a scroller inside it.
    box.addEventListener('scroll', place, { capture: true, passive: true });
    return () => box.removeEventListener('scroll', place, { capture: true });
  });

  return (
    <div ref={tip} className="par-chart-tooltip">
      <strong className="par-chart-tooltip__title">{title}</strong>
      <span>{subtitle}</span>
    </div>
  );
}
