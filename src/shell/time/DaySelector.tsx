/*
 * Shows the weekday buttons as toggles but holds no selection: the parent passes the picked days
 * and has to update them when a press is reported.
 */
import type { Weekday } from '~/config/dates/weekTime';
import { kitClassNames } from '~/kit/base/classNames';
import { DayButtons } from './DayButtons';
import './DaySelector.css';

interface DaySelectorProps {
  /** The colour of each day that is picked. */
  readonly selectedDays?: Readonly<Partial<Record<Weekday, 'secondary-solid'>>>;
  readonly onSelectDay: (day: Weekday) => void;
  readonly className?: string;
}

const NO_DAYS = {};

/** Days of the week, each on or off. */
export function DaySelector({ selectedDays = NO_DAYS, onSelectDay, className }: DaySelectorProps) {
  // A day without an entry in selectedDays takes the gray look and counts as not pressed.
  return (
    <DayButtons
      className={kitClassNames('par-day-selector', className)}
      testIdPrefix="par-day-selector-button-"
      getLook={(day) => ({
        className: `par-day-selector__button par-day-selector__button--${selectedDays[day] ?? 'gray'}`,
        isPressed: selectedDays[day] !== undefined,
      })}
      onSelectDay={onSelectDay}
    />
  );
}
