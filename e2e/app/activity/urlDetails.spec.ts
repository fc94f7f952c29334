/*
 * Drives the drawer that shows the details of a visited page in a child's timeline, with a sandbox
 * answering in place of the service. Before each test the clock starts at a fixed hour and the
 * sandbox goes back to its family data. A test signs in, then decides through the sandbox how the
 * details path answers, and only then opens a visit, so that the drawer meets that answer.
 */
import type { Page } from '@playwright/test';
import { expect, test } from '../../sandboxTest';

const DETAILS = '/v1/accounts/*/profiles/*/domains';
const drawerOf = (page: Page) => page.locator('.rck-drawer__container');

/**
 * The given facts are spread last and so replace the defaults: the Casino visit ends up with
 * categories 7 and 4711, not with 7 alone.
 */
const visit = (name: string, facts: object) => ({
  key: `302|${name}|1798178400`,
  title: name,
  dt: '2026-12-25 06:00:00',
  categories: [7],
  ...facts,
});

async function openVisit(page: Page): Promise<void> {
  await page
    .getByRole('button', { name: /\.example$/ })
    .first()
    .click();
}

test.beforeEach(async ({ clocks, sandbox }) => {
  // Not every hour has visits near the top of the timeline.
  await clocks.start('2026-05-06T19:00:00Z');
  await sandbox.reset('family');
});

test('a visit that does not load can be tried again, and its pages open outside the app', async ({
  page,
  context,
  sandbox,
  signIn,
}) => {
  // Set on the context because the link opens a page of its own, which a route on this page would
  // not cover.
  await context.route(/\.example\//, (route) => route.fulfill({ body: 'The site' }));
  await signIn('/profiles/302/activity-timeline');
  await sandbox.fail({ path: DETAILS, status: 500 });
  await openVisit(page);
  const drawer = drawerOf(page);
  await expect(drawer.getByText('The details of this visit could not be loaded.')).toBeVisible();
  // The failure was set without a number of times, so it is ended before the second try.
  await sandbox.recover();
  await drawer.getByRole('button', { name: 'Try again' }).click();

  await expect(drawer.getByRole('heading', { name: 'Visited' })).toBeVisible();
  // Waiting starts before the click, or the new page could open unnoticed.
  const site = context.waitForEvent('page');
  await drawer.getByRole('link').first().click();
  expect((await site).url()).toMatch(/^https:\/\/.*\.example\//);
});

test('what was blocked comes first, and no address from a child’s device runs', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn('/profiles/302/activity-timeline');
  // The blocked visit comes last in this answer, so the order of the headings below has to be the
  // app's own doing.
  await sandbox.fail({
    path: DETAILS,
    body: {
      key: null,
      screenshot: '',
      reputation: { child_safety_reputation: 20, trustworthiness_reputation: 0 },
      items: [
        visit('Script', { url: 'javascript:alert(1)' }),
        visit('Casino', { url: 'https://casino.example/', reason: 7, categories: [7, 4711] }),
      ],
    },
  });
  await openVisit(page);
  const drawer = drawerOf(page);
  await expect(drawer.getByRole('heading', { level: 2 })).toHaveText([
    'Blocked websites',
    'Visited',
  ]);
  await expect(drawer.getByText('Very poor')).toBeVisible();
  await expect(drawer.getByText('Unknown')).toBeVisible();
  await expect(drawer.getByText('Gambling')).toBeVisible();
  // A category that the app doesn't know gets no empty badge.
  await expect(drawer.locator('li .par-url-details__badges > *')).toHaveText(['Gambling']);
  await expect(drawer.getByText('javascript:alert(1)')).toBeVisible();
  // A list of texts must match in number too, so the script address, which is visible as text, may
  // not be a link.
  await expect(drawer.getByRole('link')).toHaveText(['https://casino.example/']);
});
