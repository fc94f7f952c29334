import { DropdownMenuOrientation, DropdownMenuPlacement } from './dropdownTypes';

/** Between trigger and list. */
export const LIST_GAP = 8;
/** Between list and the edge of the window. */
const WINDOW_MARGIN = 8;

export interface Room {
  above: number;
  below: number;
}

type Edges = Pick<DOMRect, 'top' | 'bottom' | 'left' | 'right' | 'width'>;

export function roomAround(trigger: Edges, windowHeight: number): Room {
  const taken = LIST_GAP + WINDOW_MARGIN;
  return { above: trigger.top - taken, below: windowHeight - trigger.bottom - taken };
}

/** The list stays on its side while it fits there, so that scrolling does not make it jump. */
export function choosePlacement(
  current: DropdownMenuPlacement,
  listHeight: number,
  { above, below }: Room,
): DropdownMenuPlacement {
  const { top, bottom } = DropdownMenuPlacement;
  const fitsAbove = listHeight <= above;
  const fitsBelow = listHeight <= below;

  if (fitsAbove && fitsBelow) return current;
  if (fitsAbove) return top;
  if (fitsBelow) return bottom;
  if (above === below) return current;
  return above > below ? top : bottom;
}

/** How high a list may be. One that scrolls ends in the middle of a row, which shows that it goes on. */
export function endWithinRow(
  contentHeight: number,
  rowMiddles: readonly number[],
  wanted: number,
  room: number,
): number {
  const height = Math.min(wanted, room);
  if (contentHeight <= height) return height;
  const [nearest = height] = rowMiddles
    .slice(1)
    .filter((middle) => middle <= room)
    .sort((a, b) => Math.abs(a - height) - Math.abs(b - height));
  return nearest;
}

function wantedLeft(
  trigger: Edges,
  listWidth: number,
  orientation: DropdownMenuOrientation,
): number {
  switch (orientation) {
    case DropdownMenuOrientation.left:
      return trigger.right - listWidth;
    case DropdownMenuOrientation.center:
      return trigger.left - (listWidth - trigger.width) / 2;
    case DropdownMenuOrientation.right:
      return trigger.left;
    default:
      return trigger.right;
  }
}

/** The list's left edge in the window; a list that would be cut off moves inside. */
export function listLeft(
  trigger: Edges,
  listWidth: number,
  orientation: DropdownMenuOrientation,
  windowWidth: number,
): number {
  const last = windowWidth - listWidth - WINDOW_MARGIN;
  return Math.max(WINDOW_MARGIN, Math.min(wantedLeft(trigger, listWidth, orientation), last));
}
