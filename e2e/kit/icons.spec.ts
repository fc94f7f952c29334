/*
 * Looks at icons as they are painted, then at what remains when a font or picture fails to load.
 * The glyph test redraws each icon on a canvas, since a missing glyph leaves no trace in the
 * document.
 */
import { expect, test } from '@playwright/test';

const gallery = (section: string) => `/sandbox/kit/index.html?section=${section}`;

test('every glyph is drawn by the icon font, outlined and filled', async ({ page }) => {
  await page.goto(gallery('Icons'));
  const glyphs = page.getByTestId('all-glyphs').locator('i');
  await expect(glyphs.first()).toBeVisible();

  const missing = await glyphs.evaluateAll(async (elements) => {
    const font = "20px 'Kit Icons'";
    // A canvas does not wait for a web font, so it has to be loaded before drawing.
    await document.fonts.load(font);
    const canvas = new OffscreenCanvas(20, 20).getContext('2d');
    if (!canvas) throw new Error('No canvas');
    const isBlank = (element: Element) => {
      // The computed content comes in quotes, which must not be drawn.
      const text = getComputedStyle(element, '::before').content.replaceAll('"', '');
      canvas.clearRect(0, 0, 20, 20);
      canvas.font = font;
      if (text !== 'none') canvas.fillText(text, 0, 20);
      // A cleared canvas is all zeros, so one other value among the 1600 bytes (20 x 20 x 4) means
      // ink.
      return !canvas.getImageData(0, 0, 20, 20).data.some(Boolean);
    };
    return elements.filter(isBlank).map((element) => element.className);
  });
  expect(missing).toEqual([]);
});

test('icons keep their room while the font is on its way', async ({ page }) => {
  // Set before the page opens, or the font could already be on its way.
  await page.route('**/*.woff2*', (route) => route.abort());
  await page.goto(gallery('Icons'));
  const box = await page.getByTestId('all-glyphs').locator('i').first().boundingBox();
  expect(box).toMatchObject({ width: 24, height: 24 });
});

test('a tag shows its icon when the picture is lost, and can be pressed', async ({ page }) => {
  await page.goto(gallery('Markers'));
  const lost = page.getByTestId('Tag__lost-picture');
  await expect(lost.locator('.rck-tag__icon')).toBeVisible();
  await expect(lost.locator('img')).toHaveCount(0);

  const button = page.getByRole('button', { name: /Pressed/ });
  await expect(button).toHaveClass(/gallery-pressed/);
  await button.press('Enter');
  await expect(button).toHaveText('Pressed 1 times');
});
