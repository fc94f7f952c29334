import { useState } from 'react';
import { type FormErrors, useForm } from '~/state/core/useForm';

interface ContactFormOptions<Values extends object> {
  readonly initialValues: Values;
  readonly validate: (values: Values) => FormErrors<Values>;
  readonly save: (values: Values) => Promise<unknown>;
}

/** A contact's form. It is sent once at a time, and stays open until the service has agreed. */
export function useContactForm<Values extends object>(
  name: string,
  { initialValues, validate, save }: ContactFormOptions<Values>,
) {
  const [isSaving, setIsSaving] = useState(false);
  const form = useForm(name, {
    initialValues,
    // Meanwhile the lists hold the new contact already: it is no double of itself.
    validate: (values) => (isSaving ? {} : validate(values)),
    onSubmit: async (values) => {
      if (isSaving) return;
      setIsSaving(true);
      await save(values);
      setIsSaving(false);
    },
  });
  return { form, isSaving };
}
