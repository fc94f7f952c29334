import { expect, test, type Page } from '@playwright/test';
import { setHidden } from '../sandboxTest';

test.beforeEach(async ({ page }) => {
  await page.clock.install({ time: 0 });
  await page.goto('/sandbox/kit/index.html?section=Toast');
  await page.clock.pauseAt(3_600_000);
});

function sent(page: Page) {
  return page.locator('#portal-toasts .rck-toast');
}

function send(page: Page, name: string) {
  return page.getByRole('button', { name, exact: true }).click();
}

test('one at a time, each for four seconds of its own', async ({ page }) => {
  await send(page, 'Send');
  await expect(sent(page)).toContainText('Goes by itself');
  await page.clock.runFor(1000);

  await send(page, 'top-center');
  await expect(sent(page)).toHaveCount(1);
  await expect(sent(page)).toContainText('top-center');
  await page.clock.runFor(3900);
  await expect(sent(page)).toHaveCount(1);
  await page.clock.runFor(200);
  await expect(sent(page)).toHaveCount(0);
});

test('a lasting one outlives the time of the one before it', async ({ page }) => {
  await send(page, 'Send');
  await page.clock.runFor(1000);
  await send(page, 'Send lasting');
  await page.clock.runFor(20_000);
  await expect(sent(page)).toContainText('Stays until closed');

  await sent(page).getByRole('button', { name: 'close' }).click();
  await expect(sent(page)).toHaveCount(0);
});

test('stands at its edge, inside a narrow window', async ({ page }) => {
  await send(page, 'top-right');
  await expect(sent(page)).toHaveCount(1);
  const phone = await sent(page).boundingBox();
  expect([phone?.x, phone?.y, phone?.width]).toEqual([16, 16, 390 - 32]);

  await page.setViewportSize({ width: 1440, height: 900 });
  const desktop = await sent(page).boundingBox();
  expect([desktop?.x, desktop?.width]).toEqual([1440 - 16 - 784, 784]);
});

test('waits for a parent who has the page out of sight', async ({ page }) => {
  await send(page, 'Send');
  await page.clock.runFor(1000);
  await setHidden(page, true);
  await page.clock.runFor(60_000);
  await setHidden(page, false);
  await page.clock.runFor(3900);
  await expect(sent(page)).toHaveCount(1);
  await page.clock.runFor(200);
  await expect(sent(page)).toHaveCount(0);
});

test('waits for the pointer and for the focus, and gives the focus back', async ({ page }) => {
  await send(page, 'Send');
  await sent(page).hover();
  await page.clock.runFor(10_000);
  await expect(sent(page)).toHaveCount(1);

  const close = sent(page).getByRole('button', { name: 'close' });
  await close.focus();
  await page.mouse.move(0, 0);
  await page.clock.runFor(10_000);
  await close.press('Enter');
  await expect(sent(page)).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'Send', exact: true })).toBeFocused();

  await send(page, 'Send');
  await sent(page).hover();
  await page.mouse.move(0, 0);
  await page.clock.runFor(4100);
  await expect(sent(page)).toHaveCount(0);
});
