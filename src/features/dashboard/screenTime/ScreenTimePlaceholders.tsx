/*
 * Draws the shapes shown in place of the screen time charts, a pie or a row of bars.
 */
import './ScreenTimePlaceholders.css';

export function PiePlaceholder() {
  return <span className="par-screen-time-placeholder par-screen-time-placeholder--pie" />;
}

/**
 * Percentages of the container's height. They double as React keys, so each must differ from the
 * others.
 */
const HEIGHTS = [40, 62, 78, 50, 70, 34, 56] as const;

export function BarsPlaceholder() {
  return (
    <span className="par-screen-time-placeholder par-screen-time-placeholder--bars">
      {HEIGHTS.map((height) => (
        <i key={height} style={{ height: `${height}%` }} />
      ))}
    </span>
  );
}
