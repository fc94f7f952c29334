/*
 * Tries the text inputs of three sections: showing a password, clearing, accessible names and
 * descriptions, focus and growth. open() loads the section a test asks for. Two tables generate
 * tests, one for each entry, so a new field is covered by adding a line to its table. Several
 * tests first pass a button by Tab and then press it, which separates focus from action.
 */
import { expect, test, type Page } from '@playwright/test';

const open = (page: Page, section: string) =>
  page.goto(`/sandbox/kit/index.html?section=${section}`);

test.describe('a password', () => {
  const fields = [
    { section: 'TextFields', label: 'Current password' },
    { section: 'FormInputs', label: 'Password' },
  ];
  for (const { section, label } of fields) {
    test(`in ${section} is only shown on purpose`, async ({ page }) => {
      await open(page, section);
      // Without exact, Password would also match longer labels that contain the word.
      const field = page.getByLabel(label, { exact: true }).first();
      const show = page.getByRole('button', { name: 'Show password' }).first();
      await field.fill('correct horse');

      await field.press('Tab');
      await expect(show).toBeFocused();
      // Passing the button must not reveal anything, so the type is checked after the focus has
      // left it.
      await page.keyboard.press('Tab');
      await expect(show).not.toBeFocused();
      await expect(field).toHaveAttribute('type', 'password');

      // Goes back to the button, where Enter shows the text and Space hides it. The button must
      // keep the focus in between, since Space follows without a focus() call.
      await page.keyboard.press('Shift+Tab');
      await page.keyboard.press('Enter');
      await expect(field).toHaveAttribute('type', 'text');
      await page.keyboard.press('Space');
      await expect(field).toHaveAttribute('type', 'password');
      await expect(field).toHaveValue('correct horse');
    });
  }
});

test.describe('a clearable text field', () => {
  test('is emptied by its icon, never by passing it', async ({ page }) => {
    await open(page, 'TextFields');
    const field = page.getByPlaceholder('Search apps');
    const clear = page.getByRole('button', { name: 'Clear' });
    await expect(clear).toBeHidden();

    await field.focus();
    await page.keyboard.press('Tab');
    await expect(clear).toBeFocused();
    // Leaving the icon hides it again, and the text is still there.
    await page.keyboard.press('Tab');
    await expect(clear).toBeHidden();
    await expect(field).toHaveValue('YouTube');

    await field.focus();
    await page.keyboard.press('Tab');
    await page.keyboard.press('Enter');
    await expect(field).toHaveValue('');
    // Clearing hands the focus back to the field, so typing can go on at once.
    await expect(field).toBeFocused();
    await expect(page.getByText('Apps named')).toBeHidden();
  });

  test('keeps its text when pressed where the hidden icon stands', async ({ page }) => {
    await open(page, 'TextFields');
    const field = page.getByPlaceholder('Search apps');
    const { width, height } = (await field.boundingBox()) ?? { width: 0, height: 0 };
    // Aims 20 px from the right edge at half height, at x 280 in a field 300 px wide. The icon is
    // hidden until the field has the focus, so this press may focus the field but not clear it.
    await field.click({ position: { x: width - 20, y: height / 2 } });
    await expect(field).toBeFocused();
    await expect(field).toHaveValue('YouTube');
  });
});

test('a search input is cleared and keeps the focus', async ({ page }) => {
  await open(page, 'FormInputs');
  const field = page.getByLabel('Find an app');
  // Here the button can be pressed without focusing the field first.
  await page.getByRole('button', { name: 'Clear' }).click();
  await expect(field).toHaveValue('');
  await expect(field).toBeFocused();
  await expect(page.getByRole('button', { name: 'Clear' })).toBeHidden();
});

// Each entry names a field and the texts assistive technology should get for it. A pattern serves
// where the description is too long to repeat.
for (const { section, selector, name, description } of [
  {
    section: 'TextFields',
    selector: '[name=email]',
    name: 'E-mail address',
    description: 'We only write when it matters.',
  },
  { section: 'TextFields', selector: '[name=child]', name: 'Name', description: '' },
  {
    section: 'FormInputs',
    selector: '#device',
    name: 'Device name',
    description: 'Your child sees this name too. At most 30 characters.',
  },
  {
    section: 'FormInputs',
    selector: '#wrong-email',
    name: 'E-Mail-Adresse',
    description: /^Bitte geben Sie eine gültige E-Mail-Adresse ein.*example\.org\.$/,
  },
  { section: 'FormInputs', selector: '#find-unnamed', name: 'Search', description: '' },
  {
    section: 'Pickers',
    selector: 'textarea >> nth=1',
    name: 'Feedback',
    description: 'Bitte schreiben Sie mindestens zwei Sätze.',
  },
]) {
  // Titles within a file must differ, and the selector makes them so.
  test(`${selector} is read by its name, then by what is said about it`, async ({ page }) => {
    await open(page, section);
    await expect(page.locator(selector)).toHaveAccessibleName(name);
    await expect(page.locator(selector)).toHaveAccessibleDescription(description);
  });
}

test('a press anywhere in a bare field focuses its input', async ({ page }) => {
  await open(page, 'Pickers');
  // DE stands beside the input and not in it, so the field has to pass the press on.
  await page.getByText('DE', { exact: true }).click();
  await expect(page.getByLabel('Phone')).toBeFocused();
});

test('a text area grows up to its lines, then scrolls, and shrinks when emptied', async ({
  page,
}) => {
  await open(page, 'Pickers');
  const area = page.getByPlaceholder('Description (optional)');
  const height = async () => (await area.boundingBox())?.height ?? 0;
  // The empty height serves as the measure, so no pixel values depend on font or padding.
  const empty = await height();

  await area.pressSequentially('1\n2\n3\n4');
  const full = await height();
  expect(full).toBeGreaterThan(empty * 2);
  // The fifth line no longer adds height, so four lines are the limit and the area scrolls from
  // here.
  await area.pressSequentially('\n5');
  expect(await height()).toBe(full);
  await expect(area).toHaveCSS('overflow-y', 'auto');
  await area.fill('');
  expect(await height()).toBe(empty);
});
