import type { Page } from '@playwright/test';
import { expect, openAddress, test } from '../../sandboxTest';

const CHARLOTTE = 304;
/** The only child of the household in which she has no device but the school's. */
const SCHOOL_ONLY = 301;
const EVENTS = 'v2/partners/*/events';
const timelineOf = (child: number): string => `/profiles/${child}/school/timeline`;

const rows = (page: Page) => page.getByRole('article');

async function chooseFilter(page: Page, from: string, to: string): Promise<void> {
  await page.getByRole('main').getByRole('button', { name: from, exact: true }).click();
  await page.getByRole('option', { name: to }).click();
}

function scrollToEnd(page: Page): Promise<void> {
  return page.getByRole('main').evaluate((main) => main.scrollTo(0, main.scrollHeight));
}

test.use({ viewport: { width: 390, height: 844 } });

test.beforeEach(async ({ clocks, sandbox }) => {
  // A Wednesday, after school.
  await clocks.start('2026-05-06T14:00:00Z');
  await sandbox.reset('family');
});

test('shows the school day, and under a filter its own kind', async ({ page, signIn }) => {
  await signIn(timelineOf(CHARLOTTE));
  await expect(page.getByRole('heading', { name: 'Today' })).toBeVisible();
  await expect(page.getByText('School finished').first()).toBeVisible();
  await expect(page.getByText('Last updated 16:00')).toBeVisible();

  await chooseFilter(page, 'All activity', 'Blocked');
  await expect(rows(page).filter({ hasNotText: 'Blocked' })).toHaveCount(0);
  await expect(rows(page).first()).toContainText('Blocked');

  await page.getByRole('tab', { name: 'Family activity' }).click();
  await expect(page).toHaveURL(/activity-timeline/);
  await page.getByRole('tab', { name: 'School activity' }).click();
  await expect(page.getByText('Last updated')).toBeVisible();
  await expect(page.getByRole('button', { name: 'All activity' })).toBeVisible();
});

test('a page that failed is asked for again, and what was there stays', async ({
  page,
  sandbox,
  signIn,
}) => {
  await sandbox.fail({ path: EVENTS, status: 500 });
  await signIn(timelineOf(CHARLOTTE));
  const failure = page.getByText('Something went wrong. Please try again');
  await expect(failure).toBeVisible();
  await expect(page.getByText(/accessed anything/)).toHaveCount(0);
  await sandbox.recover();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(rows(page).first()).toBeVisible();

  await sandbox.fail({ path: EVENTS, status: 500 });
  await expect(async () => {
    await scrollToEnd(page);
    await expect(failure).toBeVisible({ timeout: 500 });
  }).toPass();
  await expect(rows(page).first()).toBeVisible();
  await sandbox.recover();
  const readHeight = () => page.getByRole('main').evaluate(({ scrollHeight }) => scrollHeight);
  const height = await readHeight();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect.poll(readHeight).toBeGreaterThan(height + 300);
});

test('goes on to older events past those that it doesn’t know, also on a low screen', async ({
  page,
  sandbox,
  signIn,
}) => {
  await page.setViewportSize({ width: 390, height: 500 });
  for (const name of ['newest', 'older']) {
    const event = { dt: '2026-05-06 13:00:00', type: 5999, action: 0 };
    const events = Array.from({ length: 15 }, (_, index) => ({ ...event, key: `${name}${index}` }));
    await sandbox.fail({ path: EVENTS, body: { events }, times: 1 });
  }
  await signIn(timelineOf(CHARLOTTE));
  await expect(rows(page).first()).toBeVisible();
});

for (const { reason, fault, text } of [
  { reason: 'an unlinked child', fault: { status: 410 }, text: /school account isn't available/ },
  { reason: 'a guardian without the right', fault: { status: 403 }, text: /school account isn't/ },
  { reason: 'a report switched off', fault: { status: 412 }, text: /school activity isn't/ },
]) {
  test(`says so for ${reason}, and asks again on return`, async ({ page, sandbox, signIn }) => {
    await sandbox.fail({ path: EVENTS, ...fault });
    await signIn(timelineOf(CHARLOTTE));
    await expect(page.getByText(text)).toBeVisible();
    await sandbox.recover();
    await openAddress(page, `/profiles/${CHARLOTTE}`);
    await openAddress(page, timelineOf(CHARLOTTE));
    await expect(rows(page).first()).toBeVisible();
  });
}

test('offers a device of the family where the school shares nothing', async ({
  page,
  sandbox,
  signIn,
}) => {
  await sandbox.reset('school');
  await sandbox.fail({ path: 'v2/partners/*/policies', status: 412 });
  await signIn(timelineOf(SCHOOL_ONLY));
  await expect(page.getByText("school activity isn't available")).toBeVisible();
  await page.getByRole('button', { name: 'Add a personal device' }).click();
  await expect(page).toHaveURL(/profiles\/301\/add-device/);
});

test('a visit to several websites names each of them', async ({ page, signIn }) => {
  await signIn(timelineOf(CHARLOTTE));
  const menu = page.getByRole('button', { name: 'More actions: Video Portal websites' });
  await menu.first().click();
  await page.getByRole('option', { name: 'View details' }).click();
  await expect(page.getByText(/accessed the following websites at 11:31/)).toBeVisible();
  await expect(page.getByText('clips-for-kids.example')).toBeVisible();
  await page.goBack();
  await expect(menu.first()).toBeVisible();

  await openAddress(page, `${timelineOf(CHARLOTTE)}/details/unknown`);
  await expect(page).toHaveURL(/school\/timeline$/);
});
