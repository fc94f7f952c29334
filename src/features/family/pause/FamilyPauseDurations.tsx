/*
 * Lets a parent choose one preset or a custom number of minutes. The choice is owned by the
 * caller: each press reports a new duration through onChange, and the rows show whatever comes
 * back as a prop. A custom time is entered in the phone's picker where there is one, and otherwise
 * in an input below the rows.
 */
import { useId, type ReactNode } from 'react';
import { formatMinutesDuration } from '~/config/dates/durationTexts';
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { DurationInput } from '~/kit/choices/DurationInput';
import { RadioButton } from '~/kit/choices/RadioButton';
import {
  getNativeDurationPicker,
  getPresetText,
  type PauseDuration,
  PRESETS,
} from './pauseDuration';
import './FamilyPauseDurations.css';

interface DurationRowProps {
  readonly name: string;
  readonly isChosen: boolean;
  readonly isCustom?: boolean;
  /** Also when the row was chosen before. */
  readonly onPress: () => void;
  readonly children: ReactNode;
}

function DurationRow({ name, isChosen, isCustom, onPress, children }: DurationRowProps) {
  // Links the row's text to its radio button, which has no label of its own.
  const textId = useId();
  return (
    <div
      className={kitClassNames(
        'par-family-pause-durations__row',
        isChosen && 'par-family-pause-durations__row--chosen',
        isCustom && 'par-family-pause-durations__row--custom',
      )}
    >
      <span id={textId}>{children}</span>
      <RadioButton aria-labelledby={textId} name={name} checked={isChosen} onClick={onPress} />
    </div>
  );
}

interface FamilyPauseDurationsProps {
  readonly duration: PauseDuration;
  readonly onChange: (duration: PauseDuration) => void;
}

/** How long the family's pause lasts: one of a few usual times, or any other. */
export function FamilyPauseDurations({ duration, onChange }: FamilyPauseDurationsProps) {
  // One name for all rows makes them a single group, and useId keeps it apart from other groups on
  // the page.
  const name = useId();
  const pickNatively = getNativeDurationPicker();
  // The type decides, not the number: a custom 30 leaves a preset of 30 unchosen.
  const isCustom = duration.type === 'custom';
  const { valueInMins: minutes } = duration;

  const chooseCustom = () => {
    // Only the change from a preset starts at 0, for which the row reads "Custom". Pressing the
    // row again keeps the minutes that were entered.
    if (!isCustom) onChange({ type: 'custom', valueInMins: 0 });
    // The picker gets the duration of this render. Coming from a preset of 30 it is handed that
    // preset, not the 0 that was just reported. It opens on each press, so a custom time can be
    // changed later.
    pickNatively?.(duration, onChange);
  };

  return (
    <div
      role="radiogroup"
      aria-label={translate('Set pause duration')}
      className="par-family-pause-durations"
    >
      {PRESETS.map((preset) => (
        <DurationRow
          key={preset}
          name={name}
          isChosen={!isCustom && minutes === preset}
          onPress={() => onChange({ type: 'preset', valueInMins: preset })}
        >
          {getPresetText(preset)}
        </DurationRow>
      ))}
      <DurationRow name={name} isChosen={isCustom} isCustom onPress={chooseCustom}>
        {isCustom && minutes > 0 ? formatMinutesDuration(minutes) : translate('Custom')}
      </DurationRow>
      {isCustom && !pickNatively && (
        <DurationInput
          value={minutes}
          labels={{ hours: translate('h'), minutes: translate('m') }}
          className="par-family-pause-durations__input"
          testId="family-pause-custom-duration"
          onChange={(valueInMins) => onChange({ type: 'custom', valueInMins })}
        />
      )}
    </div>
  );
}
