import './ChartText.css';

interface ChartLine {
  readonly key: string;
  readonly text: string;
}

interface ChartTextProps {
  readonly lines: readonly ChartLine[];
  /** The line of the point that is looked at, which is read out. */
  readonly active: ChartLine | undefined;
}

/** The numbers of a chart for those who hear the page. */
export function ChartText({ lines, active }: ChartTextProps) {
  return (
    <div className="par-chart-text">
      <ul>
        {lines.map(({ key, text }) => (
          <li key={key}>{text}</li>
        ))}
      </ul>
      <output>{active?.text}</output>
    </div>
  );
}
