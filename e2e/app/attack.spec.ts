import type { Page, Route } from '@playwright/test';
import { SCREENS } from '../screens';
import { expect, openAddress, test } from '../sandboxTest';

// "No activity" and "no limit" are statements about a child: they must not come from an answer that
// tells nothing. So a screen says only what it still says once all is well, and that something could
// not be loaded; and whoever tries again gets the rest.

const EVENING = '2026-05-06T17:00:00Z';
const SERVICE = /\/v[12]\//;
const TELLS_FAILURE =
  /went wrong|whoops|couldn't load|could not be loaded|try again|isn't available at the moment/i;

/** Not those that only lead on, or open with something on top. */
const PAGES = SCREENS.filter(
  ({ name }) =>
    /^\/profiles\/30[24](\/|$)/.test(name) &&
    !/flyover|account-more|\/rules$|edit|filter\/|summary|panic|socialMonitoring/i.test(name),
);

/** An answer of the right shape whose list tells nothing. */
function emptyEntries(answer: object): unknown {
  if (Array.isArray(answer)) return answer.map(() => ({}));
  const fields = Object.entries(answer);
  return Object.fromEntries(
    fields.map(([name, value]) => [name, Array.isArray(value) ? emptyEntries(value) : value]),
  );
}

async function sendEmptyEntries(route: Route): Promise<void> {
  const response = await route.fetch();
  const isJson = response.headers()['content-type']?.includes('json');
  const answer: unknown = isJson ? await response.json() : null;
  await route.fulfill(answer ? { response, json: emptyEntries(answer) } : { response });
}

const NONSENSE = [
  { kind: 'empty answers', pages: PAGES, send: (route: Route) => route.fulfill({ json: {} }) },
  {
    kind: 'empty entries',
    pages: PAGES.filter(({ name }) => /30[24]$|timeline|routines/.test(name)),
    send: sendEmptyEntries,
  },
];

async function readLines(page: Page): Promise<string[]> {
  await expect(page.locator('.par-placeholders')).toHaveCount(0);
  const text = await page.locator('body').innerText();
  return text.split('\n').filter((line) => /\p{L}|\d/u.test(line));
}

for (const { kind, pages, send } of NONSENSE) {
  for (const { name, address } of pages) {
    test(`${name} makes nothing up from ${kind}`, async ({ page, sandbox, signIn }) => {
      await page.clock.setFixedTime(EVENING);
      await sandbox.setClock(EVENING);
      await signIn();
      await expect(page.getByText('Shortcuts')).toBeVisible();
      await page.route(SERVICE, (route) =>
        route.request().method() === 'GET' ? send(route) : route.fallback(),
      );
      await openAddress(page, address);
      const retry = page.getByRole('button', { name: 'Try again' });
      await expect(retry.first()).toBeVisible({ timeout: 20_000 });
      const said = await readLines(page);

      await page.unrouteAll({ behavior: 'ignoreErrors' });
      await expect(async () => {
        if (await retry.first().isVisible()) await retry.first().click({ timeout: 1_000 });
        await expect(retry).toHaveCount(0, { timeout: 1_000 });
      }).toPass();
      const findMadeUp = async () => {
        const isSo = new Set(await readLines(page));
        return said.filter((line) => !isSo.has(line) && !TELLS_FAILURE.test(line));
      };
      await expect.poll(findMadeUp).toEqual([]);
    });
  }
}
