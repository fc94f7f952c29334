import type { Page } from '@playwright/test';
import { expect, test } from '../../sandboxTest';

const CHARLOTTE = 304;
const reviewOf = (signature: number) =>
  `/v2/partners/*/profile/*/activity/advice/signature/${signature}`;
const CLASS_BOARD = reviewOf(70);
const CHAT_ROOM = reviewOf(74);

const drawerOf = (page: Page) => page.locator('.rck-drawer__container');
const openApp = (page: Page, name: string) => drawerOf(page).getByRole('button', { name }).click();
const goBack = (page: Page) => drawerOf(page).getByRole('button', { name: 'Back' }).click();

const USED = [
  { id: '70', name: 'Class Board', recommendation: 'SAFE' },
  { id: '74', name: 'Chat Room', recommendation: 'UNSAFE' },
].map((app) => ({ ...app, category_name: 'At school', has_review: true }));

test.beforeEach(async ({ page, sandbox, signIn }) => {
  await sandbox.fail({ path: '*/activity/summary/signatures', body: { usage: USED } });
  await signIn(`/profiles/${CHARLOTTE}`);
  await page.getByRole('button', { name: 'School activity summary' }).click();
  await page.getByRole('button', { name: 'App and website activity' }).click();
  await drawerOf(page).getByRole('button', { name: 'At school' }).click();
});

test('leads from the school’s apps to what experts say, and back', async ({
  context,
  page,
  sandbox,
}) => {
  await sandbox.fail({ path: CHAT_ROOM, status: 500, times: 1 });
  await openApp(page, 'Chat Room');
  const drawer = drawerOf(page);
  await expect(drawer.getByText('The insights of this app could not be loaded.')).toBeVisible();
  await expect(drawer.getByText('Unsafe')).toBeVisible();
  await drawer.getByRole('button', { name: 'Try again' }).click();

  await expect(drawer.getByText('Ages 16+')).toBeVisible();
  await expect(drawer.getByRole('listitem').filter({ hasText: 'strangers' })).toContainText('High');
  await expect(drawer.getByRole('link')).toHaveText(['Learn more', 'Go to Google Play']);
  const visit = context.waitForEvent('request', (request) => request.url().includes('.example'));
  await drawer.getByRole('link', { name: 'Learn more' }).click();
  expect((await visit).url()).toBe('https://chat-room.example/about');

  await goBack(page);
  await expect(drawer.getByRole('heading', { name: 'Most used activity' })).toBeVisible();
  await expect(drawer.getByRole('button', { name: 'Chat Room' })).toBeVisible();
});

test('tells an app without a review from a school that refuses', async ({ page, sandbox }) => {
  const drawer = drawerOf(page);
  await sandbox.fail({ path: CLASS_BOARD, status: 404 });
  await openApp(page, 'Class Board');
  await expect(drawer.getByText("we don't have a review")).toBeVisible();
  await expect(drawer.getByText('Safe', { exact: true })).toBeVisible();

  await goBack(page);
  await sandbox.fail({ path: CHAT_ROOM, status: 412 });
  await openApp(page, 'Chat Room');
  await expect(drawer.getByText("school activity isn't available")).toBeVisible();
});

test('shows a review that comes without the name of its app', async ({ page, sandbox }) => {
  await sandbox.fail({ path: CLASS_BOARD, body: { review: { review: 'Made for lessons.' } } });
  await openApp(page, 'Class Board');
  await expect(drawerOf(page).getByText('Made for lessons.')).toBeVisible();
  await expect(drawerOf(page).getByText('Class Board')).toBeVisible();
});

test('never shows the late review of another app', async ({ page, sandbox }) => {
  const drawer = drawerOf(page);
  await sandbox.fail({ path: CLASS_BOARD, body: { name: 'Class Board' }, delayMs: 1500 });
  await sandbox.fail({ path: CHAT_ROOM, status: 404 });
  const late = page.waitForResponse((answer) => answer.url().includes('signature/70'));
  await openApp(page, 'Class Board');
  await goBack(page);
  await openApp(page, 'Chat Room');
  await expect(drawer.getByText("we don't have a review")).toBeVisible();
  await (await late).finished();
  await page.evaluate(() => new Promise((resolve) => setTimeout(resolve, 100)));
  await expect(drawer.getByText("we don't have a review")).toBeVisible();
  await expect(drawer.getByText('Class Board')).toHaveCount(0);
});
