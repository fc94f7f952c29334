import { useEffect, useMemo, useRef, useState, type ReactNode } from 'react';

interface RowsInSightProps<Row> {
  readonly rows: readonly Row[];
  /** A first guess, in pixels; the rows that have been drawn tell better. */
  readonly rowHeight: number;
  /** Draws some of the rows, which follow each other. */
  readonly children: (rows: readonly Row[]) => ReactNode;
}

/** About a phone's screen of rows. */
const ROWS_IN_PART = 8;

function split<Row>(rows: readonly Row[]): (readonly Row[])[] {
  const count = Math.ceil(rows.length / ROWS_IN_PART);
  return Array.from({ length: count }, (_, part) =>
    rows.slice(part * ROWS_IN_PART, (part + 1) * ROWS_IN_PART),
  );
}

/**
 * A long list of which only the rows in sight, and a screen on either side, are drawn. The rows may
 * be of any height, and anything around them may scroll.
 */
export function RowsInSight<Row>({ rows, rowHeight, children }: RowsInSightProps<Row>) {
  const parts = useMemo(() => split(rows), [rows]);
  const box = useRef<HTMLDivElement>(null);
  const [drawnHeight, setDrawnHeight] = useState(rowHeight);
  const [seen, setSeen] = useState<readonly number[]>([0]);
  // What has the focus stays, or the next Tab would start from the top of the page.
  const [focused, setFocused] = useState<number | null>(null);

  // The first rows are there before anybody has seen them, so that the list never opens empty.
  const isDrawn = (part: number) =>
    part === 0 || part === focused || seen.some((other) => Math.abs(other - part) <= 1);

  useEffect(() => {
    const elements = [...(box.current?.children ?? [])];
    const observer = new IntersectionObserver((entries) => {
      for (const { target, boundingClientRect } of entries) {
        const count = parts[elements.indexOf(target)]?.length;
        const isMeasured = target.childElementCount > 0 && boundingClientRect.height > 0;
        if (count && isMeasured) setDrawnHeight(boundingClientRect.height / count);
      }
      setSeen((before) => {
        const now = new Set(before);
        for (const { target, isIntersecting } of entries) {
          if (isIntersecting) now.add(elements.indexOf(target));
          else now.delete(elements.indexOf(target));
        }
        return [...now];
      });
    });
    for (const element of elements) observer.observe(element);
    return () => observer.disconnect();
  }, [parts]);

  return (
    <div ref={box}>
      {parts.map((part, index) => (
        <div
          // The parts of another search take the places of the ones before.
          key={index}
          style={isDrawn(index) ? undefined : { height: drawnHeight * part.length }}
          onFocus={() => setFocused(index)}
          onBlur={() => setFocused(null)}
        >
          {isDrawn(index) && children(part)}
        </div>
      ))}
    </div>
  );
}
