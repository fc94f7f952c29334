import { FORM_NAME } from '~/config/screens/sections';
import { translate } from '~/config/translate';
import { BirthYearSelect } from '~/shell/forms/BirthYearSelect';
import { FormTextField } from '~/shell/forms/FormTextField';
import type { Form } from '~/state/core/form/useForm';
import type { ProfileFormValues } from './profileFormValues';
import { ProfileGenderSelect } from './ProfileGenderSelect';
import './ProfileForm.css';

/** What a parent tells about a child. The buttons that send it stand outside. */
export function ProfileForm({ form }: { readonly form: Form<ProfileFormValues> }) {
  const birthDate = form.getField('birthDate');
  return (
    <form
      id={FORM_NAME.profileAdd}
      className="par-profile-form"
      noValidate
      autoComplete="off"
      onSubmit={form.submit}
    >
      <FormTextField
        field={form.getField('name')}
        name="name"
        label={translate('Name')}
        placeholder={translate("Child's first name")}
      />
      <ProfileGenderSelect field={form.getField('gender')} />
      <BirthYearSelect
        label={translate('Birth year')}
        value={birthDate.value}
        onChange={birthDate.change}
      />
      {/* The keyboard's enter looks for a button within the form. */}
      <input type="submit" hidden />
    </form>
  );
}
