import { memo, useMemo, useRef, useState, type ReactNode } from 'react';
import { RowHeights, type RowSubject } from './rowHeights';
import { useRangeInSight } from './useRangeInSight';
import './RowsInSight.css';

interface RowsInSightProps<Row extends object> {
  readonly rows: readonly Row[];
  /** A first guess, in pixels, for rows that have never been drawn. */
  readonly rowHeight: number;
  /** How many rows come and go together: few when they are costly. */
  readonly rowsInPart?: number;
  /** For rows that are made anew while what they are about stays; itself, when not given. */
  readonly getSubject?: (row: Row) => RowSubject;
  /** Draws some of the rows, which follow each other. */
  readonly children: (rows: readonly Row[]) => ReactNode;
}

const getItself = (row: RowSubject): RowSubject => row;

interface PartProps {
  readonly rows: readonly object[];
  readonly render: (rows: readonly never[]) => ReactNode;
}

/** Rests while others come and go. */
const Part = memo(function Part({ rows, render }: PartProps) {
  return render(rows as readonly never[]);
});

/**
 * A long list of which only the rows in sight, and some on either side, are drawn. The rows may be
 * of any height, and anything around them may scroll.
 */
export function RowsInSight<Row extends object>({
  rows,
  rowHeight,
  rowsInPart = 8,
  getSubject = getItself,
  children,
}: RowsInSightProps<Row>) {
  const box = useRef<HTMLDivElement>(null);
  const heights = useMemo(
    () => new RowHeights({ rows, rowsInPart, rowHeight, getSubject }),
    [rows, rowsInPart, rowHeight, getSubject],
  );
  const { parts } = heights;
  const [first, end] = useRangeInSight(box, heights);
  // What has the focus stays, or the next Tab would start from the top of the page.
  const [focused, setFocused] = useState<RowSubject>();

  const drawn = parts.slice(first, end).map((_, index) => first + index);
  const focusedPart = heights.findSubject(focused);
  if (focusedPart >= 0 && focusedPart < first) drawn.unshift(focusedPart);
  if (focusedPart >= end) drawn.push(focusedPart);

  const content: ReactNode[] = [];
  let next = 0;
  for (const [order, index] of [...drawn, parts.length].entries()) {
    const gap = heights.sum(next, index);
    if (gap > 0) {
      // The gap below keeps its element while rows come before it.
      const key = index === parts.length ? 'below' : `above-${order}`;
      content.push(<div key={key} style={{ height: gap }} />);
    }
    next = index + 1;
    const part = parts[index];
    if (!part) continue;
    content.push(
      <div
        // Without a key, the parts of another search take the places of the ones before.
        key={heights.getSubject(index).key ?? index}
        data-part={index}
        onFocus={() => setFocused(heights.getSubject(index))}
        onBlur={() => setFocused(undefined)}
      >
        <Part rows={part} render={children} />
      </div>,
    );
  }
  return (
    <div ref={box} className="par-rows-in-sight">
      {content}
    </div>
  );
}
