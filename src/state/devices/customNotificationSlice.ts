import { createReducer } from '~/state/core/createReducer';

export interface TrackedEvent {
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
}

const defaultState: CustomNotificationsState = {
  modal: {
    className: null,
    icon: null,
    headerText: '',
    buttonText: 'ok',
    redirect: null,
    markdown: '',
    footerClass: null,
    tracking: {},
  },
  notificationDictionary: null,
};

export const notificationsReducer = createReducer(defaultState, () => undefined);
