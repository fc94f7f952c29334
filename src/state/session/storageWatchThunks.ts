/*
 * Signs this tab out once the shared storage has been emptied, unless a session can be restored
 * from the cookie. One listener is active at a time, since each new watch first removes the last.
 */
import { api } from '~/api/client';
import { isBrowser } from '~/platform/platformId';
import type { AppThunk } from '~/state/core/rootState';
import { notifyLogout } from './frameMessages';
import { logout } from './logoutThunks';
import { restoreCookieSession } from './startSessionThunks';

let stopWatching = (): void => {};

/** Another tab has signed out when it has emptied the storage that both share. */
export function watchStorageClear(): AppThunk {
  return (dispatch) => {
    stopWatching();
    if (!isBrowser()) return;

    const onStorage = async ({ key }: StorageEvent): Promise<void> => {
      // The event's key is null only when the storage was cleared whole; removing a single key
      // names it.
      if (key !== null || api.hasAccessToken()) return;
      await dispatch(restoreCookieSession());
      if (api.hasAccessToken()) return;
      // Comes before the awaited logout, so that a further event cannot start a second one.
      stopWatching();
      dispatch(notifyLogout());
      await dispatch(logout());
    };
    const listener = (event: StorageEvent): void => void onStorage(event);
    window.addEventListener('storage', listener);
    stopWatching = () => window.removeEventListener('storage', listener);
  };
}
