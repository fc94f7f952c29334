import { expect, test } from '@playwright/test';
import { findBarriers } from '../barriers';
import { findOrderedStyles } from '../styleOrder';
import { gallerySections } from './gallerySections';

test.use({ contextOptions: { reducedMotion: 'reduce' } });

for (const width of [390, 1440]) {
  for (const section of gallerySections) {
    test(`${section} at ${width} px`, async ({ page }) => {
      await page.setViewportSize({ width, height: 844 });
      await page.goto(`/sandbox/kit/index.html?section=${section}`);
      await expect(page.locator('.gallery__example').first()).toBeVisible();
      expect.soft(await findBarriers(page)).toEqual([]);
      // Comes last, as it leaves the page without its own style sheets.
      expect(await findOrderedStyles(page), 'in any order of the style files').toEqual([]);
    });
  }
}

for (const { section, opener, role } of [
  { section: 'Modal', opener: 'Cancel and notice', role: 'dialog' },
  { section: 'Modal', opener: 'Langer deutscher Text', role: 'dialog' },
  { section: 'Drawer', opener: 'Long content', role: 'dialog' },
  { section: 'ActionSheet', opener: 'Pause', role: 'dialog' },
  { section: 'Dropdown', opener: 'Gender: Girl', role: 'listbox' },
  { section: 'Toast', opener: 'Send lasting', role: 'main' },
] as const) {
  test(`${section} opened by "${opener}"`, async ({ page }) => {
    await page.goto(`/sandbox/kit/index.html?section=${section}`);
    await page.getByRole('button', { name: opener, exact: true }).click();
    await expect(page.getByRole(role)).toBeVisible();
    expect(await findBarriers(page)).toEqual([]);
  });
}

test('text grows with the size set in the browser, and still fits a phone', async ({ page }) => {
  await page.goto('/sandbox/kit/index.html');
  await expect(page.locator('.gallery__example').first()).toBeVisible();
  await page.addStyleTag({ content: 'html { font-size: 200% }' });
  await expect(page.locator('body')).toHaveCSS('font-size', '32px');
  expect(await page.evaluate(() => document.documentElement.scrollWidth)).toBe(390);

  const burst = await page
    .locator('.rck-circle-badge--number, .rck-badge, .rck-tag')
    .evaluateAll((elements) =>
      elements
        .filter(({ scrollHeight, clientHeight }) => scrollHeight > clientHeight + 1)
        .map((element) => element.outerHTML.slice(0, 120)),
    );
  expect(burst).toEqual([]);
});
