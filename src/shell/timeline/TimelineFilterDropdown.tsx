/*
 * Offers a list of filters behind a field that shows the label of the current one. The parent owns
 * the choice: picking an option only calls `onChange`, and the field follows once `filter` comes
 * back changed.
 */
import { ActionInput } from '~/kit/buttons/ActionInput';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { Dropdown } from '~/kit/overlay/dropdown/Dropdown';
import { DropdownOption } from '~/kit/overlay/dropdown/DropdownOption';
import './TimelineFilterDropdown.css';

export interface TimelineFilterOption<Filter extends string> {
  /**
   * Serves as the React key and as the dropdown's value, so it must be unique among the options.
   */
  readonly filter: Filter;
  readonly label: string;
}

interface TimelineFilterDropdownProps<Filter extends string> {
  /** The first one shows everything. */
  readonly options: readonly TimelineFilterOption<Filter>[];
  readonly filter: Filter;
  readonly onChange: (filter: Filter) => void;
  readonly testId: string;
}

/**
 * The dropdown's value is cast back to `Filter`, which holds because the options rendered here
 * take their values from `options`.
 */
export function TimelineFilterDropdown<Filter extends string>({
  options,
  filter,
  onChange,
  testId,
}: TimelineFilterDropdownProps<Filter>) {
  // A filter that isn't among the options shows the first label, though no option is then marked
  // as selected. With no options the label is undefined.
  const chosen = options.find((option) => option.filter === filter) ?? options[0];
  return (
    <Dropdown
      testId={testId}
      className="par-timeline-filter"
      onChange={(value) => onChange(value as Filter)}
      actionElement={
        <ActionInput
          block
          text={chosen?.label}
          iconLeft={<Icon type={IconType.filter} color={IconColor.secondary} />}
          iconRight={<Icon type={IconType.angleDown} color={IconColor.black} />}
        />
      }
    >
      {options.map((option) => (
        <DropdownOption
          key={option.filter}
          value={option.filter}
          text={option.label}
          selected={option.filter === filter}
        />
      ))}
    </Dropdown>
  );
}
