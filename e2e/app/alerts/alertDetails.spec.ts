/*
 * Follows a parent through the alerts that open from the notification list or from a child's
 * timeline, by way of Previous, Next and back. The list and the alerts show in the same dialog
 * role, so one locator serves for both, and the head of the alert tells which one is open. The
 * sandbox makes the request for a conversation fail or come late, to see that one alert's answer
 * doesn't affect another.
 */
import type { Page } from '@playwright/test';
import { expect, openAddress, test } from '../../sandboxTest';

const drawerOf = (page: Page) => page.getByRole('dialog');
const alertOf = (page: Page) => drawerOf(page).locator('.par-alert-head');
/**
 * The name matches as part of a label and in either case. The click is returned as a promise, so
 * each caller has to await it.
 */
const step = (page: Page, name: 'Previous' | 'Next' | 'back') =>
  drawerOf(page).getByRole('button', { name }).click();
const CONVERSATIONS = '/v2/accounts/*/threat_alerts/chat_monitoring/*';

async function openFromInbox(page: Page, name: string): Promise<void> {
  await drawerOf(page).getByRole('button', { name }).first().click();
}

async function openInbox(page: Page): Promise<void> {
  // A child's name shows that the start page has its data; the address changes only after that.
  await expect(page.getByText('Mila').first()).toBeVisible();
  await openAddress(page, '/?drawer=NotificationsCenter');
}

test('a parent goes from one alert to the next, and back to the list', async ({ page, signIn }) => {
  await signIn();
  await openInbox(page);
  await openFromInbox(page, 'Social alert');
  await expect(alertOf(page)).toContainText('Jonas had activity flagged for review in Class chat');
  await expect(drawerOf(page)).toContainText('Just stay at home, loser.');
  await step(page, 'Next');
  await expect(alertOf(page)).toContainText('Mila had activity with Unknown number');
  // The head alone could change while the last conversation still stands below it.
  await expect(drawerOf(page)).not.toContainText('loser');
  await step(page, 'Next');
  await expect(alertOf(page)).toContainText('Bing search');
  await step(page, 'Previous');
  await expect(alertOf(page)).toContainText('Mila had activity with Unknown number');
  await step(page, 'back');
  await expect(drawerOf(page).getByRole('button', { name: 'Social alert' }).first()).toBeVisible();
});

test('an alert that can’t be had leads back to the list, and spoils no other', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn();
  await openInbox(page);
  // Only one request fails, so the same alert can be had when Previous leads to it at the end.
  await sandbox.fail({ path: CONVERSATIONS, status: 500, times: 1 });
  await openFromInbox(page, 'Social alert');
  await expect(page.getByText('Please try again.')).toBeVisible();
  await openFromInbox(page, 'SMS alert');
  await expect(alertOf(page)).toContainText('Mila had activity');
  // This leads to the alert that failed before. It would stay broken if the failure had been kept
  // as its answer.
  await step(page, 'Previous');
  await expect(alertOf(page)).toContainText('Jonas had activity');
});

test('an answer that comes late stays away from the alert that was asked for since', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn();
  await openInbox(page);
  // The first conversation is held back for 1.5 seconds, long enough for the next alert to be
  // opened meanwhile.
  await sandbox.fail({ path: CONVERSATIONS, delayMs: 1500, times: 1 });
  // Listening begins before the click that causes the request, and is awaited only after the next
  // alert shows.
  const late = page.waitForResponse(/chat_monitoring/);
  await openFromInbox(page, 'Social alert');
  await step(page, 'Next');
  await expect(alertOf(page)).toContainText('Mila had activity');
  await late;
  // The same check as before the response: an answer put in the wrong place would bring back the
  // alert about Jonas.
  await expect(alertOf(page)).toContainText('Mila had activity');
  await step(page, 'Previous');
  await expect(alertOf(page)).toContainText('Jonas had activity');
});

test('who looks at an alert in the timeline finds it read everywhere', async ({ page, signIn }) => {
  // A locator looks for its element anew at each use, so this one serves before the visit to the
  // timeline and after it.
  const tile = page
    .locator('.par-my-family-alerts-widgets')
    .getByRole('button', { name: 'Alerts' });
  await signIn();
  // The number and the word have no space between them in the text. One unread alert is opened
  // below, so 4 becomes 3.
  await expect(tile).toHaveText('4Alerts');
  await openAddress(page, '/profiles/302/activity-timeline/filter/threat_alerts');
  const unread = page.getByRole('article').filter({ hasText: 'Unread' });
  await expect(unread).toHaveCount(1);
  await unread.getByRole('button').first().click();
  await expect(alertOf(page)).toContainText('Class chat');
  await step(page, 'Next');
  // The next one of this child.
  await expect(alertOf(page)).toContainText('Fortnite');
  await drawerOf(page).getByRole('button', { name: 'Close' }).click();
  // The filter asks for "Unread" each time, so the article drops out once it has been read.
  await expect(unread).toHaveCount(0);
  await openAddress(page, '/');
  await expect(tile).toHaveText('3Alerts');
});
