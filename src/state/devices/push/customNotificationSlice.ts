import { createAction } from '@reduxjs/toolkit';
import { caseReducersOf } from '~/state/core/caseReducers';
import { createReducer } from '~/state/core/createReducer';

interface TrackedEvent {
  readonly category: string;
  readonly event: string;
  readonly label: string;
}

/** A message of the service that opens as a modal. */
export interface CustomNotificationModalRecord {
  readonly className: string | null;
  readonly icon: string | null;
  readonly headerText: string;
  readonly buttonText: string;
  /** Where the button leads; without it, the button closes the modal. */
  readonly redirect: string | null;
  readonly markdown: string;
  readonly footerClass: string | null;
  readonly tracking: Readonly<Partial<Record<'footer' | 'close' | 'markdown', TrackedEvent>>>;
}

export interface CustomNotificationsState {
  readonly modal: CustomNotificationModalRecord;
  /** What fills the placeholders of the message's template. */
  readonly notificationDictionary: Readonly<Record<string, unknown>> | null;
  /** The template that the modal is waiting for. */
  readonly awaitedKey: string | null;
}

export const EMPTY_CUSTOM_NOTIFICATION: CustomNotificationModalRecord = {
  className: null,
  icon: null,
  headerText: '',
  buttonText: 'ok',
  redirect: null,
  markdown: '',
  footerClass: null,
  tracking: {},
};

const defaultState: CustomNotificationsState = {
  modal: EMPTY_CUSTOM_NOTIFICATION,
  notificationDictionary: null,
  awaitedKey: null,
};

/** What the modal "CustomNotification" shows from now on. */
export const setCustomNotificationModal = createAction<CustomNotificationModalRecord>('SET_MODAL');
export const setNotificationDictionary =
  createAction<CustomNotificationsState['notificationDictionary']>('SET_DICT');

/** Until the template is there, no earlier message may stand for the new one. */
export const awaitCustomNotification = createAction<string>('AWAIT_MODAL');

const { keepIn } = caseReducersOf<CustomNotificationsState>();

export const notificationsReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(setCustomNotificationModal, (state, { payload }) => ({
      ...state,
      modal: payload,
      awaitedKey: null,
    }))
    .addCase(awaitCustomNotification, (state, { payload }) => ({
      ...state,
      modal: EMPTY_CUSTOM_NOTIFICATION,
      awaitedKey: payload,
    }))
    .addCase(setNotificationDictionary, keepIn('notificationDictionary'));
});
