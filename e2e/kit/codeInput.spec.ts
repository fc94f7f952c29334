/*
 * Fills the six slots of the verification code by typing, pasting and platform input, and waits
 * for the page to announce the complete code. The helpers find the slots, read them all and paste
 * through the real clipboard.
 */
import { expect, test, type Page } from '@playwright/test';

// paste() writes to the clipboard from within the page, which needs these permissions.
test.use({ permissions: ['clipboard-read', 'clipboard-write'] });

const slots = (page: Page) =>
  page.getByRole('group', { name: 'Verification code' }).locator('input');

/**
 * Reads the values once, without retrying.
 */
const shown = (page: Page) =>
  slots(page).evaluateAll((inputs) => inputs.map((input) => (input as HTMLInputElement).value));

async function paste(page: Page, slot: number, text: string) {
  await page.evaluate((copied) => navigator.clipboard.writeText(copied), text);
  await slots(page).nth(slot).focus();
  await page.keyboard.press('ControlOrMeta+V');
}

test.beforeEach(async ({ page }) => {
  await page.goto('/sandbox/kit/index.html?section=Pickers');
});

test('a code is typed, corrected and completed by keyboard', async ({ page }) => {
  await page.getByRole('textbox', { name: 'Verification code' }).focus();
  await page.keyboard.type('12a34');
  // The letter is dropped and takes no slot, so the four digits stand side by side and the fifth
  // slot waits.
  expect(await shown(page)).toEqual(['1', '2', '3', '4', '', '']);
  await expect(slots(page).nth(4)).toBeFocused();

  // Pressed in the empty fifth slot, Backspace goes back one and clears the 4. Home then leads to
  // the first slot, where 9 replaces 1.
  await page.keyboard.press('Backspace');
  await expect(slots(page).nth(3)).toBeFocused();
  await page.keyboard.press('Home');
  await page.keyboard.type('9');
  expect(await shown(page)).toEqual(['9', '2', '3', '', '', '']);

  await slots(page).nth(3).focus();
  await page.keyboard.type('456');
  await expect(page.getByText('Checking 923456')).toBeVisible();
});

test('a pasted code fills all slots, wherever it is pasted', async ({ page }) => {
  // Hyphen and blank are dropped and the full-width digits become plain ones. The code starts at
  // the first slot although it is pasted into the fourth.
  await paste(page, 3, '12-34 ５６');
  await expect(page.getByText('Checking 123456')).toBeVisible();
  await expect(slots(page).nth(5)).toBeFocused();
});

test('typing goes on after part of a code was pasted', async ({ page }) => {
  // Both digits go to the first two slots, so typing goes on in the third, where the paste
  // happened.
  await paste(page, 2, '12');
  await expect(slots(page).nth(2)).toBeFocused();
  await page.keyboard.type('3456');
  await expect(page.getByText('Checking 123456')).toBeVisible();
});

test('a single pasted character lands in its slot', async ({ page }) => {
  await paste(page, 0, '7');
  await expect(slots(page).nth(1)).toBeFocused();
  expect(await shown(page)).toEqual(['7', '', '', '', '', '']);
});

test('a code that the platform fills into one slot is spread', async ({ page }) => {
  await slots(page).first().fill('654321');
  await expect(page.getByText('Checking 654321')).toBeVisible();

  await slots(page).first().focus();
  const session = await page.context().newCDPSession(page);
  // Inserts the text in one piece without key presses, over a code that is already complete. The
  // session speaks the DevTools protocol, so this test needs Chromium.
  await session.send('Input.insertText', { text: '112233' });
  await expect(page.getByText('Checking 112233')).toBeVisible();
});
