import type { Page } from '@playwright/test';
import { expect, openAddress, test } from '../../sandboxTest';

const MILA = 301;
const JONAS = 302;
const EVENTS = '*/profiles/*/events';
const EVENING = '2026-05-06T19:00:00Z';

const timelineOf = (child: number, filter = ''): string =>
  `/profiles/${child}/activity-timeline${filter && `/filter/${filter}`}`;

const rows = (page: Page) => page.getByRole('main').locator('[data-part]');

async function chooseFilter(page: Page, from: string, to: string): Promise<void> {
  await page.getByRole('main').getByRole('button', { name: from }).click();
  await page.getByRole('option', { name: to }).click();
}

function scrollToEnd(page: Page): Promise<void> {
  return page.getByRole('main').evaluate((main) => main.scrollTo(0, main.scrollHeight));
}

/** The first row that can be read whole. */
function readTopRow(page: Page): Promise<string | null | undefined> {
  return page.evaluate(() => {
    const edge = document.querySelector('main')?.getBoundingClientRect().top ?? 0;
    const drawn = [...document.querySelectorAll('[data-part]')];
    return drawn.find((row) => row.getBoundingClientRect().top >= edge)?.textContent;
  });
}

test.use({ viewport: { width: 390, height: 844 } });

test.beforeEach(async ({ clocks, sandbox }) => {
  await clocks.start(EVENING);
  // The family's last weeks end there.
  await sandbox.reset('family');
});

test('loads on at its end, keeps few rows, and a filter shows its own kind', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn(timelineOf(JONAS));
  await expect(page.getByRole('heading', { name: 'Today' })).toBeVisible();
  const main = page.getByRole('main');
  const readHeight = () => main.evaluate(({ scrollHeight }) => scrollHeight);
  for (let times = 0; times < 3; times += 1) {
    const height = await readHeight();
    await scrollToEnd(page);
    await expect.poll(readHeight).toBeGreaterThan(height);
  }
  expect(await rows(page).count()).toBeLessThan(35);

  await main.evaluate((element) => element.scrollTo(0, 0));
  await sandbox.forgetCalls();
  await chooseFilter(page, 'All activity', 'Searches');
  await expect(rows(page).first()).toContainText('Search on');
  const isSearch = (text: string) => text.includes('Search');
  await expect.poll(async () => (await rows(page).allInnerTexts()).every(isSearch)).toBe(true);
  const listFilters = async () => (await sandbox.calls()).map(({ query }) => query['filter']);
  await expect.poll(listFilters).toContain('searches');
});

test('a link to the alerts about messages shows the alerts', async ({ page, signIn }) => {
  await signIn(timelineOf(MILA, 'chat_alerts'));
  await expect(page).toHaveURL(/filter\/threat_alerts/);
  await expect(page.getByRole('main').getByRole('button', { name: 'Alerts' })).toBeVisible();
});

test('a link to the alerts marks those that nobody has seen', async ({ page, signIn }) => {
  await signIn(timelineOf(MILA, 'inappropriate_searches'));
  await expect(page).toHaveURL(/filter\/threat_alerts/);
  await expect(page.getByRole('main').getByRole('button', { name: 'Alerts' })).toBeVisible();
  await expect(page.locator('.par-activity-timeline-item-dot').first()).toBeVisible();
  await expect(
    rows(page).filter({ hasNot: page.locator('.par-activity-timeline-item-dot') }),
  ).not.toHaveCount(0);
  // Who can't see the colour hears the same, and when it was.
  const alert = page.getByRole('article').filter({ hasText: 'Unread' }).first();
  const opener = alert.getByRole('button').first();
  await expect(opener).toHaveAccessibleDescription(/^Unread \d+:\d\d /);
});

test('the marks stay when a slow answer about another child comes', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn();
  await page.getByRole('menuitem', { name: 'Mila' }).waitFor();
  await sandbox.fail({ path: EVENTS, delayMs: 2_500, times: 1 });
  const asked = page.waitForRequest(/\/events\?/);
  await openAddress(page, timelineOf(JONAS));
  const late = (await asked).response();
  await openAddress(page, timelineOf(MILA, 'threat_alerts'));
  const marks = page.locator('.par-activity-timeline-item-dot');
  await expect(marks.first()).toBeVisible();
  await late;
  // What a late answer sets off comes a moment after it.
  await page.waitForTimeout(500);
  await expect(marks.first()).toBeVisible();
});

test('what cannot be loaded never reads as no activity, and comes when asked again', async ({
  page,
  sandbox,
  signIn,
}) => {
  await sandbox.fail({ path: EVENTS, status: 500 });
  await signIn(timelineOf(JONAS));
  const failure = page.getByText("Activity Timeline couldn't load");
  await expect(failure).toBeVisible();
  await expect(page.getByText(/no activity|waiting for activity/i)).toHaveCount(0);
  await sandbox.recover();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(rows(page).first()).toBeVisible();
  await expect(failure).toBeHidden();
  const refused = (await sandbox.calls()).filter(({ status }) => status === 500);
  expect(refused).toHaveLength(1);

  await sandbox.fail({ path: EVENTS, status: 500 });
  await scrollToEnd(page);
  await expect(failure).toBeVisible();
  await sandbox.recover();
  const height = await page.getByRole('main').evaluate(({ scrollHeight }) => scrollHeight);
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect
    .poll(() => page.getByRole('main').evaluate(({ scrollHeight }) => scrollHeight))
    .toBeGreaterThan(height + 500);
});

test('a slow answer about one child never shows under another one’s name', async ({
  page,
  sandbox,
  signIn,
}) => {
  const main = page.getByRole('main');
  const [placeOfJonas, placeOfMila] = ['Erich-Weinert-Straße', 'Senefelderstraße'];
  await signIn(timelineOf(JONAS));
  await expect(main).toContainText(placeOfJonas);
  await sandbox.fail({ path: EVENTS, delayMs: 1_500, times: 1 });
  const answer = page.waitForResponse(/\/events\?/);
  await openAddress(page, timelineOf(MILA));
  await expect(main).not.toContainText(placeOfJonas);
  await openAddress(page, timelineOf(JONAS));
  await expect(main).toContainText(placeOfJonas);
  await answer;
  await expect(main).toContainText(placeOfJonas);
  await expect(main).not.toContainText(placeOfMila);
});

test('who comes back finds the place where they were reading', async ({ page, signIn }) => {
  await signIn(timelineOf(JONAS));
  await expect(rows(page).first()).toBeVisible();
  for (let times = 0; times < 2; times += 1) {
    const height = await page.getByRole('main').evaluate(({ scrollHeight }) => scrollHeight);
    await scrollToEnd(page);
    await expect
      .poll(() => page.getByRole('main').evaluate(({ scrollHeight }) => scrollHeight))
      .toBeGreaterThan(height);
  }
  const before = await readTopRow(page);
  await page.getByRole('menuitem', { name: 'Rules' }).click();
  await expect(page.getByRole('heading', { name: 'Rules' })).toBeVisible();
  await page.goBack();
  await expect.poll(() => readTopRow(page)).toBe(before);
});

test('new events come in above without moving what is being read', async ({
  page,
  clocks,
  signIn,
}) => {
  const main = page.getByRole('main');
  await clocks.start('2026-05-06T12:00:00Z');
  await signIn(timelineOf(JONAS));
  await expect(rows(page).first()).toBeVisible();
  await page.getByRole('menuitem', { name: 'Rules' }).click();
  await expect(page.getByText('Daily Time Limits')).toBeVisible();
  await clocks.passInAnotherTab(6 * 3_600_000);

  let letThrough = () => {};
  const isMeasured = new Promise<void>((resolve) => (letThrough = resolve));
  await page.route(/\/events\?/, (route) => isMeasured.then(() => route.continue()));
  await page.getByRole('menuitem', { name: 'Activity Timeline' }).click();
  await expect(rows(page).first()).toBeVisible();
  await main.evaluate((element) => element.scrollTo(0, 700));
  const before = await readTopRow(page);
  const height = await main.evaluate(({ scrollHeight }) => scrollHeight);
  letThrough();
  await expect.poll(() => main.evaluate(({ scrollHeight }) => scrollHeight)).not.toBe(height);
  await expect.poll(() => readTopRow(page)).toBe(before);
  expect(await main.evaluate(({ scrollTop }) => scrollTop)).toBeGreaterThan(800);
});

test('who comes back to the tab the next day finds what is new above, and their place kept', async ({
  page,
  clocks,
  signIn,
}) => {
  await signIn(timelineOf(JONAS));
  await expect(rows(page).first()).toBeVisible();
  await page.getByRole('main').evaluate((element) => element.scrollTo(0, 700));
  await expect.poll(() => readTopRow(page)).toBeTruthy();
  const before = await readTopRow(page);
  const today = page.getByRole('heading', { name: 'Today' });
  await clocks.passInAnotherTab(20 * 3_600_000);

  const answer = page.waitForResponse(/\/events\?/);
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await answer;
  await expect(page.getByRole('heading', { name: 'Wednesday May 6' })).toBeAttached();
  await expect(page.getByText('No activity', { exact: true })).toHaveCount(0);
  await expect.poll(() => readTopRow(page)).toBe(before);
  await page.getByRole('main').evaluate((element) => element.scrollTo(0, 0));
  await expect(today).toBeVisible();
  await expect(rows(page).first()).toBeVisible();
});

test('who comes back under a filter, or by another page, finds what is new under all', async ({
  page,
  clocks,
  signIn,
}) => {
  const newest = page.getByRole('main').locator('.par-timeline-day').first();
  const expectNews = async () => {
    await expect(newest.getByRole('heading', { name: 'Today' })).toBeVisible();
    await expect(newest.locator('[data-part]').first()).toBeVisible();
  };
  await signIn(timelineOf(JONAS));
  await expect(rows(page).first()).toBeVisible();
  await chooseFilter(page, 'All activity', 'Alerts');
  await expect(rows(page).first()).toBeVisible();
  await clocks.passInAnotherTab(20 * 3_600_000);
  const answer = page.waitForResponse(/\/events\?/);
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await answer;

  for (const [from, to] of [
    ['Alerts', 'All activity'],
    ['All activity', 'App activity'],
  ] as const) {
    await chooseFilter(page, from, to);
    await expectNews();
  }

  await page.getByRole('menuitem', { name: 'Rules' }).click();
  await expect(page.getByRole('heading', { name: 'Rules' })).toBeVisible();
  await clocks.passInAnotherTab(24 * 3_600_000);
  await page.goBack();
  await expectNews();
});

test('a list says nothing of a day for which it could not be loaded', async ({
  page,
  clocks,
  sandbox,
  signIn,
}) => {
  const today = page.getByRole('heading', { name: 'Today' });
  await signIn(timelineOf(JONAS));
  await expect(today).toBeVisible();
  await chooseFilter(page, 'All activity', 'Alerts');
  await clocks.passInAnotherTab(20 * 3_600_000);
  await sandbox.fail({ path: EVENTS, status: 500 });
  await chooseFilter(page, 'Alerts', 'All activity');
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Wednesday May 6' })).toBeVisible();
  expect(await today.count()).toBe(0);

  await sandbox.recover();
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(today).toBeVisible();
});

test('one odd event costs itself only', async ({ page, sandbox, signIn }) => {
  const call = { type: 201, subtype: 280, dt: '2026-05-06 10:00:00', social_contact_id: '+49555' };
  const timeline = [
    { ...call, key: 'a', name: { first: 'Odd' } },
    null,
    { ...call, key: 'b', name: 'Grandma' },
  ];
  await sandbox.fail({ path: EVENTS, body: { timeline, page_id: '' } });
  await signIn(timelineOf(JONAS));
  await expect(page.getByRole('article').filter({ hasText: 'Grandma' })).toBeVisible();
  await expect(rows(page)).toHaveCount(1);
});
