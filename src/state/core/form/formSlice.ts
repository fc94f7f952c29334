/*
 * Holds what is typed into each form, next to the values that it started from and the fields that
 * were left. The useForm hook fills an entry, changes it as the parent types and, unless the
 * values are to be kept, destroys it when the form goes. Every entry is found by the form's name
 * alone, so two forms on screen under one name would share their values.
 */
import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';
import type { RootState } from '~/state/core/rootState';
import { sameValue } from '~/state/core/sameValue';

export type FormValues = Readonly<Record<string, unknown>>;

interface FormState {
  readonly initialValues: FormValues;
  readonly values: FormValues;
  /** The fields that were left once; their errors show. */
  readonly touched: readonly string[];
}

/** The app's forms by name. Thunks read what was typed from here. */
export type FormsState = Readonly<Partial<Record<string, FormState>>>;

export const initializeForm = createAction<{ form: string; values: FormValues }>('FORM_INITIALIZE');
export const changeField = createAction<{ form: string; field: string; value: unknown }>(
  'FORM_CHANGE',
);
export const touchFields = createAction<{ form: string; fields: readonly string[] }>('FORM_TOUCH');
/**
 * Goes back to the initial values and clears the touched fields. A name without an entry gets an
 * empty one.
 */
export const resetForm = createAction<{ form: string }>('FORM_RESET');
export const destroyForm = createAction<{ form: string }>('FORM_DESTROY');

/**
 * Shared by all forms that start empty, so it must not be written to; frozen, it makes such a
 * write throw.
 */
const NO_VALUES: FormValues = Object.freeze({});
/**
 * Lets a change or touch that comes before FORM_INITIALIZE create the entry instead of failing.
 */
const NEW_FORM: FormState = { initialValues: NO_VALUES, values: NO_VALUES, touched: [] };

function filledWith(values: FormValues): FormState {
  return { initialValues: values, values, touched: [] };
}

const defaultState: FormsState = {};

export const formReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(initializeForm, (state, { payload: { form, values } }) => {
      // Equal initial values leave the entry alone, and with it what was typed: over a start of {
      // name: '' }, a typed 'Mi' survives a second { name: '' }, while { name: 'Mila' } replaces
      // it and clears the touched fields.
      const isUnchanged = sameValue(state[form]?.initialValues, values);
      return isUnchanged ? state : { ...state, [form]: filledWith(values) };
    })
    .addCase(changeField, (state, { payload: { form, field, value } }) => {
      // The rest carries the initial values and touched fields over unchanged, so a reset still
      // knows where to go back to.
      const { values, ...rest } = state[form] ?? NEW_FORM;
      return { ...state, [form]: { ...rest, values: { ...values, [field]: value } } };
    })
    .addCase(touchFields, (state, { payload: { form, fields } }) => {
      const current = state[form] ?? NEW_FORM;
      // The set drops repeats and keeps the first order: ['name'] with ['name', 'age'] gives
      // ['name', 'age'].
      const touched = [...new Set([...current.touched, ...fields])];
      return { ...state, [form]: { ...current, touched } };
    })
    .addCase(resetForm, (state, { payload: { form } }) => ({
      ...state,
      [form]: filledWith(state[form]?.initialValues ?? NO_VALUES),
    }))
    .addCase(destroyForm, (state, { payload: { form } }) => {
      // Removes the key itself, so the next FORM_INITIALIZE under this name finds no initial
      // values to match and fills the form anew.
      const { [form]: _destroyed, ...rest } = state;
      return rest;
    });
});

export function getForm(state: RootState, form: string): FormState | undefined {
  return state.form[form];
}

/** Gives the selector of one field of the form; without a field, of all values. */
export function getFormValueSelector(form: string) {
  function select(state: RootState): FormValues | undefined;
  function select(state: RootState, field: string): unknown;
  function select(state: RootState, field?: string): unknown {
    const values = getForm(state, form)?.values;
    // A form that has no entry gives undefined in both cases, so callers have to allow for it.
    return field === undefined ? values : values?.[field];
  }
  return select;
}
