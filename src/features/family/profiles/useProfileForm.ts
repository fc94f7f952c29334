import { useState } from 'react';
import { FORM_NAME } from '~/config/screens/sections';
import { translate } from '~/config/translate';
import { useForm, type FormErrors } from '~/state/core/useForm';
import type { ProfileFormValues } from './profileFormValues';

function validate({ name }: ProfileFormValues): FormErrors<ProfileFormValues> {
  return { name: name.trim() ? undefined : translate('Field required') };
}

/** The form of a child, new or known. While it is being saved, it cannot be sent again. */
export function useProfileForm(
  initialValues: ProfileFormValues,
  save: (values: ProfileFormValues) => Promise<void>,
) {
  const [isSaving, setIsSaving] = useState(false);

  async function submit(values: ProfileFormValues): Promise<void> {
    if (isSaving) return;
    setIsSaving(true);
    try {
      await save(values);
    } finally {
      setIsSaving(false);
    }
  }

  const form = useForm(FORM_NAME.profileAdd, { initialValues, validate, onSubmit: submit });
  return { form, isSaving };
}
