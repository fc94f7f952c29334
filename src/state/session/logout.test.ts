import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createSandboxStore } from '~sandbox/service/testing';
import { api } from '~/api/client';
import { AUTHORIZATION_APPLICATION } from '~/config/codes/signOn';
import { installReporter } from '~/platform/report';
import { installTestStorage } from '~/platform/testStorage';
import { fetchProfileRules } from '~/state/rules/loadRulesThunks';
import { updateProfileRules } from '~/state/rules/saveRulesThunks';
import { setWebException } from '~/state/rules/web/webRuleChanges';
import { loadInitialData } from './boot/loadInitialDataThunks';
import { leaveSession, logout } from './logoutThunks';
import { configureApiSession } from './signOn/apiSessionThunks';
import { setItems } from './storage/persistedKeysSlice';
import { isSignedOut, isSignOutPending } from './storage/signOutMark';

const JONAS = 302;

beforeEach(() => {
  installTestStorage();
  installReporter({ reportError: vi.fn(), addBreadcrumb: vi.fn() });
  vi.stubGlobal('document', Object.assign(new EventTarget(), { cookie: '', documentElement: {} }));
  vi.stubGlobal('window', Object.assign(new EventTarget(), { location: { search: '' } }));
});
afterEach(() => void vi.useRealTimers());

async function openApp(platformId: 'browser' | 'android') {
  vi.stubGlobal('appShell', { platformId, plugins: {}, isReady: true });
  const { store, service, requests } = await createSandboxStore();
  const signIn = () =>
    store.dispatch(
      configureApiSession({
        authorizationApplication: AUTHORIZATION_APPLICATION.web,
        accessToken: 'access',
      }),
    );
  signIn();
  await store.dispatch(loadInitialData());
  await store.dispatch(fetchProfileRules(JONAS, []));
  return {
    ...store,
    service,
    signIn,
    blockWebsite: () =>
      store.dispatch(updateProfileRules(JONAS, setWebException('a.example', 'WEBFILTER_BLOCK'))),
    getChanges: () =>
      requests
        .filter(({ method }) => method !== 'GET')
        .map(({ method, url }) => `${method} ${url}`),
  };
}

it.each([
  { late: 'answer', held: 'invalidate-cookie-token', status: 204 },
  { late: 'refusal', held: 'invalidate-cookie-token', status: 401 },
  { late: 'renewal', held: 'access-cookie-token', status: 401 },
])('a late $late to a sign-out leaves the next sign-in alone', async ({ held, status }) => {
  const { dispatch, service, signIn, getChanges } = await openApp('browser');
  let isHeld = false;
  let goOn = () => {};
  const signedIn = new Promise<void>((resolve) => (goOn = resolve));
  service.send = async (_method, url) => {
    isHeld ||= url.includes(held);
    if (isHeld) await signedIn;
    if (url.includes('access-cookie-token')) return Response.json({ access_token: 'next' });
    return new Response(null, { status });
  };
  const leaving = dispatch(logout());
  await vi.waitUntil(() => isHeld && !api.hasAccessToken());
  signIn();
  goOn();
  await leaving;
  expect(api.hasAccessToken()).toBe(true);
  expect(isSignedOut()).toBe(false);
  expect(getChanges().filter((change) => change.includes('invalidate'))).toHaveLength(1);
});

it.each([
  { how: 'at once', ends: [204] },
  { how: 'after a failure', ends: [500, 204] },
])('a cookie that one sign-out renews while another is confirmed ends $how', async ({ ends }) => {
  const { dispatch, service } = await openApp('browser');
  vi.useFakeTimers();
  const statuses = [204, 401, ...ends];
  let isRenewing = false;
  service.send = async (_method, url) => {
    if (url.includes('access-cookie-token')) {
      isRenewing = true;
      await vi.waitUntil(() => !isSignOutPending());
      return Response.json({ access_token: 'renewed' });
    }
    const status = statuses.shift();
    if (status === 204) await vi.waitUntil(() => isRenewing);
    return new Response(null, { status });
  };
  await Promise.all([dispatch(logout()), dispatch(leaveSession('LogoutPage'))]);
  await vi.advanceTimersByTimeAsync(5_000);
  expect(statuses).toEqual([]);
  expect(isSignOutPending()).toBe(false);
});

it('what was changed a moment before is saved first', async () => {
  const { dispatch, blockWebsite, getChanges } = await openApp('browser');
  const saving = blockWebsite();
  await dispatch(logout());
  expect(await saving).toBe(true);
  expect(getChanges().slice(-2)).toEqual([
    expect.stringMatching(/^PUT .*\/rules/),
    expect.stringContaining('invalidate-cookie-token'),
  ]);
});

it('a phone leaves the account and gives up its token, also when the first fails', async () => {
  const { dispatch, service, getChanges } = await openApp('android');
  dispatch(setItems({ accessToken: 'access', refreshToken: 'refresh', parentDeviceId: '7' }));
  await service.post('sandbox/faults', { path: '*/parent-devices/*', status: 500 });
  await dispatch(logout());
  expect(getChanges().slice(-2)).toEqual([
    expect.stringMatching(/^DELETE .*parent-devices\/7/),
    expect.stringContaining('invalidate_token'),
  ]);
  expect(api.hasAccessToken()).toBe(false);
});

it('a change that gets no answer keeps the family in sight for a few seconds only', async () => {
  const { dispatch, service, blockWebsite } = await openApp('browser');
  vi.useFakeTimers();
  service.send = () => new Promise(() => {});
  void blockWebsite();
  void dispatch(logout());
  await vi.advanceTimersByTimeAsync(5_000);
  expect(api.hasAccessToken()).toBe(false);
});
