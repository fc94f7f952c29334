import { expect, test } from '@playwright/test';
import { findOrderedStyles } from '../styleOrder';
import { gallerySections } from './gallerySections';

for (const section of gallerySections) {
  test(`${section} looks the same in any order of the style files`, async ({ page }) => {
    await page.goto(`/sandbox/kit/index.html?section=${section}`);
    await expect(page.locator('.gallery__example').first()).toBeVisible();
    expect(await findOrderedStyles(page)).toEqual([]);
  });
}
