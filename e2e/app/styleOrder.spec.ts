import { expect, test } from '../sandboxTest';
import { findOrderedStyles } from '../styleOrder';

for (const width of [390, 1440]) {
  test(`pages look the same in any order of the style files at ${width} px`, async ({
    page,
    signIn,
  }) => {
    await page.setViewportSize({ width, height: 844 });
    await signIn();
    for (const route of ['/', '/profiles-list', '/devices']) {
      await page.goto(`/#${route}`);
      await page.reload();
      await expect(page.locator('.par-layout').first()).toBeVisible();
      await page.waitForLoadState('networkidle');
      expect(await findOrderedStyles(page), route).toEqual([]);
    }
  });
}
