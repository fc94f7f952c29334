import { SessionTimeoutError } from '~/api/errors';
import { isHostEmbedded } from '~/config/build';
import { CLOCK_TICK_MS, SESSION_INACTIVITY_TIMEOUT_MS } from '~/config/screens/timings';
import { isBrowser } from '~/platform/platformId';
import type { AppThunk } from '~/state/core/rootState';
import { hasAuthTokens } from '~/state/session/appSelectors';
import { tick, updateCurrentTime } from '~/state/session/clockSlice';
import { notifyLogout } from '~/state/session/frameMessages';
import { logout } from '~/state/session/logoutThunks';
import { getPersistentStorageItem } from '~/state/session/storage/persistedKeysSlice';
import { readPersistedItems } from '~/state/session/storage/persistedKeysStorage';
import { isSignedOut } from '~/state/session/storage/signOutMark';
import { isIdleTooLong } from './idle';

let watchdog: ReturnType<typeof setInterval> | undefined;

function stopWatchdog(): void {
  clearInterval(watchdog);
  watchdog = undefined;
}

/** Only a page in a browser, which others may find open, ends its session by itself. */
export function getInactivityLimit(): number | undefined {
  return isBrowser() && !isHostEmbedded() ? SESSION_INACTIVITY_TIMEOUT_MS : undefined;
}

/** The parent may be busy in another tab of the app, which shares the storage and the session. */
function isIdle(limitMs: number | undefined): AppThunk<boolean> {
  return (_dispatch, getState) => {
    const here = getPersistentStorageItem(getState(), 'lastInteractionTs');
    if (!isIdleTooLong(limitMs, here)) return false;
    return isIdleTooLong(limitMs, readPersistedItems()?.lastInteractionTs || here);
  };
}

/** Starts the clock's tick, and ends the session of a parent who has left the page. */
export function startInactivityWatchdog(
  limitMs = getInactivityLimit(),
  tickMs = CLOCK_TICK_MS,
): AppThunk {
  return (dispatch, getState) => {
    if (dispatch(isIdle(limitMs))) {
      dispatch(notifyLogout());
      throw new SessionTimeoutError();
    }
    watchdog ??= setInterval(() => {
      dispatch(tick());
      dispatch(updateCurrentTime());
      const isSignedIn = hasAuthTokens(getState());
      if (isSignedIn && !isSignedOut() && !dispatch(isIdle(limitMs))) return;
      stopWatchdog();
      if (!isSignedIn) return;
      dispatch(notifyLogout());
      void dispatch(logout());
    }, tickMs);
  };
}
