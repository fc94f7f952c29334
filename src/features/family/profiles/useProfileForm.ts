import { FORM_NAME } from '~/config/screens/sections';
import { translate } from '~/config/translate';
import { useOneAtATime } from '~/shell/forms/useOneAtATime';
import { useForm, type FormErrors } from '~/state/core/form/useForm';
import type { ProfileFormValues } from './profileFormValues';

function validate({ name }: ProfileFormValues): FormErrors<ProfileFormValues> {
  return { name: name.trim() ? undefined : translate('Field required') };
}

/** The form of a child, new or known. While it is being saved, it cannot be sent again. */
export function useProfileForm(
  initialValues: ProfileFormValues,
  save: (values: ProfileFormValues) => Promise<void>,
) {
  const { isBusy, start } = useOneAtATime(save);
  const form = useForm(FORM_NAME.profileAdd, { initialValues, validate, onSubmit: start });
  return { form, isSaving: isBusy };
}
