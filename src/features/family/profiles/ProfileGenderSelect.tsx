/*
 * Offers the child's gender as a dropdown whose menu is placed above the field. The same label
 * function names the current value and the options, so the two can't differ.
 */
import { translate } from '~/config/translate';
import { DropdownOption } from '~/kit/overlay/dropdown/DropdownOption';
import { DropdownMenuPlacement } from '~/kit/overlay/dropdown/dropdownTypes';
import { SelectField } from '~/shell/forms/SelectField';
import type { Field } from '~/state/core/form/useForm';
import { GENDER, type Gender } from '~/state/profiles/profileRecord';

const GENDERS = [GENDER.MALE, GENDER.FEMALE, GENDER.UNSPECIFIED];

/**
 * The default covers UNSPECIFIED and whatever else might arrive, so a label is always returned.
 */
function getGenderLabel(gender: Gender): string {
  switch (gender) {
    case GENDER.FEMALE:
      return translate('Girl');
    case GENDER.MALE:
      return translate('Boy');
    default:
      return translate('Prefer not to say');
  }
}

/**
 * The cast in onChange holds as long as the options are built from GENDERS: SelectField reports
 * the value of one of them.
 */
export function ProfileGenderSelect({ field }: { readonly field: Field<Gender> }) {
  return (
    <SelectField
      menuPlacement={DropdownMenuPlacement.top}
      label={translate('Gender')}
      text={getGenderLabel(field.value)}
      placeholder={translate('Select a gender')}
      testId="gender"
      onChange={(value) => field.change(value as Gender)}
    >
      {GENDERS.map((gender) => (
        <DropdownOption
          key={gender}
          value={gender}
          text={getGenderLabel(gender)}
          selected={gender === field.value}
        />
      ))}
    </SelectField>
  );
}
