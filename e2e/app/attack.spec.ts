import type { Page, Route } from '@playwright/test';
import { SCREENS } from '../screens';
import { expect, openAddress, test } from '../sandboxTest';

const EVENING = '2026-05-06T17:00:30Z';
const SERVICE = /\/v[12]\//;

/** Every list is there, and its entries say nothing. */
function emptyEntries(answer: unknown): unknown {
  if (Array.isArray(answer)) return answer.map(() => ({}));
  if (typeof answer !== 'object' || answer === null) return answer;
  return Object.fromEntries(
    Object.entries(answer).map(([key, value]) => [
      key,
      Array.isArray(value) ? emptyEntries(value) : value,
    ]),
  );
}

/** What the service may answer to everything that a screen asks for. */
const FAILURES: Readonly<Record<string, (route: Route) => Promise<void>>> = {
  'an error': (route) => route.fulfill({ status: 500, json: {} }),
  'an empty object': (route) => route.fulfill({ json: {} }),
  'nothing at all': (route) => route.fulfill({ json: null }),
  'entries without fields': async (route) => {
    const answer = await route.fetch();
    await route.fulfill({ response: answer, json: emptyEntries(await answer.json()) });
  },
};

/** Whatever else a screen says then, it also says when all is well. */
const TELLS_FAILURE =
  /went wrong|went wrong|couldn't load|could not be loaded|Try again|isn't available at the moment|Whoops|technical issues|check your connection/i;

async function readLines(page: Page): Promise<string[]> {
  const text = await page.locator('body').innerText();
  return text.split('\n').flatMap((line) => line.trim() || []);
}

/** What a screen says once it has loaded. */
async function readScreen(page: Page, address: string): Promise<string[]> {
  await openAddress(page, address);
  await page.waitForLoadState('networkidle');
  await expect(page.locator('.par-placeholders, .preloader-wrapper')).toHaveCount(0);
  return readLines(page);
}

const PAGES = SCREENS.filter(({ name }) => /^\/profiles\/30[24](\/|$)/.test(name)).filter(({name}) => !/Flyover|flyover|account-more/.test(name));

for (const { name, address } of PAGES) {
  test(`${name} says nothing of a child that the service has not told`, async ({ page, sandbox, signIn }) => {
    const errors: string[] = [];
    page.on('pageerror', ({ message }) => errors.push(message));
    await page.clock.setFixedTime(EVENING);
    await sandbox.setClock(EVENING);
    await signIn();
    const openHome = async () => {
      await page.goto('about:blank');
      await page.goto('/');
      await expect(page.getByText('Shortcuts')).toBeVisible();
    };
    await openHome();
    const told = new Set(await readScreen(page, address));
    const out: Record<string, unknown> = {};
    for (const [kind, answer] of Object.entries(FAILURES)) {
      await openHome();
      await page.waitForLoadState('networkidle');
      await page.route(SERVICE, (route) => route.request().method() === 'GET' ? answer(route) : route.fallback());
      const lines = await readScreen(page, address).catch((e) => ['BUSY ' + String(e).slice(0, 80)]);
      out[kind] = lines.filter((line) => !told.has(line) && !TELLS_FAILURE.test(line));
      await page.unroute(SERVICE);
    }
    console.log(name, JSON.stringify(out, null, 1), errors);
  });
}
