/*
 * Draws one part of the day as a foldable section, with a row for each hour and a cell for each
 * weekday. Cells are known by row and column; getHour turns such a place into an hour of the week,
 * both to read the restricted ranges and to report a change. The painting hook supplies the shown
 * state and the pointer handlers, the focus hook the arrow keys and the tab stop. The ranges come
 * in through props, and changes go out through onRestrict.
 */
import { useId } from 'react';
import { getWeekdayPluralLabel } from '~/config/dates/dateTexts';
import type { RestrictedHours, Weekday } from '~/config/dates/weekTime';
import { kitClassNames } from '~/kit/base/classNames';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { HourCell } from './HourCell';
import { getHourOfColumn, type HourOfWeek, isRestricted } from './restrictedHours';
import { useCellFocus } from './useCellFocus';
import { type Cell, useHourPainting } from './useHourPainting';

interface DaytimeHoursProps {
  readonly label: string;
  readonly hours: readonly number[];
  /**
   * Indexed by the hour itself, not by the row: in the night part, row 3 holds hour 0 and shows
   * hourLabels[0].
   */
  readonly hourLabels: readonly string[];
  readonly weekOrder: readonly Weekday[];
  readonly timeRanges: RestrictedHours;
  readonly isOpen: boolean;
  readonly disabled: boolean;
  readonly onToggle: () => void;
  readonly onRestrict: (hours: readonly HourOfWeek[], isOn: boolean) => void;
}

/** The hours of one part of the day, small until it is opened. */
export function DaytimeHours({
  label,
  hours,
  hourLabels,
  weekOrder,
  timeRanges,
  isOpen,
  disabled,
  onToggle,
  onRestrict,
}: DaytimeHoursProps) {
  const bodyId = useId();
  // In the night part, row 4 of Monday's column is hour 1, which belongs to Tuesday. The zeros
  // stand in for an index outside the arrays.
  const getHour = ({ row, column }: Cell) =>
    getHourOfColumn(weekOrder[column] ?? 0, hours[row] ?? 0);
  const painting = useHourPainting({
    isOn: (cell) => isRestricted(timeRanges, getHour(cell)),
    onPaint: (cells, isOn) => onRestrict(cells.map(getHour), isOn),
  });
  const focus = useCellFocus();
  const lastRow = hours.length - 1;
  // Rows beyond the first and last count as free, so a bar never runs on into the next part: with
  // hours 12 and 13 both restricted, one bar ends in the morning and another starts in the
  // afternoon. A running stroke is included, so the bar's ends move with it.
  const isOn = (row: number, column: number) =>
    row >= 0 && row <= lastRow && painting.isShownOn({ row, column });

  // The cells have no handlers of their own: the open body catches their events as they bubble up.
  // A closed body only opens the part on a click, and labels just its first and last hour.
  return (
    <section className="RestrictedTimesGrid__DayTimeGroup">
      <button
        type="button"
        className="RestrictedTimesGrid__DayTimeGroupHeader"
        aria-expanded={isOpen}
        aria-controls={bodyId}
        onClick={onToggle}
      >
        <span className="RestrictedTimesGrid__DayTimeGroupLabel">{label}</span>
        <Icon type={isOpen ? IconType.angleUp : IconType.angleDown} color={IconColor.secondary} />
      </button>
      <div
        id={bodyId}
        aria-hidden={!isOpen}
        className={kitClassNames(
          'RestrictedTimesGrid__Hours',
          `RestrictedTimesGrid__DayTimeGroup--${isOpen ? 'open' : 'collapsed'}`,
        )}
        {...(isOpen ? { ...painting.handlers, ...focus.handlers } : { onClick: onToggle })}
      >
        {hours.map((hour, row) => (
          <div key={hour} className="RestrictedTimesGrid__Row">
            <span className="RestrictedTimesGrid__HourLabel" aria-hidden>
              {(isOpen || row === 0 || row === lastRow) && hourLabels[hour]}
            </span>
            {weekOrder.map((day, column) => (
              <HourCell
                key={day}
                row={row}
                column={column}
                isOpen={isOpen}
                name={`${getWeekdayPluralLabel(getHourOfColumn(day, hour).weekday)}, ${hourLabels[hour]}`}
                isBlocked={isOn(row, column)}
                isStart={!isOn(row - 1, column)}
                isEnd={!isOn(row + 1, column)}
                isTabStop={focus.isTabStop({ row, column })}
                disabled={disabled}
              />
            ))}
          </div>
        ))}
      </div>
    </section>
  );
}
