import { useEffect, useLayoutEffect, useRef } from 'react';
import { findControls, findFocusHeir, setFocusHeir } from '~/kit/overlay/focusHeirs';

function findRows(area: Element | null): readonly Element[] {
  return Array.from(area?.querySelectorAll('li') ?? []);
}

/** The first control of the area without its rows, or after it: what adds a new one. */
function findNextControl(area: Element): HTMLElement | undefined {
  const page = area.closest('main') ?? document;
  return findControls(page).find(
    (control) =>
      area.contains(control) ||
      area.compareDocumentPosition(control) & Node.DOCUMENT_POSITION_FOLLOWING,
  );
}

/** The same control of the row that took the place, else of the one before. */
function findInNeighbour(gone: Element, row: Element, rows: readonly Element[]) {
  const place = rows.indexOf(row);
  const neighbours = [...rows.slice(place + 1), ...rows.slice(0, place).reverse()];
  const neighbour = neighbours.find((other) => other.isConnected && findControls(other).length > 0);
  if (!neighbour) return undefined;
  const controls = findControls(neighbour);
  return controls[findControls(row).findIndex((control) => control === gone)] ?? controls[0];
}

/**
 * For a list whose rows can be deleted: the focus that was in a row, or would come back there from a
 * dialog, goes on to the next row, and after the last one to the button that adds another. The ref is
 * for what stays around the list when that is empty.
 */
export function useFocusAfterRemoval<Area extends HTMLElement>(rows: unknown) {
  const area = useRef<Area>(null);
  const shown = useRef<readonly Element[]>([]);
  const focused = useRef<Element>(null);

  useEffect(() => {
    const follow = (event: FocusEvent) => {
      focused.current = event.target instanceof Element ? event.target : null;
      // Rows may have come since, by a loading frame within the area.
      shown.current = findRows(area.current);
    };
    document.addEventListener('focusin', follow);
    return () => document.removeEventListener('focusin', follow);
  }, []);

  useLayoutEffect(() => {
    const element = area.current;
    if (!element) return;
    const before = shown.current;
    shown.current = findRows(element);
    for (const row of before) {
      if (row.isConnected) continue;
      setFocusHeir(row, (gone) => findInNeighbour(gone, row, before) ?? findNextControl(element));
    }
    const isLost =
      document.activeElement === document.body && focused.current?.isConnected === false;
    if (isLost && focused.current) findFocusHeir(focused.current)?.focus();
  }, [rows]);

  return area;
}
