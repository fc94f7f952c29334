/*
 * Moves the carousels by arrow, indicator and drag, and reads the position from the indicator that
 * carries aria-current. Each locator starts from the test id of one carousel, because the button
 * names repeat in the others.
 */
import { expect, test } from '@playwright/test';

test.beforeEach(({ page }) => page.goto('/sandbox/kit/index.html?section=Carousel'));

test('arrows and indicators move only their own carousel, and end with the slides', async ({
  page,
}) => {
  const single = page.getByTestId('carousel__single');
  const next = single.getByRole('button', { name: 'Next slide' });
  const previous = single.getByRole('button', { name: 'Previous slide' });
  const current = single.locator('[aria-current]');

  await expect(previous).toBeHidden();
  await next.click();
  await expect(previous).toBeVisible();
  await expect(current).toHaveAccessibleName('Go to slide 2');
  // The neighbour still stands at slide 1, so the two share no position.
  await expect(
    page.getByTestId('carousel__outside').locator('[aria-current]'),
  ).toHaveAccessibleName('Go to slide 1');

  // Slide 4 is the last one here: the next arrow goes away, and one step back leads to 3.
  await single.getByRole('button', { name: 'Go to slide 4' }).press('Enter');
  await expect(next).toBeHidden();
  await previous.press('Enter');
  await expect(current).toHaveAccessibleName('Go to slide 3');
});

test('an endless carousel goes round', async ({ page }) => {
  const loop = page.getByTestId('carousel__loop');
  await loop.getByRole('button', { name: 'Previous slide' }).click();
  await expect(loop.locator('[aria-current]')).toHaveAccessibleName('Go to slide 4');
});

test('a finger swipes to the next slide', async ({ page }) => {
  const slide = page.getByTestId('carousel__single').getByRole('group').first();
  // Hovering scrolls the slide into view, so it must come before the measuring; the mouse takes
  // viewport coordinates.
  await slide.hover();
  const { x, y, width } = (await slide.boundingBox()) ?? { x: 0, y: 0, width: 0 };
  // A slow finger has to bring more than half of the next slide.
  await page.mouse.move(x + width * 0.9, y + 20);
  await page.mouse.down();
  // Travels from 90 % to 10 % of the width, 240 px on a slide 300 px wide, in five moves instead
  // of one jump.
  await page.mouse.move(x + width * 0.1, y + 20, { steps: 5 });
  await page.mouse.up();
  await expect(page.getByTestId('carousel__single').locator('[aria-current]')).toHaveAccessibleName(
    'Go to slide 2',
  );
});
