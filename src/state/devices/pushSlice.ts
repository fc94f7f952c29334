import { createReducer } from '@reduxjs/toolkit';

export interface PushServiceState {
  readonly initializing: boolean;
  readonly initialized: boolean;
  readonly error: boolean;
  readonly errorMessage: string;
  readonly hasPermission: boolean;
  readonly registrationId: string | undefined;
  readonly pushPlatform: string | undefined;
  readonly lastNotification: Readonly<Record<string, unknown>> | undefined;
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

export const pushServiceReducer = createReducer(defaultState, () => undefined);
