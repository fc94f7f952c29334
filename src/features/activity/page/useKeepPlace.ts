import { useLayoutEffect, useRef, type RefObject } from 'react';
import { findScroller } from '~/shell/scroll/findScroller';
import type { TimelineDay } from '~/state/activity/timeline/timelineDays';

interface Shown {
  readonly newest: TimelineDay;
  readonly height: number;
}

/**
 * Keeps what is being read where it is when a day begins above it, or gets its first events. The days
 * are the children of the box. Rows that join others on a day are seen to by `RowsInSight`.
 */
export function useKeepPlace(
  box: RefObject<HTMLElement | null>,
  days: readonly TimelineDay[],
): void {
  const shown = useRef<Shown>(undefined);

  useLayoutEffect(() => {
    const before = shown.current;
    const [newest] = days;
    const list = box.current;
    const top = list?.firstElementChild;
    shown.current =
      newest && top ? { newest, height: top.getBoundingClientRect().height } : undefined;
    if (!before || !list) return;

    const place = days.findIndex(({ day }) => day.toISODate() === before.newest.day.toISODate());
    const section = list.children[place]?.getBoundingClientRect();
    if (!section) return;
    const { top: start } = list.getBoundingClientRect();
    const hasBegun = before.newest.events.length === 0 && days[place]?.events.length !== 0;
    const growth = section.top - start + (hasBegun ? section.height - before.height : 0);
    const scroller = findScroller(list);
    // Who is at the top wants to see what is new.
    if (growth > 0 && start < scroller.getBoundingClientRect().top) scroller.scrollTop += growth;
  }, [box, days]);
}
