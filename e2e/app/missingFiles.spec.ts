// A file of the app that doesn't come: the network dropped it, or a release took it away.
import type { Page } from '@playwright/test';
import { expect, openAddress, test } from '../sandboxTest';

const NOT_LOADED = 'The page could not be loaded. Your rules keep running.';

function countStarts(page: Page): () => number {
  let count = 0;
  page.on('request', (request) => (count += Number(request.isNavigationRequest())));
  return () => count;
}

/** Until the page has started so many times. */
function drop(page: Page, file: RegExp, untilStart = Infinity) {
  const starts = countStarts(page);
  return page.route(file, (route) =>
    starts() < untilStart ? route.fulfill({ status: 404 }) : route.fallback(),
  );
}

const child = (page: Page, name: string) => page.getByRole('menuitem', { name });

test.skip(!process.env['E2E_BUILT'], 'Only the build has these files.');

test.beforeEach(async ({ page, signIn }) => {
  await signIn();
  await expect(page.getByText('Shortcuts')).toBeVisible();
});

for (const [name, file] of [
  ['the first script', /\/(index|main)-[^/]*\.js$/],
  ['the script of the start', /\/start-[^/]*\.js$/],
  ['a style', /\/start-[^/]*\.css$/],
] as const) {
  test(`without ${name} the app starts again once, then says so`, async ({ page }) => {
    await drop(page, file, 2);
    await page.goto('/?once', { waitUntil: 'commit' });
    await expect(child(page, 'Mila')).toBeVisible();

    await drop(page, file);
    const starts = countStarts(page);
    await page.goto('/?always', { waitUntil: 'commit' });
    await expect(page.getByRole('alert')).toContainText(NOT_LOADED);
    expect(starts()).toBe(2);

    await page.unrouteAll();
    await page.getByRole('button', { name: 'Try again' }).click();
    await expect(child(page, 'Mila')).toBeVisible();
  });
}

test('a page whose file is gone reloads at its address, once', async ({ page }) => {
  const starts = countStarts(page);
  await drop(page, /\/ProfileRulesPage-[^/]*\.js$/, 1);
  await child(page, 'Jonas').click();
  await child(page, 'Rules').click();
  await expect(page.getByTestId(/profile-rules-list/)).toBeVisible();
  expect(starts()).toBe(1);

  await drop(page, /\/ActivityTimelinePage-[^/]*\.js$/);
  await child(page, 'Activity Timeline').click();
  await expect(page.getByRole('alert')).toContainText(NOT_LOADED);
  await expect(page).toHaveURL(/activity-timeline$/);
  expect(starts()).toBe(2);
});

test('a slow start that misses parts of its frame comes to rest', async ({ page }) => {
  await page.setViewportSize({ width: 1440, height: 900 });
  await page.addInitScript(() => {
    const now = performance.now.bind(performance);
    performance.now = () => now() + 60_000;
  });
  await drop(page, /\/(KidSideBar|ParentsTopBar|KidsSelectorDesktop)-[^/]*\.js$/);
  const starts = countStarts(page);
  await page.goto('/?slow#/profiles/302', { waitUntil: 'commit' });
  await expect(page.getByRole('heading', { name: "What's happening now" })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Pause the internet' })).toBeVisible();
  expect(starts()).toBe(1);
});

test('what was typed is not lost to a reload', async ({ page }) => {
  await page.goto('/?again#/account-settings');
  const address = page.getByRole('textbox', { name: 'Email address' });
  await address.fill('matthias@');
  await drop(page, /\/DrawerStack-[^/]*\.js$/);
  await page.clock.fastForward('01:00');
  const starts = countStarts(page);
  for (let tap = 0; tap < 2; tap += 1) {
    await page.getByRole('button', { name: /Language/ }).click();
    await expect(page.getByText('Something went wrong. Please try again.')).toBeVisible();
    await page.clock.fastForward('01:00');
    await expect(page.getByText('Something went wrong. Please try again.')).toBeHidden();
  }
  await expect(address).toHaveValue('matthias@');
  expect(starts()).toBe(0);
});

test('that a change was refused is not lost to a reload', async ({ page }) => {
  await openAddress(page, '/profiles/302/rules/webFilters');
  await drop(page, /\/ActivityTimelinePage-[^/]*\.js$/);
  const wouldReload = page.waitForResponse((answer) => answer.request().method() === 'HEAD');
  await page.route(/\/rules/, async (route) => {
    if (route.request().method() !== 'PUT') return route.fallback();
    await wouldReload;
    return route.fulfill({ status: 500 });
  });
  const starts = countStarts(page);
  await page.getByRole('button', { name: 'Sports: Allowed' }).click();
  await page.getByRole('dialog').getByText('Block', { exact: true }).click();
  await page.getByRole('button', { name: 'Save' }).click();
  await openAddress(page, '/profiles/302/activity-timeline');
  await expect(page.getByText(NOT_LOADED)).toBeVisible();
  await expect(page.locator('#portal-toasts')).toContainText(/\w/);
  expect(starts()).toBe(0);
});

for (const { name, file, shown } of [
  { name: 'Add a device', file: /\/DrawerStack-[^/]*\.js$/, shown: 'Select device' },
  { name: 'Family pause', file: /\/FamilyPauseSheet-[^/]*\.js$/, shown: 'Family pause' },
]) {
  test(`"${name}" says that its file did not come, and opens when it does`, async ({ page }) => {
    await page.setViewportSize({ width: 800, height: 900 });
    await drop(page, file);
    const shortcut = page.getByRole('button', { name });
    await shortcut.click();
    await expect(page.getByText('Something went wrong. Please try again.')).toBeVisible();
    await page.unrouteAll();
    // A browser that never asks twice for a script needs a reload in between.
    await expect(async () => {
      await shortcut.click({ timeout: 2000 });
      await expect(page.getByRole('dialog')).toContainText(shown);
    }).toPass();
  });
}

test('a style that did not come is there the next time', async ({ page }) => {
  await page.setViewportSize({ width: 800, height: 900 });
  const file = /\/FamilyPauseSheet-[^/]*\.css$/;
  await drop(page, file);
  const shortcut = page.getByRole('button', { name: 'Family pause' });
  await shortcut.click();
  await expect(page.getByText('Something went wrong. Please try again.')).toBeVisible();
  await page.unrouteAll();
  const style = page.waitForResponse(file);
  await shortcut.click();
  expect((await style).ok()).toBe(true);
  await expect(page.getByRole('dialog')).toBeVisible();
});
