import type { Locator, Page } from '@playwright/test';
import { expect, openAddress, test } from '../sandboxTest';

test.use({ contextOptions: { reducedMotion: 'reduce' } });

const JONAS = '/profiles/302';

async function doubleTheText(page: Page): Promise<void> {
  await page.addStyleTag({ content: 'html { font-size: 200% }' });
}

/** Scrolls to it, and asks that nothing covers or cuts it then. */
async function expectInReach(element: Locator): Promise<void> {
  // What arrives above it moves it.
  await expect(async () => {
    await element.evaluate((it) => it.scrollIntoView({ block: 'center' }));
    await expect(element).toBeInViewport({ ratio: 0.95, timeout: 2000 });
  }).toPass({ timeout: 20_000 });
}

/** Of its ground, as WCAG counts it. */
async function readLuminance(element: Locator): Promise<number> {
  const color = await element.evaluate((it) => getComputedStyle(it).backgroundColor);
  expect(color).toMatch(/^rgb\(/);
  const [red = 0, green = 0, blue = 0] = (color.match(/\d+/g) ?? []).map(
    (value) => ((Number(value) / 255 + 0.055) / 1.055) ** 2.4,
  );
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

test('a conversation says which message was flagged', async ({ page, signIn }) => {
  await signIn('/?drawer=NotificationsCenter');
  await page.getByRole('dialog').getByRole('button', { name: 'Social alert' }).first().click();
  const tinted = page.locator('[class*="rck-conversation__entry--highlight"]');
  await expect(tinted.first()).toContainText(/^Flagged message:/);
  await expect(page.getByText('Flagged message:')).toHaveCount(await tinted.count());
});

test('pages have a name and one heading, on a phone and on a desktop', async ({ page, signIn }) => {
  await signIn();
  for (const [address, title] of [
    [JONAS, 'Jonas, Dashboard'],
    ['/account-more', 'More'],
    ['/schools/choose-a-profile', 'Protect a device'],
    ['/onboarding-schools/error-wrong-information', 'Set up'],
    ['/parents-app-standalone-wrong-app', 'Get the Kids App'],
    ['/parents-app-standalone-confirmation', 'Welcome, Katharina'],
    ['/logout', 'Log in'],
  ] as const) {
    await openAddress(page, address);
    for (const width of [1440, 390]) {
      await page.setViewportSize({ width, height: 844 });
      await expect(page).toHaveTitle(`${title} – Brevanta`);
      await expect(page.getByRole('heading', { level: 1 })).toHaveText(/\w/);
    }
  }
});

test('a toast waits for the focus and for the pointer, and gives the focus back', async ({
  page,
  signIn,
}) => {
  await signIn(JONAS);
  await page.getByRole('button', { name: 'Quick actions' }).click();
  await page.getByRole('option', { name: 'Add extra time' }).click();
  await page.getByRole('button', { name: 'Add extra time', exact: true }).press('Enter');
  const toast = page.locator('.rck-toast');
  const close = toast.getByRole('button');
  await toast.hover();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await page.clock.fastForward(10_000);
  await expect(toast).toBeVisible();

  const before = page.getByRole('menuitem', { name: 'More' });
  await before.focus();
  await page.keyboard.press('Tab');
  await page.mouse.move(0, 0);
  await page.clock.fastForward(10_000);
  await expect(close).toBeFocused();
  await page.keyboard.press('Enter');
  await expect(toast).toHaveCount(0);
  await expect(before).toBeFocused();
});

test('restricted hours stand out from free ones by 3:1', async ({ page, signIn }) => {
  await signIn(`${JONAS}/rules/restrictedTimes/devices/11020`);
  const hour = page.locator('.RestrictedTimesGrid__Hour--blocked').first();
  const track = await readLuminance(hour);
  const bar = await readLuminance(hour.locator('> *'));
  expect((track + 0.05) / (bar + 0.05)).toBeGreaterThanOrEqual(3);
});

test('a language is found by its letters, and the list shows that it goes on', async ({
  page,
  signIn,
}) => {
  await signIn('/account-settings?drawer=UpdateAccountLanguage');
  const field = page.getByRole('button', { name: /^Edit Language:/ });
  await field.press('Enter');
  const options = page.getByRole('option');
  await expect(options.nth(3)).toBeInViewport({ ratio: 0.4 });
  await expect(options.nth(3)).not.toBeInViewport({ ratio: 0.6 });

  const highlighted = page.locator('.rck-dropdown-option--active');
  for (const [key, place] of [
    ['End', -1],
    ['Home', 0],
    ['PageDown', 3],
    ['PageUp', 0],
  ] as const) {
    await page.keyboard.press(key);
    await expect(highlighted).toHaveText(await options.nth(place).innerText());
    await expect(highlighted).toBeInViewport({ ratio: 0.95 });
  }
  await page.keyboard.type('De');
  await page.keyboard.press('Enter');
  await expect(field).toHaveText('Deutsch');
});

test('with large text a dialog keeps its words and a device its state', async ({
  page,
  sandbox,
  signIn,
}) => {
  await sandbox.setAccount({ locale: 'de' });
  await signIn('/devices');
  await doubleTheText(page);
  const row = page.locator('.par-devices-list__row').first();
  await expect(row).toBeVisible();
  const cut = await page.locator('.par-devices-list__row *').evaluateAll((all) =>
    all
      .filter((part) => getComputedStyle(part).overflow === 'hidden' && part.clientWidth > 1)
      .filter(
        (part) => part.scrollWidth > part.clientWidth || part.scrollHeight > part.clientHeight + 4,
      )
      .map((part) => part.textContent),
  );
  expect(cut).toEqual([]);

  await openAddress(page, `${JONAS}/modal/SmartAlertsAiDisclaimer`);
  const text = page.locator('.rck-modal__content-scrollable');
  await expect(text).toBeVisible();
  expect(await text.evaluate((box) => box.scrollHeight - box.clientHeight)).toBeLessThan(2);
  await expectInReach(page.getByRole('dialog').getByRole('button').last());
});

test('a desktop says in full what holds for a web category, with large text too', async ({
  page,
  sandbox,
  signIn,
}) => {
  await page.setViewportSize({ width: 1440, height: 900 });
  // Of all languages, its words for this are the longest.
  await sandbox.setAccount({ locale: 'nl' });
  await signIn(`${JONAS}/rules/webFilters`);
  const states = page.locator('.par-status-trigger .rck-action-input__text');
  await expect(states.filter({ hasText: 'Geblokkeerd' })).not.toHaveCount(0);
  const readCut = () =>
    states.evaluateAll((all) =>
      all.filter((text) => text.scrollWidth > text.clientWidth).map((text) => text.textContent),
    );
  expect(await readCut()).toEqual([]);

  await doubleTheText(page);
  expect(await readCut()).toEqual([]);
  const findEdges = () =>
    states.evaluateAll((all) => [...new Set(all.map((it) => it.getBoundingClientRect().left))]);
  await expect.poll(findEdges).toHaveLength(1);
});

test('at 400 % zoom a drawer’s fields are in reach, and a page has room', async ({
  page,
  signIn,
}) => {
  await signIn('/account-settings?drawer=UpdateAccountPassword');
  await page.setViewportSize({ width: 320, height: 256 });
  const drawer = page.getByRole('dialog');
  await expect(drawer.locator('input').first()).toBeAttached();
  for (const control of await drawer.locator('input:visible, .rck-btn').all()) {
    await expectInReach(control);
  }

  await openAddress(page, JONAS);
  const main = page.getByRole('main', { name: 'Jonas, Dashboard' });
  await expectInReach(main);
  await expect.poll(async () => (await main.boundingBox())?.height).toBeGreaterThan(180);
});

for (const colorScheme of ['light', 'dark'] as const) {
  test(`what is chosen shows in a system's ${colorScheme} contrast colours`, async ({
    page,
    signIn,
  }) => {
    await page.emulateMedia({ forcedColors: 'active', colorScheme });
    await signIn(`${JONAS}/rules/dailyTimeLimit/devices/11020`);
    await expect(page.locator('.par-day-buttons__day[aria-pressed="true"]')).toHaveCSS(
      'outline-style',
      'solid',
    );
    await expect(page.locator('.par-day-buttons__day[aria-pressed="false"]').first()).toHaveCSS(
      'outline-style',
      'none',
    );

    // The dial's own field can't be seen: its handle shows the focus.
    await page.getByRole('slider').press('ArrowLeft');
    const ring = await page
      .locator('.HourLimitSlider__handle')
      .evaluate((handle) => getComputedStyle(handle, '::before').outlineStyle);
    expect(ring).toBe('dashed');

    await page.getByRole('button', { name: 'Block', exact: true }).click();
    await expect(page.getByRole('button', { name: /: Blocked$/ })).toHaveCSS(
      'text-decoration-line',
      'line-through',
    );

    await openAddress(page, `${JONAS}/rules/restrictedTimes/devices/11020`);
    const ground = (part: Locator) =>
      part.first().evaluate((it) => getComputedStyle(it).backgroundColor);
    const hour = page.locator('.RestrictedTimesGrid__Hour--blocked');
    expect(await ground(hour.locator('> *'))).not.toBe(await ground(hour));

    await openAddress(page, `${JONAS}/screen-time`);
    await expect(page.locator('.par-kids-selector-mobile__item--active')).toHaveCSS(
      'outline-style',
      'solid',
    );
    await expect(page.locator('.par-stacked-bar-chart__bar').first()).toHaveCSS(
      'border-top-style',
      'solid',
    );
  });
}

test('the focus stays with the arrows between devices, and the new one is named', async ({
  page,
  signIn,
}) => {
  await signIn();
  for (const [rule, title] of [
    ['dailyTimeLimit', 'Daily Time Limits'],
    ['restrictedTimes', 'Restricted Times'],
  ]) {
    await openAddress(page, `${JONAS}/rules/${rule}/devices/11020`);
    const bar = page.getByRole('main', { name: title }).locator('.rck-selectionbar');
    const spoken = bar.locator('[aria-live]');
    const name = await spoken.innerText();
    await bar.getByRole('button').press('Enter');
    await expect(spoken).not.toHaveText(name);
    await expect(bar.getByRole('button')).toBeFocused();
  }
});

test('the words beside a checkbox tick it', async ({ page, signIn }) => {
  await signIn(`${JONAS}/modal/ExternalUrlNavigationModal?url=https://shop.example`);
  await page.getByText('Do not show this again').click();
  await expect(page.getByRole('checkbox')).toBeChecked();
});
