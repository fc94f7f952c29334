import {
  startTransition,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
  type RefObject,
} from 'react';
import { onAnyScroll } from '~/shell/scroll/onAnyScroll';
import { findScroller } from '~/shell/scroll/findScroller';
import type { Range, RowHeights } from './rowHeights';

/** How far beyond the screen rows are drawn, so that a quick finger finds them there. */
const MARGIN = 600;
/** So much of it may be used up before more rows are drawn: a few at a time cost less. */
const SLACK = 40;
const NOTHING: Range = [0, 0];

function covers(drawn: Range, needed: Range): boolean {
  return drawn[0] <= needed[0] && needed[1] <= drawn[1];
}

/** Where on the screen the box that scrolls begins and ends. */
function findView(scroller: Element | undefined): { top: number; bottom: number } {
  return !scroller || scroller === document.scrollingElement
    ? { top: 0, bottom: window.innerHeight }
    : scroller.getBoundingClientRect();
}

/** How much further down the row now stands that was at this distance from the top of the list. */
function findMove<Row>(
  before: RowHeights<Row>,
  heights: RowHeights<Row>,
  distance: number,
): number {
  const place = Math.min(before.findBetween(distance, Infinity)[0], before.parts.length - 1);
  const newPlace = heights.findSubject(before.getSubject(place));
  return newPlace < 0 ? 0 : heights.sum(0, newPlace) - before.sum(0, place);
}

/**
 * Says which parts of a long list to draw. The elements of drawn parts bear their number as
 * `data-part`. Whatever changes above it, what is being read stays where it is.
 */
export function useRangeInSight<Row>(
  box: RefObject<HTMLElement | null>,
  heights: RowHeights<Row>,
): Range {
  const [range, setRange] = useState(NOTHING);
  const asked = useRef(NOTHING);
  const shown = useRef(heights);
  const scroller = useRef<Element>(undefined);

  const look = useEffectEvent(() => {
    if (!box.current) return;
    const { top } = box.current.getBoundingClientRect();
    const view = findView(scroller.current);
    const find = (margin: number) =>
      heights.findBetween(view.top - margin - top, view.bottom + margin - top);
    const next = find(MARGIN);
    const needed = find(MARGIN - SLACK);
    const isEnough = needed[0] < needed[1] && covers(asked.current, needed);
    const isWithin = asked.current[1] <= heights.parts.length;
    if ((isEnough && isWithin) || next.join() === asked.current.join()) return;
    const inSight = find(0);
    const isSightDrawn = covers(range, inSight);
    const isOutOfSight = inSight[0] === inSight[1];
    // Rows that nobody sees yet are drawn between the frames, after those that are missing in sight.
    asked.current = isSightDrawn || isOutOfSight ? next : inSight;
    if (isSightDrawn) startTransition(() => setRange(next));
    else setRange(asked.current);
  });

  const settle = useEffectEvent(() => {
    if (!box.current) return;
    scroller.current ??= findScroller(box.current);
    const edge = findView(scroller.current).top;
    const distance = edge - box.current.getBoundingClientRect().top;
    const isNew = shown.current !== heights;
    let move = isNew && distance > 0 ? findMove(shown.current, heights, distance) : 0;
    shown.current = heights;
    for (const element of box.current.querySelectorAll<HTMLElement>(':scope > [data-part]')) {
      const { top, height } = element.getBoundingClientRect();
      const growth = heights.measure(Number(element.dataset['part']), height);
      if (top < edge) move += growth;
    }
    if (move !== 0) scroller.current.scrollTop += move;
    look();
  });

  useLayoutEffect(() => {
    // oxlint-disable-next-line react/set-state-in-effect -- only drawn rows tell how many have room
    settle();
  }, [heights, range]);

  useEffect(() => {
    const element = box.current;
    if (!element) return undefined;
    let isNear = true;
    // Other things of the page may grow or go, and bring the list into sight without scrolling.
    const root = scroller.current === document.scrollingElement ? null : scroller.current;
    const sight = new IntersectionObserver(
      ([entry]) => {
        isNear = entry?.isIntersecting ?? true;
        look();
      },
      { root: root ?? null, rootMargin: `${MARGIN}px 0px` },
    );
    // Rows may turn higher after they are drawn.
    const growth = new ResizeObserver(() => settle());
    sight.observe(element);
    growth.observe(element);
    const stopListening = onAnyScroll((scrolled) => {
      if (isNear && scrolled.contains(element)) look();
    });
    return () => {
      sight.disconnect();
      growth.disconnect();
      stopListening();
    };
  }, [box]);

  return range;
}
