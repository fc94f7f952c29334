/*
 * Draws the dropdowns of the switch modal for the routine and the duration, with an extra input
 * for a length of the parent's own. The fields keep no choice themselves: the chosen item comes in
 * as a prop, and a change goes out as a uid, a choice or a number of minutes, which the modal
 * turns back into objects.
 */
import { translate } from '~/config/translate';
import { DurationInput } from '~/kit/choices/DurationInput';
import { DropdownOption } from '~/kit/overlay/dropdown/DropdownOption';
import { SelectField } from '~/shell/forms/SelectField';
import { RoutineIcon } from '~/shell/icons/RoutineIcon';
import { getRoutineIconType } from '~/shell/icons/routineIconType';
import { routineCountsTowardsDailyTimeQuota } from '~/state/routines/activeRoutineSelectors';
import { toRoutineColor } from '~/state/routines/colours';
import type { RoutineRecord } from '~/state/routines/routineRecord';
import type { SwitchChoice, SwitchDuration } from './switchDurations';

const MENU_HEIGHT = 240;

/**
 * Used for the closed field and the menu rows alike. A routine without an icon passes undefined
 * instead of looking one up, and the badge shows for one that counts towards the daily time quota.
 */
function renderIcon(routine: RoutineRecord) {
  return (
    <RoutineIcon
      size="small"
      color={toRoutineColor(routine.color)}
      icon={routine.icon ? getRoutineIconType(routine.icon) : undefined}
      showBadge={routineCountsTowardsDailyTimeQuota(routine)}
    />
  );
}

interface RoutineFieldProps {
  readonly routines: readonly RoutineRecord[];
  /**
   * Must be an element of routines itself, not a copy, because the selected row is found with ===.
   * Undefined gives an empty text.
   */
  readonly chosen: RoutineRecord | undefined;
  readonly onChange: (routineUid: string) => void;
}

export function RoutineField({ routines, chosen, onChange }: RoutineFieldProps) {
  return (
    <SelectField
      label={translate('Switch to:')}
      text={chosen?.name ?? ''}
      placeholder={translate('Select routine')}
      icon={chosen && renderIcon(chosen)}
      maxHeight={MENU_HEIGHT}
      testId="select-routine"
      onChange={onChange}
    >
      {routines.map((routine) => (
        <DropdownOption
          key={routine.uid}
          value={routine.uid ?? ''}
          text={routine.name}
          icon={renderIcon(routine)}
          selected={routine === chosen}
        />
      ))}
    </SelectField>
  );
}

interface DurationFieldProps {
  readonly durations: readonly SwitchDuration[];
  /**
   * Compared with === too. The modal finds it in the durations of the same render, so the match
   * holds even if the entries are made anew each time.
   */
  readonly chosen: SwitchDuration | undefined;
  readonly onChange: (choice: SwitchChoice) => void;
  /**
   * The whole length in minutes, as in SwitchDuration, where one hour is 60.
   */
  readonly onCustomChange: (minutes: number) => void;
}

export function DurationField({ durations, chosen, onChange, onCustomChange }: DurationFieldProps) {
  // The cast to SwitchChoice holds because each option's value is the choice of an entry in
  // durations. The extra input is there only while 'custom' is chosen; its minutes go up through
  // onCustomChange, and the modal uses them for the next list of durations.
  return (
    <div>
      <SelectField
        label={translate('Apply for:')}
        text={chosen?.text ?? ''}
        placeholder={translate('Select duration')}
        maxHeight={MENU_HEIGHT}
        testId="select-duration"
        onChange={(value) => onChange(value as SwitchChoice)}
      >
        {durations.map((duration) => (
          <DropdownOption
            key={duration.choice}
            value={duration.choice}
            text={duration.text}
            selected={duration === chosen}
          />
        ))}
      </SelectField>
      {chosen?.choice === 'custom' && (
        <DurationInput
          value={chosen.minutes}
          labels={{ hours: translate('h'), minutes: translate('m') }}
          className="par-routine-switch-modal__duration-input"
          testId="custom-duration"
          onChange={onCustomChange}
        />
      )}
    </div>
  );
}
