import { beforeEach, expect, it, vi } from 'vitest';
import type { AccountKind } from '~sandbox/service/family/households';
import { createSandboxStore } from '~sandbox/service/testing';
import { api } from '~/api/client';
import { APIError } from '~/api/errors';
import { installTestService, json } from '~/api/testService';
import { installTestStorage } from '~/platform/testStorage';
import type { AccountRecord } from '~/state/account/accountRecord';
import { getAccount } from '~/state/account/accountSelectors';
import { keepAccount } from '~/state/account/apiAccount';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { loadInitialData } from '~/state/session/boot/loadInitialDataThunks';
import { clearSessionState } from '~/state/session/logoutThunks';
import { markSignedOut } from '~/state/session/storage/signOutMark';
import { refreshCookieSession } from './cookieSessionThunks';
import { startSessionEarly, whenFamilyIsAskedFor } from './earlySession';

beforeEach(() => {
  installTestStorage();
  vi.stubGlobal('appShell', { platformId: 'browser', plugins: {}, isReady: true });
  vi.stubGlobal('document', { cookie: '', documentElement: {} });
});

/** A page of a parent whom the cookie keeps signed in, before anything is asked. */
async function openPage({ account = 'family' as AccountKind, search = '', hash = '#/' } = {}) {
  vi.stubGlobal('window', { location: { search, hash } });
  const { store, service } = await createSandboxStore({ account, now: '2026-05-06T12:00:00Z' });
  api.clearAuthTokens();
  let isHeld = false;
  const requests = installTestService(async ({ method, url, body }) => {
    if (url.includes('access-cookie-token')) return json({ access_token: 'access' });
    await vi.waitUntil(() => !isHeld, { interval: 1 });
    return service.send(method, url.replace(`${api.getBaseUrl()}/`, ''), body);
  });
  return { ...store, requests, hold: (hold: boolean) => void (isHeld = hold) };
}

it.each<AccountKind>(['family', 'additional-parent'])(
  'what the first screen of a parent needs is asked for once (%s)',
  async (account) => {
    const { dispatch, getState, requests } = await openPage({ account });
    startSessionEarly();
    await vi.waitFor(() => expect(requests).toHaveLength(9));
    await dispatch(refreshCookieSession());
    await dispatch(loadInitialData());
    const asked = requests.map(({ method, url }) => `${method} ${url}`);
    expect(asked).toEqual([...new Set(asked)]);
    expect(asked.filter((request) => request.endsWith('/profiles/'))).toHaveLength(1);
    expect(getProfiles(getState()).length).toBeGreaterThan(1);
  },
);

it.each([
  ['their own', (account: AccountRecord) => account],
  ['somebody else’s', (account: AccountRecord) => ({ ...account, id: 99, uid: 'other' })],
])('a parent who was here before gets their own family (kept: %s)', async (_, keep) => {
  const first = await openPage();
  await first.dispatch(refreshCookieSession());
  await first.dispatch(loadInitialData());
  const children = getProfiles(first.getState());

  const { dispatch, getState, requests } = await openPage();
  keepAccount(keep(getAccount(first.getState())));
  startSessionEarly();
  await dispatch(refreshCookieSession());
  await dispatch(loadInitialData());
  expect(getProfiles(getState())).toEqual(children);
  expect(requests.filter(({ url }) => url.includes('/accounts/me'))).toHaveLength(1);
});

it('a page that signs in or out by its address asks for nobody’s family', async () => {
  for (const address of [
    { hash: '#/logout' },
    { search: '?code=1' },
    { search: '?access_token=1' },
  ]) {
    const { requests } = await openPage(address);
    startSessionEarly();
    expect(requests).toEqual([]);
  }
  const { requests } = await openPage();
  markSignedOut();
  startSessionEarly();
  expect(requests).toEqual([]);
});

it('a start after too long a rest asks for nobody’s family', async () => {
  const { requests } = await openPage();
  localStorage.setItem('lastInteractionTs', '2026-05-06T11:00:00Z');
  startSessionEarly();
  await whenFamilyIsAskedFor();
  expect(requests.map(({ method }) => method)).toEqual(['POST']);
});

it('a parent who signs out in another tab meanwhile stays signed out', async () => {
  const { dispatch } = await openPage();
  startSessionEarly();
  const resuming = dispatch(refreshCookieSession());
  markSignedOut();
  await resuming;
  expect(api.hasAccessToken()).toBe(false);
});

it('what is on its way when the parent signs out ends with the session', async () => {
  const { dispatch, hold } = await openPage();
  hold(true);
  startSessionEarly();
  await dispatch(refreshCookieSession());
  const loading = dispatch(loadInitialData()).catch((error: unknown) => error);
  dispatch(clearSessionState());
  hold(false);
  const error = await loading;
  expect(APIError.isSessionEnded(error), String(error)).toBe(true);
});
