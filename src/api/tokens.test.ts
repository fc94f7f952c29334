import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createApi } from './client';
import { APIError } from './errors';
import { BASE_URL, installTestService, json, type SentRequest } from './testService';

const CREDENTIALS = { client_id: 'id', client_secret: 'secret' };
const saveTokens = vi.fn();
const onDenied = vi.fn();

/** Refuses the first access token; the token endpoint answers what the test says. */
function installExpiredSession(answerToken: () => Response | Promise<Response>): SentRequest[] {
  return installTestService(({ url, headers }) => {
    if (url.includes('oauth2')) return answerToken();
    return headers['authorization'] === 'Bearer new' ? json([]) : json({}, 401);
  });
}

function signIn() {
  const api = createApi(BASE_URL);
  api.setAccountId(1);
  const start = (accessToken: string): void =>
    api.setGlobals({
      tokens: { accessToken, refreshToken: 'refresh' },
      clientCredentials: CREDENTIALS,
      saveTokensCallback: saveTokens,
      sessionRefreshDeniedCallback: onDenied,
    });
  start('old');
  return { api, start };
}

function tokenRequests(requests: readonly SentRequest[]): SentRequest[] {
  return requests.filter(({ url }) => url.includes('oauth2'));
}

function runOn(platformId: string): void {
  globalThis.appShell = { platformId, plugins: {}, isReady: true };
}

beforeEach(() => {
  runOn('ios');
  saveTokens.mockReset();
  onDenied.mockReset();
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  globalThis.appShell = undefined;
});

test('requests that are refused together share one renewal, and are repeated once', async () => {
  const requests = installExpiredSession(() =>
    json({ access_token: 'new', refresh_token: 'next' }),
  );
  const { api } = signIn();

  await Promise.all([api.me.get(), api.profiles.get(), api.options.post({ a: 'true' })]);

  const renewals = tokenRequests(requests);
  expect(renewals.map(({ url, body }) => [url, body])).toEqual([
    [
      `${BASE_URL}/v1/oauth2/access_token`,
      'client_id=id&client_secret=secret&grant_type=refresh_token&refresh_token=refresh',
    ],
  ]);
  expect(requests).toHaveLength(7);
  expect(requests.filter(({ body }) => body === '{"a":"true"}')).toHaveLength(2);
  expect(saveTokens.mock.calls).toEqual(Array.from({ length: 3 }, () => ['new', 'next']));
});

test('where a cookie holds the refresh token, the page never does', async () => {
  runOn('browser');
  const requests = installExpiredSession(() =>
    json({ access_token: 'new', refresh_token: 'leaked' }),
  );
  const { api } = signIn();

  await api.profiles.get();

  expect(tokenRequests(requests)).toMatchObject([
    {
      url: `${BASE_URL}/v2/oauth2/access-cookie-token/`,
      body: 'client_id=id&client_secret=secret&grant_type=refresh_token',
      credentials: 'include',
    },
  ]);
  expect(saveTokens).toHaveBeenCalledWith('new', '');
});

test('a refused renewal ends the session once; a failed one can be tried again', async () => {
  vi.useFakeTimers();
  let status = 400;
  const requests = installExpiredSession(() => json({ error: 'invalid_grant' }, status));
  const { api, start } = signIn();

  await expect(api.profiles.get()).rejects.toMatchObject({ status: 400 });
  expect(onDenied).not.toHaveBeenCalled();

  status = 401;
  await vi.advanceTimersByTimeAsync(5_000);
  const failures = await Promise.allSettled([api.me.get(), api.profiles.get()]);
  for (const failure of failures) {
    expect(
      failure.status === 'rejected' && APIError.isUnauthorizedAuthorization(failure.reason),
    ).toBe(true);
  }
  await expect(api.profiles.get()).rejects.toMatchObject({ endpoint: 'profiles', status: 401 });
  expect(tokenRequests(requests)).toHaveLength(2);
  expect(onDenied).toHaveBeenCalledTimes(1);

  start('old');
  await expect(api.profiles.get()).rejects.toMatchObject({ endpoint: 'access_token' });
  expect(tokenRequests(requests)).toHaveLength(3);
});

test('a request that is refused with the new token too is not sent again', async () => {
  const requests = installExpiredSession(() => json({ access_token: 'useless' }));
  const { api } = signIn();

  await expect(api.profiles.get()).rejects.toMatchObject({ status: 401 });

  expect(requests).toHaveLength(3);
});

test.each([
  { event: 'signing out', hasToken: false },
  { event: 'signing in as another parent', hasToken: true },
])('a renewal that is answered after $event changes nothing', async ({ hasToken }) => {
  let answer: (response: Response) => void = () => {};
  const requests = installExpiredSession(() => new Promise((resolve) => (answer = resolve)));
  const { api, start } = signIn();
  const request = api.profiles.get();
  await vi.waitFor(() => expect(tokenRequests(requests)).toHaveLength(1));

  api.disableTokenRefresh();
  api.clearAuthTokens();
  if (hasToken) start('other');
  answer(json({ access_token: 'new', refresh_token: 'next' }));

  await expect(request).rejects.toMatchObject({ status: 401, endpoint: 'profiles' });
  expect(api.hasAccessToken()).toBe(hasToken);
  expect(saveTokens).not.toHaveBeenCalled();
  expect(onDenied).not.toHaveBeenCalled();
});

test('ending the cookie session renews an old token first, also when renewing is off', async () => {
  runOn('browser');
  const requests = installTestService(({ url, headers }) => {
    if (url.endsWith('access-cookie-token/')) return json({ access_token: 'new' });
    const isGood = headers['authorization'] === 'Bearer new';
    return isGood ? new Response(null, { status: 204 }) : json({}, 401);
  });
  const { api } = signIn();
  api.disableTokenRefresh();

  await api.invalidateCookieToken.post();

  expect(requests.map(({ url }) => url.split('/').at(-2))).toEqual([
    'invalidate-cookie-token',
    'access-cookie-token',
    'invalidate-cookie-token',
  ]);
  expect(saveTokens).not.toHaveBeenCalled();

  installTestService(() => json({}));
  await expect(api.invalidateCookieToken.post()).rejects.toMatchObject({ status: 200 });
});

test.each([
  ['for some seconds', {}, 5],
  ['as long as the service asks', { 'Retry-After': '40' }, 40],
])('a renewal that failed is not asked for again %s', async (_how, headers, seconds) => {
  vi.useFakeTimers();
  let isDown = true;
  const requests = installExpiredSession(() =>
    isDown ? new Response('{}', { status: 503, headers }) : json({ access_token: 'new' }),
  );
  const { api } = signIn();
  await expect(api.me.get()).rejects.toMatchObject({ status: 503 });
  isDown = false;
  await vi.advanceTimersByTimeAsync(seconds * 1000 - 1);
  await expect(api.profiles.get()).rejects.toMatchObject({ status: 503 });
  expect(tokenRequests(requests)).toHaveLength(1);
  await vi.advanceTimersByTimeAsync(1);
  await expect(api.profiles.get()).resolves.toEqual([]);
});
