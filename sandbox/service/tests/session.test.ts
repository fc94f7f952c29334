/*
 * Checks how a session starts, resumes and ends on the web, on a phone and inside another app,
 * with the app's store talking to the sandbox service. A test browser keeps its cookies and
 * storage between loads, while each load brings fresh modules, so loading again stands for a
 * reload or for coming back from the hosted sign-in. On the web the order is fixed: boot signed
 * out, wait until the page has left for the sign-in, sign in there, load the address that it
 * answers with and boot again. Between loads the tests change stored times, cookies and the faults
 * of the service.
 */
import { afterEach, beforeAll, describe, expect, it, vi } from 'vitest';
import { DEMO_PARENT } from '../family/makeAccount';
import { closePage, createTestBrowser } from './testBrowser';

// The first load reads the app's files; the later ones are quick.
beforeAll(async () => {
  await import('./testPageStore');
}, 60_000);

// The mocked host and the changed environment would otherwise last into the next test, whose load
// would then start the app as if it were embedded.
afterEach(() => {
  vi.doUnmock('~/api/hostBridge/embeddedHost');
  vi.unstubAllEnvs();
  closePage();
});

describe('on the web', () => {
  // Gives the time in the form in which `lastInteractionTs` is stored. The tests keep to both
  // sides of the limit: 4 minutes still count as a moment ago, 6 as too long.
  const minutesAgo = (minutes: number) => new Date(Date.now() - minutes * 60_000).toISOString();
  // Breaks only the request by which the web app turns its cookie into a token; the rest of the
  // service goes on working.
  const failToResume = (browser: ReturnType<typeof createTestBrowser>, status: number) =>
    browser.fail({ path: '/v2/oauth2/access-cookie-token/', status });

  /** Opens a route signed out, signs in, and comes back to the app. */
  async function signIn(route = '/') {
    const browser = createTestBrowser();
    // The boot is not awaited, because what counts is that the page leaves for the sign-in.
    // Signing in before that would post to the app's own address instead of the hosted page.
    void (await browser.load('/', route)).boot();
    await vi.waitFor(() => expect(browser.getAddressLeftFor()).toContain('/sign-on/login'));
    const page = await browser.load(await browser.signInOnHostedPage());
    await page.boot();
    return { browser, page };
  }

  it('a parent signs in, lands where they were going, and stays signed in', async () => {
    const { browser, page } = await signIn('/devices?tab=all');
    // The load after the sign-in starts at the route `/`, so the path and its query must have been
    // carried across the sign-in.
    expect(page.getPath()).toBe('/devices?tab=all');
    expect(page.getParentName()).toBe('Katharina');
    // The code must be gone from the address, or a reload would present it again.
    expect(window.location.search).toBe('');
    // Neither a token nor the code may be left in storage, where it would outlive the page.
    expect(JSON.stringify([...browser.storage])).not.toMatch(/access-|code-/);

    // Nobody signs in for this load; cookies and storage alone must bring the session back.
    const next = await browser.load('/', '/places');
    await next.boot();
    expect(next.getPath()).toBe('/places');
    expect(next.getState().app).toMatchObject({ isDataFetched: true, isLoadingInitialData: false });
  });

  it.each(['/?code=stolen&state=eyJhIjoxfQ&isNewAccount=true', '/?code=stolen'])(
    "a link with somebody else's code changes nothing for who is signed in: %s",
    async (link) => {
      const { browser } = await signIn();
      const page = await browser.load(link);
      await page.boot();
      const calls = await browser.calls();
      // The code must not even be tried: no recorded call holds it. The second word shows that
      // `isNewAccount` in a foreign link isn't believed either.
      expect(JSON.stringify(calls)).not.toMatch(/stolen|"registration"/);
      expect(page.getParentName()).toBe('Katharina');
    },
  );

  it('a code that signs nobody in ends a session that has rested too long', async () => {
    const { browser } = await signIn();
    browser.storage.set('lastInteractionTs', minutesAgo(6));
    // This boot is awaited, so that the foreign code has been dealt with before the plain load
    // that follows.
    await (await browser.load('/?code=stolen')).boot();
    void (await browser.load()).boot();
    await vi.waitFor(() => expect(browser.getAddressLeftFor()).toContain('/sign-on/login'));
    // Counts over both loads: the session is ended at the service once, not once for each load.
    const ends = (await browser.calls()).filter(({ path }) => path.includes('/invalidate-cookie'));
    expect(ends.map(({ status }) => status)).toEqual([204]);
  });

  it('an answer of the hosted pages signs in once', async () => {
    const browser = createTestBrowser();
    void (await browser.load()).boot();
    await vi.waitFor(() => expect(browser.getAddressLeftFor()).toContain('/sign-on/login'));
    const answer = await browser.signInOnHostedPage();
    // Loads the same address twice, as a reload or the way back would. The code is exchanged the
    // first time only, and the second boot must still succeed.
    for (const address of [answer, answer]) await (await browser.load(address)).boot();
    const grants = (await browser.calls()).filter(({ body }) =>
      String(body).includes('grant_type=authorization_code'),
    );
    expect(grants.map(({ status }) => status)).toEqual([200]);
  });

  it('who was away for too long signs in again', async () => {
    const { browser } = await signIn();
    browser.storage.set('lastInteractionTs', minutesAgo(6));
    const page = await browser.load('/', '/devices');
    void page.boot();
    await vi.waitFor(() => expect(browser.getAddressLeftFor()).toContain('/sign-on/login'));
    // The cookie is empty rather than missing, because the test browser notes only name and value
    // and so keeps a cookie that the service clears.
    expect(browser.cookies.get('refresh-token')).toBe('');
    expect(page.getParentName()).toBe('');
  });

  it.each([
    { who: 'has never signed in here', kept: {} },
    { who: 'was signed in a while ago', kept: { lastInteractionTs: minutesAgo(6) } },
  ])('who $who can sign in, whatever the service says to a missing cookie', async ({ kept }) => {
    const browser = createTestBrowser();
    for (const [key, value] of Object.entries(kept)) browser.storage.set(key, value);
    // With no recent visit on record, a 500 to this request is taken as the lack of a session and
    // leads to the sign-in. The tests below show when it is not.
    await failToResume(browser, 500);
    // Whoever leaves the sign-in and comes back meets it again.
    for (let visits = 0; visits < 2; visits += 1) {
      void (await browser.load()).boot();
      await vi.waitFor(() => expect(browser.getAddressLeftFor()).toContain('/sign-on/login'));
    }
  });

  it('who was here a moment ago stays signed in while the service fails', async () => {
    const { browser } = await signIn();
    await failToResume(browser, 500);
    // Four minutes are recent enough for the session to count as alive, so the same 500 is now a
    // failure: the boot rejects and nobody has to sign in again.
    browser.storage.set('lastInteractionTs', minutesAgo(4));
    const page = await browser.load();
    await expect(page.boot()).rejects.toMatchObject({ status: 500 });
    await browser.recover();
    // Boots the same page again without a load, so a failed boot must not block the next one.
    await page.boot();
    expect(page.getParentName()).toBe('Katharina');
  });

  it('a new visitor is not sent to the sign-in of a service that is down', async () => {
    const browser = createTestBrowser();
    // Unlike a 500, a 503 says that the service is down, so it is never read as a missing cookie,
    // even for a new visitor.
    await failToResume(browser, 503);
    await expect((await browser.load()).boot()).rejects.toMatchObject({ status: 503 });
  });

  it('nobody is sent to the sign-in by a 500 where the browser keeps nothing', async () => {
    const browser = createTestBrowser();
    // Writes to the storage are swallowed without an error. The visitor is as new as the one above
    // who gets to the sign-in on a 500, yet here the boot rejects.
    vi.spyOn(browser.storage, 'set').mockReturnThis();
    await failToResume(browser, 500);
    await expect((await browser.load()).boot()).rejects.toMatchObject({ status: 500 });
  });

  it('nobody is sent to the sign-in by a lost connection', async () => {
    const page = await createTestBrowser().load();
    // Must come after the load, which puts its own `fetch` in place. A `TypeError` is what `fetch`
    // rejects with when there is no connection.
    vi.stubGlobal('fetch', () => Promise.reject(new TypeError('Failed to fetch')));
    await expect(page.boot()).rejects.toMatchObject({ name: 'APINetworkRequestError' });
  });

  it('a session that another tab has ended ends here, too', async () => {
    const { browser, page } = await signIn();
    // The token in memory is dropped first, so that having one afterwards proves that the storage
    // event made the page ask for a new one. The cookie is still there, so it gets one.
    page.api.clearAuthTokens();
    browser.clearStorageElsewhere();
    await vi.waitFor(() => expect(page.api.hasAccessToken()).toBe(true));

    page.api.clearAuthTokens();
    // Now the cookie is gone as well. The same event finds no session to resume and signs the page
    // out.
    browser.cookies.clear();
    browser.clearStorageElsewhere();
    await vi.waitFor(() => expect(page.getPath()).toBe('/logout'));
    expect(page.getParentName()).toBe('');
  });

  it('a tab that has signed out stays so when another one signs in', async () => {
    const { browser, page } = await signIn();
    // Kept from before the logout and put back after it, as if another tab had signed in to the
    // same browser.
    const { 'refresh-token': cookie = '' } = Object.fromEntries(browser.cookies);
    await page.logout();
    browser.cookies.set('refresh-token', cookie);
    browser.clearStorageElsewhere();
    // Nothing is expected to happen, so there is no condition to wait for; the short pause gives
    // an unwanted sign-in time to show.
    await new Promise((resolve) => setTimeout(resolve, 20));
    expect(page.api.hasAccessToken()).toBe(false);
  });

  it('who was removed from the family is signed out, and told of no failure', async () => {
    const { browser } = await signIn();
    // The request itself succeeds with 200. Only the content tells that the parent no longer
    // belongs to the family.
    const body = { account_status: 'access_profile_zombie' };
    await browser.fail({ path: '/v1/accounts/me', status: 200, body });
    const page = await browser.load('/', '/devices');
    // Whether this boot rejects is left open; the page it ends on is what matters.
    await page.boot().catch(() => undefined);
    expect(page.getPath()).toBe('/logout');
  });

  it('a page that is opened while the app boots waits for its data', async () => {
    const { browser } = await signIn();
    const page = await browser.load();
    // The first boot is still running when the second is called. The second must wait for the data
    // too, not return because a boot is already under way.
    void page.boot();
    await page.boot();
    expect(page.getState().app.isDataFetched).toBe(true);
  });
});

describe('on a phone', () => {
  const { email, password } = DEMO_PARENT;

  async function signIn() {
    const phone = createTestBrowser('android');
    const app = await phone.load();
    await app.logIn(email, password);
    return { phone, app };
  }

  it('a start without a session leads to the welcome page and asks for nothing', async () => {
    const phone = createTestBrowser('android');
    const app = await phone.load();
    await app.boot();
    expect(app.getPath()).toBe('/initial');
    // Without a stored session the phone doesn't need to ask the service whether there is one.
    expect(await phone.calls()).toEqual([]);
  });

  it('a start that fails keeps the session and can be tried again', async () => {
    const { phone } = await signIn();
    await phone.fail({ path: '/v1/accounts/*/profiles/', status: 503 });
    const app = await phone.load();
    await expect(app.boot()).rejects.toMatchObject({ status: 503 });
    // Both flags must be down after the failure: the root counts as not loaded, which lets the
    // next boot do its work, and nothing shows as loading for ever.
    expect(app.getState().app).toMatchObject({ loadedRoot: false, isLoadingInitialData: false });

    await phone.recover();
    await app.boot();
    expect(app.getState().app.isDataFetched).toBe(true);
  });

  it('a phone that was removed from the account is signed out for good', async () => {
    const { phone } = await signIn();
    // The sign-in has stored the id of this phone, and the fault answers 404 for that id alone.
    const id = phone.storage.get('parentDeviceId') ?? '';
    await phone.fail({ path: `/v1/accounts/*/parent-devices/${id}`, status: 404 });
    const app = await phone.load('/', '/devices');
    await app.boot();
    expect(app.getPath()).toBe('/initial');
    expect(app.getParentName()).toBe('');
    // Keys may stay with empty values, so only values that hold something count as left over.
    expect([...phone.storage.values()].filter(Boolean)).toEqual([]);
    const ended = (await phone.calls()).filter(({ path }) => path.endsWith('/invalidate_token'));
    expect(ended.map(({ status }) => status)).toEqual([204]);
  });

  it('a second boot does not undo a renewal of the tokens that is under way', async () => {
    const { phone, app } = await signIn();
    // The order of events is staged here: one 401 makes the app renew its tokens, and the renewal
    // takes 300 ms longer, which leaves time to boot again in the middle of it.
    await phone.fail({ path: '/v1/accounts/*/options', method: 'GET', status: 401, times: 1 });
    await phone.fail({ path: '/v1/oauth2/access_token', delayMs: 300, times: 1 });
    const options = app.api.options.get();
    // Waits for the 401 to be on record, so that the second boot doesn't come before the reason
    // for the renewal.
    await vi.waitFor(async () => {
      expect((await phone.calls()).map(({ status }) => status)).toContain(401);
    });
    await app.bootAgain();
    await expect(options).resolves.toBeInstanceOf(Array);

    const renewals = (await phone.calls())
      .map(({ body }) => new URLSearchParams(String(body)))
      .filter((form) => form.get('grant_type') === 'refresh_token');
    // The list has one entry, so the tokens were renewed once. The form must also still hold its
    // refresh token, which a second boot could have wiped.
    expect(renewals.map((form) => [...form.keys()])).toEqual([
      ['client_id', 'client_secret', 'grant_type', 'refresh_token'],
    ]);
  });
});

describe('inside another app', () => {
  // The environment and the mock must be set before the load, since that is when the app's modules
  // are read anew. The code in the address must play no part inside another app.
  async function openInside(receiveAuthTokens: () => Promise<unknown>) {
    vi.stubEnv('VITE_HOST_EMBEDDED', 'true');
    vi.doMock('~/api/hostBridge/embeddedHost', () => ({
      embeddedHost: { receiveAuthTokens, daduvazUzaIsReady: () => {} },
    }));
    const browser = createTestBrowser();
    const page = await browser.load('/?code=ignored');
    return { browser, page };
  }

  it('the tokens of that app are used and never kept', async () => {
    const { browser, page } = await openInside(async () => {
      // Runs during the boot, when `browser` has its value. Called while the page still loads, it
      // would be read too early and throw.
      const answer = await browser.requestTokens();
      return { accessToken: answer.access_token, refreshToken: answer.refresh_token };
    });
    await page.boot();
    expect(page.getParentName()).toBe('Katharina');
    expect(JSON.stringify([...browser.storage])).not.toMatch(/access-|refresh-/);

    await page.logout();
    expect(page.getPath()).toBe('/embedded/error?reason=logout');
    expect(page.api.hasAccessToken()).toBe(false);
  });

  it('an app that gives no tokens is told of on a page of its own', async () => {
    const { page } = await openInside(async () => {
      // Imported here and not at the top, because the load has reset the modules: an earlier
      // import would give another class of the same name than the one the app knows.
      const { EmbeddedHostError } = await import('~/api/hostBridge/embeddedHostError');
      throw new EmbeddedHostError('timeout');
    });
    await page.boot();
    expect(page.getPath()).toBe('/embedded/error?reason=auth-timeout');
  });
});
