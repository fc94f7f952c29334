/*
 * Opens and closes sections, long texts and accordion items, and checks both the state and the
 * space they take. Visibility and aria-expanded tell what is open. Heights and columns are
 * measured in the page, because a wrong layout would not show in any attribute.
 */
import { expect, test, type Page } from '@playwright/test';

test.beforeEach(({ page }) => page.goto('/sandbox/kit/index.html?section=Expand'));

test('a section opens by keyboard and hands the focus to its content', async ({ page }) => {
  const content = page.getByTestId('Expandable__games--Content');
  await expect(content).toBeHidden();
  const header = page.getByRole('button', { name: 'Games' });
  await header.press('Enter');

  const info = content.getByRole('button', { name: 'Draw & Guess' });
  // Nobody pressed Tab, so opening itself moved the focus into the content.
  await expect(info).toBeFocused();
  await info.press('Enter');
  await expect(page.getByTestId('info')).toHaveText('Draw & Guess');
  await expect(content).toBeVisible();
  await expect(content.getByRole('button', { name: /^Donau/ })).toHaveCount(0);

  await header.press('Space');
  await expect(content).toBeHidden();
});

test('a disabled section stays closed', async ({ page }) => {
  const header = page.getByRole('button', { name: 'Rechtschreibung' });
  await header.press('Enter');
  // Also tries a click that skips the wait for an enabled button.
  await header.dispatchEvent('click');
  await expect(page.getByTestId('Expandable__books--Content')).toBeHidden();
});

test('only a text that is too long can be opened', async ({ page }) => {
  const long = page.getByTestId('Expandable-text__long');
  const body = page.getByTestId('Expandable-text__long--Content');
  const heightOf = async () => (await body.boundingBox())?.height ?? 0;

  await expect(page.getByTestId('Expandable-text__short').getByRole('button')).toHaveCount(0);
  expect(await heightOf()).toBe(72);
  await long.getByRole('button', { name: 'Read more' }).click();
  expect(await heightOf()).toBeGreaterThan(72);
  await long.getByRole('button', { name: 'Read less' }).click();
  expect(await heightOf()).toBe(72);
});

async function readColumns(page: Page) {
  return page.getByTestId('Accordion__columns').evaluate((list) => {
    const items = [...list.children].map((item) => item.getBoundingClientRect());
    // Everything is measured in one call, so the numbers belong to the same layout. Lefts of 0, 0,
    // 400 and 400 make two columns, and room is what remains under the lowest item.
    const { bottom } = list.getBoundingClientRect();
    return {
      count: new Set(items.map(({ left }) => Math.round(left))).size,
      room: bottom - Math.max(...items.map((item) => item.bottom)),
    };
  });
}

test('an accordion has one open item, in columns as tall as they need to be', async ({ page }) => {
  const accordion = page.getByTestId('Accordion__columns');
  const open = accordion.locator('[aria-expanded=true]');

  for (const [width, count] of [
    [390, 1],
    [800, 2],
    [1440, 3],
  ] as const) {
    await page.setViewportSize({ width, height: 900 });
    // Polled because the columns may change after the resize. A precision of -0.5 allows a
    // difference below 10^0.5 / 2, about 1.58 px.
    await expect.poll(() => readColumns(page)).toEqual({ count, room: expect.closeTo(0, -0.5) });
  }

  await expect(open).toHaveText('Was geschieht, wenn ich das Internet pausiere?');
  const limits = accordion.getByRole('button', { name: 'How do daily limits work?' });
  await limits.click();
  // Two open items would fail here, since this assertion takes a single element.
  await expect(open).toHaveText('How do daily limits work?');
  expect((await readColumns(page)).room).toBeLessThan(1);
  // Pressing the open item closes it, so having none open is allowed.
  await limits.click();
  await expect(open).toHaveCount(0);
});
