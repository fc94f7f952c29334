/*
 * Offers the birth year as a dropdown and writes the choice to the field as a full date. The
 * options are "no birthday" and then the years from the current one back to a hundred years ago.
 */
import { NO_BIRTHDAY } from '~/config/codes/devices';
import { formatBirthYear } from '~/config/dates/birthDate';
import { translate } from '~/config/translate';
import { DropdownOption } from '~/kit/overlay/dropdown/DropdownOption';
import { SelectField } from '~/shell/forms/SelectField';
import type { Field } from '~/state/core/useForm';

const OLDEST_AGE = 100;
/** Some birth dates came with their day, which this field does not ask for. */
const YEAR_LENGTH = 4;
const { noBirthDayUI } = NO_BIRTHDAY;

function renderBirthYearOptions(birthDate: string) {
  // Ages 0 to 100 make 101 years: in 2024, the list runs from 2024 to 1924. Choosing 2014 stores
  // "2014-01-01", and a stored "2014-05-03" still selects 2014, because only the start is
  // compared.
  const thisYear = new Date().getFullYear();
  const years = Array.from({ length: OLDEST_AGE + 1 }, (_, age) => String(thisYear - age));
  return [noBirthDayUI, ...years].map((year) => (
    <DropdownOption
      key={year}
      value={year === noBirthDayUI ? year : `${year}-01-01`}
      text={year}
      selected={birthDate.startsWith(year)}
    />
  ));
}

export function ProfileBirthYearSelect({ field }: { readonly field: Field<string> }) {
  return (
    <SelectField
      label={translate('Birth year')}
      text={formatBirthYear(field.value).slice(0, YEAR_LENGTH)}
      maxHeight={200}
      testId="birthDate"
      onChange={field.change}
    >
      {renderBirthYearOptions(field.value)}
    </SelectField>
  );
}
