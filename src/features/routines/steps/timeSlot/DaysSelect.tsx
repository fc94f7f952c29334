/*
 * Lets a parent pick weekdays and sums up the choice in words below. The days are held by the
 * caller, which gets the new list through `onChangeDays` and passes it back in.
 */
import { translate } from '~/config/translate';
import { Text } from '~/kit/text/Text';
import { RoutineDaySelector } from '~/shell/time/RoutineDaySelector';
import { getDaysLabel } from '~/shell/time/timeTexts';
import type { RoutineWeekday } from '~/state/routines/scheduleRecord';
import './slotParts.css';

type Days = readonly RoutineWeekday[];

interface DaysSelectProps {
  readonly days: Days;
  readonly onChangeDays: (days: Days) => void;
}

/** The days on which a time slot starts. */
export function DaysSelect({ days, onChangeDays }: DaysSelectProps) {
  // The fieldset with its legend lets screen readers announce the day buttons as one group.
  return (
    <fieldset className="par-slot-part">
      <legend>{translate('Days:')}</legend>
      <RoutineDaySelector days={days} onChangeDays={onChangeDays} />
      <Text variant="body-2-regular" className="par-slot-part__summary">
        {getDaysLabel(days)}
      </Text>
    </fieldset>
  );
}
