/*
 * Draws one routine as a switch with its times and days below. It holds no draft itself: each
 * control builds a whole new routine through the functions of routineDraft and passes it to
 * onChange, and the parent component sends it back as a prop.
 */
import { useId } from 'react';
import { useSelector } from 'react-redux';
import { DeactivableContent } from '~/kit/cards/DeactivableContent';
import { RoutineDaySelector } from '~/shell/time/RoutineDaySelector';
import { type TimeRange, TimeRangeRow } from '~/shell/time/picker/TimeRangeRow';
import { SettingList } from '~/shell/widgets/settings/SettingList';
import { SettingRow } from '~/shell/widgets/settings/SettingRow';
import { isMilitaryTimeFormat } from '~/state/account/accountSelectors';
import type { RoutineEditorData } from '~/state/routines/editor/editorData';
import { setRoutineDays, setRoutineOn, setRoutineTime } from './routineDraft';
import './RoutineCard.css';

interface RoutineCardProps {
  readonly routine: RoutineEditorData;
  /**
   * Source of the days when a routine without any is switched on again.
   */
  readonly recommended: RoutineEditorData;
  /**
   * Gets the complete routine, not just the field that changed.
   */
  readonly onChange: (routine: RoutineEditorData) => void;
  /** Hears when what is typed stops or starts to be a time. */
  readonly onValidationError: (key: keyof TimeRange, isInvalid: boolean) => void;
}

/** One recommended routine: whether the child gets it, and when it runs. */
export function RoutineCard({
  routine,
  recommended,
  onChange,
  onValidationError,
}: RoutineCardProps) {
  const titleId = useId();
  const isMilitaryTime = useSelector(isMilitaryTimeFormat);
  const { paused, style, timeSlot } = routine;
  // Only the first slot can be edited here. It is undefined for a routine without slots, and then
  // the card has the switch alone.
  const [slot] = timeSlot;
  const name = style.name ?? '';
  // Spaces become hyphens, so a routine named "School Night" gives "school-night" and its switch
  // "school-night-switch". A routine without a name gives an empty prefix.
  const testId = name.toLowerCase().replaceAll(/\s/g, '-');
  return (
    <section className="par-routine-card" aria-labelledby={titleId} data-testid={testId}>
      <SettingList showSeparator={false}>
        <SettingRow
          title={<span id={titleId}>{name}</span>}
          isOn={!paused}
          onChange={(isOn) => onChange(setRoutineOn(routine, isOn, recommended))}
          switchTestId={`${testId}-switch`}
        />
      </SettingList>
      {slot && (
        <DeactivableContent disabled={paused} className="par-routine-card__times">
          <TimeRangeRow
            isMilitaryTime={isMilitaryTime}
            timeRangeValues={slot}
            onChangeTimeRange={(key, time) => onChange(setRoutineTime(routine, key, time))}
            onValidationError={onValidationError}
            testId={`${testId}-time-range`}
          />
          <RoutineDaySelector
            days={slot.days}
            onChangeDays={(days) => onChange(setRoutineDays(routine, days))}
          />
        </DeactivableContent>
      )}
    </section>
  );
}
