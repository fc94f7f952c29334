import { api } from '~/api/client';
import { APIError } from '~/api/errors';
import { getClientCredentials } from '~/config/authorization';
import {
  API_ERROR_TYPE_NETWORK,
  API_ERROR_TYPE_SERVER,
  API_ERROR_TYPE_TIMEOUT,
  AUTHORIZATION_APPLICATION,
} from '~/config/codes/signOn';
import type { RootState } from '~/state/core/rootState';
import { configureApiSession, UNKNOWN_PARENT_DEVICE_ID } from './apiSessionThunks';
import { getPersistentStorageItem, setItems } from '~/state/session/storage/persistedKeysSlice';
import {
  authorizationCodeGrant,
  getLaunchText,
  type SessionStart,
  type SessionStrategy,
} from '~/state/session/boot/sessionLaunch';

const UNANSWERED: ReadonlySet<string> = new Set([
  API_ERROR_TYPE_NETWORK,
  API_ERROR_TYPE_TIMEOUT,
  API_ERROR_TYPE_SERVER,
]);

/** Whether the parent is signed in could not be found out. */
export class ServiceUnreachableError extends Error {
  constructor(cause: APIError) {
    super('The service gave no answer about the session', { cause });
  }
}

const NO_TOKENS = { accessToken: '', refreshToken: '' };

/** As whom the tokens were obtained, and from which device. */
function getKeptSession(state: RootState) {
  return {
    authorizationApplication:
      getPersistentStorageItem(state, 'authorizationApplication') || AUTHORIZATION_APPLICATION.web,
    parentDeviceId: getPersistentStorageItem(state, 'parentDeviceId'),
  };
}

/** Asks the cookie for an access token. Without one, the parent has to sign in. */
export function refreshCookieSession(): SessionStart {
  return async (dispatch, getState) => {
    if (api.hasAccessToken()) return;
    const session = getKeptSession(getState());
    try {
      const answer = await api.accessCookieToken.post({
        grant_type: 'refresh_token',
        ...getClientCredentials(session.authorizationApplication),
      });
      dispatch(configureApiSession({ ...session, accessToken: answer.access_token }));
    } catch (error) {
      // A refusal means that nobody is signed in. No answer means that nobody knows.
      if (!APIError.is(error) || !UNANSWERED.has(error.type)) return;
      throw new ServiceUnreachableError(error);
    }
  };
}

/** The service keeps the refresh token in a cookie; the access token lives in memory only. */
export const cookieTokenSession: SessionStrategy = {
  fromAuthCode: (launch) => async (dispatch) => {
    const { application, grant } = authorizationCodeGrant(launch);
    const answer = await api.accessCookieToken.post(grant);
    const session = {
      authorizationApplication: application,
      parentDeviceId: UNKNOWN_PARENT_DEVICE_ID,
    };
    dispatch(setItems({ ...session, ...NO_TOKENS }));
    dispatch(configureApiSession({ ...session, accessToken: answer.access_token }));
  },

  fromAccessTokens: (launch) => async (dispatch) => {
    const parentDeviceId = getLaunchText(launch, 'parentDeviceId');
    const session = {
      authorizationApplication: AUTHORIZATION_APPLICATION.web,
      ...(parentDeviceId ? { parentDeviceId } : {}),
    };
    dispatch(setItems({ ...session, ...NO_TOKENS }));
    dispatch(
      configureApiSession({ ...session, accessToken: getLaunchText(launch, 'accessToken') }),
    );
    await dispatch(refreshCookieSession());
  },

  resumeSession: () => async (dispatch, getState) => {
    dispatch(setItems(NO_TOKENS));
    dispatch(configureApiSession(getKeptSession(getState())));
    await dispatch(refreshCookieSession());
  },
};
