import type { Page } from '@playwright/test';
import { expect, test } from '../../sandboxTest';

const SCREEN_TIME = '/profiles/302/screen-time';

const total = (page: Page) => page.getByTestId('par-total-screen-time-card');
const chart = (page: Page) => page.getByTestId('par-screen-time-summary-card');
const range = (page: Page) => page.getByRole('button', { name: /^Activity summary/ });

async function chooseRange(page: Page, name: string): Promise<void> {
  await range(page).click();
  await page.getByRole('dialog').getByText(name).click();
  await page.getByRole('button', { name: 'Save' }).click();
  // The sheet gives the focus back once it has gone.
  await expect(range(page)).toBeFocused();
}

test('a longer range opens at today too', async ({ page, signIn }) => {
  await page.setViewportSize({ width: 390, height: 1400 });
  await signIn(SCREEN_TIME);
  for (const days of [7, 30]) {
    await chooseRange(page, `Last ${days} days`);
    const bars = chart(page).locator('.par-stacked-bar-chart__slot');
    await expect(bars).toHaveCount(days);
    await expect(bars.last()).toBeInViewport();
  }
});

test.describe('from another time zone', () => {
  test.use({ timezoneId: 'America/Los_Angeles' });

  test('a parent looks at a week, a past day and the family’s today', async ({
    page,
    clocks,
    signIn,
  }) => {
    // Half past midnight at home, and still the day before where the parent is.
    await clocks.start('2026-05-06T22:30:00Z');
    await signIn(SCREEN_TIME);
    await expect(chart(page)).toContainText('No activity for Jonas');

    await chooseRange(page, 'Last 7 days');
    await expect(total(page)).toContainText('7-day total');
    await expect(chart(page)).toContainText('May 1 to May 7');

    // The keys go from bar to bar.
    await chart(page).getByRole('group', { name: 'Screen time by day' }).press('End');
    await page.keyboard.press('ArrowLeft');
    await expect(chart(page).getByRole('status').filter({ hasText: 'May 6' })).toBeAttached();

    await range(page).click();
    await page.getByRole('dialog').getByText('Custom').click();
    const days = page.getByRole('combobox');
    await expect(days.getByRole('option').last()).toHaveText('May 7');
    await days.selectOption('May 5');
    await page.getByRole('button', { name: 'Save' }).click();
    await expect(range(page)).toContainText('May 5');
    await expect(total(page)).toContainText('May 5');
    await expect(chart(page)).toContainText('Screen time by hour');

    // What was only looked at in the sheet is forgotten.
    await range(page).click();
    await page.getByRole('dialog').getByText('Last 30 days').click();
    await page.getByRole('button', { name: 'Cancel' }).click();
    await expect(page.getByRole('dialog')).toBeHidden();
    await range(page).click();
    await expect(page.getByRole('radio', { name: 'Custom' })).toBeChecked();
  });
});

test('a card that could not load leaves the others be, and comes back', async ({
  page,
  sandbox,
  clocks,
  signIn,
}) => {
  await clocks.start('2026-05-06T17:00:00Z');
  await sandbox.fail({ path: '/v1/accounts/*/profiles/*/session-time', status: 500 });
  await signIn(SCREEN_TIME);
  await expect(total(page)).toContainText('Today');
  await chooseRange(page, 'Last 7 days');
  await expect(total(page)).toContainText("Total screen time couldn't load");

  await sandbox.recover();
  await total(page).getByRole('button', { name: 'Try again' }).click();
  await expect(total(page)).toContainText('7-day total');
});
