/*
 * Gives a grid a single tab stop and moves the focus with the arrow keys. The handlers belong on
 * the grid's element and find cells by their data attributes; a moved focus fires onFocus, which
 * records the new tab stop.
 */
import { useState, type FocusEvent, type KeyboardEvent } from 'react';
import { type Cell, readCell } from './useHourPainting';

const STEPS: Readonly<Partial<Record<string, Cell>>> = {
  ArrowUp: { row: -1, column: 0 },
  ArrowDown: { row: 1, column: 0 },
  ArrowLeft: { row: 0, column: -1 },
  ArrowRight: { row: 0, column: 1 },
};

/** One hour is in the tab order; the arrow keys lead to the others. */
export function useCellFocus() {
  const [tabStop, setTabStop] = useState<Cell>({ row: 0, column: 0 });
  const handlers = {
    onFocus: (event: FocusEvent<HTMLElement>) => {
      const cell = readCell(event.target, event.currentTarget);
      if (cell) setTabStop(cell);
    },
    onKeyDown: (event: KeyboardEvent<HTMLElement>) => {
      const step = STEPS[event.key];
      const cell = step && readCell(event.target, event.currentTarget);
      if (!cell) return;
      // Keeps the arrow keys from scrolling, even at an edge.
      event.preventDefault();
      const place = `[data-row="${cell.row + step.row}"][data-column="${cell.column + step.column}"]`;
      // Beyond an edge, such as row -1, nothing matches and the focus stays.
      event.currentTarget.querySelector<HTMLElement>(place)?.focus();
    },
  };
  const isTabStop = ({ row, column }: Cell) => row === tabStop.row && column === tabStop.column;
  return { handlers, isTabStop };
}
