import { api } from '~/api/client';
import { isWebSsoAllowed } from '~/config/authorization';
import { AUTHORIZATION_APPLICATION, SSO_MODE } from '~/config/codes/signOn';
import { isTimeUnsure } from '~/config/dates/serviceClock';
import { parseUrlQuery } from '~/config/launchQuery';
import { SESSION_INACTIVITY_TIMEOUT_MS } from '~/config/screens/timings';
import { setLocationHref } from '~/platform/openUrl';
import { isBrowser } from '~/platform/platformId';
import type { AppThunk } from '~/state/core/rootState';
import { resetHistoryTo } from '~/state/navigation/historyThunks';
import { hasAuthTokens } from '~/state/session/appSelectors';
import { setRedirectingToSsoLogin } from '~/state/session/appSlice';
import { isIdleTooLong } from '~/state/session/lock/idle';
import { askForTheTime } from '~/state/session/lock/inactivityThunks';
import { leaveSession } from '~/state/session/logoutThunks';
import {
  getPersistentStorageItem,
  removeItem,
  setItem,
} from '~/state/session/storage/persistedKeysSlice';
import { readLinkQuery, reportVisit } from '~/state/session/storage/visits';
import { checkSsoState, createSsoState, type SsoLocation } from './ssoState';
import { forgetTabState, keepTabState, readTabState } from './ssoTabState';
import { buildSsoUrl } from './ssoUrl';

export function persistSsoState(state: string): AppThunk {
  return (dispatch) => {
    keepTabState(state);
    dispatch(setItem('state', state));
  };
}

function getKeptSsoState(): AppThunk<string> {
  return (_dispatch, getState) => readTabState() || getPersistentStorageItem(getState(), 'state');
}

/** Whether an answer of the hosted pages belongs to the sign-on that this app began. */
export function isOwnSignOn(returnedState: string): AppThunk<boolean> {
  return (dispatch) => checkSsoState(dispatch(getKeptSsoState()), returnedState).isOwn;
}

/** Where the parent was before the sign-in: the frame of that page stands while its data loads. */
export function goAheadOfWebSso(returnedState: string): AppThunk {
  return (dispatch) => {
    const { isValid, location } = checkSsoState(dispatch(getKeptSsoState()), returnedState);
    if (isValid && location && location.pathname !== '/') dispatch(resetHistoryTo(location));
  };
}

/** The location kept for this answer, once; nothing when it is not ours or came too late. */
export function acceptSsoState(returnedState: string): AppThunk<SsoLocation | undefined> {
  return (dispatch) => {
    const { isValid, location } = checkSsoState(dispatch(getKeptSsoState()), returnedState);
    if (!isValid) return undefined;
    forgetTabState();
    dispatch(removeItem('state'));
    return location ?? { pathname: '/' };
  };
}

function redirectToWebSso(location: SsoLocation): AppThunk<Promise<never>> {
  return (dispatch) => {
    const ssoState = createSsoState(location);
    dispatch(persistSsoState(ssoState));
    const url = buildSsoUrl({
      mode: SSO_MODE.login,
      ssoState,
      authorizationApplication: AUTHORIZATION_APPLICATION.web,
      campaign: parseUrlQuery(window.location.href)['campaign'],
    });
    // A page that the browser kept and brings back would still be on its way out.
    window.addEventListener('pageshow', ({ persisted }) => {
      if (persisted) window.location.reload();
    });
    setLocationHref(url);
    // The page is on its way out: nothing that waits for this may go on.
    return new Promise<never>(() => {});
  };
}

/** Leaves for the hosted sign-in when nobody is signed in or the parent was away for too long. */
export function startWebSSOIfConditionsAreMet(
  location: SsoLocation,
  search = '',
): AppThunk<Promise<false>> {
  return async (dispatch, getState) => {
    if (!isBrowser() || !isWebSsoAllowed()) return false;

    const lastInteraction = getPersistentStorageItem(getState(), 'lastInteractionTs');
    const isIdle = () => isIdleTooLong(SESSION_INACTIVITY_TIMEOUT_MS, lastInteraction);
    // Only one answer may have told the time yet.
    if (hasAuthTokens(getState()) && isIdle() && isTimeUnsure()) await askForTheTime();
    if (hasAuthTokens(getState()) && !isIdle()) return false;

    if (isIdle()) {
      api.disableTokenRefresh();
      await dispatch(leaveSession('startWebSSOIfConditionsAreMet.invalidateCookieToken'));
    }
    dispatch(setRedirectingToSsoLogin(true));
    await reportVisit(readLinkQuery(search, location.query));
    return dispatch(redirectToWebSso(location));
  };
}

/** Leads back to where the parent was before the sign-in, and gives that place. */
export function redirectAfterWebSso(
  fallback: SsoLocation,
  returnedState: string,
): AppThunk<SsoLocation> {
  return (dispatch) => {
    const location = dispatch(acceptSsoState(returnedState)) ?? fallback;
    dispatch(resetHistoryTo(location));
    return location;
  };
}
