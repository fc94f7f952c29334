/*
 * Offers birth years in a dropdown while the value stays a whole date. An option for a year
 * carries the first of January of that year, and the option for no birthday carries its code
 * unchanged.
 */
import { NO_BIRTHDAY } from '~/config/codes/devices';
import { formatBirthYear } from '~/config/dates/birthDate';
import { serviceNow } from '~/config/dates/serviceClock';
import { DropdownOption } from '~/kit/overlay/dropdown/DropdownOption';
import { DropdownMenuPlacement } from '~/kit/overlay/dropdown/dropdownTypes';
import { SelectField } from './SelectField';

const OLDEST_AGE = 100;
/** Some birth dates came with their day, which this field does not ask for. */
const YEAR_LENGTH = 4;
const { noBirthDayUI } = NO_BIRTHDAY;

function renderBirthYearOptions(birthDate: string) {
  const thisYear = new Date(serviceNow()).getFullYear();
  // Covers the ages 0 to 100, hence the + 1: if this year is 2024, the 101 entries run from 2024
  // down to 1924.
  const years = Array.from({ length: OLDEST_AGE + 1 }, (_, age) => String(thisYear - age));
  // Comparing the start of the value also finds a date with another day: 2014-06-20 selects 2014,
  // though that option itself stands for 2014-01-01.
  return [noBirthDayUI, ...years].map((year) => (
    <DropdownOption
      key={year}
      value={year === noBirthDayUI ? year : `${year}-01-01`}
      text={year}
      selected={birthDate.startsWith(year)}
    />
  ));
}

interface BirthYearSelectProps {
  readonly label: string;
  readonly isLabelHidden?: boolean;
  /** As in 2014-01-01; "-" for none. */
  readonly value: string;
  readonly testId?: string;
  readonly onChange: (birthDate: string) => void;
}

export function BirthYearSelect({ value, testId = 'birthDate', ...field }: BirthYearSelectProps) {
  return (
    <SelectField
      {...field}
      text={formatBirthYear(value).slice(0, YEAR_LENGTH)}
      maxHeight={200}
      menuPlacement={DropdownMenuPlacement.top}
      testId={testId}
    >
      {renderBirthYearOptions(value)}
    </SelectField>
  );
}
