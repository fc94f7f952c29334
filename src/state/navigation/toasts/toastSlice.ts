import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';

/** What a toast is about, in the words of the kit's toasts. */
export const TOAST_ICON_TICK = 'success';
export const TOAST_ICON_WARNING = 'warning';
export const TOAST_ICON_INFO = 'info';
type ToastType = typeof TOAST_ICON_TICK | typeof TOAST_ICON_WARNING | typeof TOAST_ICON_INFO;

export interface ToastDescriptor {
  /** A paragraph each. */
  readonly texts: readonly string[];
  readonly type: ToastType;
  readonly title: string;
}

/** Shows a toast: the store hands the action to the screen. */
export const showToast = createAction(
  'SHOW_TOAST',
  (text: string | readonly string[], type: ToastType, title = '') => ({
    payload: { texts: typeof text === 'string' ? [text] : text, type, title } as ToastDescriptor,
  }),
);

/** Toasts leave nothing behind. */
export type ToastState = Readonly<Record<string, never>>;

const defaultState: ToastState = {};

export const toastReducer = createReducer(defaultState, () => undefined);
