/*
 * Reads and answers notifications in the notification center and checks that the list, the numbers
 * on its tabs and the start page agree. The clock and the family data are set anew before each
 * test, since the expected numbers of items rest on them. The sandbox refuses or delays single
 * requests, which shows what the list does before the service has answered and what it takes back
 * after a refusal.
 */
import type { Page } from '@playwright/test';
import { expect, test } from '../../sandboxTest';

const CENTER = '/v2/accounts/*/notification_center';

const inboxOf = (page: Page) => page.getByRole('dialog', { name: 'Notification center' });
const itemsOf = (page: Page) => inboxOf(page).getByTestId(/notification-item--/);
/**
 * Items leave this selection as they are read, so last() means another item after each one.
 */
const unreadOf = (page: Page) => itemsOf(page).filter({ hasText: 'Unread' });
const tabOf = (page: Page, name: string) => inboxOf(page).getByRole('button', { name });

test.beforeEach(async ({ clocks, sandbox }) => {
  await clocks.start('2026-05-04T16:00:00Z');
  await sandbox.reset('family');
});

test('what a parent reads is read everywhere, however far down the list', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn();
  await page.getByRole('link', { name: 'Notifications' }).click();
  await expect(itemsOf(page)).toHaveCount(15);
  // Counting doesn't wait, so the 15 items have to be there first. All later numbers are measured
  // against this one: with 6 unread, reading one must leave 5 in the list and on the tab.
  const unread = await unreadOf(page).count();
  await expect(tabOf(page, `All ${unread}`)).toBeVisible();

  // The next page doesn't come at first, and what is there stays.
  await sandbox.fail({ path: `${CENTER}/items`, status: 500, times: 1 });
  // Reaching the end of the list asks for the next page. That request fails once, and the second
  // try adds 9 items to the 15.
  await itemsOf(page).last().scrollIntoViewIfNeeded();
  await inboxOf(page).getByRole('button', { name: 'Try again' }).click();
  await expect(itemsOf(page)).toHaveCount(24);

  // Nobody has read what did not come.
  await sandbox.fail({ path: '*/threat_alerts/*', status: 500, times: 1 });
  await unreadOf(page).last().click();
  await expect(page.getByText('Something went wrong.')).toBeVisible();
  await expect(unreadOf(page)).toHaveCount(unread);

  // Back from an alert, the parent is where it was, though the service hears of it late.
  await sandbox.fail({ path: `${CENTER}/mark_as_viewed`, delayMs: 1_000, times: 1 });
  await unreadOf(page).last().click();
  await expect(inboxOf(page)).toBeHidden();
  await expect(page.locator('.par-alert-head')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(unreadOf(page)).toHaveCount(unread - 1);
  // A list that was loaded afresh would be back at its first 15 items.
  await expect(itemsOf(page)).toHaveCount(24);
  await expect(tabOf(page, `All ${unread - 1}`)).toBeVisible();

  // A refused mark is taken back.
  const markAll = inboxOf(page).getByRole('button', { name: 'Mark all as read' });
  // The delay gives the button time to be seen hidden before the refusal brings it back.
  const refusal = { status: 500, delayMs: 1_000, times: 1 };
  await sandbox.fail({ path: `${CENTER}/mark_as_viewed`, ...refusal });
  await markAll.click();
  await expect(markAll).toBeHidden();
  await expect(markAll).toBeVisible();
  await expect(unreadOf(page)).toHaveCount(unread - 1);

  // The refusal was for one time only, so this press goes through.
  await markAll.click();
  await expect(markAll).toBeHidden();
  await expect(unreadOf(page)).toHaveCount(0);
  // After a reload the numbers can only come from what the service has stored.
  await page.reload();
  await expect(page.getByRole('button', { name: '0 Alerts' })).toBeVisible();
  await expect(page.getByRole('button', { name: '0 Requests' })).toBeVisible();
});

test('a child’s request is answered from the notifications', async ({ page, sandbox, signIn }) => {
  // Both are set before signing in, so that the first answers already hold the request.
  await sandbox.setNow('Jonas', 'ACTIVE_TIME_LIMIT');
  await sandbox.changeChild({ name: 'Jonas', asksForExtraTime: true });
  await signIn();
  await page.getByRole('button', { name: /\d Requests/ }).click();
  const isJonas = { hasText: "Review Jonas's extra screen time request." };
  await unreadOf(page).filter(isJonas).click();
  const modal = page.getByRole('dialog', { name: 'Approve extra time?' });
  // Names match in part by default; exact leaves out buttons with a longer name.
  await modal.getByRole('button', { name: 'Add extra time', exact: true }).click();
  await expect(page.getByText("You've given Jonas 15 minutes extra screen time")).toBeVisible();

  // The item has to be there first, or a list that is still empty would pass the next check.
  await expect(itemsOf(page).filter(isJonas).first()).toBeVisible();
  await expect(unreadOf(page).filter(isJonas)).toHaveCount(0);
  await page.goBack();
  await expect(inboxOf(page)).toBeHidden();
  await expect(page).toHaveURL(/#\/profiles\/302$/);
  await expect(page.locator('.par-unified-now-card')).toContainText('Time left: 1h 45m');
});
