/*
 * Checks how drawers, dialogs and lists on top of a page behave when the parent goes back, follows
 * a link, taps twice, or is quicker than a layer that is still loading. The tests run at phone
 * size with touch, and those about clicks during an arrival set a larger viewport themselves. Back
 * is called through the page's own history. Before most steps a test waits until the layer is
 * visible or gone, since the next action hits whatever lies on top at that moment.
 */
import type { Page } from '@playwright/test';
import { expect, openAddress, test } from '../sandboxTest';

const JONAS = '/profiles/302';

const eventsWithDetails = (page: Page) =>
  page.getByRole('article').filter({ hasText: 'View detail' });

test.use({ viewport: { width: 390, height: 844 }, hasTouch: true });

test('Back closes a drawer and leaves the timeline where it was', async ({ page, signIn }) => {
  await signIn(`${JONAS}/activity-timeline`);
  const main = page.getByRole('main');
  // To click the last one, Playwright scrolls it into view, which can give the timeline a place
  // other than its top.
  const detail = eventsWithDetails(page).last().getByRole('button').first();
  await detail.click();
  const drawer = page.getByRole('dialog');
  await expect(drawer).toBeVisible();
  // Read once the drawer is open, so that the scrolling done for the click is already part of it.
  const place = await main.evaluate(({ scrollTop }) => scrollTop);

  await page.evaluate(() => window.history.back());
  await expect(drawer).toBeHidden();
  await expect(page).toHaveURL(/activity-timeline$/);
  expect(await main.evaluate(({ scrollTop }) => scrollTop)).toBe(place);

  // A second step back leaves the timeline at once, so the drawer has left no entry of its own
  // behind.
  await page.evaluate(() => window.history.back());
  await expect(page).not.toHaveURL(/activity-timeline$/);
});

test('on the first page too, Back closes what lies on top before it leaves the app', async ({
  page,
  signIn,
}) => {
  await signIn();
  const bell = page.getByRole('link', { name: 'Notifications' });
  const inbox = page.getByRole('dialog', { name: 'Notification center' });
  const goBack = () => page.evaluate(() => window.history.back());
  const readLength = () => page.evaluate(() => window.history.length);
  await bell.click();
  await inbox.getByText('Search alert').first().click();
  await expect(inbox).toBeHidden();
  // Taken while an alert opened from the inbox is showing, to be compared after the reload below.
  const length = await readLength();
  await goBack();
  await expect(inbox).toBeVisible();
  await goBack();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await bell.click();
  await expect(inbox).toBeVisible();
  await page.reload();
  await bell.click();
  await expect(inbox).toBeVisible();
  // Going back doesn't shorten history.length, and a new entry replaces those ahead of it. The
  // same number therefore means that closing, reloading and opening again have piled up no further
  // entries.
  expect(await readLength()).toBe(length);
  await goBack();
  await expect(inbox).toBeHidden();

  // Nothing lies on top any more, so this step leaves the page and the login shows.
  await goBack();
  await expect(page.getByRole('button', { name: 'Log in' })).toBeVisible();
});

test('a link from outside is followed, whatever lies on top', async ({ page, signIn }) => {
  await signIn(`${JONAS}/activity-timeline`);
  await eventsWithDetails(page).first().getByRole('button').first().click();
  await expect(page.getByRole('dialog')).toBeVisible();
  await openAddress(page, '/profiles/301/rules');
  // The drawer was opened on Jonas's timeline, 302. The current mark on Mila tells that the
  // address for 301 was followed in spite of it.
  const mila = page.getByRole('menuitem', { name: 'Mila', exact: true });
  await expect(mila).toHaveAttribute('aria-current', 'page');

  // From then on, the way back is held as before.
  await page.getByRole('menuitem', { name: 'Activity Timeline' }).click();
  await eventsWithDetails(page).first().getByRole('button').first().click();
  await expect(page.getByRole('dialog')).toBeVisible();
  await page.evaluate(() => window.history.back());
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(page).toHaveURL(/301\/activity-timeline$/);
});

test('a second tap presses nothing that the first one has brought', async ({ page, signIn }) => {
  await signIn(`${JONAS}/activity-timeline`);
  // The button is measured just once, so content that still arrives could move it away from the
  // place that is tapped.
  await page.waitForLoadState('networkidle');
  const button = page.getByRole('button', { name: /^More actions/ }).first();
  // boundingBox gives null for a button that isn't visible. The taps then land at 0,0, and the
  // test fails at the missing list instead of here.
  const { x = 0, y = 0, width = 0, height = 0 } = (await button.boundingBox()) ?? {};
  const place = [x + width / 2, y + height / 2] as const;
  // Taps a position, not the locator, because a locator would wait until the button itself can be
  // hit. This way the second tap lands on whatever the first one has brought there.
  await page.touchscreen.tap(...place);
  await page.touchscreen.tap(...place);
  await expect(page.getByRole('listbox', { name: /^More actions/ })).toBeVisible();
  // It has had the time to close again.
  await page.waitForTimeout(500);
  await expect(page.getByRole('listbox', { name: /^More actions/ })).toBeVisible();
});

test('two quick clicks open one drawer, and one outside counts once it is there', async ({
  page,
  signIn,
}) => {
  await page.setViewportSize({ width: 1440, height: 900 });
  await signIn('/account-settings');
  // Stretches the opening to a minute, so that the drawer is on its way until arrive() ends it.
  // Added after signing in, as loading a page would drop the style.
  await page.addStyleTag({ content: ':root { --time-drawer-open: 60s !important }' });
  const drawer = page.getByRole('dialog');
  const clickOutside = () => page.mouse.click(700, 450);
  const openTwice = async () => {
    // Both clicks happen in one call within the page, with no round trip in between that would
    // give the drawer time.
    await page.getByRole('button', { name: /^Email/ }).evaluate((row: HTMLElement) => {
      row.click();
      row.click();
    });
    await expect(page.locator('.rck-drawer__animate--open > .rck-drawer__overlay')).toBeVisible();
  };
  const arrive = () =>
    page.locator('.rck-drawer').evaluate((host) => {
      // Just transitions are finished: finish() throws on an animation that repeats without end.
      for (const animation of host.getAnimations({ subtree: true })) {
        if (animation instanceof CSSTransition) animation.finish();
      }
    });

  // First round: the click outside comes while the drawer is still moving in and must not close
  // it. The second round swaps the two steps, and then the same click does.
  await openTwice();
  await clickOutside();
  await arrive();
  await expect(drawer).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(drawer).toBeHidden();

  await openTwice();
  await arrive();
  await clickOutside();
  await expect(drawer).toBeHidden();
});

// In both cases the layer behind "first" comes from a script that the test can hold back, while
// "next" opens another one meanwhile. The patterns allow no slash after the name, so they match
// the file and not a folder.
for (const { route, first, script, next } of [
  { route: '/', first: 'Family pause', script: /FamilyPauseSheet[^/]*$/, next: 'Add a device' },
  {
    route: JONAS,
    first: 'Pause the internet',
    script: /PauseProfileModal[^/]*$/,
    next: 'See more',
  },
]) {
  test(`who presses "${next}" while "${first}" is on its way gets only that`, async ({
    page,
    signIn,
  }) => {
    await page.setViewportSize({ width: 800, height: 900 });
    await signIn(route);
    // The Promise constructor runs its function at once, so release is the real resolver before
    // anything below can call it.
    let release = () => {};
    const released = new Promise<void>((resolve) => (release = resolve));
    await page.route(script, async (request) => {
      await released;
      await request.continue();
    });
    // Set up before the click, since a response that came earlier would be missed.
    const arrival = page.waitForResponse(script);
    await page.getByRole('button', { name: first }).click();
    await page.getByRole('button', { name: next }).first().click();
    const layer = page.getByRole('dialog');
    // One focused element inside the dialog means that the layer pressed last is open and has the
    // focus. It is checked again after the late script has arrived.
    await expect(layer.locator(':focus')).toHaveCount(1);
    release();
    await (await arrival).finished();
    // It has had the time to open too.
    await page.waitForTimeout(500);
    await expect(layer).toHaveCount(1);
    await expect(layer.locator(':focus')).toHaveCount(1);
  });
}

test('a finger chooses and switches by the words beside the mark', async ({ page, signIn }) => {
  await signIn(JONAS);
  await page.getByRole('button', { name: 'Today' }).tap();
  await page.getByRole('dialog').getByText('Last 7 days').tap();
  await page.getByRole('button', { name: 'Save' }).tap();
  await expect(page.getByRole('button', { name: 'Last 7 days' })).toBeVisible();

  await openAddress(page, `${JONAS}/rules/appRules`);
  const rule = page.getByRole('switch', { name: 'Enable games & apps rules' });
  // The test doesn't rely on how the rule stands at the start. If it was on, the tap on its words
  // must turn it off, and the other way round.
  const wasOn = await rule.isChecked();
  await page.getByText('Enable games & apps rules').tap();
  await expect(rule).toBeChecked({ checked: !wasOn });
});
