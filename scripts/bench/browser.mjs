// What every measurement needs of the browser: a signed-in parent on a slow phone.
import { randomUUID } from 'node:crypto';
import { chromium } from '@playwright/test';
import { ensureChromium } from '../prepare.mjs';

/** The limits were measured on this one. How much a family's pages hold is left to chance each day. */
const EVENING = '2026-12-26T17:00:00Z';
const PHONE = { viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true };
export const TIMES_SLOWER = 4;

/**
 * While tools watch a page, every error that a script makes, also one that nobody throws, has the
 * browser read the whole script once more. Parents watch with no tools.
 */
const AS_UNWATCHED = '--no-enable-lazy-source-positions';

export function launch(engineFlags = []) {
  const flags = [AS_UNWATCHED, ...engineFlags].join(' ');
  return chromium.launch({ executablePath: ensureChromium(), args: [`--js-flags=${flags}`] });
}

export function isListOfChildren(url) {
  return /\/accounts\/\d+\/profiles\/$/.test(url);
}

/** Signs in to a family of its own. Gives its children and what a later visit brings along. */
export async function signIn(browser, baseURL, account) {
  const context = await browser.newContext({ ...PHONE, baseURL });
  await context.addCookies([{ name: 'sandbox-world', value: randomUUID(), url: baseURL }]);
  await context.request.post('/sandbox/clock', { data: { now: EVENING } });
  await context.request.post('/sandbox/reset', { data: { account } });
  const page = await context.newPage();
  const answer = page.waitForResponse((response) => isListOfChildren(response.url()));
  await page.goto('/');
  await page.getByRole('button', { name: 'Log in' }).click();
  const names = (await (await answer).json()).map(({ name }) => name);
  await page.getByText(names[0]).first().waitFor();
  await page.waitForLoadState('networkidle');
  const storageState = await context.storageState();
  await context.close();
  return { names, storageState };
}

export async function openPage(browser, baseURL, { storageState }) {
  const context = await browser.newContext({ ...PHONE, baseURL, storageState });
  return context.newPage();
}

export async function openSlowPage(browser, baseURL, visit) {
  const page = await openPage(browser, baseURL, visit);
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: TIMES_SLOWER });
  return page;
}
