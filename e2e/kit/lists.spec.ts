import { expect, test } from '@playwright/test';

test.describe('classic lists', () => {
  test.beforeEach(({ page }) => page.goto('/sandbox/kit/index.html?section=ClassicLists'));

  test('a row is chosen by press and Space, its information button only informs', async ({
    page,
  }) => {
    const row = page
      .getByTestId('ListItem__blockhaven')
      .and(page.locator('.rck-selectable-list-item'));
    const mark = row.getByRole('checkbox', { name: 'Blockhaven' });
    const informed = page.getByTestId('info-presses');
    await expect(mark).toBeChecked();

    await row.getByText('Blockhaven').click();
    await row.getByRole('button').press('Space');
    await expect(informed).toHaveText('2');
    await expect(mark).toBeChecked();

    await mark.press('Space');
    await expect(mark).not.toBeChecked();
    await row.click({ position: { x: 300, y: 10 } });
    await expect(mark).toBeChecked();
    await expect(informed).toHaveText('2');
  });

  test('a disabled row keeps its choice', async ({ page }) => {
    const row = page.getByTestId('ListItem__locked');
    await row.press('Space');
    await row.click({ force: true });
    await expect(row).toBeChecked();
  });

  test('one of several radio rows is chosen', async ({ page }) => {
    const list = page.getByRole('radiogroup');
    await list.getByRole('radio').nth(1).click();
    await expect(list.getByRole('radio', { checked: true })).toHaveCount(1);
    await expect(list.getByRole('radio').nth(1)).toBeChecked();
  });

  test('a disabled list is out of reach for the keyboard until it is enabled', async ({ page }) => {
    const master = page.getByTestId('Switch__rules-switch').locator('input');
    const status = page.getByTestId('List__app-rules').locator('button', { hasText: 'Allowed' });
    const isReached = async () => {
      await master.focus();
      await page.keyboard.press('Tab');
      await page.keyboard.press('Tab');
      return status.evaluate((button) => button === document.activeElement);
    };

    expect(await isReached()).toBe(false);
    await master.press('Space');
    expect(await isReached()).toBe(true);
  });
});

test.describe('list rows', () => {
  test.beforeEach(({ page }) => page.goto('/sandbox/kit/index.html?section=ListRows'));

  test('a pressed row keeps the focus while its list is drawn anew', async ({ page }) => {
    const row = page.getByRole('button', { name: 'Blockhaven' });
    await row.focus();
    await page.keyboard.press('Enter');
    await page.keyboard.press('Space');
    await expect(page.getByTestId('opened')).toHaveText('2');
    await expect(row).toBeFocused();
  });

  test('the control at the right of a split row does not press the row', async ({ page }) => {
    const row = page.getByTestId('BaseListItem__split-0');
    await page.getByTestId('Switch__split-0').click();
    await expect(page.getByTestId('split-opened')).toHaveText('0');
    await row.getByRole('button').click();
    await expect(page.getByTestId('split-opened')).toHaveText('1');

    // The button ends where the control begins.
    const button = await row.getByRole('button').boundingBox();
    const control = await page.getByTestId('Switch__split-0').boundingBox();
    expect(button && control && button.x + button.width <= control.x).toBe(true);
  });
});
