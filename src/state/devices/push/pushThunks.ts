import { APIError } from '~/api/errors';
import { isBrowser } from '~/platform/platformId';
import { reportError } from '~/platform/report';
import type { AppThunk } from '~/state/core/rootState';
import {
  initializePushService,
  isPushInitialized,
  isPushInitializing,
  pushServiceFailed,
} from './pushSlice';

/**
 * The report says how far it got, without the phone's token and what a message said. Of what the
 * service refused, the API has told already.
 */
export function failPushService(error: unknown): AppThunk {
  return (dispatch, getState) => {
    const { initializing, initialized, hasPermission, pushPlatform } = getState().pushService;
    if (!APIError.is(error)) {
      reportError(error, { extra: { initializing, initialized, hasPermission, pushPlatform } });
    }
    dispatch(pushServiceFailed(error instanceof Error ? error.message : String(error)));
  };
}

/** Only phones get messages, so what listens to them is loaded here. */
export function initPushService(): AppThunk {
  return (dispatch, getState) => {
    const state = getState();
    if (isBrowser() || isPushInitializing(state) || isPushInitialized(state)) return;
    dispatch(initializePushService());
    import('./pushRegistrationThunks')
      .then(({ listenToPush }) => dispatch(listenToPush()))
      .catch((error: unknown) => dispatch(failPushService(error)));
  };
}
