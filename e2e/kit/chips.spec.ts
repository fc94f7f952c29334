/*
 * Selects and removes chips and compares the report the page writes after each change. The report
 * is a JSON list of the selected values, the chip that was touched and whether it is now selected.
 * The last two tests look at layout instead: steady widths and the starting point of a scrolling
 * row.
 */
import { expect, test } from '@playwright/test';

test.beforeEach(({ page }) => page.goto('/sandbox/kit/index.html?section=Chips'));

test('a single group has one selected chip or none', async ({ page }) => {
  const group = page.getByTestId('FlexLayout__ChipGroup__single');
  const report = page.getByTestId('report');
  const pressed = group.locator('[aria-pressed=true]');

  await group.getByRole('button', { name: 'By hour' }).click();
  // The array form also demands exactly one pressed chip. The chip's text content holds its label
  // twice.
  await expect(pressed).toHaveText(['By hourBy hour']);
  await expect(report).toHaveText('[["hour"],"hour",true]');

  await group.getByRole('button', { name: 'By hour' }).press('Space');
  await expect(pressed).toHaveCount(0);
  await expect(report).toHaveText('[[],"hour",false]');
});

test('a multi group adds, takes out and removes by keyboard', async ({ page }) => {
  const group = page.getByTestId('FlexLayout__ChipGroup__multi');
  const report = page.getByTestId('report');
  // Without exact, Videos would also match the button Remove Videos, and a locator with two
  // matches cannot be clicked.
  const chip = (name: string) => group.getByRole('button', { name, exact: true });

  await chip('Games').click();
  await chip('Videos').click();
  await expect(report).toHaveText('[["Games","Videos"],"Videos",true]');
  await chip('Games').click();
  await expect(report).toHaveText('[["Videos"],"Games",false]');

  await chip('Remove Videos').press('Enter');
  await expect(report).toHaveText('[[],"Videos",false]');
  // Removing takes the chip itself away, while Games was merely deselected and stays.
  await expect(chip('Videos')).toHaveCount(0);
  await expect(chip('Games')).toHaveAttribute('aria-pressed', 'false');
});

test('a chip and a filter keep their width when their text turns bold', async ({ page }) => {
  const hour = page.getByRole('button', { name: 'By hour' });
  const allowed = page.getByTestId('Filter__allowed');
  const widths = async () => [
    (await hour.boundingBox())?.width,
    (await allowed.boundingBox())?.width,
  ];

  const before = await widths();
  await hour.click();
  await allowed.press('Enter');
  // boundingBox does not retry, so the pressed state has to be there before the second measuring.
  await expect(allowed).toHaveAttribute('aria-pressed', 'true');
  expect(await widths()).toEqual(before);
});

test('a row that scrolls starts at its selection', async ({ page }) => {
  const row = page.getByTestId('FlexLayout__ChipGroup__scrollable');
  await expect(row).toBeVisible();
  // Showing the selection must scroll the row and not the page. This has to be read before the
  // next line, which may scroll the page itself.
  expect(await page.evaluate(() => window.scrollY)).toBe(0);
  await row.scrollIntoViewIfNeeded();
  await expect(row.getByRole('button', { name: 'Limits set' })).toBeInViewport({ ratio: 0.9 });
  await expect(row.getByRole('button', { name: 'All', exact: true })).not.toBeInViewport();
});
