import { beforeEach, expect, it, vi } from 'vitest';
import { createSandboxStore } from '~sandbox/service/testing';
import { api } from '~/api/client';
import { AUTHORIZATION_APPLICATION } from '~/config/codes/signOn';
import { installReporter } from '~/platform/report';
import { installTestStorage } from '~/platform/testStorage';
import { loadInitialData } from './boot/loadInitialDataThunks';
import { logout } from './logoutThunks';
import { configureApiSession } from './signOn/apiSessionThunks';
import { isSignedOut } from './storage/signOutMark';

beforeEach(() => {
  installTestStorage();
  installReporter({ reportError: vi.fn(), addBreadcrumb: vi.fn() });
  vi.stubGlobal('document', Object.assign(new EventTarget(), { cookie: '', documentElement: {} }));
  vi.stubGlobal('window', Object.assign(new EventTarget(), { location: { search: '' } }));
});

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
  requests.length = 0;
  return { ...store, service, requests, signIn };
}

it('a late answer to a sign-out says nothing about the next sign-in', async () => {
  const { dispatch, service, signIn } = await openApp('browser');
  let answer: (() => void) | undefined;
  service.send = () =>
    new Promise((resolve) => (answer = () => resolve(new Response(null, { status: 204 }))));
  const leaving = dispatch(logout());
  await vi.waitUntil(() => answer && !api.hasAccessToken());
  signIn();
  answer?.();
  await leaving;
  expect(api.hasAccessToken()).toBe(true);
  expect(isSignedOut()).toBe(false);
});
