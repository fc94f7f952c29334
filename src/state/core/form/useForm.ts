import { useEffect, type SyntheticEvent } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import type { AppDispatch, RootState } from '~/state/core/rootState';
import { sameValue } from '~/state/core/sameValue';
import { focusFirstError } from './focusFirstError';
import {
  changeField,
  destroyForm,
  getForm,
  initializeForm,
  resetForm,
  touchFields,
  type FormValues,
} from './formSlice';

export type FormErrors<Values> = { readonly [Field in keyof Values]?: string | undefined };

export interface FormOptions<Values extends object> {
  /** Other initial values fill the form anew. */
  readonly initialValues: Values;
  /** Gives the message of each field that is not right yet. */
  readonly validate?: (values: Values) => FormErrors<Values>;
  readonly onSubmit: (values: Values) => unknown;
  /** What was typed is still there when the form comes back on screen. */
  readonly keepsValues?: boolean;
}

export interface Field<Value> {
  readonly value: Value;
  /** Only once the parent has left the field, or tried to submit. */
  readonly error: string | undefined;
  readonly change: (value: Value) => void;
  readonly touch: () => void;
}

export interface Form<Values extends object> {
  readonly values: Values;
  readonly isValid: boolean;
  readonly isDirty: boolean;
  readonly getField: <Name extends keyof Values & string>(name: Name) => Field<Values[Name]>;
  readonly submit: (event?: SyntheticEvent) => void;
  readonly reset: () => void;
}

function findErrors<Values extends object>(
  { validate }: FormOptions<Values>,
  values: Values,
): FormErrors<Values> {
  return validate?.(values) ?? {};
}

function hasErrors(errors: object): boolean {
  return Object.values(errors).some(Boolean);
}

/** A form whose values are in the store under its name, where thunks read them. */
export function useForm<Values extends object>(
  name: string,
  options: FormOptions<Values>,
): Form<Values> {
  const { initialValues, keepsValues = false, onSubmit } = options;
  const store = useStore<RootState>();
  const dispatch = useDispatch<AppDispatch>();
  const form = useSelector((state: RootState) => getForm(state, name));

  const isFilled = sameValue(form?.initialValues, initialValues);
  useEffect(() => {
    if (!isFilled) dispatch(initializeForm({ form: name, values: initialValues as FormValues }));
  });
  useEffect(() => {
    if (keepsValues) return undefined;
    return () => void dispatch(destroyForm({ form: name }));
  }, [dispatch, keepsValues, name]);

  const values = (isFilled ? form?.values : initialValues) as Values;
  const errors = findErrors(options, values);

  function submit(event?: SyntheticEvent): void {
    event?.preventDefault();
    // The last key may have been typed after this form was drawn.
    const latest = (getForm(store.getState(), name)?.values ?? values) as Values;
    dispatch(touchFields({ form: name, fields: Object.keys(latest) }));
    if (hasErrors(findErrors(options, latest))) focusFirstError(event?.currentTarget);
    else onSubmit(latest);
  }

  return {
    values,
    isValid: !hasErrors(errors),
    isDirty: !sameValue(values, initialValues),
    getField: (field) => ({
      value: values[field],
      error: form?.touched.includes(field) ? errors[field] : undefined,
      change: (value) => void dispatch(changeField({ form: name, field, value })),
      touch: () => void dispatch(touchFields({ form: name, fields: [field] })),
    }),
    submit,
    reset: () => void dispatch(resetForm({ form: name })),
  };
}
