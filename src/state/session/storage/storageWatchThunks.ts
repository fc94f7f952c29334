import { api } from '~/api/client';
import { isBrowser } from '~/platform/platformId';
import { reportError } from '~/platform/report';
import type { AppThunk } from '~/state/core/rootState';
import { hasAuthTokens, isRootLoaded } from '~/state/session/appSelectors';
import { refreshCookieSession } from '~/state/session/signOn/cookieSessionThunks';
import { notifyLogout } from '~/state/session/frameMessages';
import { logout } from '~/state/session/logoutThunks';
import { isSignedOut } from './signOutMark';

/** Where no storage tells of it, a tab finds out as soon as the parent turns to it. */
const MOMENTS = ['storage', 'focus', 'pageshow', 'visibilitychange'];

let stopWatching = (): void => {};

/** Where a cookie holds the session, it may have outlived the storage. */
function hasCookieSession(): AppThunk<Promise<boolean>> {
  return async (dispatch) => {
    if (!api.isCookieAuthPlatform()) return false;
    await dispatch(refreshCookieSession()).catch(reportError);
    return api.hasAccessToken();
  };
}

/** A parent who signs out in one tab leaves all of them. An emptied storage may mean the same. */
export function watchStorageClear(): AppThunk {
  return (dispatch, getState) => {
    stopWatching();
    if (!isBrowser()) return;

    const check = async (isStorageCleared: boolean): Promise<void> => {
      // A tab that has signed out by itself leaves it to the parent to sign in again.
      if (!isRootLoaded(getState())) return;
      const hasLeft = isSignedOut() && hasAuthTokens(getState());
      if (!hasLeft && (!isStorageCleared || (await dispatch(hasCookieSession())))) return;
      stopWatching();
      dispatch(notifyLogout());
      await dispatch(logout());
    };
    const listener = (event: Event): void =>
      void check(event.type === 'storage' && (event as StorageEvent).key === null);
    for (const moment of MOMENTS) window.addEventListener(moment, listener);
    stopWatching = () => {
      for (const moment of MOMENTS) window.removeEventListener(moment, listener);
    };
  };
}
