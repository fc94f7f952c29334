import { getWeekdayPluralLabel, getWeekdayShortLabels } from '~/config/dates/dateTexts';
import type { Weekday } from '~/config/dates/weekTime';
import { kitClassNames } from '~/kit/base/classNames';
import { useWeekOrder } from './useWeekOrder';
import './DayButtons.css';

/** How a day looks, and what the look says to who can't see it. */
interface DayLook {
  readonly className: string;
  readonly isPressed: boolean;
  readonly state?: string;
}

interface DayButtonsProps {
  readonly getLook: (day: Weekday) => DayLook;
  readonly onSelectDay: (day: Weekday) => void;
  readonly className?: string;
  /** The day's number, from 0 for Monday, follows. */
  readonly testIdPrefix: string;
}

/** One button for each day of the week. */
export function DayButtons({ getLook, onSelectDay, className, testIdPrefix }: DayButtonsProps) {
  const labels = getWeekdayShortLabels();
  const weekOrder = useWeekOrder();
  return (
    <div className={kitClassNames('par-day-buttons', className)}>
      {weekOrder.map((day) => {
        const look = getLook(day);
        // Who speaks to the phone says what stands on the button.
        const name = `${labels[day]}, ${getWeekdayPluralLabel(day)}`;
        return (
          <button
            key={day}
            type="button"
            className={kitClassNames('par-day-buttons__day', look.className)}
            aria-pressed={look.isPressed}
            aria-label={look.state ? `${name}: ${look.state}` : name}
            data-testid={`${testIdPrefix}${day}`}
            onClick={() => onSelectDay(day)}
          >
            {labels[day]}
          </button>
        );
      })}
    </div>
  );
}
