import './ChartLegend.css';

interface ChartLegendProps {
  readonly entries: readonly {
    readonly key: string;
    readonly name: string;
    /** A line in place of a dot without one. */
    readonly color?: string;
  }[];
}

/** For the eye only: who hears the page gets the names with the numbers. */
export function ChartLegend({ entries }: ChartLegendProps) {
  return (
    <ul aria-hidden className="par-chart-legend">
      {entries.map(({ key, name, color }) => (
        <li key={key} className="par-chart-legend__entry">
          <i
            className={`par-chart-legend__mark${color ? '' : ' par-chart-legend__mark--line'}`}
            style={{ background: color }}
          />
          {name}
        </li>
      ))}
    </ul>
  );
}
