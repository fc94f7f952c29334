import { api } from '~/api/client';
import { embeddedHost } from '~/api/hostBridge/embeddedHost';
import { EmbeddedHostError } from '~/api/hostBridge/embeddedHostError';
import { getAppVersion, isHostEmbedded } from '~/config/build';
import { AUTHORIZATION_APPLICATION } from '~/config/codes/signOn';
import { LAUNCH_KIND, parseLaunchQuery, type LaunchParams } from '~/config/launchQuery';
import { assertNever } from '~/config/values';
import { isBrowser } from '~/platform/platformId';
import { reportError } from '~/platform/report';
import { setIsNewAccount } from '~/state/account/accountSlice';
import type { AppThunk } from '~/state/core/rootState';
import { setParentDeviceVersion } from '~/state/devices/parentDevice/parentDeviceSlice';
import { hasAuthTokens } from '~/state/session/appSelectors';
import { ACCESS_TYPE, setAccessType } from '~/state/session/appSlice';
import { isIdleTooLong } from '~/state/session/lock/idle';
import { getInactivityLimit } from '~/state/session/lock/inactivityThunks';
import { configureApiSession } from '~/state/session/signOn/apiSessionThunks';
import { bearerTokenSession } from '~/state/session/signOn/bearerSessionThunks';
import { cookieTokenSession, finishSignOut } from '~/state/session/signOn/cookieSessionThunks';
import { isOwnSignOn } from '~/state/session/signOn/hostedSignOnThunks';
import { canKeepTabState, NothingKeptError } from '~/state/session/signOn/ssoTabState';
import {
  getPersistentStorageItem,
  loadPersistedKeys,
  setItem,
} from '~/state/session/storage/persistedKeysSlice';
import { isSignOutPending } from '~/state/session/storage/signOutMark';
import {
  getLaunchText,
  isWebSsoCallback,
  type SessionStart,
  type SessionStrategy,
} from './sessionLaunch';

function getStrategy(): SessionStrategy {
  return api.isCookieAuthPlatform() ? cookieTokenSession : bearerTokenSession;
}

function startSession(launch: LaunchParams): SessionStart {
  return async (dispatch) => {
    if (isHostEmbedded()) {
      dispatch(setAccessType(ACCESS_TYPE.HostEmbedded));
      return dispatch(loginWithEmbeddedHostTokens());
    }
    const strategy = getStrategy();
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
      const isExpected = error instanceof EmbeddedHostError && error.reason !== 'timeout';
      if (!isExpected) throw error;
      reportError(error);
    }
  };
}

function recordLaunchFacts(launch: LaunchParams): AppThunk {
  return (dispatch) => {
    const version = isBrowser() ? getLaunchText(launch, 'appVersion') : getAppVersion();
    if (version) dispatch(setParentDeviceVersion(version));
    dispatch(setItem('track', getLaunchText(launch, 'track') || 'production'));
    if (launch['isNewAccount'] === 'true') dispatch(setIsNewAccount());
  };
}

/** A session that has rested for too long is as good as over. */
function isSomebodySignedIn(): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    await dispatch(getStrategy().resumeSession());
    const lastInteraction = getPersistentStorageItem(getState(), 'lastInteractionTs');
    return hasAuthTokens(getState()) && !isIdleTooLong(getInactivityLimit(), lastInteraction);
  };
}

/**
 * Any link can bring tokens or a code to a browser, and with them a stranger's account. They take the
 * place of nobody who is signed in, and an answer of the hosted pages counts only where it was asked for.
 */
function dropForeignSession(launch: LaunchParams): AppThunk<Promise<LaunchParams>> {
  return async (dispatch) => {
    if (launch.kind === LAUNCH_KIND.none || !isBrowser() || isHostEmbedded()) return launch;
    if (isWebSsoCallback(launch) && dispatch(isOwnSignOn(launch.state))) return launch;
    if (await dispatch(isSomebodySignedIn())) return parseLaunchQuery('');
    if (!isWebSsoCallback(launch)) return launch;
    // Where nothing can be kept, no answer is ever recognised: asking again would go on for ever.
    if (!canKeepTabState()) throw new NothingKeptError();
    return parseLaunchQuery('');
  };
}

/**
 * Obtains the session that the page's query asks for, and remembers the facts of this launch. Gives
 * the launch as it was accepted.
 */
export function handleLaunchUrl(query: string): AppThunk<Promise<LaunchParams>> {
  return async (dispatch) => {
    dispatch(loadPersistedKeys());
    let launch = await dispatch(dropForeignSession(parseLaunchQuery(query)));
    if (launch.kind !== LAUNCH_KIND.authCode) {
      await finishSignOut();
      // A token from the address would be renewed by the session that should be over.
      if (isSignOutPending()) launch = parseLaunchQuery('');
    }
    await dispatch(startSession(launch));
    dispatch(recordLaunchFacts(launch));
    return launch;
  };
}
