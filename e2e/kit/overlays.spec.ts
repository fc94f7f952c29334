import { expect, test, type Page } from '@playwright/test';

function button(page: Page, name: string) {
  return page.getByRole('button', { name, exact: true });
}

async function openSection(page: Page, section: string) {
  await page.goto(`/sandbox/kit/index.html?section=${section}`);
}

/** Where the page has scrolled to after the wheel was turned over it. */
async function scrollAfterWheel(page: Page) {
  await page.mouse.move(4, 4);
  await page.mouse.wheel(0, 400);
  await page.waitForTimeout(200);
  return page.evaluate(() => window.scrollY);
}

test.describe('modal', () => {
  test.beforeEach(({ page }) => openSection(page, 'Modal'));

  test('keeps focus and scrolling to itself and gives the focus back', async ({ page }) => {
    const opener = button(page, 'Text and one button');
    await opener.focus();
    await page.keyboard.press('Enter');

    const dialog = page.getByRole('dialog', { name: 'Set up protection!' });
    await expect(dialog).toBeFocused();
    await page.keyboard.press('Tab');
    await expect(dialog.getByRole('button', { name: 'close' })).toBeFocused();
    await page.keyboard.press('Tab');
    await expect(dialog.getByRole('button', { name: "Let's go" })).toBeFocused();
    await page.keyboard.press('Tab');
    await expect(dialog.getByRole('button', { name: 'close' })).toBeFocused();
    await page.keyboard.press('Shift+Tab');
    await expect(dialog.getByRole('button', { name: "Let's go" })).toBeFocused();
    expect(await scrollAfterWheel(page)).toBe(0);

    await page.keyboard.press('Enter');
    await expect(dialog).toBeHidden();
    await expect(opener).toBeFocused();
    expect(await scrollAfterWheel(page)).toBeGreaterThan(0);
  });

  test('closes by a press beside the dialog, not by one that began inside', async ({ page }) => {
    await button(page, 'Text and one button').click();
    const dialog = page.getByRole('dialog');
    const box = await dialog.boundingBox();
    if (!box) throw new Error('The dialog has no box');
    await dialog.getByText('Set up protection!').click();

    await page.mouse.move(box.x + 40, box.y + 120);
    await page.mouse.down();
    await page.mouse.move(box.x + 40, box.y - 40);
    await page.mouse.up();
    await expect(dialog).toBeVisible();

    await page.mouse.click(box.x + 40, box.y - 40);
    await expect(dialog).toBeHidden();
  });

  test('scrolls only a long text, by keyboard too', async ({ page }) => {
    await button(page, 'Langer deutscher Text').click();
    const content = page.getByTestId('Modal__long--Body_content');
    const action = button(page, 'Beschränkungen zurücksetzen');
    await expect(action).toBeInViewport();

    await page.keyboard.press('Tab');
    await page.keyboard.press('Tab');
    await expect(content).toBeFocused();
    await page.keyboard.press('End');
    await expect(content.getByText('12. Die')).toBeInViewport();
    await expect(action).toBeInViewport();
  });

  test('leaves a text field alone that lost the focus to nothing', async ({ page }) => {
    await button(page, 'With a field').click();
    const field = page.getByRole('textbox', { name: 'Name' });
    await field.click();
    await page.getByRole('heading', { name: 'Rename device' }).click();
    await page.waitForTimeout(100);
    await expect(field).not.toBeFocused();

    await page.keyboard.press('Tab');
    await expect(page.getByRole('dialog').locator(':focus')).toHaveCount(1);
  });

  test('large: fills a phone with only the way back, a card on a desktop', async ({ page }) => {
    await button(page, 'large').click();
    const dialog = page.getByRole('dialog');
    await expect(dialog.getByRole('button', { name: 'close' })).toBeHidden();
    expect((await dialog.boundingBox())?.width).toBe(390);

    await page.setViewportSize({ width: 1440, height: 900 });
    await expect(dialog.getByRole('button', { name: 'back' })).toBeHidden();
    expect((await dialog.boundingBox())?.width).toBe(640);
    await dialog.getByRole('button', { name: 'close' }).click();
    await expect(dialog).toBeHidden();
  });

  test('says what is missing when the page has no host', async ({ page }) => {
    const failure = page.waitForEvent('pageerror');
    await page.evaluate(() => document.getElementById('rck-portal-modal')?.remove());
    await button(page, 'small').click();
    expect((await failure).message).toBe(
      'Remember to add an HTML element with id "rck-portal-modal" in the index.html file.',
    );
  });
});

test('a list in a modal over a drawer: each gives the focus back to its opener', async ({
  page,
}) => {
  await openSection(page, 'Drawer');
  const openDrawer = button(page, 'Drawer, modal, list');
  await openDrawer.focus();
  await page.keyboard.press('Enter');
  const drawer = page.getByRole('dialog', { name: 'Profile' });
  await expect(drawer.getByRole('button', { name: 'close' })).toBeFocused();

  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  const modal = page.getByRole('dialog', { name: 'Gender' });
  await expect(modal).toBeFocused();

  await page.keyboard.press('Tab');
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  const list = page.getByRole('listbox');
  await expect(list).toBeFocused();
  await page.keyboard.press('ArrowDown');
  await page.keyboard.press('Enter');
  await expect(list).toBeHidden();
  await expect(modal.getByRole('button', { name: 'Boy' })).toBeFocused();

  await page.keyboard.press('Enter');
  await page.keyboard.press('Escape');
  await expect(list).toBeHidden();
  await expect(modal.getByRole('button', { name: 'Boy' })).toBeFocused();

  await modal.getByRole('button', { name: 'close' }).press('Enter');
  await expect(modal).toBeHidden();
  await expect(drawer.getByRole('button', { name: 'Choose gender' })).toBeFocused();

  await drawer.getByRole('button', { name: 'close' }).press('Enter');
  await expect(drawer).toBeHidden();
  await expect(openDrawer).toBeFocused();
});

test.describe('motion', () => {
  for (const { name, section, opener, panel, root, time } of [
    {
      name: 'drawer',
      section: 'Drawer',
      opener: 'From the right',
      panel: '.rck-drawer__root',
      root: '.rck-drawer__animate',
      time: 250,
    },
    {
      name: 'action sheet',
      section: 'ActionSheet',
      opener: 'Pause',
      panel: '.rck-action-sheet__container',
      root: '.rck-action-sheet__animate',
      time: 300,
    },
  ]) {
    test(`${name}: in from beyond its edge, out again before it goes`, async ({ page }) => {
      await page.clock.install({ time: 0 });
      await openSection(page, section);
      await page.clock.pauseAt(3_600_000);
      await button(page, opener).click();

      const edges = () =>
        page.locator(panel).evaluate((element) => {
          const box = element.getBoundingClientRect();
          return { isOutside: box.left >= window.innerWidth || box.top >= window.innerHeight };
        });
      await expect(page.locator(`${root}--close`)).toBeAttached();
      expect(await edges()).toEqual({ isOutside: true });

      await page.clock.runFor(60);
      await expect(page.locator(`${root}--open`)).toBeAttached();
      await expect.poll(edges).toEqual({ isOutside: false });

      await page.locator(panel).getByRole('button', { name: 'close' }).click();
      await expect(page.locator(`${root}--close`)).toBeAttached();
      await page.clock.runFor(time - 50);
      await expect(page.locator(panel)).toBeAttached();
      await page.clock.runFor(60);
      await expect(page.locator(panel)).not.toBeAttached();
    });
  }

  test('none when it is turned off', async ({ page }) => {
    await page.clock.install({ time: 0 });
    await openSection(page, 'Drawer');
    await page.clock.pauseAt(3_600_000);
    await button(page, 'Without motion').click();
    const panel = page.getByTestId('DrawerRoot__still');
    await expect(panel).toBeInViewport();
    await panel.getByRole('button', { name: 'close' }).click();
    await expect(panel).not.toBeAttached();
  });
});

test('a press beside the drawer closes it, unless it is told to stay', async ({ page }) => {
  await page.setViewportSize({ width: 1440, height: 900 });
  await openSection(page, 'Drawer');

  for (const { opener, closes } of [
    { opener: 'From the right', closes: true },
    { opener: 'Stays on outside press', closes: false },
  ]) {
    await button(page, opener).click();
    const drawer = page.getByRole('dialog', { name: 'Edit child' });
    await expect(page.locator('.rck-drawer__animate--open')).toBeAttached();
    // Until the drawer is there, a press beside it doesn't count.
    const overlay = page.locator('.rck-drawer__overlay');
    await expect.poll(() => overlay.evaluate((it) => it.getAnimations().length)).toBe(0);
    await page.mouse.click(400, 450);
    await expect(page.locator('.rck-drawer__animate--open')).toHaveCount(closes ? 0 : 1);
    if (!closes) await drawer.getByRole('button', { name: 'close' }).click();
    await expect(drawer).toBeHidden();
  }
});

test('an action closes its sheet; the sheet is named by its title', async ({ page }) => {
  await openSection(page, 'ActionSheet');
  await button(page, 'Stays on outside press').click();
  const sheet = page.getByRole('dialog', { name: 'Set pause duration' });
  await expect(page.locator('.rck-action-sheet__animate--open')).toBeAttached();
  await page.mouse.click(195, 20);
  await expect(page.locator('.rck-action-sheet__animate--open')).toBeAttached();

  await sheet.getByRole('button', { name: 'Start pause' }).click();
  await expect(sheet).toBeHidden();

  await button(page, 'Pause').click();
  await expect(page.locator('.rck-action-sheet__animate--open')).toBeAttached();
  await page.mouse.click(195, 20);
  await expect(sheet).toBeHidden();
});
