import { createAction } from '@reduxjs/toolkit';
import type { NotificationTemplatePayload } from '~/api/payloads/account';
import { isAndroid } from '~/platform/platformId';
import { caseReducersOf } from '~/state/core/caseReducers';
import { createReducer } from '~/state/core/createReducer';
import type { RootState } from '~/state/core/rootState';

export interface PushRegistrationIds {
  readonly registrationId: string;
  readonly pushPlatform: string;
}

/** What comes with a message. All but the first are the service's own. */
export interface PushNotificationData {
  /** Whether the app was open when the message came. Otherwise the parent opened the message. */
  readonly foreground?: boolean;
  readonly deep_link?: string;
  readonly notification_template?: NotificationTemplatePayload;
  readonly notification_key?: string;
  readonly notification_dict?: Readonly<Record<string, unknown>> | null;
  readonly pn_type?: string;
}

export interface PushNotification {
  readonly additionalData?: PushNotificationData;
}

export interface PushServiceState {
  readonly initializing: boolean;
  readonly initialized: boolean;
  readonly error: boolean;
  readonly errorMessage: string;
  readonly hasPermission: boolean;
  readonly registrationId: string | undefined;
  readonly pushPlatform: string | undefined;
  readonly lastNotification: PushNotification | undefined;
}

const defaultState: PushServiceState = {
  initializing: false,
  initialized: false,
  error: false,
  errorMessage: '',
  hasPermission: false,
  registrationId: undefined,
  pushPlatform: undefined,
  lastNotification: undefined,
};

export const initializePushService = createAction('INITIALIZE_PUSH_SERVICE');
export const pushServiceInitialized = createAction('INITIALIZED_PUSH_SERVICE');
export const pushServiceFailed = createAction<string>('ERROR_PUSH_SERVICE');
export const receivePushRegistrationId = createAction<PushRegistrationIds>(
  'RECEIVE_REGISTRATION_ID_PUSH_SERVICE',
);
export const receivePushPermission = createAction<boolean>('RECEIVE_PERMISSION_PUSH_SERVICE');
/** A message came while the app was open, or the parent opened one. */
export const receivePushNotification = createAction<PushNotification>(
  'RECEIVE_NOTIFICATION_PUSH_SERVICE',
);

const { assign, keepIn } = caseReducersOf<PushServiceState>();

export const pushServiceReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(initializePushService, assign({ initializing: true, initialized: false }))
    .addCase(pushServiceInitialized, assign({ initializing: false, initialized: true }))
    .addCase(pushServiceFailed, (state, { payload }) => ({
      ...state,
      initializing: false,
      error: true,
      errorMessage: payload,
    }))
    .addCase(receivePushRegistrationId, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(receivePushPermission, keepIn('hasPermission'))
    .addCase(receivePushNotification, keepIn('lastNotification'));
});

export function getPushPlatform(state: RootState): string | undefined {
  return state.pushService.pushPlatform;
}

export function getPushRegistrationId(state: RootState): string | undefined {
  return state.pushService.registrationId;
}

export function hasPushPermission(state: RootState): boolean {
  return state.pushService.hasPermission;
}

export function isPushInitializing(state: RootState): boolean {
  return state.pushService.initializing;
}

export function isAndroidPushInitializing(state: RootState): boolean {
  return isAndroid() && isPushInitializing(state);
}

export function isPushInitialized(state: RootState): boolean {
  return state.pushService.initialized;
}
