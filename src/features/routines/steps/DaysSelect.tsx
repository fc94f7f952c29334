import type { Weekday } from '~/config/dates/weekTime';
import { translate } from '~/config/translate';
import { Text } from '~/kit/text/Text';
import { DaySelector } from '~/shell/time/DaySelector';
import { getDaysLabel } from '~/shell/time/timeTexts';
import { ROUTINE_WEEKDAYS, type RoutineWeekday } from '~/state/routines/scheduleRecord';
import './slotParts.css';

type Days = readonly RoutineWeekday[];

interface DaysSelectProps {
  readonly days: Days;
  readonly onChangeDays: (days: Days) => void;
}

function toggleWeekday(index: Weekday, days: Days): Days {
  const day = ROUTINE_WEEKDAYS[index];
  return days.includes(day) ? days.filter((other) => other !== day) : [...days, day];
}

/** The days on which a time slot starts. */
export function DaysSelect({ days, onChangeDays }: DaysSelectProps) {
  return (
    <fieldset className="par-slot-part">
      <legend>{translate('Days:')}</legend>
      <DaySelector
        selectedDays={Object.fromEntries(
          days.map((day) => [ROUTINE_WEEKDAYS.indexOf(day), 'secondary-solid']),
        )}
        onSelectDay={(index) => onChangeDays(toggleWeekday(index, days))}
      />
      <Text variant="body-2-regular" className="par-slot-part__summary">
        {getDaysLabel(days)}
      </Text>
    </fieldset>
  );
}
