import { useLayoutEffect, useRef, type CSSProperties } from 'react';
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { hasVisibleFocus } from '~/kit/base/hasVisibleFocus';
import { ChartText } from './ChartText';
import { ChartTooltip } from './ChartTooltip';
import { useChartPoints } from './useChartPoints';
import './StackedBarChart.css';

export interface StackedBar {
  readonly key: string;
  /** Under the bar; bars may go without. */
  readonly tick: string;
  readonly isCurrent: boolean;
  /** Above the bar, for one that can be read without pointing at it. */
  readonly label?: string | undefined;
  /** Minutes, or whatever the chart counts. */
  readonly amount: number;
  /** From the bottom up. */
  readonly parts: readonly {
    readonly uid: string;
    readonly amount: number;
    readonly color: string;
  }[];
  readonly limit?: number | null;
  readonly title: string;
  readonly subtitle: string;
  /** The same and its parts, for the ear. */
  readonly text: string;
}

interface StackedBarChartProps {
  readonly name: string;
  readonly type: 'hour' | 'day';
  readonly bars: readonly StackedBar[];
  /** What the top of the chart stands for. */
  readonly top: number;
  readonly average?: number;
  /** Where a chart that is wider than its place starts. */
  readonly firstInSight: number;
  readonly testId: string;
}

function percent(part: number, whole: number): string {
  return `${whole > 0 ? (100 * part) / whole : 0}%`;
}

export function StackedBarChart({
  name,
  type,
  bars,
  top,
  average,
  firstInSight,
  testId,
}: StackedBarChartProps) {
  const scroller = useRef<HTMLDivElement>(null);
  const anchor = useRef<HTMLDivElement>(null);
  const { active, chartProps, getPointProps } = useChartPoints(bars.length, firstInSight);
  const bar = active === null ? undefined : bars[active];

  const firstKey = bars[firstInSight]?.key;
  useLayoutEffect(() => {
    const box = scroller.current;
    const first = box?.querySelector<HTMLElement>(`[data-key="${firstKey}"]`);
    if (box && first) box.scrollLeft = first.offsetLeft;
    // Another range ends with the same day, at another place.
  }, [firstKey, firstInSight]);

  useLayoutEffect(() => {
    // What the mouse or a finger points at is in sight.
    if (!hasVisibleFocus(scroller.current?.parentElement)) return;
    anchor.current?.scrollIntoView({ block: 'nearest', inline: 'nearest' });
  }, [bar]);

  return (
    <div
      className={`par-stacked-bar-chart par-stacked-bar-chart--${type}`}
      aria-label={name}
      data-testid={testId}
      {...chartProps}
    >
      {average !== undefined && (
        <div
          aria-hidden
          className="par-stacked-bar-chart__average-label"
          style={{ '--at': average / top } as CSSProperties}
        >
          <span>{translate('Avg')}</span>
        </div>
      )}
      {/* The chart itself is the stop for Tab, and scrolls by its arrow keys. */}
      <div ref={scroller} aria-hidden tabIndex={-1} className="par-stacked-bar-chart__scroller">
        <div className="par-stacked-bar-chart__bars">
          {bars.map(({ key, tick, isCurrent, label, amount, parts, limit }, index) => (
            <div
              key={key}
              data-key={key}
              className={kitClassNames(
                'par-stacked-bar-chart__slot',
                isCurrent && 'par-stacked-bar-chart__slot--current',
                index === active && 'par-stacked-bar-chart__slot--active',
              )}
              {...getPointProps(index)}
            >
              <div className="par-stacked-bar-chart__plot">
                {tick && <i className="par-stacked-bar-chart__grid" />}
                <div
                  ref={index === active ? anchor : null}
                  className="par-stacked-bar-chart__bar"
                  style={{ height: percent(amount, top) }}
                >
                  {parts.map(({ uid, amount: share, color }) => (
                    <i key={uid} style={{ height: percent(share, amount), background: color }} />
                  ))}
                </div>
                {label && (
                  <span
                    className="par-stacked-bar-chart__label"
                    style={{ bottom: percent(amount, top) }}
                  >
                    {label}
                  </span>
                )}
                {limit != null && limit <= top && (
                  <i
                    className="par-stacked-bar-chart__limit"
                    style={{ bottom: percent(limit, top) }}
                  />
                )}
              </div>
              <span className="par-stacked-bar-chart__xtick">{tick}</span>
            </div>
          ))}
          {average !== undefined && (
            <div className="par-stacked-bar-chart__lines">
              <i
                className="par-stacked-bar-chart__average"
                style={{ bottom: percent(average, top) }}
              />
            </div>
          )}
        </div>
      </div>
      {bar && <ChartTooltip anchor={anchor} title={bar.title} subtitle={bar.subtitle} />}
      {/* Most hours of a day have nothing to tell. */}
      <ChartText lines={bars.filter(({ amount }) => type === 'day' || amount > 0)} active={bar} />
    </div>
  );
}
