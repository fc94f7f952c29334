import { api } from '~/api/client';
import { wait } from '~/config/async/timers';
import { isWebSsoAllowed } from '~/config/authorization';
import { isHostEmbedded } from '~/config/build';
import { tenant } from '~/config/tenant';
import { stopInAppMessaging } from '~/observers/inAppMessaging';
import { isBrowser } from '~/platform/platformId';
import { reportError } from '~/platform/report';
import { clearState } from '~/state/core/clearState';
import type { AppThunk } from '~/state/core/rootState';
import { commitWaitingChanges } from '~/state/core/saving/saveQueue';
import { changeThisPhone } from '~/state/devices/parentDevice/parentDevicesThunks';
import { navigateToEmbeddedError } from '~/state/navigation/historyThunks';
import { goTo } from '~/state/navigation/navigate';
import { hasAuthTokens } from './appSelectors';
import { setIsLoggingOut } from './appSlice';
import { finishLoadingInitialData } from './boot/loadingThunks';
import { invalidateCookieTokenSafely } from './signOn/cookieSessionThunks';
import { getPersistentStorageItem } from './storage/persistedKeysSlice';
import { isSignedOut, isSignOutPending, markSignedOut } from './storage/signOutMark';

/** Forgets who was signed in: the tokens, and everything that was loaded in their name. */
export function clearSessionState(): AppThunk {
  return (dispatch, getState) => {
    api.clearAuthTokens();
    const { routing, persistentStorage } = getState();
    dispatch(clearState({ routing, persistentStorage }));
  };
}

/**
 * Forgets the parent at once, and settles when the service has answered. Where another tab has
 * signed out, the service knows already.
 */
export function leaveSession(context: string): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const isConfirmed = isSignedOut() && !isSignOutPending();
    const isAsked = api.isCookieAuthPlatform() && !isConfirmed;
    const isEnded = isAsked ? invalidateCookieTokenSafely(context) : undefined;
    dispatch(clearSessionState());
    await isEnded;
  };
}

/** Ends the dashboard's own session in this browser, if there is one. */
export async function logoutDashboard(): Promise<void> {
  const link = tenant.tenant.common.dashboard.logout_link;
  await fetch(link, { credentials: 'include', mode: 'no-cors' }).catch(() => undefined);
}

function logoutBrowser(showErrMsgInLogoutPage: boolean): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    api.disableTokenRefresh();
    if (!api.isCookieAuthPlatform() && hasAuthTokens(getState())) {
      await api.invalidateToken
        .post({})
        .catch((error: unknown) =>
          reportError(error, { extra: { context: 'logoutBrowser.invalidateToken' } }),
        );
    }
    const isEnded = dispatch(leaveSession('logoutBrowser.invalidateCookieToken'));
    const logoutPage = showErrMsgInLogoutPage ? '/logout/fail' : '/logout';
    dispatch(isWebSsoAllowed() ? goTo(logoutPage, true) : goTo('/login'));
    await isEnded;
  };
}

function logoutApp(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const state = getState();
    const parentDeviceId = Number(getPersistentStorageItem(state, 'parentDeviceId'));
    const report = (error: unknown) => reportError(error, { extra: { parentDeviceId } });
    api.disableTokenRefresh();
    if (hasAuthTokens(state)) {
      // A phone that can't be removed must not keep the token alive.
      await dispatch(changeThisPhone('removeParentDevice')).catch(report);
      await api.invalidateToken.post({}).catch(report);
    }
    dispatch(clearSessionState());
    stopInAppMessaging();
    dispatch(finishLoadingInitialData());
    dispatch(goTo('/initial', true));
  };
}

function logoutEmbedded(): AppThunk {
  return (dispatch) => {
    api.disableTokenRefresh();
    dispatch(clearSessionState());
    dispatch(finishLoadingInitialData());
    dispatch(navigateToEmbeddedError({ reason: 'logout' }));
  };
}

interface LogoutOptions {
  showErrMsgInLogoutPageForWeb?: boolean;
}

let running: Promise<void> | undefined;

/** A parent who signs out walks away: a service that doesn't answer may not hold that up. */
const LONGEST_SAVE_MS = 4_000;

/**
 * Ends the session here and on the service. What fails on the way is reported and stops nothing.
 * Whoever asks while one is under way waits for that one.
 */
export function logout({ showErrMsgInLogoutPageForWeb = false }: LogoutOptions = {}): AppThunk<
  Promise<void>
> {
  return async (dispatch) => {
    if (isHostEmbedded()) return dispatch(logoutEmbedded());
    if (running) return running;
    dispatch(setIsLoggingOut());
    // From here on the session is over, also when the page is closed before the service knows.
    markSignedOut();
    running = Promise.race([commitWaitingChanges(), wait(LONGEST_SAVE_MS)]).then(() =>
      dispatch(isBrowser() ? logoutBrowser(showErrMsgInLogoutPageForWeb) : logoutApp()),
    );
    return running.finally(() => {
      running = undefined;
    });
  };
}
