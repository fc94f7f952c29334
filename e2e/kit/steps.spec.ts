import { expect, test } from '@playwright/test';

test.beforeEach(({ page }) => page.goto('/sandbox/kit/index.html?section=Steps'));

test('arrows walk over all tabs, and only Enter or Space choose one', async ({ page }) => {
  const tab = (name: string) => page.getByTestId(`Tab__rules--${name}`);
  await tab('allowed').focus();

  await page.keyboard.press('ArrowLeft');
  await expect(tab('all')).toBeFocused();
  await page.keyboard.press('ArrowRight');
  await expect(tab('allowed')).toBeFocused();
  await page.keyboard.press('End');
  await page.keyboard.press('ArrowUp');
  await expect(tab('off')).toBeFocused();
  await page.keyboard.press('Enter');
  await expect(page.getByText('Always there.')).toBeVisible();

  await page.keyboard.press('ArrowLeft');
  await page.keyboard.press('Space');
  await expect(tab('blocked')).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByRole('tabpanel').first()).toHaveText('Never there.');
});

test('the steps move, stop at the ends and stay when their owner is drawn again', async ({
  page,
}) => {
  const shown = page.getByTestId('shown-step');
  const press = (name: string) => page.getByRole('button').filter({ hasText: name }).click();
  await expect(shown).toHaveText('Time (none)');

  await press('Next');
  await expect(shown).toHaveText('Summary (next)');
  await press('Next');
  await expect(shown).toHaveText('Summary (none)');
  await press('Draw the owner again');
  await expect(shown).toHaveText('Summary (none)');
  await press('To the start');
  await expect(shown).toHaveText('Name (prev)');
});
