import { expect, test } from '@playwright/test';

test.beforeEach(({ page }) => page.goto('/sandbox/kit/index.html?section=Tooltip'));

test('shows for pointer and focus, above its trigger, until Escape', async ({ page }) => {
  const trigger = page.getByRole('button', { name: 'Notifications' });
  const label = page.getByRole('tooltip').filter({ hasText: 'Notifications' });

  await trigger.hover();
  await expect(label).toBeVisible();
  const triggerBox = await trigger.boundingBox();
  await expect
    .poll(async () => {
      const box = await label.boundingBox();
      return box && triggerBox && triggerBox.y - box.y - box.height;
    })
    .toBeCloseTo(8, 0);
  await page.mouse.move(0, 0);
  await expect(label).toBeHidden();

  await trigger.focus();
  await expect(label).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(label).toBeHidden();
});

test('turns to the other side without room, and is as wide as its trigger on demand', async ({
  page,
}) => {
  const trigger = page.getByRole('button', { name: 'Trigger with a long name' });
  await trigger.evaluate((button) => window.scrollTo(0, button.getBoundingClientRect().top - 4));
  await trigger.hover();

  const label = page.getByRole('tooltip').filter({ hasText: 'As wide' });
  const triggerBox = await trigger.boundingBox();
  if (!triggerBox) throw new Error('The trigger has no box');
  await expect
    .poll(async () => (await label.boundingBox())?.y)
    .toBeCloseTo(triggerBox.y + triggerBox.height + 8, 0);
  expect((await label.boundingBox())?.width).toBeCloseTo(triggerBox.width, 0);
});

test('hides while its trigger is scrolled out of view', async ({ page }) => {
  const area = page.getByTestId('scroller');
  await area.scrollIntoViewIfNeeded();
  const label = page.getByTestId('Tooltip__clipped');
  await expect(label).toBeVisible();
  await area.evaluate((element) => element.scrollTo(0, 300));
  await expect(label).toBeHidden();
  await area.evaluate((element) => element.scrollTo(0, 0));
  await expect(label).toBeVisible();
});
