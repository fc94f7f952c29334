/*
 * Drives openInAppSso through a stubbed in-app browser and checks how each kind of address ends
 * the sign-on. The stub records the listeners, so a test can fire loadstart and loadstop itself,
 * and its close fires exit. Fake timers move both the load timeout and the clock that decides
 * whether a state has expired, and they are put back with the globals after each test.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { SSO_MODE } from '~/config/codes/signOn';
import type { InAppBrowserEvents } from '~/platform/plugins';
import { createAppStore } from '~/state/core/createAppStore';
import { persistSsoState } from './hostedSignOnThunks';
import { openInAppSso } from './inAppSignOnThunks';
import { createSsoState } from './ssoState';

type Listeners = Partial<Record<keyof InAppBrowserEvents, (event: { url: string }) => void>>;

const own = createSsoState({ pathname: '/profiles/5' });
/**
 * Same location as own, yet a different random name inside, so these cases show that the name
 * alone decides whose answer it is.
 */
const foreign = createSsoState({ pathname: '/profiles/5' });
const PAGE = 'http://localhost/sign-on/login';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/** Opens the hosted pages, rests on the first, goes to an address, and gives how the sign-on ended. */
async function visit(url: string, { minutes = 0, isLoaded = true } = {}): Promise<unknown> {
  const listeners: Listeners = {};
  const browser = {
    show: () => {},
    close: () => listeners.exit?.({ url }),
    on: (name: keyof Listeners, listener: never) => void (listeners[name] = listener),
  };
  const plugins = { InAppBrowser: { open: () => browser } };
  vi.stubGlobal('appShell', { platformId: 'android', plugins, isReady: true });

  const { dispatch } = createAppStore();
  dispatch(persistSsoState(own));
  const outcome = dispatch(openInAppSso(SSO_MODE.login, own)).catch(
    (error: Error) => error.message,
  );
  listeners.loadstart?.({ url: PAGE });
  if (isLoaded) listeners.loadstop?.({ url: PAGE });
  await vi.advanceTimersByTimeAsync(minutes * 60_000);
  listeners.loadstart?.({ url });
  // Settles on the next timer turn, so 'open' wins the race only if the address left the sign-on
  // pending; a settled outcome comes first in the array.
  const isOpen = new Promise((resolve) => setTimeout(resolve, 0, 'open'));
  await vi.advanceTimersByTimeAsync(0);
  return Promise.race([outcome, isOpen]);
}

const HOME = { pathname: '/' };
const ANSWER = { code: 'a+b', isNewAccount: false, location: { pathname: '/profiles/5' } };
/**
 * Twenty minutes outlast the six that a state lives, so the app's own code is still taken but the
 * location falls back to '/'.
 */
const LATE = { minutes: 20 };

it.each<[string, string, unknown, Parameters<typeof visit>[1]?]>([
  ['an answer', `app://done?code=a%2Bb&state=${own}#end`, ANSWER],
  ['an answer behind "#"', `app://done#state=${own}&authorization_code=a%2Bb`, ANSWER],
  ['a late answer', `app://done?code=a%2Bb&state=${own}`, { ...ANSWER, location: HOME }, LATE],
  ['an answer to somebody else', `app://done?code=a&state=${foreign}`, 'Invalid State'],
  ['a late one to somebody else', `app://done?code=a&state=${foreign}`, 'Invalid State', LATE],
  ['a page of the service', 'http://localhost/sign-on/help', 'open'],
  ['a page that never loads', PAGE, undefined, { minutes: 6, isLoaded: false }],
  ['a page that only names the service', 'https://a.test/?http://localhost/', 'Invalid Code'],
  ['the way back', 'http://localhost/sign-on/mobile/close', undefined],
])('takes %s for what it is', async (_name, url, outcome, stay) => {
  expect(await visit(url, stay)).toEqual(outcome);
});
