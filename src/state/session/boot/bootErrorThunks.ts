import { APIError } from '~/api/errors';
import { EmbeddedHostError } from '~/api/hostBridge/embeddedHostError';
import { isBrowser } from '~/platform/platformId';
import { reportError } from '~/platform/report';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { navigateToEmbeddedError } from '~/state/navigation/historyThunks';
import { getAccessType, hasAuthTokens, isLoggingOut } from '~/state/session/appSelectors';
import { logout } from '~/state/session/logoutThunks';
import { NothingKeptError } from '~/state/session/signOn/ssoTabState';

/** Whether the service, or the parent's absence, has put an end to the session. */
function isSessionOver(error: unknown, state: RootState): boolean {
  return (
    isLoggingOut(state) ||
    APIError.isUnauthorizedAuthorization(error) ||
    APIError.isMissingAuthTokens(error) ||
    APIError.isSessionTimeout(error) ||
    (isBrowser() && (APIError.isSessionRefused(error) || error instanceof NothingKeptError))
  );
}

/**
 * A failed boot that ends the session is dealt with here. Any other says nothing about the session
 * and is the caller's, who offers to try again.
 */
export function handleBootError(error: unknown): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const state = getState();
    const report = () => reportError(error, { extra: { accessType: getAccessType(state) } });
    if (EmbeddedHostError.hasAuthTimedOut(error)) {
      report();
      dispatch(navigateToEmbeddedError({ reason: 'auth-timeout' }));
      return;
    }
    if (!isSessionOver(error, state)) {
      // The parent has signed out while the app was loading.
      if (APIError.isSessionEnded(error) && !hasAuthTokens(state)) return;
      throw error;
    }
    if (APIError.isMissingAuthTokens(error)) report();
    await dispatch(logout({ showErrMsgInLogoutPageForWeb: true }));
  };
}
