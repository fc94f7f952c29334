/*
 * Lets the user choose the weekdays of a time slot and sums them up in a label below. It keeps no
 * state: each click hands a new list to onChangeDays.
 */
import { translate } from '~/config/translate';
import { toggle } from '~/config/lists/toggle';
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

/** The days on which a time slot starts. */
export function DaysSelect({ days, onChangeDays }: DaysSelectProps) {
  // DaySelector works with positions in ROUTINE_WEEKDAYS. Days at positions 0 and 2 become the
  // keys 0 and 2, and a clicked position is turned back into its day.
  return (
    <fieldset className="par-slot-part">
      <legend>{translate('Days:')}</legend>
      <DaySelector
        selectedDays={Object.fromEntries(
          days.map((day) => [ROUTINE_WEEKDAYS.indexOf(day), 'secondary-solid']),
        )}
        onSelectDay={(index) => onChangeDays(toggle(days, ROUTINE_WEEKDAYS[index]))}
      />
      <Text variant="body-2-regular" className="par-slot-part__summary">
        {getDaysLabel(days)}
      </Text>
    </fieldset>
  );
}
