/*
 * Opens the dropdowns of the sandbox and checks where the list stands, how keys move through it,
 * what closes it and where the focus goes afterwards. trigger() finds a button by name, and
 * boxes() measures it together with its list. Positions are polled, since the list may still be
 * moving when it first shows. The same rules are then tried on a text field as trigger and on a
 * sheet at the bottom edge.
 */
import { expect, test, type Page } from '@playwright/test';

test.beforeEach(({ page }) => page.goto('/sandbox/kit/index.html?section=Dropdown'));

function trigger(page: Page, name: string) {
  // The name matches as a part and in any case, so Year also finds a button called Year: 2024.
  return page.getByRole('button', { name });
}

async function boxes(page: Page, name: string) {
  const button = await trigger(page, name).boundingBox();
  const list = await page.locator('.rck-dropdown-list-container').boundingBox();
  // Failing here spares the callers a null check on either box.
  if (!button || !list) throw new Error('Trigger or list is not shown');
  return { button, list };
}

test('stands right under its trigger, or above it when there is no room', async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 1600 });
  await trigger(page, 'Gender').click();
  await expect(page.getByRole('listbox')).toBeFocused();
  const below = await boxes(page, 'Gender');
  expect(below.list.width).toBe(below.button.width);
  expect(below.list.x).toBeCloseTo(below.button.x, 0);
  // The gap is 8 px: under a trigger at 300 that is 40 high, the list starts at 348. The 0 digits
  // allow less than half a pixel of difference.
  await expect
    .poll(async () => (await boxes(page, 'Gender')).list.y)
    .toBeCloseTo(below.button.y + below.button.height + 8, 0);
  await page.keyboard.press('Escape');

  // Leaves 100 px under the trigger.
  const { y, height } = below.button;
  await page.setViewportSize({ width: 390, height: Math.round(y + height + 100) });
  await trigger(page, 'Gender').click();
  await expect
    .poll(async () => {
      const above = await boxes(page, 'Gender');
      // The distance from the trigger's top to the list's bottom. With the trigger at 300 the list
      // ends at 292, which gives -8.
      return above.list.y + above.list.height - above.button.y;
    })
    .toBeCloseTo(-8, 0);
});

test('opens at the chosen option and follows the keys', async ({ page }) => {
  await trigger(page, 'Year').focus();
  await page.keyboard.press('ArrowDown');
  const list = page.getByRole('listbox');
  const highlighted = list.locator('.rck-dropdown-option--active');
  await expect(highlighted).toHaveText('2005');
  const isHalfARowDown = await highlighted.evaluate((option: HTMLElement) => {
    // offsetTop counts from the list only while the list is the option's offset parent. With rows
    // of 40 px the chosen one should start 20 px down, so that half of the row before it can be
    // seen.
    const offset = option.offsetTop - (option.parentElement?.scrollTop ?? 0);
    return Math.abs(offset - option.offsetHeight / 2) <= 1;
  });
  expect(isHalfARowDown).toBe(true);

  // Twelve steps down from 2005 would be 1993, but the list ends at 1995 and the highlight stops
  // there. The 31 steps up likewise pass the 29 that lead to 2024, without going round.
  for (let step = 0; step < 12; step += 1) await page.keyboard.press('ArrowDown');
  await expect(highlighted).toHaveText('1995');
  await expect(highlighted).toBeInViewport({ ratio: 1 });
  for (let step = 0; step < 31; step += 1) await page.keyboard.press('ArrowUp');
  await expect(highlighted).toHaveText('2024');
  await page.keyboard.press('Space');
  await expect(list).toBeHidden();
  await expect(trigger(page, 'Year: 2024')).toBeFocused();
});

test('closes on a press elsewhere, on its trigger and when the focus moves on', async ({
  page,
}) => {
  const list = page.getByRole('listbox');

  await trigger(page, 'Gender').click();
  await expect(list).toBeVisible();
  // The second press has to close the list for good. Closing on the press and opening again on the
  // click would leave it visible.
  await trigger(page, 'Gender').click();
  await expect(list).toBeHidden();

  await trigger(page, 'Gender').click();
  await page.getByRole('heading', { name: 'Component kit' }).click();
  await expect(list).toBeHidden();

  await trigger(page, 'Gender').click();
  await expect(list).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(list).toBeHidden();
  // The list gives the focus to the control after its trigger, not back to the trigger.
  await expect(trigger(page, 'Year')).toBeFocused();
});

test('a disabled option stays unchosen; Ctrl and its key choose an option', async ({ page }) => {
  await page.getByTestId('Dropdown__actions--Dropdown__container').getByRole('button').click();
  const list = page.getByRole('listbox');
  await page.keyboard.press('ArrowDown');
  await page.keyboard.press('ArrowDown');
  await page.keyboard.press('Enter');
  // An open list is the sign that nothing was chosen, as choosing closes it.
  await expect(list).toBeVisible();
  // Without force, click() would wait for the option to become enabled.
  await list.getByRole('option', { name: 'Not possible now' }).click({ force: true });
  await expect(list).toBeVisible();
  await page.keyboard.press('Control+2');
  await expect(list).toBeHidden();
});

test('a typed trigger keeps the focus and its blanks, Enter takes the highlight', async ({
  page,
}) => {
  const field = page.getByRole('combobox', { name: 'Time' });
  await field.click();
  const list = page.getByRole('listbox');
  await expect(list).toBeVisible();
  await expect(field).toBeFocused();

  // The caret goes behind the text first, so the blank lands at its end. In this list Space types,
  // where in the Year list it chooses.
  await field.press('End');
  await field.press('Space');
  await expect(field).toHaveValue('15:00 ');
  await expect(list).toBeVisible();

  await field.press('ArrowDown');
  await field.press('Enter');
  // The chosen option replaces the whole text, including the blank typed before.
  await expect(field).toHaveValue('15:30');
  await expect(list).toBeHidden();
  await expect(field).toBeFocused();
});

test('as a sheet: on the bottom edge, closed by its footer or the dimmed page', async ({
  page,
}) => {
  const opener = page.getByTestId('Dropdown__sheet--Dropdown__container').getByRole('button');
  const sheet = page.getByTestId('Dropdown__sheet');

  await opener.click();
  await expect
    .poll(async () => {
      const box = await sheet.boundingBox();
      // Null until the sheet is drawn, which makes the poll try again. The expected numbers need a
      // viewport of 390 by 844, which this test does not set itself.
      return box && [box.x, box.width, Math.round(box.y + box.height)];
    })
    .toEqual([0, 390, 844]);
  // Tab leads from the options to the footer, and Enter presses it.
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expect(sheet).toBeHidden();
  await expect(opener).toBeFocused();

  await opener.click();
  // Half way across and 20 px from the top, so above the sheet as long as it leaves that much of
  // the page free.
  await page.mouse.click(195, 20);
  await expect(sheet).toBeHidden();
});
