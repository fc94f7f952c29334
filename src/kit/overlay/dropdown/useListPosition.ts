/*
 * Measures trigger, container and list, and derives from them the container's place and the list's
 * greatest height. Each measurement first settles the side, then computes the coordinates for that
 * side. A changed side goes to the parent, whose new placement prop runs the effect again.
 * Resizing and scrolling repeat the measurement while the list is mounted.
 */
import { useLayoutEffect, useState, type RefObject } from 'react';
import { choosePlacement, endWithinRow, LIST_GAP, listLeft, roomAround } from './dropdownGeometry';
import { DropdownMenuPlacement, type DropdownMenuOrientation } from './dropdownTypes';

/**
 * The room never counts as less than this, so with 90 pixels left the list is fitted to 120 and
 * may pass the window's edge. A smaller maxHeight still applies.
 */
const LEAST_HEIGHT = 120;

interface ListPositionOptions {
  trigger: HTMLElement;
  containerRef: RefObject<HTMLElement | null>;
  listRef: RefObject<HTMLElement | null>;
  orientation: DropdownMenuOrientation;
  placement: DropdownMenuPlacement;
  /**
   * Keeps the given side even when the list does not fit there.
   */
  isFixed: boolean;
  onPlacementChange: (placement: DropdownMenuPlacement) => void;
  maxHeight?: number;
  isAttached: boolean;
}

interface ListPosition {
  top: number;
  left: number;
  /** What fits on its side of the trigger; a list that scrolls ends within a row. */
  maxHeight: number;
}

function isSame(a: ListPosition | null, b: ListPosition): boolean {
  return a?.top === b.top && a.left === b.left && a.maxHeight === b.maxHeight;
}

/** Keeps the list at its trigger, in document coordinates, on the side that has room for it. */
export function useListPosition(options: ListPositionOptions): ListPosition | null {
  const { trigger, containerRef, listRef, orientation, placement } = options;
  const { isFixed, onPlacementChange, maxHeight = Infinity, isAttached } = options;
  const [position, setPosition] = useState<ListPosition | null>(null);

  useLayoutEffect(() => {
    const container = containerRef.current;
    const list = listRef.current;
    // Leaves position as it is, null from the start for a modal list.
    if (!isAttached || !container || !list) return undefined;

    const update = () => {
      const edges = trigger.getBoundingClientRect();
      const room = roomAround(edges, window.innerHeight);
      // Whatever the container holds besides the list, chiefly the footer. It does not scroll, so
      // it is added to the wanted height and taken off the room.
      const footerHeight = container.offsetHeight - list.offsetHeight;
      const rows = Array.from(list.querySelectorAll<HTMLElement>('[role="option"]'));
      const middles = rows.map((row) => row.offsetTop + row.offsetHeight / 2);
      const fit = (most: number) => endWithinRow(list.scrollHeight, middles, maxHeight, most);
      // The height the list would like, measured without regard to the room, so that the choice of
      // side does not depend on the side it is on now. With rows of 48, a maxHeight of 300 and
      // longer content, the nearest row middle is 312; a footer of 50 makes it 362.
      const height = footerHeight + Math.min(list.scrollHeight, fit(Infinity));
      const side = isFixed ? placement : choosePlacement(placement, height, room);
      if (side !== placement) onPlacementChange(side);

      const isAbove = side === DropdownMenuPlacement.top;
      // The trigger's edges are relative to the window, so the scroll offsets are added. On the
      // top side this is a point above the trigger; the list's height is not subtracted here.
      const next = {
        top: window.scrollY + (isAbove ? edges.top - LIST_GAP : edges.bottom + LIST_GAP),
        left:
          window.scrollX +
          listLeft(edges, container.offsetWidth, orientation, document.documentElement.clientWidth),
        maxHeight: fit(Math.max(LEAST_HEIGHT, (isAbove ? room.above : room.below) - footerHeight)),
      };
      // Returning the known object spares a render. Otherwise each scroll event would cause one,
      // even when nothing moved.
      setPosition((known) => (isSame(known, next) ? known : next));
    };
    // Scroll events do not bubble, so the listener captures them to hear of any scrolling area
    // around the trigger. The list's own scrolling leaves the trigger where it is and is skipped.
    const updateOnScroll = (event: Event) => {
      if (event.target !== list) update();
    };

    update();
    const observer = new ResizeObserver(update);
    observer.observe(container);
    window.addEventListener('resize', update);
    document.addEventListener('scroll', updateOnScroll, true);
    return () => {
      observer.disconnect();
      window.removeEventListener('resize', update);
      document.removeEventListener('scroll', updateOnScroll, true);
    };
  }, [
    trigger,
    containerRef,
    listRef,
    orientation,
    placement,
    isFixed,
    onPlacementChange,
    maxHeight,
    isAttached,
  ]);

  return position;
}
