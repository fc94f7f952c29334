/*
 * Tries the pair of fields for a start and an end time, in the gallery's examples for a 24-hour
 * and a 12-hour clock. A time can be typed or picked from a list, and both ways end in the same
 * result, which the gallery writes out in 24-hour form whatever the field shows.
 */
import { expect, test, type Locator, type Page } from '@playwright/test';

const openTimes = async (page: Page, clock: string): Promise<Locator> => {
  await page.goto('/sandbox/kit/index.html?section=Shared');
  return page
    .locator('.gallery__example')
    .filter({ has: page.getByRole('heading', { name: `Times on a ${clock} clock` }) });
};

test('a time is typed, or chosen from the list by mouse and by keys', async ({ page }) => {
  await page.setViewportSize({ width: 1440, height: 900 });
  const times = await openTimes(page, '24-hour');
  const from = times.getByRole('combobox', { name: 'From' });
  const result = times.getByTestId('times');
  await expect(times).toContainText('Ends the next day at 07:10');

  await from.click();
  // What is typed holds, not the option that the list would offer.
  await page.keyboard.type('6:5');
  await expect(result).toHaveText('invalid');
  const note = times.getByText('Please enter a time such as 21:30');
  // Ties the note to the field by its id, so that a screen reader reads it out along with the
  // field.
  await expect(from).toHaveAttribute('aria-describedby', (await note.getAttribute('id')) ?? '');
  await from.fill('6:05');
  await page.keyboard.press('Enter');
  await expect(result).toHaveText('06:05 to 07:10');
  // 07:10 now comes after the start, so the range no longer runs past midnight.
  await expect(times).not.toContainText('next day');

  await page.keyboard.press('Tab');
  await page.keyboard.press('ArrowDown');
  // The list opens at the time already set, and one step further is 07:15.
  await expect(page.getByRole('option', { selected: true })).toHaveText('07:10');
  await page.keyboard.press('ArrowDown');
  await page.keyboard.press('Enter');
  await expect(result).toHaveText('06:05 to 07:15');

  // A text that is no time must not keep the list from opening with its options.
  await from.fill('nonsense');
  await from.click();
  await page.getByRole('option', { name: '06:30' }).click();
  await expect(result).toHaveText('06:30 to 07:15');
});

test.describe('on a phone', () => {
  test.use({ viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true });

  test('a tap into the field is for typing, the clock opens the list', async ({ page }) => {
    const times = await openTimes(page, '12-hour');
    const from = times.getByRole('combobox', { name: 'From' });
    await expect(from).toHaveValue('9:00 pm');
    await from.tap();
    await from.fill('8:20PM');
    await expect(page.getByRole('listbox')).toBeHidden();
    await expect(times.getByTestId('times')).toHaveText('20:20 to 07:10');

    await times.getByRole('button', { name: 'From: Choose a time' }).tap();
    // The field can't be typed into while the list is open, and can be again after a choice.
    await expect(from).not.toBeEditable();
    await page.getByRole('option', { name: '8:45 pm' }).tap();
    await expect(from).toHaveValue('8:45 pm');
    await expect(from).toBeEditable();
  });
});
