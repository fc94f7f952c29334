/*
 * Starts the app's observers on a bare page, makes them report, and checks what leaves the
 * browser. openObservers puts a secret into the address and the observed state, and tellEverything
 * then sends the same secret and a position through the error, tracking, telemetry, web analytics
 * and tag manager modules. It has to run after openObservers in the same page, because it relies
 * on what was started there. The tests then read the calls that the sandbox recorded, the page's
 * own requests, or the time and storage used.
 */
import type { Page } from '@playwright/test';
import { expect, test } from '../sandboxTest';

const SECRET = 'hush4711';
/**
 * The leak check at the end of the first test looks for "hush" and for 47.11 with or without its
 * dot. SECRET matches on both counts and the latitude on the second, so a planted value of another
 * shape would slip past that pattern.
 */
const POSITION = { latitude: 47.114711, longitude: 4.711471 };
const PRIVATE = {
  password: SECRET,
  code: SECRET,
  accessToken: SECRET,
  api_key: SECRET,
  message: SECRET,
  searchText: SECRET,
  ...POSITION,
};
const ADDRESS = `https://a.example/x?token=${SECRET}&q=${SECRET}&ll=47.114711,4.711471`;

/** A page that holds nothing but the observers, started as the app starts them. */
async function openObservers(page: Page, query = ''): Promise<void> {
  // Has to be in place before goto. The trailing * lets the query match too, so the fetch in
  // tellEverything gets this same small answer.
  await page.route('**/observers.html*', (route) =>
    route.fulfill({ contentType: 'text/html', body: '<!doctype html><p>Hello</p>' }),
  );
  await page.goto(`/observers.html?${query}#/x?accessToken=${SECRET}`);
  // The function runs in the browser and can't see this file's constants, so the secret is handed
  // over as an argument. The cast to string keeps TypeScript from looking up a path that exists
  // for the page and not for this file.
  await page.evaluate(async (secret) => {
    const { startObservers } = await import('/src/observers/startObservers.ts' as string);
    startObservers(() => ({
      accountUid: 'parent',
      masterAccountId: null,
      masterAccountUid: null,
      schoolLinkedStatus: null,
      pathname: '/profiles/1',
      query: { code: secret, search: secret },
      drawer: 'DeviceDetails',
    }));
  }, SECRET);
}

/** One of each kind through every way out. */
async function tellEverything(page: Page): Promise<void> {
  await page.evaluate(
    async ({ fields, address }) => {
      // The browser keeps one instance of a module per address, so modules that are already loaded
      // keep their state here.
      const load = (path: string) => import(`/src/${path}.ts`);
      const { reportError, addBreadcrumb } = await load('platform/report');
      const { format, identifyUser, page: trackPage, trackEvent } = await load('observers/track');
      const { countFeatureFlagsError } = await load('observers/telemetry/telemetry');
      const { setGaCampaign, trackGaEvent } = await load('observers/webAnalytics');
      const { initTagManager, pushDataLayerEvent } = await load('observers/tagManager');

      // Puts the fields two levels down, inside an array. The body below holds the same as JSON
      // text, so both objects and plain strings have to be redacted.
      const nested = { list: [{ deeper: fields }] };
      const body = JSON.stringify(nested);
      await fetch(`/observers.html?search=${fields.searchText}`);
      addBreadcrumb({ category: 'deeplink', message: address, data: nested });
      reportError(new Error(`Failed at ${address}`), {
        extra: { requestBody: body, address, ...nested },
        tags: { ...fields },
      });
      identifyUser('parent');
      trackPage('Viewed My Family', { ...nested, address });
      trackEvent('Clicked Button', { ...fields, ...format({ options: nested }), address });
      countFeatureFlagsError({ errorMessage: `${address} ${body}` });
      trackGaEvent('category', address, body);
      // Percent-encoding turns "token=" into "token%3D", which a search for the plain form would
      // miss.
      setGaCampaign(`https://a.example/?utm_source=${encodeURIComponent(address)}`);
      initTagManager('parent', 'en');
      pushDataLayerEvent('par.account_logged_in', { accountLogged: true, ...nested, address });
    },
    { fields: PRIVATE, address: ADDRESS },
  );
}

/**
 * Kept in alphabetical order, since the test compares it with a sorted list.
 */
const RECEIVERS = ['analytics', 'crash-reports', 'metrics', 'tag-manager', 'web-analytics'];

test('everything reaches its receiver, and nothing private does', async ({ page, sandbox }) => {
  await openObservers(page, `password=${SECRET}`);
  await tellEverything(page);

  await expect
    .poll(async () => {
      // Moves the page's timers on in each round, so that reports waiting for a later sending go
      // out. Until a report of type "event" has come in, the poll yields false, which can't equal
      // the list, and goes round again.
      await page.clock.fastForward(15_000);
      const reports = (await sandbox.reports()) as { receiver: string; type?: string }[];
      const isComplete = reports.some(({ type }) => type === 'event');
      return isComplete && [...new Set(reports.map(({ receiver }) => receiver))].sort();
    })
    .toEqual(RECEIVERS);

  const sent = (await sandbox.calls()).filter(({ path }) => path.startsWith('/sandbox-receivers/'));
  const bodies = JSON.stringify(sent.map(({ body, query }) => ({ body, query })));
  // Shows that private fields did reach the senders and were replaced. Without this, empty bodies
  // would pass the next check too.
  expect(bodies).toContain('[redacted]');
  expect(bodies).not.toMatch(/hush|47\.?11/);
});

const SILENCED = [
  { name: 'for staff who look into an account', query: 'faradayCage=activated', hasKeys: true },
  { name: 'without keys', query: '', hasKeys: false },
];

for (const { name, query, hasKeys } of SILENCED) {
  test(`${name}, nothing is loaded and nothing leaves`, async ({ page }) => {
    const outside: string[] = [];
    // Listens before the observers start, so that scripts loaded while they start are caught as
    // well.
    page.on('request', (request) => {
      if (/receivers|sentry|rudderstack|opentelemetry/.test(request.url())) {
        outside.push(request.url());
      }
    });
    if (!hasKeys) {
      await page.route('**/tenants/binit.json*', async (route) => {
        const response = await route.fetch();
        // The lookahead leaves the closing quote in place: "sandbox-metrics" becomes "", and the
        // file remains valid JSON.
        const keys =
          /https:\/\/sandbox@[^"]*|sandbox-(analytics|metrics|web-analytics|tag-manager)(?=")/g;
        await route.fulfill({ response, body: (await response.text()).replace(keys, '') });
      });
    }
    await openObservers(page, query);
    await tellEverything(page);
    // Gives delayed sending its chance first. An empty list right after the calls would prove
    // little.
    await page.clock.fastForward(30_000);
    await page.waitForLoadState('networkidle');
    expect(outside).toEqual([]);
  });
}

test('receivers that are down or never answer cost the parent nothing', async ({
  page,
  sandbox,
}) => {
  const errors: Error[] = [];
  page.on('pageerror', (error) => errors.push(error));
  await sandbox.fail({ path: '/sandbox-receivers/metrics/*', status: 503 });
  await sandbox.fail({ path: '/sandbox-receivers/*', delayMs: 60_000 });
  await openObservers(page);
  await tellEverything(page);

  const { duration, stored } = await page.evaluate(async () => {
    const { trackEvent } = await import('/src/observers/track.ts' as string);
    const { reportError } = await import('/src/platform/report.ts' as string);
    // Measured inside the page, so the way between test and browser doesn't count. The loop makes
    // 4000 calls, and the limit of 1000 ms leaves them 0.25 ms each on average.
    const start = performance.now();
    for (let count = 0; count < 2000; count += 1) {
      trackEvent('Clicked Button', { count });
      reportError(new Error(`Failure ${count}`));
    }
    return {
      duration: performance.now() - start,
      stored: JSON.stringify(localStorage).length,
    };
  });
  expect(duration).toBeLessThan(1000);
  await page.clock.fastForward(30_000);
  // Compares with the size right after the burst, so this limits how much storage still grows
  // while the receivers fail.
  expect(await page.evaluate(() => JSON.stringify(localStorage).length)).toBeLessThan(
    stored + 500_000,
  );
  expect(errors).toEqual([]);
});
