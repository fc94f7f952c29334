import { createReducer } from '~/state/core/createReducer';
import type { RootState } from '~/state/core/rootState';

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

export function isPushInitialized(state: RootState): boolean {
  return state.pushService.initialized;
}
