/*
 * Lets a parent pick how much extra time to give, from a short list of fixed lengths or by
 * entering hours and minutes. The component keeps no state: the choice comes in as a prop, and
 * each change goes out through onChange as a new pair of option and minutes. The duration input is
 * there only while the custom option is chosen.
 */
import { translate } from '~/config/translate';
import { DurationInput } from '~/kit/choices/DurationInput';
import { DropdownOption } from '~/kit/overlay/dropdown/DropdownOption';
import { SelectField } from '~/shell/forms/SelectField';

const CUSTOM = 'custom';
const EXTRA_TIME_DURATION_OPTIONS = ['5', '15', '30', '60', CUSTOM] as const;
type DurationOption = (typeof EXTRA_TIME_DURATION_OPTIONS)[number];

/**
 * The option can't be told from the minutes: 60 minutes entered by hand stay under 'custom' and
 * don't turn into '1 hour'.
 */
interface ExtraTimeChoice {
  readonly option: DurationOption;
  readonly minutes: number;
}

export const DEFAULT_CHOICE: ExtraTimeChoice = { option: '15', minutes: 15 };

function getOptionText(option: DurationOption): string {
  switch (option) {
    case '5':
      return translate('5 minutes');
    case '15':
      return translate('15 minutes');
    case '30':
      return translate('30 minutes');
    case '60':
      return translate('1 hour');
    default:
      return translate('Custom');
  }
}

interface ExtraTimeDurationSelectProps {
  readonly choice: ExtraTimeChoice;
  readonly onChange: (choice: ExtraTimeChoice) => void;
}

/**
 * Picking '30' reports 30 minutes. Picking 'custom' starts at 0, since Number('custom') would give
 * NaN.
 */
export function ExtraTimeDurationSelect({ choice, onChange }: ExtraTimeDurationSelectProps) {
  return (
    <>
      <SelectField
        label={translate('Add extra time:')}
        text={getOptionText(choice.option)}
        placeholder={translate('Select duration')}
        maxHeight={240}
        testId="select-duration"
        onChange={(value) =>
          onChange({
            option: value as DurationOption,
            minutes: value === CUSTOM ? 0 : Number(value),
          })
        }
      >
        {EXTRA_TIME_DURATION_OPTIONS.map((option) => (
          <DropdownOption
            key={option}
            value={option}
            text={getOptionText(option)}
            selected={option === choice.option}
          />
        ))}
      </SelectField>
      {choice.option === CUSTOM && (
        <DurationInput
          value={choice.minutes}
          labels={{ hours: translate('h'), minutes: translate('m') }}
          className="par-extra-time-modal__duration-input"
          onChange={(minutes) => onChange({ option: CUSTOM, minutes })}
        />
      )}
    </>
  );
}
