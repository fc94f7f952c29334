/*
 * Lets a parent edit a list of routine weekdays through buttons that know days by number.
 */
import { toggle } from '~/config/lists/toggle';
import { ROUTINE_WEEKDAYS, type RoutineWeekday } from '~/state/routines/scheduleRecord';
import { DaySelector } from './DaySelector';

interface RoutineDaySelectorProps {
  readonly days: readonly RoutineWeekday[];
  readonly onChangeDays: (days: readonly RoutineWeekday[]) => void;
}

/** The days on which a time slot of a routine starts. */
export function RoutineDaySelector({ days, onChangeDays }: RoutineDaySelectorProps) {
  // Positions in ROUTINE_WEEKDAYS serve as day numbers both ways, so its order must match Weekday,
  // from Monday as 0.
  return (
    <DaySelector
      selectedDays={Object.fromEntries(
        days.map((day) => [ROUTINE_WEEKDAYS.indexOf(day), 'secondary-solid']),
      )}
      onSelectDay={(index) => onChangeDays(toggle(days, ROUTINE_WEEKDAYS[index]))}
    />
  );
}
