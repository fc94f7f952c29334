/*
 * Runs one interval for the whole page, which sends the clock's tick and measures the stored last
 * interaction against a limit. A start that finds the session already idle announces the logout
 * and throws, so no interval begins. Idleness that comes later is found by the interval itself,
 * which then announces the logout and performs it.
 */
import { SessionTimeoutError } from '~/api/errors';
import { CLOCK_TICK_MS, SESSION_INACTIVITY_TIMEOUT_MS } from '~/config/screens/timings';
import { isHostEmbedded } from '~/config/build';
import { isBrowser } from '~/platform/platformId';
import type { AppThunk } from '~/state/core/rootState';
import { hasAuthTokens } from './appSelectors';
import { tick } from './clockSlice';
import { notifyLogout } from './frameMessages';
import { isIdleTooLong } from './idle';
import { logout } from './logoutThunks';
import { getPersistentStorageItem } from './persistedKeysSlice';

let watchdog: ReturnType<typeof setInterval> | undefined;

function stopWatchdog(): void {
  clearInterval(watchdog);
  watchdog = undefined;
}

/** Only a page in a browser, which others may find open, ends its session by itself. */
export function getInactivityLimit(): number | undefined {
  return isBrowser() && !isHostEmbedded() ? SESSION_INACTIVITY_TIMEOUT_MS : undefined;
}

function isIdle(limitMs: number | undefined): AppThunk<boolean> {
  return (_dispatch, getState) =>
    isIdleTooLong(limitMs, getPersistentStorageItem(getState(), 'lastInteractionTs'));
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
    // A second start while the interval runs keeps the first one, with its limit and its period.
    // Only after stopWatchdog has cleared the variable can a new interval begin.
    watchdog ??= setInterval(() => {
      dispatch(tick());
      const isSignedIn = hasAuthTokens(getState());
      if (isSignedIn && !dispatch(isIdle(limitMs))) return;
      stopWatchdog();
      if (!isSignedIn) return;
      dispatch(notifyLogout());
      void dispatch(logout());
    }, tickMs);
  };
}
