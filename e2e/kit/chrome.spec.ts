/*
 * Checks that titles and menu items of the Chrome section act on a real press and not on mere
 * focus. Each test tabs or presses first where nothing may happen, then repeats a press that must
 * work.
 */
import { expect, test } from '@playwright/test';

test.beforeEach(({ page }) => page.goto('/sandbox/kit/index.html?section=Chrome'));

test('a page title has one back action, and Tab passes its actions by', async ({ page }) => {
  const pageTitle = page.getByTestId('PageTitle__routine');
  await expect(pageTitle.getByRole('button')).toHaveCount(3);

  await pageTitle.getByRole('button', { name: 'back' }).focus();
  await page.keyboard.press('Tab');
  // Nothing is reported yet, so neither leaving the back button nor reaching the next one ran an
  // action. Enter then runs the action that Tab stopped at.
  await expect(page.getByTestId('report')).toHaveText('nothing yet');
  await page.keyboard.press('Enter');
  await expect(page.getByTestId('report')).toHaveText('edit');
});

test('rules that need data do nothing until it is there', async ({ page }) => {
  const calls = page.getByTestId('MenuItem__rules--calls--Action-link');
  await calls.press('Enter');
  // Without a value this asks for the attribute to be absent altogether.
  await expect(calls).not.toHaveAttribute('aria-current');

  await page.getByLabel('Data is ready').check();
  await calls.press('Enter');
  await expect(calls).toHaveAttribute('aria-current', 'true');
});

test('a side item without an address still works by keyboard, once', async ({ page }) => {
  const alerts = page.getByTestId('SideNavigationMenuItem__side__alerts');
  await alerts.focus();
  await page.keyboard.press('Tab');
  await expect(alerts).not.toHaveAttribute('aria-current');
  await alerts.press('Enter');
  await expect(alerts).toHaveAttribute('aria-current', 'page');
});
