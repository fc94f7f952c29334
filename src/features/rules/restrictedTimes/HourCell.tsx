import { memo } from 'react';
import { kitClassNames } from '~/kit/base/classNames';

interface HourCellProps {
  readonly row: number;
  readonly column: number;
  /** Only the hours of an open part can be pressed. */
  readonly isOpen: boolean;
  readonly name: string;
  readonly isBlocked: boolean;
  /** A restricted stretch is one bar: it begins and ends in these hours. */
  readonly isStart: boolean;
  readonly isEnd: boolean;
  readonly isTabStop: boolean;
  readonly disabled: boolean;
}

/** One hour of one day. Drawn anew only when it changes: there are 168. */
export const HourCell = memo(function HourCell({
  row,
  column,
  isOpen,
  name,
  isBlocked,
  isStart,
  isEnd,
  isTabStop,
  disabled,
}: HourCellProps) {
  const className = kitClassNames(
    'RestrictedTimesGrid__Hour',
    isBlocked && 'RestrictedTimesGrid__Hour--blocked',
    isStart && 'RestrictedTimesGrid__Hour--starts',
    isEnd && 'RestrictedTimesGrid__Hour--ends',
  );
  const bar = <span className="RestrictedTimesGrid__Spacer" />;
  if (!isOpen) return <span className={className}>{bar}</span>;
  return (
    <button
      type="button"
      className={className}
      aria-label={name}
      aria-pressed={isBlocked}
      tabIndex={isTabStop ? 0 : -1}
      disabled={disabled}
      data-row={row}
      data-column={column}
    >
      {bar}
    </button>
  );
});
