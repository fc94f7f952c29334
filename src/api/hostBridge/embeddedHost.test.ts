/*
 * Runs the app's end of the bridge against an accepting service over a pair of memory transports.
 * Fake timers let the ten-second wait for tokens pass at once.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { embeddedHost } from './embeddedHost';
import { createEmbeddedHost } from './embeddedHostBridge';
import { BridgeService } from './engine';
import { MemoryTransport } from './transports';

const TOKENS = { accessToken: 'a', refreshToken: 'r' };

async function embed() {
  const [pageEnd, hostEnd] = MemoryTransport.pair();
  const host = new BridgeService('host', { transport: hostEnd, connection: 'accept' });
  const onReady = vi.fn();
  host.listen('DaduvazUzaReady', onReady);
  host.start();
  const app = createEmbeddedHost(pageEnd);
  app.start();
  // A second start must change nothing, because the bridge acts on it just when idle or failed.
  app.start();
  await vi.advanceTimersByTimeAsync(0);
  return { app, host, onReady };
}

beforeEach(() => {
  vi.useFakeTimers();
});

afterEach(() => {
  vi.useRealTimers();
});

test('the tokens are handed out once, whether they come before or after the wait', async () => {
  const early = await embed();
  await early.host.request('SetAuthTokens', TOKENS);
  await expect(early.app.receiveAuthTokens()).resolves.toEqual(TOKENS);
  // This succeeds for the host, but the handover ignores tokens once it has some.
  await early.host.request('SetAuthTokens', { ...TOKENS, accessToken: 'other' });
  await expect(early.app.receiveAuthTokens()).rejects.toMatchObject({ reason: 'consumed' });

  const late = await embed();
  // Both calls come before the handover ends, so they share one promise; a call after it would be
  // refused.
  const waits = Promise.all([late.app.receiveAuthTokens(), late.app.receiveAuthTokens()]);
  // The missing refreshToken is refused before any state changes, so the wait stays open for the
  // next payload.
  await expect(late.host.request('SetAuthTokens', { accessToken: 'a' })).rejects.toThrow();
  await late.host.request('SetAuthTokens', TOKENS);
  await expect(waits).resolves.toEqual([TOKENS, TOKENS]);
  expect(vi.getTimerCount()).toBe(0);
});

test('a host that takes too long is told so', async () => {
  const { app, host } = await embed();
  const wait = expect(app.receiveAuthTokens()).rejects.toMatchObject({ reason: 'timeout' });

  await vi.advanceTimersByTimeAsync(10_000);
  await wait;

  await expect(host.request('SetAuthTokens', TOKENS)).rejects.toMatchObject({
    code: 'handler_error',
    message: 'Embedded host sent no tokens within 10 seconds',
  });
  // The rejected wait is kept, so asking again fails at once without a new timer.
  await expect(app.receiveAuthTokens()).rejects.toMatchObject({ reason: 'timeout' });
});

test('the host hears once that the app is ready', async () => {
  const { app, onReady } = await embed();

  app.daduvazUzaIsReady();
  app.daduvazUzaIsReady();
  await vi.advanceTimersByTimeAsync(0);

  expect(onReady).toHaveBeenCalledTimes(1);
});

test('a build without a host has no tokens to wait for', async () => {
  await expect(embeddedHost.receiveAuthTokens()).rejects.toMatchObject({ reason: 'unimplemented' });
});
