import { useRef, useState, type MouseEvent, type PointerEvent } from 'react';

/** Where an hour stands in its part of the grid. */
export interface Cell {
  readonly row: number;
  readonly column: number;
}

interface Stroke {
  readonly from: Cell;
  readonly to: Cell;
  readonly isOn: boolean;
}

interface HourPainting {
  readonly isOn: (cell: Cell) => boolean;
  readonly onPaint: (cells: readonly Cell[], isOn: boolean) => void;
}

export function readCell(target: EventTarget | null, grid: Element): Cell | null {
  const element = target instanceof Element ? target.closest<HTMLElement>('[data-row]') : null;
  if (!element || !grid.contains(element)) return null;
  return { row: Number(element.dataset['row']), column: Number(element.dataset['column']) };
}

function isSame(one: Cell, other: Cell): boolean {
  return one.row === other.row && one.column === other.column;
}

function range(one: number, other: number): number[] {
  const start = Math.min(one, other);
  return Array.from({ length: Math.abs(one - other) + 1 }, (_, index) => start + index);
}

function getCells({ from, to }: Stroke): Cell[] {
  return range(from.row, to.row).flatMap((row) =>
    range(from.column, to.column).map((column) => ({ row, column })),
  );
}

/**
 * A press changes one hour, a stroke all hours between its ends to what the first one becomes. They
 * show while the stroke lasts, and change once. A finger paints sideways first: up and down it scrolls.
 */
export function useHourPainting({ isOn, onPaint }: HourPainting) {
  const start = useRef<Cell | null>(null);
  const hasPainted = useRef(false);
  const [stroke, setStroke] = useState<Stroke | null>(null);
  const painted = stroke ? getCells(stroke) : [];

  const end = () => {
    start.current = null;
    setStroke(null);
  };

  const handlers = {
    onPointerDown: (event: PointerEvent<HTMLElement>) => {
      hasPainted.current = false;
      const isMeant = event.isPrimary && event.button === 0;
      start.current = isMeant ? readCell(event.target, event.currentTarget) : null;
    },
    onPointerMove: (event: PointerEvent<HTMLElement>) => {
      const from = start.current;
      if (!from) return;
      if (event.buttons === 0) {
        end();
        return;
      }
      const grid = event.currentTarget;
      const to = readCell(document.elementFromPoint(event.clientX, event.clientY), grid);
      if (!to || isSame(to, stroke?.to ?? from)) return;
      if (!stroke) grid.setPointerCapture(event.pointerId);
      setStroke({ from, to, isOn: stroke?.isOn ?? !isOn(from) });
    },
    onPointerUp: () => {
      hasPainted.current = stroke !== null;
      if (stroke) onPaint(painted, stroke.isOn);
      end();
    },
    onPointerCancel: end,
    onClick: (event: MouseEvent<HTMLElement>) => {
      const cell = readCell(event.target, event.currentTarget);
      // The press that ends a stroke; keys press without a pointer.
      if (!cell || (hasPainted.current && event.detail > 0)) return;
      onPaint([cell], !isOn(cell));
    },
  };

  const isShownOn = (cell: Cell) =>
    stroke && painted.some((other) => isSame(cell, other)) ? stroke.isOn : isOn(cell);
  return { handlers, isShownOn };
}
