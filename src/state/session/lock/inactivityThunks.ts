import { CACHE_TTL_0 } from '~/api/cache';
import { api } from '~/api/client';
import { SessionTimeoutError } from '~/api/errors';
import { wait } from '~/config/async/timers';
import { isHostEmbedded } from '~/config/build';
import {
  isTimeDoubted,
  isTimeUnsure,
  onTimeCorrected,
  serviceNow,
} from '~/config/dates/serviceClock';
import { CLOCK_TICK_MS, SESSION_INACTIVITY_TIMEOUT_MS } from '~/config/screens/timings';
import { isBrowser } from '~/platform/platformId';
import type { AppThunk } from '~/state/core/rootState';
import { hasAuthTokens, isLoggingOut } from '~/state/session/appSelectors';
import { tick, updateCurrentTime } from '~/state/session/clockSlice';
import { notifyLogout } from '~/state/session/frameMessages';
import { logout } from '~/state/session/logoutThunks';
import { getPersistentStorageItem } from '~/state/session/storage/persistedKeysSlice';
import { readPersistedItems } from '~/state/session/storage/persistedKeysStorage';
import { isSignedOut } from '~/state/session/storage/signOutMark';
import { isIdleTooLong } from './idle';
import { hadHandWithin, updateLastInteraction, watchPage } from './lastInteraction';

/**
 * Meanwhile the family may be in sight of whoever has woken the computer, but over a slow line a parent may
 * be at work whose clock was only set.
 */
const LONGEST_WAIT_FOR_TIME_MS = 10_000;

/** The session outlasts it by its own five minutes, which makes half an hour. */
const LONGEST_TIME_ELSEWHERE_MS = 25 * 60_000;

let stopWatchdog = (): void => {};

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

/** One answer may have a wrong time, so it is doubted until others agree. */
async function waitUntilSure(answer: Promise<unknown>, furtherQuestions = 5): Promise<void> {
  await answer;
  if (isTimeDoubted() && furtherQuestions > 0) {
    await waitUntilSure(api.me.get(), furtherQuestions - 1);
  }
}

/** Whether the device slept or its clock was set, the service tells. Without an answer, it has slept. */
export async function askForTheTime(): Promise<void> {
  const answers = waitUntilSure(api.me.withCache(CACHE_TTL_0).get());
  await Promise.race([answers.catch(() => undefined), wait(LONGEST_WAIT_FOR_TIME_MS)]);
}

/** Ends the session of a parent who has left, and gives whether it goes on. */
export function checkSession(limitMs = getInactivityLimit()): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    const isSignedIn = () => hasAuthTokens(getState()) && !isLoggingOut(getState());
    if (isTimeUnsure() && isSignedIn()) await askForTheTime();
    if (!isSignedIn()) return false;
    if (!isSignedOut() && !dispatch(isIdle(limitMs))) return true;
    stopWatchdog();
    dispatch(notifyLogout());
    void dispatch(logout());
    return false;
  };
}

/**
 * For a page in sight that waits for what a parent does on another device. Nobody knows whether they still
 * do, so it counts for a while only.
 */
export function noteBusyElsewhere(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const isSignedIn = await dispatch(checkSession(getInactivityLimit()));
    if (isSignedIn && hadHandWithin(LONGEST_TIME_ELSEWHERE_MS)) dispatch(updateLastInteraction());
  };
}

/** Starts the clock's tick, and ends the session of a parent who has left the page. */
export function startInactivityWatchdog(
  limitMs = getInactivityLimit(),
  tickMs = CLOCK_TICK_MS,
): AppThunk {
  return (dispatch, getState) => {
    stopWatchdog();
    if (dispatch(isIdle(limitMs))) {
      dispatch(notifyLogout());
      throw new SessionTimeoutError();
    }
    dispatch(updateLastInteraction());
    let handAt = performance.now();

    const check = () => void dispatch(checkSession(limitMs));
    // Whoever comes too late is not the parent for sure, and renews nothing.
    const noteInteraction = async () => {
      if (!(await dispatch(checkSession(limitMs)))) return;
      handAt = performance.now();
      dispatch(updateLastInteraction());
    };
    const ticks = setInterval(() => {
      dispatch(tick());
      dispatch(updateCurrentTime());
      if (hasAuthTokens(getState())) check();
      else stopWatchdog();
    }, tickMs);
    const stopHearing = onTimeCorrected((_byMs, isFirst) => {
      // The last interaction has that wrong time as well.
      if (isFirst) dispatch(updateLastInteraction(serviceNow() - (performance.now() - handAt)));
      else check();
    });
    const stopWatching = watchPage(check, () => void noteInteraction());
    stopWatchdog = () => {
      clearInterval(ticks);
      stopHearing();
      stopWatching();
    };
  };
}
