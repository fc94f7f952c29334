import { api } from '~/api/client';
import { isBrowser } from '~/platform/platformId';
import { reportError } from '~/platform/report';
import type { AppThunk } from '~/state/core/rootState';
import { isRootLoaded } from '~/state/session/appSelectors';
import { refreshCookieSession } from '~/state/session/signOn/cookieSessionThunks';
import { notifyLogout } from '~/state/session/frameMessages';
import { logout } from '~/state/session/logoutThunks';

let stopWatching = (): void => {};

/** Where a cookie holds the session, it may have outlived the storage. */
function hasCookieSession(): AppThunk<Promise<boolean>> {
  return async (dispatch) => {
    if (!api.isCookieAuthPlatform()) return false;
    await dispatch(refreshCookieSession()).catch(reportError);
    return api.hasAccessToken();
  };
}

/** Another tab has signed out when it has emptied the storage that both share. */
export function watchStorageClear(): AppThunk {
  return (dispatch, getState) => {
    stopWatching();
    if (!isBrowser()) return;

    const onStorage = async ({ key }: StorageEvent): Promise<void> => {
      // A tab that has signed out by itself leaves it to the parent to sign in again.
      if (key !== null || !isRootLoaded(getState())) return;
      if (await dispatch(hasCookieSession())) return;
      stopWatching();
      dispatch(notifyLogout());
      await dispatch(logout());
    };
    const listener = (event: StorageEvent): void => void onStorage(event);
    window.addEventListener('storage', listener);
    stopWatching = () => window.removeEventListener('storage', listener);
  };
}
