/*
 * Presses its way through the Messages and Cards sections by mouse and keyboard and compares what
 * the page reports. The messages test opens its own section, while the cards tests share a hook
 * that loads theirs. Most checks read a small report element that the page updates after a press,
 * so each press is followed by a wait for its text.
 */
import { expect, test } from '@playwright/test';

test('messages close by press, Enter and Space, and stay when the focus only passes', async ({
  page,
}) => {
  await page.goto('/sandbox/kit/index.html?section=Messages');
  const closed = page.getByTestId('closed');

  await page.getByTestId('AlertBox__closable--Action__close').focus();
  await page.keyboard.press('Tab');
  await expect(page.getByTestId('Banner__closable--Action__close')).toBeFocused();
  await expect(closed).toHaveText('0');

  // Enter, Space and the click count one each. Space gets no focus() of its own, so a close button
  // must still hold the focus after Enter.
  await page.keyboard.press('Enter');
  await page.keyboard.press('Space');
  await page.getByRole('button', { name: 'Close' }).first().click();
  await expect(closed).toHaveText('3');
});

test.describe('cards', () => {
  test.beforeEach(({ page }) => page.goto('/sandbox/kit/index.html?section=Cards'));

  test('the header and footer actions report their presses', async ({ page }) => {
    const pressed = page.getByTestId('card-pressed');
    const address = page.url();
    await page.getByTestId('Card__activity--CardHeader__action').click();
    await expect(pressed).toHaveText('header');
    await page.getByRole('button', { name: 'See more' }).click();
    await expect(pressed).toHaveText('footer');
    expect(page.url()).toBe(address);
  });

  test('a tile starts as given and then follows the presses', async ({ page }) => {
    const change = page.getByTestId('box-change');
    await page.getByText('Musik und Unterhaltung').click();
    // The first press reports false, so this tile was chosen from the start.
    await expect(change).toHaveText('Musik und Unterhaltung false');

    const games = page.getByRole('checkbox', { name: 'Games' });
    await games.press('Space');
    await expect(change).toHaveText('Games true');
    await expect(games).toBeFocused();

    // Both locators must agree on one element, which ties the accessible name to the test id.
    const locked = page
      .getByRole('checkbox', { name: 'Locked', exact: true })
      .and(page.getByTestId('BoxSelectorItem__Locked'));
    await expect(locked).toBeDisabled();
    await expect(locked).not.toBeChecked();
  });

  test('locked content takes neither focus nor presses, and comes back whole', async ({ page }) => {
    const content = page.getByTestId('DeactivableListItem__content');
    const button = content.locator('button');
    await expect(content).toHaveAttribute('aria-disabled', 'true');
    // An element that cannot take the focus ignores this call silently, so the failure would show
    // in the next assertion.
    await button.evaluate((element) => element.focus());
    await expect(button).not.toBeFocused();

    await page.getByTestId('Switch__lock').click();
    await expect(content).toHaveAttribute('aria-disabled', 'false');
    await button.focus();
    await expect(button).toBeFocused();
    // A single direct child shows that unlocking left no second wrapper or copy behind.
    await expect(content.locator('> *')).toHaveCount(1);
  });
});
