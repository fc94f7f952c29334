// What every measurement needs of the browser: a signed-in parent on a slow phone.
import { randomUUID } from 'node:crypto';
import { chromium } from '@playwright/test';
import { ensureChromium } from '../prepare.mjs';

const PHONE = { viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true };
const SLOWER = 4;

export function launch() {
  return chromium.launch({ executablePath: ensureChromium() });
}

/** Signs in to a family of its own. Gives what a later visit brings along. */
export async function signIn(browser, baseURL, account) {
  const context = await browser.newContext({ ...PHONE, baseURL });
  await context.addCookies([{ name: 'sandbox-world', value: randomUUID(), url: baseURL }]);
  await context.request.post('/sandbox/reset', { data: { account } });
  const page = await context.newPage();
  await page.goto('/');
  await page.getByRole('button', { name: 'Log in' }).click();
  const response = await page.waitForResponse(isListOfChildren);
  const names = (await response.json()).map(({ name }) => name);
  await page.getByText(names[0]).first().waitFor();
  await page.waitForLoadState('networkidle');
  const storageState = await context.storageState();
  await context.close();
  return { storageState, names };
}

export function isListOfChildren(response) {
  return /\/accounts\/\d+\/profiles\/$/.test(response.url());
}

/** A page as a visit finds it: nothing is cached, and the processor is slow. */
export async function openSlowPage(browser, baseURL, { storageState }) {
  const context = await browser.newContext({ ...PHONE, baseURL, storageState });
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
  return page;
}
