/*
 * Turns the query of a launch into a session that the api can use. handleLaunchUrl loads the
 * stored keys, drops a code that answers a foreign sign-on, starts the session and then records
 * the facts of the launch. startSession picks by platform between a cookie strategy, which stores
 * no tokens, and a bearer strategy, which stores both, unless a host app hands the tokens over.
 * The start can finish without an access token, so callers have to look at the api for that.
 */
import { api } from '~/api/client';
import { APIError } from '~/api/errors';
import { embeddedHost } from '~/api/hostBridge/embeddedHost';
import { EmbeddedHostError } from '~/api/hostBridge/embeddedHostError';
import {
  getClientCredentials,
  getDefaultAuthorizationApplication,
  getRedirectUri,
} from '~/config/authorization';
import { getAppVersion, isHostEmbedded } from '~/config/build';
import {
  API_ERROR_TYPE_NETWORK,
  API_ERROR_TYPE_SERVER,
  API_ERROR_TYPE_TIMEOUT,
  AUTHORIZATION_APPLICATION,
} from '~/config/codes/signOn';
import { LAUNCH_KIND, parseLaunchQuery, type LaunchParams } from '~/config/launchQuery';
import { assertNever } from '~/config/values';
import { isBrowser } from '~/platform/platformId';
import { reportError } from '~/platform/report';
import { setIsNewAccount } from '~/state/account/accountSlice';
import type { AppThunk } from '~/state/core/rootState';
import { setParentDeviceVersion } from '~/state/devices/parentDeviceSlice';
import { ACCESS_TYPE, setAccessType } from './appSlice';
import { isOwnSignOn } from './hostedSignOnThunks';
import { configureApiSession, UNKNOWN_PARENT_DEVICE_ID } from './apiSessionThunks';
import { canKeepTabState } from './ssoTabState';
import {
  clearPersistedKeys,
  getPersistentStorageItem,
  loadPersistedKeys,
  setItem,
  setItems,
  setItemsIfNotExist,
} from './persistedKeysSlice';

type SessionStart = AppThunk<Promise<void>>;

/**
 * One way to keep a session, with a method for each kind of launch. Each gives a thunk that leaves
 * the api configured, though perhaps without a token, or rejects.
 */
interface SessionStrategy {
  fromAuthCode: (launch: LaunchParams) => SessionStart;
  fromAccessTokens: (launch: LaunchParams) => SessionStart;
  resumeSession: () => SessionStart;
}

function textOf(value: unknown): string {
  return typeof value === 'string' ? value : '';
}

/** Whether the page comes back from the hosted sign-in, as opposed to a code handed over plainly. */
export function isWebSsoCallback(launch: LaunchParams): boolean {
  return isBrowser() && launch.kind === LAUNCH_KIND.authCode && launch.state !== '';
}

function authorizationCodeGrant(launch: LaunchParams) {
  // The code was issued to one application, and the exchange must repeat its redirect address and
  // client. A browser launch with code 'c' and state 's' uses the web application; the same launch
  // without a state uses the default.
  const application = isWebSsoCallback(launch)
    ? AUTHORIZATION_APPLICATION.web
    : getDefaultAuthorizationApplication();
  const grant = {
    grant_type: 'authorization_code',
    code: launch.authorizationCode ?? '',
    redirect_uri: getRedirectUri(application),
    ...getClientCredentials(application),
  } as const;
  return { application, grant };
}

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

/** Asks the cookie for an access token. Without one, the parent has to sign in. */
function refreshCookieSession(): SessionStart {
  // A refused request ends here without an error and leaves the api without a token. An unanswered
  // one is thrown on, so that a lost connection isn't taken for a sign-out.
  return async (dispatch, getState) => {
    // Keeps a token that is already there, such as one from the launch query.
    if (api.hasAccessToken()) return;
    // The stored application comes first, so that the cookie is refreshed with the client that the
    // session was opened for; web is used when none is stored.
    const authorizationApplication =
      getPersistentStorageItem(getState(), 'authorizationApplication') ||
      AUTHORIZATION_APPLICATION.web;
    const credentials = getClientCredentials(authorizationApplication);
    try {
      const answer = await api.accessCookieToken.post({
        grant_type: 'refresh_token',
        client_id: credentials.client_id,
        client_secret: credentials.client_secret,
      });
      dispatch(
        configureApiSession({
          authorizationApplication,
          accessToken: answer.access_token,
          parentDeviceId: getPersistentStorageItem(getState(), 'parentDeviceId'),
        }),
      );
    } catch (error) {
      // A refusal means that nobody is signed in. No answer means that nobody knows.
      if (APIError.is(error) && UNANSWERED.has(error.type))
        throw new ServiceUnreachableError(error);
    }
  };
}

/** The service keeps the refresh token in a cookie; the access token lives in memory only. */
const cookieTokenSession: SessionStrategy = {
  fromAuthCode: (launch) => async (dispatch) => {
    const { application, grant } = authorizationCodeGrant(launch);
    const answer = await api.accessCookieToken.post(grant);
    // A new sign-in starts with the device unknown, whatever was stored before.
    const session = {
      authorizationApplication: application,
      parentDeviceId: UNKNOWN_PARENT_DEVICE_ID,
    };
    dispatch(setItems({ ...session, ...NO_TOKENS }));
    dispatch(configureApiSession({ ...session, accessToken: answer.access_token }));
  },

  fromAccessTokens: (launch) => async (dispatch) => {
    const parentDeviceId = textOf(launch['parentDeviceId']);
    // An absent device id is left out instead of being set to '', which would overwrite the stored
    // one.
    const session = {
      authorizationApplication: AUTHORIZATION_APPLICATION.web,
      ...(parentDeviceId ? { parentDeviceId } : {}),
    };
    dispatch(setItems({ ...session, ...NO_TOKENS }));
    dispatch(configureApiSession({ ...session, accessToken: textOf(launch['accessToken']) }));
    // Asks the cookie only if the api still has no access token, as with a launch that names none.
    await dispatch(refreshCookieSession());
  },

  resumeSession: () => async (dispatch, getState) => {
    const authorizationApplication =
      getPersistentStorageItem(getState(), 'authorizationApplication') ||
      AUTHORIZATION_APPLICATION.web;
    // Tokens stored earlier are of no use to a cookie session and are blanked before the cookie is
    // asked.
    dispatch(setItems(NO_TOKENS));
    dispatch(
      configureApiSession({
        authorizationApplication,
        parentDeviceId: getPersistentStorageItem(getState(), 'parentDeviceId'),
      }),
    );
    await dispatch(refreshCookieSession());
  },
};

/** Both tokens are the app's to keep. */
const bearerTokenSession: SessionStrategy = {
  fromAuthCode: (launch) => async (dispatch) => {
    const { application, grant } = authorizationCodeGrant(launch);
    const answer = await api.accessToken.post(grant);
    // The same record is stored and given to the api, so a later resumeSession can rebuild this
    // session. A missing refresh token becomes ''.
    const session = {
      authorizationApplication: application,
      accessToken: answer.access_token,
      refreshToken: answer.refresh_token ?? '',
      parentDeviceId: UNKNOWN_PARENT_DEVICE_ID,
    };
    dispatch(setItems(session));
    dispatch(configureApiSession(session));
  },

  fromAccessTokens: (launch) => async (dispatch) => {
    const session = {
      authorizationApplication: AUTHORIZATION_APPLICATION.WebOrLegacyMobile,
      accessToken: textOf(launch['accessToken']),
      refreshToken: textOf(launch['refreshToken']),
      parentDeviceId: textOf(launch['parentDeviceId']),
    };
    dispatch(setItemsIfNotExist(session));
    dispatch(configureApiSession(session));
  },

  resumeSession: () => async (dispatch, getState) => {
    const item = (key: Parameters<typeof getPersistentStorageItem>[1]) =>
      getPersistentStorageItem(getState(), key);
    // No request is made in this method: the stored tokens go to the api as they are, even if
    // expired or empty.
    dispatch(
      configureApiSession({
        authorizationApplication:
          item('authorizationApplication') || AUTHORIZATION_APPLICATION.WebOrLegacyMobile,
        accessToken: item('accessToken'),
        refreshToken: item('refreshToken'),
        parentDeviceId: item('parentDeviceId'),
      }),
    );
  },
};

/** Used where another tab has cleared the storage and this one has lost its token. */
export function restoreCookieSession(): SessionStart {
  // With bearer tokens there is no cookie to restore from, so nothing happens.
  return async (dispatch) => {
    if (api.isCookieAuthPlatform()) await dispatch(refreshCookieSession());
  };
}

function startSession(launch: LaunchParams): SessionStart {
  return async (dispatch) => {
    // Comes first, so in such a build the kind of launch in the query has no say.
    if (isHostEmbedded()) {
      dispatch(setAccessType(ACCESS_TYPE.HostEmbedded));
      return dispatch(loginWithEmbeddedHostTokens());
    }
    const strategy = api.isCookieAuthPlatform() ? cookieTokenSession : bearerTokenSession;
    switch (launch.kind) {
      case LAUNCH_KIND.authCode:
        dispatch(setAccessType(ACCESS_TYPE.AuthCode));
        return dispatch(strategy.fromAuthCode(launch));
      case LAUNCH_KIND.accessTokens:
        dispatch(setAccessType(ACCESS_TYPE.QueryParams));
        return dispatch(strategy.fromAccessTokens(launch));
      case LAUNCH_KIND.none:
        dispatch(setAccessType(ACCESS_TYPE.LocalStorage));
        return dispatch(strategy.resumeSession());
      default:
        return assertNever(launch.kind);
    }
  };
}

/** In a build for another app, that app has signed the parent in and hands over the tokens. */
function loginWithEmbeddedHostTokens(): SessionStart {
  return async (dispatch) => {
    if (api.hasAccessToken()) return;
    try {
      const tokens = await embeddedHost.receiveAuthTokens();
      dispatch(
        configureApiSession({
          authorizationApplication: AUTHORIZATION_APPLICATION.WebOrLegacyMobile,
          ...tokens,
        }),
      );
    } catch (error) {
      // Failures that the host names, other than a timeout, are reported, and the start goes on
      // without a session. A timeout or an unknown error is thrown on.
      const isExpected = error instanceof EmbeddedHostError && error.reason !== 'timeout';
      if (!isExpected) throw error;
      reportError(error);
    }
  };
}

function recordLaunchFacts(launch: LaunchParams): AppThunk {
  return (dispatch) => {
    // In a browser the query names the version, if any; an empty one leaves the version in the
    // store as it is.
    const version = isBrowser() ? textOf(launch['appVersion']) : getAppVersion();
    if (version) dispatch(setParentDeviceVersion(version));
    dispatch(setItem('track', textOf(launch['track']) || 'production'));
    if (launch['isNewAccount'] === 'true') dispatch(setIsNewAccount());
  };
}

/** A code that answers no sign-on of this app would sign the parent in as somebody else. */
function dropForeignCode(launch: LaunchParams): AppThunk<LaunchParams> {
  return (dispatch) => {
    if (!isWebSsoCallback(launch) || dispatch(isOwnSignOn(launch.state))) return launch;
    // Where nothing can be kept, no answer is ever recognised: asking again would go on for ever.
    if (!canKeepTabState()) throw new Error('This browser keeps nothing that a sign-in needs');
    // Only the kind changes, so startSession resumes the stored session and the code isn't
    // exchanged.
    return { ...launch, kind: LAUNCH_KIND.none };
  };
}

/** Obtains the session that the page's query asks for, and remembers the facts of this launch. */
export function handleLaunchUrl(query: string): SessionStart {
  return async (dispatch) => {
    // Needed first: the steps below read stored items from the store.
    dispatch(loadPersistedKeys());
    const launch = dispatch(dropForeignCode(parseLaunchQuery(query)));
    // Comes after the check, so a dropped code leaves the stored keys alone, and before
    // startSession, whose new items would otherwise be cleared as well.
    if (launch.kind === LAUNCH_KIND.authCode) dispatch(clearPersistedKeys());
    await dispatch(startSession(launch));
    // Runs last, so a start that throws records nothing.
    dispatch(recordLaunchFacts(launch));
  };
}
