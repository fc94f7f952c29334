import { ENVIRONMENT, getEnvironment, isLocalDevelopment } from '~/config/build';

const MINUTE_MS = 60_000;

/** In a browser, the session ends after this long without interaction. */
export const SESSION_INACTIVITY_TIMEOUT_MS =
  getEnvironment() === ENVIRONMENT.DEV || isLocalDevelopment() ? 30 * MINUTE_MS : 5 * MINUTE_MS;

export const CLOCK_TICK_MS = MINUTE_MS;

/** With the lock screen on, the app asks again once more than this many seconds have passed. */
export const LOCK_SCREEN_INACTIVITY_SECONDS = 30;

/** Rules are saved, and their changes tracked, once the parent has paused this long. */
export const DEBOUNCE_DELAY_MS = 1000;

/** Who comes back sooner finds the app as it was: a phone asks only for what is unread, a tab for nothing. */
export const BRIEF_ABSENCE_MS = 20_000;
