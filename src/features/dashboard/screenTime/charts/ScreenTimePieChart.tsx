import { kitClassNames } from '~/kit/base/classNames';
import { ChartText } from './ChartText';
import { useChartPoints } from './useChartPoints';
import './ScreenTimePieChart.css';

const SIZE = 200;
const WIDTH = 22;
const BORDER = 6;
const CENTRE = SIZE / 2;
const RADIUS = (SIZE - WIDTH) / 2;

interface PieSegment {
  readonly uid: string;
  readonly name: string;
  readonly minutes: number;
  readonly color: string;
}

/** A part of the ring that tells something when it is looked at. */
interface PiePoint {
  readonly key: string;
  readonly title: string;
  readonly subtitle: string;
}

interface ScreenTimePieChartProps {
  readonly name: string;
  readonly title: string;
  readonly caption: string;
  readonly segments: readonly PieSegment[];
  /** What the whole ring stands for. */
  readonly totalMinutes: number;
  readonly isUsedUp: boolean;
  /** One for each segment, and one for the rest of the ring where that means something. */
  readonly points: readonly PiePoint[];
}

/** On the ring, by the part of it that has passed since twelve o'clock. */
function pointAt(part: number): { readonly x: number; readonly y: number } {
  const angle = (part - 0.25) * 2 * Math.PI;
  return { x: CENTRE + RADIUS * Math.cos(angle), y: CENTRE + RADIUS * Math.sin(angle) };
}

function drawArc(from: number, to: number): string {
  // A full circle would end where it starts, and be none.
  const [start, end] = [pointAt(from), pointAt(Math.min(to, from + 0.9999))];
  const isLarge = to - from > 0.5 ? 1 : 0;
  return `M${start.x} ${start.y}A${RADIUS} ${RADIUS} 0 ${isLarge} 1 ${end.x} ${end.y}`;
}

function placeArcs(segments: readonly PieSegment[], total: number) {
  let end = 0;
  return segments.map((segment) => {
    const from = end;
    end += segment.minutes / total;
    return { ...segment, from, to: end };
  });
}

export function ScreenTimePieChart({
  name,
  title,
  caption,
  segments,
  totalMinutes,
  isUsedUp,
  points,
}: ScreenTimePieChartProps) {
  const { active, chartProps, getPointProps } = useChartPoints(points.length);
  const arcs = totalMinutes > 0 ? placeArcs(segments, totalMinutes) : [];
  const rest = points.length > segments.length ? segments.length : null;
  const dim = (index: number) =>
    kitClassNames(
      active !== null && active !== index && 'par-screen-time-pie-chart__arc--in-background',
    );
  const point = active === null ? undefined : points[active];

  return (
    <div
      className="par-screen-time-pie-chart"
      aria-label={name}
      {...(points.length > 0 && chartProps)}
    >
      <svg viewBox={`0 0 ${SIZE} ${SIZE}`} aria-hidden>
        <circle
          cx={CENTRE}
          cy={CENTRE}
          r={RADIUS}
          className={`par-screen-time-pie-chart__ground${isUsedUp ? ' par-screen-time-pie-chart__ground--used-up' : ''}`}
          strokeWidth={WIDTH}
          {...(rest !== null && getPointProps(rest))}
        />
        {/* The first lies over its neighbour. */}
        {arcs
          .map((arc, index) => (
            <g key={arc.uid}>
              {arcs.length > 1 && (
                <path
                  d={drawArc(arc.from, arc.to)}
                  className="par-screen-time-pie-chart__border"
                  strokeWidth={WIDTH + BORDER}
                />
              )}
              <path
                d={drawArc(arc.from, arc.to)}
                stroke={arc.color}
                className={dim(index)}
                strokeWidth={WIDTH}
                {...getPointProps(index)}
              />
            </g>
          ))
          .reverse()}
      </svg>
      {/* The part that is looked at tells here: beside the ring, its text would cover the total. */}
      <div className="par-screen-time-pie-chart__content">
        <span className="par-screen-time-pie-chart__screen-time-title">
          {point?.title ?? title}
        </span>
        <span>{point?.subtitle ?? caption}</span>
      </div>
      <ChartText lines={points.map(toLine)} active={point && toLine(point)} />
    </div>
  );
}

function toLine({ key, title, subtitle }: PiePoint) {
  return { key, text: `${subtitle}: ${title}` };
}
