import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { serviceNow } from '~/config/dates/serviceClock';
import { installReporter, type ReportContext } from '~/platform/report';
import { installTestStorage } from '~/platform/testStorage';
import { createApi } from './client';
import { APIError } from './errors';
import { BASE_URL, installTestService, json, type SentRequest } from './testService';

const reports: { error: unknown; context: ReportContext | undefined }[] = [];

function runOn(platformId: string): void {
  globalThis.appShell = { platformId, plugins: {}, isReady: true };
}

function signIn(accountId = 7) {
  const api = createApi(BASE_URL);
  api.setGlobals({
    tokens: { accessToken: 'access', refreshToken: 'refresh' },
    clientCredentials: { client_id: 'id', client_secret: 'secret' },
  });
  api.setAccountId(accountId);
  api.setAccountUid('own');
  return api;
}

function pathsOf(requests: readonly SentRequest[]): string[] {
  return requests.map(({ url }) => url.replace(`${BASE_URL}/`, ''));
}

async function failureOf(request: Promise<unknown>): Promise<APIError> {
  const failure = await request.then(
    () => undefined,
    (error: unknown) => error,
  );
  if (!APIError.is(failure)) throw new Error(`Not an API error: ${String(failure)}`);
  return failure;
}

beforeEach(() => {
  installTestStorage();
  runOn('android');
  reports.length = 0;
  installReporter({
    reportError: (error, context) => reports.push({ error, context }),
    addBreadcrumb: () => {},
  });
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  globalThis.appShell = undefined;
});

describe('addresses', () => {
  test('fill in the account, the values and the query', async () => {
    const requests = installTestService(() => json([]));
    const api = signIn();
    const profileUid = 'p';

    await api.profiles.get();
    await api.profiles.get({ profileId: 12 });
    await api.profileRules.get({ profileId: 1, fetchAppRules: true });
    await api.calendarRestrictions.get({ profileUid, calendarRestrictionUid: 'c', filter: 'f' });
    await api.calendarRestrictions.get({ profileUid, filter: 'f' });
    await api.notificationCenterItems.get({ unread: false, limit: 20, notificationTypeIn: [] });
    await api.youtubeSummaryLastVideos.get({ profileUid });
    await api.summaryDomainActivity.get({
      profileUid,
      minDate: '1',
      maxDate: '2',
      order: ['-minutes', 'id'],
    });
    await api.invitations.get({ accountUid: 'other' });
    await api.events.get({ profileUid }, { b: 1, a: 'x y!', filter: null, page_id: undefined });
    await api.devices.get({}, { more: true });

    expect(pathsOf(requests)).toEqual([
      'v1/accounts/7/profiles/',
      'v1/accounts/7/profiles/12',
      'v1/accounts/7/profiles/1/rules?app_rules=1',
      'v2/accounts/own/profiles/p/rules/calendar_restrictions/c',
      'v2/accounts/own/profiles/p/rules/calendar_restrictions?custom_filter=f',
      'v2/accounts/own/notification_center/items?limit=20&viewed_at__isnull=false',
      'v2/accounts/own/profiles/p/summary/videos/last-videos?provider=youtube&search_engine=youtube',
      'v2/accounts/own/profiles/p/summary/domains?min_date=1&max_date=2&_order=-minutes,id',
      'v2/accounts/own/access-invitations',
      'v2/accounts/own/profiles/p/events?a=x%20y%21&b=1&filter',
      'v2/accounts/own/devices?include_lastseen_info=true&include_delegated_devices=true&include_mdm_status=true&more=true',
    ]);
  });

  test('cannot be led elsewhere by a value', async () => {
    const requests = installTestService(() => json({}));
    const api = signIn();

    await api.searchAlertDetails.get({ profileUid: '../../me?', searchAlertKey: 'a/b#c' });
    await api.sitesClassification.get({ hostname: 'a.test&x=1' });
    await expect(api.profileOptions.get({ profileUid: '..' })).rejects.toThrow();

    expect(pathsOf(requests)).toEqual([
      'v2/accounts/own/profiles/..%2F..%2Fme%3F/threat_alerts/search_monitoring/a%2Fb%23c',
      'v1/sites/classification?hostname=a.test%26x%3D1',
    ]);
  });

  test('are refused without the id of what they are about', async () => {
    const requests = installTestService(() => json({}));
    const api = signIn();
    const profile = {
      name: 'Mila',
      gender: 'FEMALE',
      birth_date: null,
      picture_url: null,
    } as const;

    for (const profileId of [Number.NaN, undefined, null, '']) {
      await expect(api.profiles.put({ profileId }, profile)).rejects.toThrow('profileId');
      await expect(api.profiles.delete({ profileId })).rejects.toThrow('profileId');
    }
    await expect(api.place.delete({ placeUid: '' })).rejects.toThrow('placeUid');

    expect(requests).toEqual([]);
  });

  test('of an additional parent lead to the family, but for what is their own', async () => {
    const requests = installTestService(() => json([]));
    const api = signIn();
    api.addRequestTransformer({
      name: 'family',
      transformApplies: (name) => name === 'profiles' || name === 'options',
      transform: (params) => ({ ...params, accountId: 1 }),
    });

    await api.profiles.get({ accountId: 5 });
    await api.options.get();
    await api.guestAccountOptions.get();
    api.resetRequestTransformers();
    await api.options.get();

    expect(pathsOf(requests)).toEqual([
      'v1/accounts/1/profiles/',
      'v1/accounts/1/options',
      'v1/accounts/7/options',
      'v1/accounts/7/options',
    ]);
  });
});

test('bodies go out as JSON, and answers without JSON come back as nothing', async () => {
  const requests = installTestService(({ method }) =>
    method === 'DELETE' ? new Response(null, { status: 204 }) : new Response('<p>ok</p>'),
  );
  const api = signIn();

  await expect(api.invalidateToken.post()).resolves.toBeNull();
  await expect(
    api.sharedAccountOption.put({ optionKey: 'familyLocatorVisited' }, { value: 'true' }),
  ).resolves.toBeNull();
  await expect(api.place.delete({ placeUid: 'x' })).resolves.toBeNull();

  expect(requests.map(({ body }) => body)).toEqual(['{}', '{"value":"true"}', undefined]);
  expect(requests[1]?.url).toContain('/shared-options/family_locator_visited');
  expect(requests.map(({ headers }) => headers['content-type'])).toEqual([
    'application/json',
    'application/json',
    undefined,
  ]);
});

test('the page of a hotspot is no answer of the service, and tells no time', async () => {
  const headers = { 'Content-Type': 'text/html', Date: new Date(0).toUTCString() };
  installTestService(() => new Response('\n<!DOCTYPE html>Welcome', { headers }));
  const api = signIn();

  expect(APIError.isNetworkError(await failureOf(api.profiles.get()))).toBe(true);
  expect(APIError.isNetworkError(await failureOf(api.profiles.delete({ profileId: 1 })))).toBe(
    true,
  );
  expect(serviceNow()).toBeGreaterThan(Date.now() - 1_000);

  installTestService(() => new Response('', { headers: { 'Content-Type': 'text/html' } }));
  await expect(api.profiles.delete({ profileId: 1 })).resolves.toBeNull();
});

test('headers name the app, the phone, and the first request of a day', async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2024, 4, 1, 22) });
  const requests = installTestService(() => json([]));
  const api = signIn();

  await api.profiles.get();
  await api.profiles.get();
  vi.setSystemTime(new Date(2024, 4, 2, 1));
  runOn('browser');
  api.setParentDeviceId('');
  await api.profiles.get();
  await signIn().profiles.get();

  expect(requests.map(({ headers }) => headers['parent-device-action'])).toEqual([
    'update-last-seen',
    undefined,
    'update-last-seen',
    undefined,
  ]);
  expect(requests[0]?.headers).toMatchObject({
    authorization: 'Bearer access',
    'user-agent': expect.stringMatching(/^DaduvazUza .+ android$/),
    'parent-device-id': 'unknown',
    'brevanta-client': expect.stringMatching(/^ZodoradoZidodazUre\/.+ \(p:android\)$/),
  });
  expect(requests[2]?.headers).not.toHaveProperty('user-agent');
  expect(requests[2]?.headers).not.toHaveProperty('parent-device-id');
  expect(requests[2]?.headers['brevanta-client']).toMatch(/^ZureradiVAZEro\/.+ \(p:browser\)$/);
  expect(localStorage.getItem('lastUpdateLastSeen')).toMatch(/^2024-05-02T01:00:00[+-]\d\d:\d\d$/);
});

test('no reading stays in the browser, also one that is repeated with a renewed token', async () => {
  const requests = installTestService(({ method, headers }) => {
    if (method === 'POST') return json({ access_token: 'renewed' });
    return json([], headers['authorization'] === 'Bearer renewed' ? 200 : 401);
  });
  await signIn().profiles.get();
  const readings = requests.filter(({ method }) => method === 'GET');
  expect(readings.map(({ cache }) => cache)).toEqual(['no-store', 'no-store']);
});

describe('failures', () => {
  test.each([
    { status: 404, type: '4xx', reported: 1 },
    { status: 503, type: '5xx', reported: 1 },
    { status: 302, type: 'unknown', reported: 0 },
    { status: 401, type: 'unauthorized', reported: 0 },
  ])('$status is "$type"', async ({ status, type, reported }) => {
    installTestService(() => json({ error: 'why' }, status));
    const api = signIn();
    api.disableTokenRefresh();

    const error = await failureOf(api.profiles.get());

    expect(error).toMatchObject({ status, type, endpoint: 'profiles', method: 'GET' });
    expect(error.message).toContain(`BApi Error in request: GET profiles ${status}`);
    await expect(error.json()).resolves.toEqual({ error: 'why' });
    await expect(error.json()).resolves.toEqual({ error: 'why' });
    expect(reports).toHaveLength(reported);
    if (reported) expect(reports[0]?.context?.fingerprint).toEqual(['BApi', 'profiles', 'GET']);
  });

  test('without an answer are told apart, and not reported', async () => {
    vi.useFakeTimers();
    const api = signIn();

    installTestService(() => new Promise(() => {}));
    const timeout = failureOf(api.profiles.get());
    await vi.advanceTimersByTimeAsync(9_999);
    expect(vi.getTimerCount()).toBe(1);
    await vi.advanceTimersByTimeAsync(1);
    expect(APIError.isTimeout(await timeout)).toBe(true);

    // Older browsers keep no reason with what was aborted.
    const reason = vi.spyOn(AbortSignal.prototype, 'reason', 'get').mockReturnValue(undefined);
    const unexplained = failureOf(api.profiles.get());
    await vi.advanceTimersByTimeAsync(10_000);
    expect(APIError.isTimeout(await unexplained)).toBe(true);
    reason.mockRestore();

    installTestService(() => Promise.reject(new TypeError('Failed to fetch')));
    const offline = await failureOf(api.profiles.get());
    expect(APIError.isNetworkError(offline)).toBe(true);
    await expect(offline.json()).rejects.toThrow('no json due to fetch error');

    installTestService(() => Promise.reject(new DOMException('gone', 'AbortError')));
    expect(APIError.isAbort(await failureOf(api.profiles.get()))).toBe(true);

    const requests = installTestService(() => json([]));
    api.clearAuthTokens();
    const signedOut = await failureOf(api.profiles.get());
    expect(APIError.isMissingAuthTokens(signedOut)).toBe(true);
    expect(signedOut.message).toContain('No access/refresh tokens for request /profiles');

    expect(requests).toHaveLength(0);
    expect(reports).toHaveLength(0);
    expect(vi.getTimerCount()).toBe(0);
  });

  test('keep no later change of the same thing from being made, after them', async () => {
    const answers: ((answer: Response) => void)[] = [];
    const requests = installTestService(() => new Promise((resolve) => answers.push(resolve)));
    const api = signIn();
    const rename = (name: string) => api.account.put({}, { name });
    const changes = Promise.allSettled([rename('Ada'), rename('Eva')]);
    await vi.waitFor(() => expect(requests).toHaveLength(1));
    answers[0]?.(json({}, 500));
    await vi.waitFor(() => expect(requests).toHaveLength(2));
    answers[1]?.(json({}));
    expect((await changes).map(({ status }) => status)).toEqual(['rejected', 'fulfilled']);
    expect(requests.map(({ body }) => body)).toEqual(['{"name":"Ada"}', '{"name":"Eva"}']);
  });

  test('that the next parent would get the answer to are given up', async () => {
    let answer = (_answer: Response) => {};
    installTestService(() => new Promise((resolve) => (answer = resolve)));
    const api = signIn();
    const asked = failureOf(api.profiles.get());
    api.clearAuthTokens();
    answer(json([{ id: 1 }]));
    expect(APIError.isSessionEnded(await asked)).toBe(true);
  });

  test('an answer whose body never ends is given up', async () => {
    vi.useFakeTimers();
    const headers = { 'Content-Type': 'application/json' };
    installTestService(() => new Response(new ReadableStream(), { headers }));
    const stalled = failureOf(signIn().profiles.get());
    await vi.advanceTimersByTimeAsync(30_000);
    expect(APIError.isTimeout(await stalled)).toBe(true);
  });

  test('an answer that can’t be read is not quoted', async () => {
    const headers = { 'Content-Type': 'application/json' };
    installTestService(() => new Response('hushtext', { headers }));
    await expect(signIn().profiles.get()).rejects.toThrow(/^The answer to GET profiles is not/);
  });

  test('carry no secrets and no names into reports', async () => {
    installTestService(({ url }) =>
      json({ echo: { access_token: 'S3CRET' }, error_code: 'E1', url }, 400),
    );
    const api = signIn();

    await failureOf(
      api.account.put({}, { name: 'S3CRET', locale: 'fr', token_key: { key: 'S3CRET' } }),
    );
    await failureOf(api.password.put({}, { old_password: 'S3CRET', new_password: 'S3CRET' }));
    await failureOf(
      api.twoFactorAuthValidate.post({ channel: 'sms', purpose: 'x', code: 'S3CRET' }),
    );
    await failureOf(api.parentDevices.post({ push_token: 'S3CRET' }));
    await failureOf(
      api.option.post({ list: [{ registrationId: 'S3CRET' }] }, null, { optionKey: 'a' }),
    );
    await vi.waitFor(() => expect(reports).toHaveLength(5));

    const sent = JSON.stringify(reports.map(({ error, context }) => [error, context]));
    expect(sent).not.toContain('S3CRET');
    expect(reports[0]?.context?.extra).toMatchObject({
      requestBody: expect.stringContaining('fr'),
      responseBody: expect.stringContaining('E1'),
    });
    expect(reports[1]?.context?.extra?.['requestBody']).toBeUndefined();
  });
});

test('what was asked ahead answers once, and only the session that it was asked in', async () => {
  let isDown = true;
  const requests = installTestService(({ url }) =>
    url.includes('devices') && isDown ? json({}, 500) : json([]),
  );
  const answers = new Map();
  const scout = createApi(BASE_URL, answers);
  scout.setGlobals({
    tokens: { accessToken: 'access' },
    clientCredentials: { client_id: 'id', client_secret: 'secret' },
  });
  scout.setAccountId(7);
  await Promise.allSettled([scout.profiles.get(), scout.parentDevices.get(), scout.devices.get()]);
  isDown = false;
  requests.length = 0;

  const api = signIn();
  api.useAnswers(answers);
  await api.profiles.get();
  expect(requests).toEqual([]);
  await api.profiles.get();
  await api.devices.get();
  expect(pathsOf(requests)).toHaveLength(2);

  api.clearAuthTokens();
  await expect(api.parentDevices.get()).rejects.toThrow();
});

test('what was asked ahead is old after a while', async () => {
  vi.useFakeTimers();
  const requests = installTestService(() => json(['new']));
  const api = signIn();
  api.useAnswers(new Map([['v1/accounts/7/profiles/', Promise.resolve(['old'])]]));
  await vi.advanceTimersByTimeAsync(60_000);
  expect(await api.profiles.get()).toEqual(['new']);
  expect(requests).toHaveLength(1);
});
