/*
 * Gives the slots of the week a single tab stop that moves with the focus. Where a slot stands is
 * read from the data attributes of its element, the arrow keys work out the next place from the
 * lanes, and focusing that element reports back through the focus handler, which stores the new
 * tab stop.
 */
import { useState, type FocusEvent, type KeyboardEvent } from 'react';
import { timeToMinutes } from '~/config/dates/weekTime';
import type { CalendarViewSlotData } from './calendarSlots';

type Lanes = readonly (readonly CalendarViewSlotData[])[];

interface Place {
  readonly lane: number;
  readonly index: number;
}

/** Up and down within a day; to the sides, the slot of the next day that is closest in time. */
function findNextSlot(lanes: Lanes, { lane, index }: Place, key: string): Place | undefined {
  const slot = lanes[lane]?.[index];
  if (!slot) return undefined;
  // Other keys give undefined here and fall through to the sideways lookup.
  const step = { ArrowUp: -1, ArrowDown: 1 }[key];
  if (step) return lanes[lane]?.[index + step] && { lane, index: index + step };

  const side = { ArrowLeft: -1, ArrowRight: 1 }[key];
  if (!side) return undefined;
  let next = lane + side;
  // Days without slots are skipped. Past the first or last day there is no lane, which ends the
  // loop and leaves the focus where it is.
  while (lanes[next]?.length === 0) next += side;
  const distances = lanes[next]?.map(({ time }) =>
    Math.abs(timeToMinutes(time) - timeToMinutes(slot.time)),
  );
  // Of two equally close slots the earlier wins: from 12:00, slots at 11:00 and 13:00 are both 60
  // minutes away, and index 0 is taken.
  return distances && { lane: next, index: distances.indexOf(Math.min(...distances)) };
}

function readPlace(target: Element): Place | undefined {
  const { lane, index } = target.closest<HTMLElement>('[data-lane]')?.dataset ?? {};
  return lane === undefined ? undefined : { lane: Number(lane), index: Number(index) };
}

/** One slot of the week is in the tab order; the arrow keys lead to the others. */
export function useSlotFocus(lanes: Lanes) {
  const [focused, setFocused] = useState<Place>();
  // The lanes can change after a slot was focused, so a remembered place counts only while a slot
  // is there.
  const isThere = focused && lanes[focused.lane]?.[focused.index];
  const tabStop = isThere
    ? focused
    : { lane: lanes.findIndex(({ length }) => length > 0), index: 0 };

  const handlers = {
    onFocus: ({ target }: FocusEvent) => setFocused(readPlace(target)),
    onKeyDown: (event: KeyboardEvent<HTMLElement>) => {
      const place = readPlace(event.target as Element);
      const next = place && findNextSlot(lanes, place, event.key);
      if (!next) return;
      // Only a key that leads somewhere loses its default action.
      event.preventDefault();
      event.currentTarget
        .querySelector<HTMLElement>(`[data-lane="${next.lane}"][data-index="${next.index}"]`)
        ?.focus();
    },
  };
  const isTabStop = (lane: number, index: number) =>
    lane === tabStop.lane && index === tabStop.index;
  return { handlers, isTabStop };
}
