import { APIError } from '~/api/errors';
import { EmbeddedHostError } from '~/api/hostBridge/embeddedHostError';
import { isBrowser } from '~/platform/platformId';
import { reportError } from '~/platform/report';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { navigateToEmbeddedError } from '~/state/navigation/historyThunks';
import { getAccessType, hasAuthTokens, isLoggingOut } from '~/state/session/appSelectors';
import { ServiceUnreachableError } from '~/state/session/signOn/cookieSessionThunks';
import { logout } from '~/state/session/logoutThunks';

/** Whether the service, or the parent's absence, has put an end to the session. */
function isSessionOver(error: unknown, state: RootState): boolean {
  return (
    isLoggingOut(state) ||
    APIError.isUnauthorizedAuthorization(error) ||
    APIError.isMissingAuthTokens(error) ||
    APIError.isSessionTimeout(error)
  );
}

/**
 * Nobody has answered: the parent reloads the page, has no connection, or the service is too slow.
 * That says nothing about the session.
 */
function hasNoAnswer(error: unknown): boolean {
  return (
    error instanceof ServiceUnreachableError ||
    APIError.isAbort(error) ||
    APIError.isNetworkError(error) ||
    APIError.isTimeout(error)
  );
}

/** A failed boot that ends the session is dealt with here; any other is the caller's. */
export function handleBootError(error: unknown): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const state = getState();
    const report = () => reportError(error, { extra: { accessType: getAccessType(state) } });
    if (EmbeddedHostError.hasAuthTimedOut(error)) {
      report();
      dispatch(navigateToEmbeddedError({ reason: 'auth-timeout' }));
      return;
    }
    if (isSessionOver(error, state)) {
      if (APIError.isMissingAuthTokens(error)) report();
    } else {
      // The parent has signed out while the app was loading.
      if (APIError.isSessionEnded(error) && !hasAuthTokens(state)) return;
      // The apps keep their session and try again. A page in a browser does so where no answer
      // came; what the service answers with an error may need another sign-in.
      if (!isBrowser() || hasNoAnswer(error)) throw error;
      if (!APIError.is(error)) report();
    }
    await dispatch(logout({ showErrMsgInLogoutPageForWeb: true }));
  };
}
