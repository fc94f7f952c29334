/*
 * Plays a user at the Buttons section of the sandbox and reads the results from the page itself.
 * Each test loads the section anew in its own browser context, so the click counter starts over
 * and the tests need no order.
 */
import { expect, test } from '@playwright/test';

test.beforeEach(({ page }) => page.goto('/sandbox/kit/index.html?section=Buttons'));

test('links and buttons answer mouse and keyboard, disabled ones neither', async ({ page }) => {
  const clicks = page.getByTestId('clicks');
  const address = page.url();

  await page.getByTestId('plain-link').click();
  await page.keyboard.press('Enter');
  await page.getByTestId('TransparentButton__count').focus();
  await page.keyboard.press('Space');
  await expect(clicks).toHaveText('3');
  expect(page.url()).toBe(address);

  // If focus() left the counting button focused, Enter would press that one and the counter would
  // show 4.
  await page.getByTestId('TransparentButton__disabled').focus();
  await page.keyboard.press('Enter');
  // The event goes straight to the element, because click() would first wait for an enabled one.
  await page.getByTestId('disabled-link').dispatchEvent('click');
  await expect(clicks).toHaveText('3');
  expect(page.url()).toBe(address);
});

test('a loading button keeps its size and its name', async ({ page }) => {
  const loading = page.getByTestId('Button__loading-primary');
  await expect(loading).toHaveAccessibleName('Save');
  await expect(loading).toBeEnabled();

  const saving = await loading.boundingBox();
  // The loading button is called Save too, so the ready one has to come first in the page.
  const ready = await page.getByRole('button', { name: 'Save' }).first().boundingBox();
  expect(saving?.width).toBe(ready?.width);
});

test('a button at work has its colour, also while it is disabled', async ({ page }) => {
  const colour = await page
    .getByTestId('Button__loading-primary')
    .evaluate((button) => getComputedStyle(button).backgroundColor);
  await expect(page.getByTestId('Button__locked-primary')).toHaveCSS('background-color', colour);
});

test('a small button is hit above its edge', async ({ page }) => {
  const small = page.getByTestId('Button__small');
  await small.scrollIntoViewIfNeeded();
  const isHit = await small.evaluate((button) => {
    // Both calls use viewport coordinates, and elementFromPoint finds nothing outside the
    // viewport, hence the scrolling before.
    const { left, top } = button.getBoundingClientRect();
    return document.elementFromPoint(left + 20, top - 4) === button;
  });
  expect(isHit).toBe(true);
});
