import { useState } from 'react';
import { type FormErrors, useForm } from '~/state/core/useForm';

interface ContactFormOptions<Values extends object> {
  readonly initialValues: Values;
  readonly validate: (values: Values) => FormErrors<Values>;
  /** Resolves true once the service has agreed, which closes the form. */
  readonly save: (values: Values) => Promise<boolean>;
}

/** A contact's form. It is sent once at a time, and stays open until the service has agreed. */
export function useContactForm<Values extends object>(
  name: string,
  { initialValues, validate, save }: ContactFormOptions<Values>,
) {
  const [isSaving, setIsSaving] = useState(false);
  const form = useForm(name, {
    initialValues,
    // The lists hold the new contact by then, also while the form closes: it is no double of itself.
    validate: (values) => (isSaving ? {} : validate(values)),
    onSubmit: async (values) => {
      if (isSaving) return;
      setIsSaving(true);
      const isSaved = await save(values);
      if (!isSaved) setIsSaving(false);
    },
  });
  return { form, isSaving };
}
