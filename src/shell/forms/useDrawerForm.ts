import { useState } from 'react';
import type { AppThunk } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { type FormOptions, useForm } from '~/state/core/form/useForm';
import { closeOnceSaved } from './closeOnceSaved';

interface DrawerFormOptions<Values extends object> extends Required<
  Pick<FormOptions<Values>, 'initialValues' | 'validate'>
> {
  /** Resolves true once the service has agreed, which closes the drawer. */
  readonly save: (values: Values) => AppThunk<Promise<boolean>>;
}

/**
 * The form of a drawer that saves what was entered. It is sent once at a time, and stays open
 * until the service has agreed, so that nothing has to be typed twice.
 */
export function useDrawerForm<Values extends object>(
  name: string,
  { initialValues, validate, save }: DrawerFormOptions<Values>,
) {
  const dispatch = useAppDispatch();
  const [isSaving, setIsSaving] = useState(false);
  const form = useForm(name, {
    initialValues,
    // What shows it behind the drawer has the new entry while it is being saved: it is no double of itself.
    validate: (values) => (isSaving ? {} : validate(values)),
    onSubmit: async (values) => {
      if (isSaving) return;
      setIsSaving(true);
      const isSaved = await dispatch(closeOnceSaved(save(values)));
      if (!isSaved) setIsSaving(false);
    },
  });
  return { form, isSaving };
}
