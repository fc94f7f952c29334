/*
 * Checks the family home, in a browser page and in the app frame of a phone: the children's rows,
 * the alert tiles, the shortcuts and the Map and List tabs. The helpers only build locators, which
 * are looked up anew at each use, so one locator can follow a row through a change. State given to
 * the sandbox before the sign-in shapes the first view, while state changed afterwards has to
 * reach the view by a return or a retry. Tests about cost count requests, and they first wait for
 * a visible sign that the traffic in question is over.
 */
import type { FrameLocator, Page } from '@playwright/test';
import { expect, test } from '../../phoneTest';
import { setHidden } from '../../sandboxTest';

/** A child's row holds all that is said of the child. */
const rows = (app: Page | FrameLocator) =>
  app
    .locator('.par-my-family-overview .par-my-family-profiles-list')
    .locator('a:visible, button:visible');
const tab = (app: Page | FrameLocator, name: 'Map' | 'List') => app.getByRole('tab', { name });
/**
 * The name matches as a part, so "Alerts" finds the tile both as "Alerts Try again" and as a count
 * followed by "Alerts".
 */
const tile = (page: Page, name: string) =>
  page.locator('.par-my-family-alerts-widgets').getByRole('button', { name });
const shortcut = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const drawer = (page: Page) => page.locator('.rck-drawer__container');

test('tells at a glance how each child is, and leads to the one that is tapped', async ({
  page,
  sandbox,
  signIn,
}) => {
  // Changed before the sign-in, so the first load already has Jonas offline.
  await sandbox.changeChild({ name: 'Jonas', isOnline: false });
  await signIn();
  // A list of patterns checks the number and the order of the rows too. Those that end in $ allow
  // no further text, the others leave the end open.
  await expect(rows(page)).toHaveText([
    /^MilaTampered$/,
    /^Jonas/,
    /^ÉliseConnect a device$/,
    /^Charlotte-SophieActive/,
  ]);
  await rows(page).filter({ hasText: 'Élise' }).click();
  await expect(drawer(page)).toBeVisible();
  await drawer(page).getByRole('button', { name: 'Back' }).click();
  await expect(drawer(page)).toBeHidden();
  await rows(page).filter({ hasText: 'Charlotte-Sophie' }).click();
  await expect(page).toHaveURL(/#\/profiles\/304$/);
});

test('who is active shows with the names, while the start still waits for the rest', async ({
  page,
  signIn,
}) => {
  await signIn();
  await expect(rows(page)).toHaveCount(4);
  // The promise below runs its function at once, so release is already the real resolver when the
  // route is set. The empty function only gives the variable a value and a type.
  let release = () => {};
  const held = new Promise<void>((resolve) => (release = resolve));
  // Each matching request waits for the same promise. Once it is resolved, later ones pass without
  // delay.
  await page.route('**/profiles/*/options', (route) => held.then(() => route.continue()));
  // Waiting only for the commit lets the test look at the start screen while the options are still
  // held back.
  await page.reload({ waitUntil: 'commit' });
  const row = page.locator('.par-starting-home__list a').filter({ hasText: 'Charlotte' });
  await expect(row).toHaveText(/^Charlotte-SophieActive/);
  const place = await row.boundingBox();

  release();
  // This row is in the finished home, the earlier one in the starting list. Equal boxes mean that
  // the name neither moves nor changes size when one replaces the other.
  expect(await rows(page).filter({ hasText: 'Charlotte' }).boundingBox()).toEqual(place);
});

test('each of nine children can be reached, past the tabs that lie over the list', async ({
  page,
  sandbox,
  signIn,
}) => {
  await sandbox.reset('large');
  await signIn();
  await expect(rows(page)).toHaveCount(9);
  const last = rows(page).last();
  const { width, height } = (await last.boundingBox()) ?? { width: 0, height: 0 };
  // The press lands 12 px from the right edge at half height. Playwright clicks only where the
  // element itself would receive the press, so anything lying over that spot makes the test fail.
  await last.click({ position: { x: width - 12, y: height / 2 } });
  await expect(page).toHaveURL(/#\/profiles\/\d+$/);
});

test('a family without a child is led to its first one', async ({ page, sandbox, signIn }) => {
  await sandbox.reset('empty');
  await signIn();
  await expect(tile(page, 'Requests')).toHaveCount(0);
  await page.getByRole('button', { name: 'Get started' }).click();
  await expect(drawer(page).getByRole('heading', { name: 'Add a child' })).toBeVisible();
});

test('counts that the service does not give are no zeros, and come once it is back', async ({
  page,
  sandbox,
  signIn,
}) => {
  await sandbox.fail({ path: '/v2/accounts/*/notification_center/unread_count', status: 500 });
  await signIn();
  await expect(rows(page)).toHaveCount(4);
  // The text joins the two parts without a space, while the accessible name must keep them apart.
  await expect(tile(page, 'Alerts')).toHaveText('AlertsTry again');
  await expect(tile(page, 'Alerts')).toHaveAccessibleName('Alerts Try again');

  await sandbox.recover();
  // The first press only asks for the counts again; the dialog opens with the second one, below.
  await tile(page, 'Alerts').click();
  // A count may not begin with 0, so "3Alerts" passes and "0Alerts" does not.
  await expect(tile(page, 'Alerts')).toHaveText(/^[1-9]\d*Alerts$/);
  await expect(tile(page, 'Alerts')).toHaveAccessibleName(/^\d+ Alerts$/);
  await tile(page, 'Alerts').click();
  const alerts = page.getByRole('dialog', { name: 'Alerts' });
  await alerts.getByRole('button', { name: 'Charlotte-Sophie' }).click();
  await expect(page).toHaveURL(/#\/profiles\/304\/activity-timeline\/filter\/threat_alerts$/);
});

test('shortcuts that find no room side by side can be swiped', async ({ page, signIn }) => {
  await signIn();
  const tips = shortcut(page, 'Parenting Tips');
  await page.getByRole('button', { name: 'Go to slide 2' }).click();
  // Ratio 1 asks for the whole shortcut; one cut off at the edge would not do.
  await expect(tips).toBeInViewport({ ratio: 1 });

  // At this width the shortcuts fit side by side, so the slide buttons must go while the same
  // shortcut stays in full view.
  await page.setViewportSize({ width: 544, height: 844 });
  await expect(page.getByRole('button', { name: /^Go to slide/ })).toHaveCount(0);
  await expect(tips).toBeInViewport({ ratio: 1 });
  await shortcut(page, 'Family pause').click();
  await expect(page.getByRole('dialog')).toBeVisible();
});

test('on a phone the map shows the children where they were last seen', async ({
  phone,
  signInOnPhone,
}) => {
  const { app } = phone;
  await signInOnPhone();
  const markers = app.getByTestId('family-native-map').getByRole('button');
  // Three markers stand against four rows in the list: one child has no place on the map.
  await expect(markers).toHaveCount(3);
  await tab(app, 'List').click();
  await expect(rows(app)).toHaveCount(4);
  await expect(markers).toHaveCount(0);

  await tab(app, 'Map').click();
  await app.getByRole('button', { name: 'Jonas' }).click();
  // The route is a plain value and not a locator, so it has to be polled until the press has taken
  // effect.
  await expect.poll(phone.readRoute).toBe('#/familyLocator/302/locations');
});

test('a parent who returns to the app sees how the children are now', async ({
  phone,
  sandbox,
  signInOnPhone,
}) => {
  await signInOnPhone();
  await tab(phone.app, 'List').click();
  const jonas = rows(phone.app).filter({ hasText: 'Jonas' });
  // Seen as active first, so that the last check proves a change and not a row that never said it.
  await expect(jonas).toContainText('Active');
  await sandbox.changeChild({ name: 'Jonas', isOnline: false });
  await phone.press('A while');
  await expect(jonas).not.toContainText('Active');
});

test('a parent who comes back to the tab sees it too, and too late asks for nothing', async ({
  page,
  clocks,
  sandbox,
  signIn,
}) => {
  const start = Date.parse('2026-05-04T16:00:00Z');
  await clocks.start(new Date(start).toISOString());
  await signIn();
  const jonas = rows(page).filter({ hasText: 'Jonas' });
  await expect(jonas).toContainText('Active');
  await sandbox.changeChild({ name: 'Jonas', isOnline: false });
  // Listening starts after the sign-in, so the requests of the first load are not counted.
  const asked: string[] = [];
  page.on('request', (request) => {
    // The ending picks the request for all children; addresses of a single child go on after the
    // slash.
    if (request.url().endsWith('/profiles/')) asked.push(request.url());
  });

  // Away for 10 seconds and then for 60: the two returns together may ask for the children once.
  for (const away of [10_000, 60_000]) {
    await setHidden(page, true);
    await clocks.pass(away);
    await setHidden(page, false);
  }
  // Waiting for the new state first makes sure that the request has gone out before the count is
  // read, which happens without a retry.
  await expect(jonas).not.toContainText('Active');
  expect(asked).toHaveLength(1);

  // The computer sleeps, and its timers with it.
  await setHidden(page, true);
  // Both clocks move on by 30 minutes, or 1,800,000 ms. Setting the system time in the page fires
  // no timers, unlike clocks that run through the time.
  await sandbox.setClock(start + 30 * 60_000);
  await page.clock.setSystemTime(start + 30 * 60_000);
  await setHidden(page, false);
  await expect(page.getByRole('heading', { name: 'Ready to start?' })).toBeVisible();
  expect(asked).toHaveLength(1);
});

test('a moment away costs the service nothing but the count of what is unread', async ({
  page,
  phone,
  sandbox,
  signInOnPhone,
}) => {
  await signInOnPhone('/profiles/302');
  await expect(phone.app.getByText('Used today')).toBeVisible();
  // Keeps only paths that begin with a version, such as /v1 or /v2, so other calls do not count.
  const readPaths = async () =>
    (await sandbox.calls()).map(({ path }) => path).filter((path) => /^\/v\d/.test(path));
  // Longer than answers are kept.
  await expect(async () => {
    // Each try empties the record and wants three seconds without a call. When one succeeds,
    // whatever is recorded later comes from the press that follows.
    await sandbox.forgetCalls();
    await page.waitForTimeout(3_000);
    expect(await readPaths()).toEqual([]);
  }).toPass();
  await phone.press('A moment');
  // Analytics hear of the return after all that it sets off.
  await expect
    .poll(async () => JSON.stringify(await sandbox.calls()))
    .toContain('Application Opened');
  expect((await readPaths()).filter((path) => !path.includes('unread'))).toEqual([]);
});

test('the browser has no map: it opens with the list and says where the map is', async ({
  page,
  signIn,
}) => {
  await signIn();
  await expect(tab(page, 'List')).toHaveAttribute('aria-selected', 'true');
  await tab(page, 'Map').click();
  await expect(page.getByText('Download the Parents App to check live location')).toBeVisible();
  await expect(rows(page)).toHaveCount(0);
});
