import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { api } from '~/api/client';
import { installTestService, json } from '~/api/testService';
import { installTestStorage } from '~/platform/testStorage';
import { createAppStore } from '~/state/core/createAppStore';
import { initialDataLoadFinished } from '~/state/session/appSlice';
import { startInactivityWatchdog } from './inactivityThunks';
import { createLastInteractionMiddleware, watchReading } from './lastInteraction';

const MINUTE_MS = 60_000;
let stored: Map<string, string>;

beforeEach(() => {
  vi.useFakeTimers({ now: Date.UTC(2026, 4, 4, 12) });
  vi.stubGlobal('window', Object.assign(new EventTarget(), { top: null }));
  stored = installTestStorage();
  installTestService(() => json({}));
  api.setGlobals({
    tokens: { accessToken: 'access' },
    clientCredentials: { client_id: 'id', client_secret: 'secret' },
  });
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/** A page that was used a moment ago, and is left alone from now on. */
async function leavePage() {
  const store = createAppStore({ middleware: [createLastInteractionMiddleware()] });
  store.dispatch(initialDataLoadFinished());
  await vi.advanceTimersByTimeAsync(1000);
  store.dispatch(startInactivityWatchdog());
  return store;
}

it('a page that was left alone keeps its clock going, and signs out after five minutes', async () => {
  const { getState } = await leavePage();
  await vi.advanceTimersByTimeAsync(4 * MINUTE_MS);
  expect(getState().times.currentTime).toBe('2026-05-04T12:04:01.000Z');
  expect(api.hasAccessToken()).toBe(true);
  await vi.advanceTimersByTimeAsync(2 * MINUTE_MS);
  expect(api.hasAccessToken()).toBe(false);
});

it('a parent who is busy in another tab stays signed in here', async () => {
  await leavePage();
  stored.set('lastInteractionTs', '2026-05-04T12:06:00Z');
  await vi.advanceTimersByTimeAsync(10 * MINUTE_MS);
  expect(api.hasAccessToken()).toBe(true);
  await vi.advanceTimersByTimeAsync(2 * MINUTE_MS);
  expect(api.hasAccessToken()).toBe(false);
});

it('a parent who only scrolls and reads stays signed in', async () => {
  watchReading(await leavePage());
  for (let minutes = 0; minutes < 12; minutes += 4) {
    await vi.advanceTimersByTimeAsync(4 * MINUTE_MS);
    window.dispatchEvent(new Event('wheel'));
  }
  expect(api.hasAccessToken()).toBe(true);
});
