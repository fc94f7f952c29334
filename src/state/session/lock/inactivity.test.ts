import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { api } from '~/api/client';
import { SessionTimeoutError } from '~/api/errors';
import { installTestService, json } from '~/api/testService';
import { wait } from '~/config/async/timers';
import { forgetServiceTime } from '~/config/dates/serviceClock';
import { installTestStorage } from '~/platform/testStorage';
import { createAppStore } from '~/state/core/createAppStore';
import { isLoggingOut } from '~/state/session/appSelectors';
import { setLocale } from '~/state/session/appSlice';
import { cookieTokenSession } from '~/state/session/signOn/cookieSessionThunks';
import { createSsoState } from '~/state/session/signOn/ssoState';
import {
  lastInteractionChanged,
  loadPersistedKeys,
  persistedKeysMiddleware,
  setItem,
  setItems,
} from '~/state/session/storage/persistedKeysSlice';
import { noteBusyElsewhere, startInactivityWatchdog } from './inactivityThunks';

const MINUTE_MS = 60_000;
/**
 * Months count from zero here, so the 4 in second place is May, the same moment as NOW.
 */
const NOON = Date.UTC(2026, 4, 4, 12);
const NOW = '2026-05-04T12:00:00Z';
let stored: Map<string, string>;
let isOnline: boolean;
let sleptMs: number;
let latencyMs: number;

beforeEach(() => {
  vi.useFakeTimers({ now: NOON });
  vi.stubGlobal('window', Object.assign(new EventTarget(), { top: null }));
  // Without an activeElement, the regular look into frames finds none.
  vi.stubGlobal('document', {});
  stored = installTestStorage();
  forgetServiceTime();
  isOnline = true;
  sleptMs = 0;
  latencyMs = 0;
  const start = performance.now();
  installTestService(async () => {
    if (latencyMs > 0) await wait(latencyMs);
    if (!isOnline) throw new TypeError('Failed to fetch');
    // Follows the steady clock and the time slept, never the device's date. After 45 minutes of
    // sleep and a device clock set back by 45, the device says 12:00 and the service 12:45.
    const date = new Date(NOON + performance.now() - start + sleptMs).toUTCString();
    return new Response(null, { status: 204, headers: { date } });
  });
  api.setGlobals({
    tokens: { accessToken: 'access' },
    clientCredentials: { client_id: 'id', client_secret: 'secret' },
  });
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * The async form also lets promises settle between the timers, which the checks need, as they
 * await answers.
 */
const pass = (minutes: number) => vi.advanceTimersByTimeAsync(minutes * MINUTE_MS);
const setDeviceClock = (byMinutes: number) => vi.setSystemTime(Date.now() + byMinutes * MINUTE_MS);

/** Timers and the page's steady clock stand still. */
function sleep(minutes: number): void {
  sleptMs += minutes * MINUTE_MS;
  setDeviceClock(minutes);
}

async function cause(event: string): Promise<void> {
  window.dispatchEvent(new Event(event));
  // Gives the check that the event began, and an answer without latency, time to finish.
  await vi.advanceTimersByTimeAsync(100);
}

/** A page that was used a moment ago, and is left alone from now on. */
async function leavePage() {
  const store = createAppStore({ middleware: [persistedKeysMiddleware] });
  // The service's time is known before the watchdog writes the first interaction.
  await api.me.get();
  store.dispatch(startInactivityWatchdog());
  return store;
}

it('a page that was left alone keeps its clock going, and signs out after five minutes', async () => {
  const { getState } = await leavePage();
  await pass(4);
  expect(getState().times.currentTime).toBe('2026-05-04T12:04:00.000Z');
  expect(stored.get('lastInteractionTs')).toBe('2026-05-04T12:00:00Z');
  expect(api.hasAccessToken()).toBe(true);
  // Two minutes, because the limit has to be exceeded: at 12:05 the five minutes are only just
  // full, and the tick at 12:06 ends the session.
  await pass(2);
  expect(api.hasAccessToken()).toBe(false);
});

it('a parent who is busy in another tab stays signed in here, whatever this one stores', async () => {
  const { dispatch } = await leavePage();
  await pass(4);
  // The state still says 12:00, so from 12:06 on it is this stored time that counts. 12:08 is four
  // minutes after it, 12:10 is six.
  stored.set('lastInteractionTs', '2026-05-04T12:04:00Z');
  dispatch(setItem('track', 'beta'));
  await pass(4);
  expect(api.hasAccessToken()).toBe(true);
  await pass(2);
  expect(api.hasAccessToken()).toBe(false);
});

it.each(['wheel', 'scroll', 'focusin'])(
  'a parent who only reads, by %s, stays in',
  async (event) => {
    await leavePage();
    // The events come at about 12:04, 12:08 and 12:12. Without the first, the session would end at
    // 12:06.
    for (let minutes = 0; minutes < 12; minutes += 4) {
      await pass(4);
      await cause(event);
    }
    expect(api.hasAccessToken()).toBe(true);
  },
);

it('a parent who writes in a frame stays in, and one who has left it signs out', async () => {
  await leavePage();
  const userActivation = { isActive: true };
  vi.stubGlobal('navigator', { userActivation });
  vi.stubGlobal('document', { activeElement: { tagName: 'IFRAME' } });
  // No event reaches the window, so only the looks every 4 seconds notice the parent. As one
  // counts at most every 10 seconds, the interaction is renewed after 12, 24, 36 seconds and so
  // on.
  await pass(40);
  expect(api.hasAccessToken()).toBe(true);
  userActivation.isActive = false;
  await pass(6);
  expect(api.hasAccessToken()).toBe(false);
});

it('a parent who is busy on another device stays in for half an hour', async () => {
  const { dispatch } = await leavePage();
  const stayAway = async (minutes: number) => {
    for (let minute = 0; minute < minutes; minute += 1) {
      await pass(1);
      await dispatch(noteBusyElsewhere());
    }
  };
  await stayAway(20);
  await cause('pointermove');
  // Counted from the pointermove, the last renewal comes at 24 minutes, as 25 are no longer within
  // the limit for elsewhere. At 28 the session is four minutes old, at 30 it is over.
  await stayAway(28);
  expect(api.hasAccessToken()).toBe(true);
  await stayAway(2);
  expect(api.hasAccessToken()).toBe(false);
});

it('what a page does by itself keeps nobody signed in', async () => {
  const { dispatch } = await leavePage();
  for (let minutes = 0; minutes < 6; minutes += 1) {
    dispatch(setLocale('en'));
    await pass(1);
  }
  expect(api.hasAccessToken()).toBe(false);
});

it('the phone’s app keeps its session, however long it rests', async () => {
  // Has to stand before leavePage, since the limit is taken when the watchdog is started.
  vi.stubGlobal('appShell', { platformId: 'ios', plugins: {}, isReady: true });
  const { dispatch, getState } = await leavePage();
  dispatch(setItems({ accessToken: 'access', refreshToken: 'refresh' }));
  await pass(20);
  expect(isLoggingOut(getState())).toBe(false);
  expect(api.hasAccessToken()).toBe(true);
});

function keepSignOn(minutesAgo: number): void {
  const begunAt = new Date(NOON - minutesAgo * MINUTE_MS);
  stored.set('state', createSsoState({ pathname: '/' }, begunAt));
}

it.each<[string, boolean, () => void]>([
  ['ends where a browser has forgotten its storage', false, () => {}],
  ['ends where a sign-on was left unfinished', false, () => keepSignOn(10)],
  ['goes on while its parent is signing in', true, () => keepSignOn(1)],
  ['goes on where a parent was here', true, () => void stored.set('lastInteractionTs', NOW)],
  ['goes on where nothing is kept', true, () => void (localStorage.setItem = () => {})],
  ['goes on where nothing may be read', true, () => vi.stubGlobal('localStorage', undefined)],
])('the session of a cookie %s', async (_how, goesOn, prepare) => {
  installTestService(() => json({ access_token: 'access' }));
  // Shapes the storage before the store is made and loadPersistedKeys reads it.
  prepare();
  const { dispatch } = createAppStore({ middleware: [persistedKeysMiddleware] });
  dispatch(loadPersistedKeys());
  await dispatch(cookieTokenSession.resumeSession());
  // Wrapped in a function because the thunk throws during the dispatch itself, where expect has to
  // catch it.
  const start = () => dispatch(startInactivityWatchdog());
  if (goesOn) expect(start).not.toThrow();
  else expect(start).toThrow(SessionTimeoutError);
});

it('a time far ahead keeps no session', async () => {
  const { dispatch } = await leavePage();
  // Ten years ahead is as far from now as ten years ago, since isIdleTooLong takes the absolute
  // difference.
  dispatch(lastInteractionChanged('2036-05-04T12:00:00Z'));
  await pass(1);
  expect(api.hasAccessToken()).toBe(false);
});

describe('after a sleep', () => {
  // The first two may renew the interaction, the other three only check. Both ways ask
  // checkSession first, so the late hand renews nothing.
  it.each(['pointermove', 'keydown', 'focus', 'pageshow', 'visibilitychange'])(
    'the first %s ends the session',
    async (event) => {
      await leavePage();
      await cause('pointerdown');
      sleep(45);
      await cause(event);
      expect(api.hasAccessToken()).toBe(false);
    },
  );

  it('a page that waits for another device ends the session too', async () => {
    const { dispatch } = await leavePage();
    sleep(10);
    // Ten minutes are still within the 25 for elsewhere, so it is the check before the renewal
    // that ends the session.
    await dispatch(noteBusyElsewhere());
    await pass(0.1);
    expect(api.hasAccessToken()).toBe(false);
  });

  it('a service that can’t be asked keeps nobody in', async () => {
    await leavePage();
    sleep(45);
    // The failed question is swallowed, and the device's own 45 minutes decide.
    isOnline = false;
    await cause('pointermove');
    expect(api.hasAccessToken()).toBe(false);
  });

  it('a clock that is set back to the time before helps only until the next answer', async () => {
    await leavePage();
    sleep(45);
    setDeviceClock(-45);
    await cause('pointermove');
    latencyMs = 100;
    void api.me.get().catch(() => undefined);
    // Six seconds, enough for this answer and for the five further questions that a doubted time
    // may bring.
    await pass(0.1);
    expect(api.hasAccessToken()).toBe(false);
  });
});

it('a first answer with a wrong time signs nobody out once the next one tells', async () => {
  // The first answer says 12:06, and the interaction is stamped with it. Unless the correction
  // moves that stamp too, it lies six minutes from 12:00 and counts as idle.
  sleptMs = 6 * MINUTE_MS;
  await leavePage();
  sleptMs = 0;
  await api.me.get();
  await pass(0.1);
  expect(api.hasAccessToken()).toBe(true);
});

it('a clock that is set forward signs nobody out while a slow service has yet to answer', async () => {
  await leavePage();
  // Less than the 10 seconds that askForTheTime waits, so the first answer arrives before the ten
  // minutes of the set clock can count.
  latencyMs = 5_000;
  setDeviceClock(10);
  await cause('pointerdown');
  await pass(1);
  expect(api.hasAccessToken()).toBe(true);
});

it.each([10, -60])('a clock that is corrected by %i minutes changes nothing', async (minutes) => {
  await leavePage();
  setDeviceClock(minutes);
  await pass(4);
  await cause('pointerdown');
  // Eight minutes after the start, but four after the pointerdown; two more make six.
  await pass(4);
  expect(api.hasAccessToken()).toBe(true);
  await pass(2);
  expect(api.hasAccessToken()).toBe(false);
});
