import type { Page } from '@playwright/test';
import { expect, test } from '../../sandboxTest';

const MINUTE = 60_000;

const card = (page: Page) => page.locator('.par-unified-now-card');
const child = (page: Page, name: string) => page.getByRole('menuitem', { name });

async function openChild(page: Page, name: string, says: string): Promise<void> {
  await child(page, name).click();
  await expect(card(page)).toContainText(says);
  await page.waitForLoadState('networkidle');
}

test('a pause ends by the service’s clock, and the card says so by itself', async ({
  page,
  sandbox,
  clocks,
  signIn,
}) => {
  await sandbox.setClock('2026-05-04T16:00:00Z');
  await sandbox.setNow('Jonas', 'INTERNET_PAUSED_SINGLE_DEVICE');
  // Five minutes without a parent's hand would end the session.
  await clocks.start('2026-05-04T16:27:00Z');
  await signIn();
  await openChild(page, 'Jonas', 'Internet is paused');
  await expect(card(page)).toContainText('Until 18:30');

  // Only what changes within a live region is read out.
  const region = await card(page).locator('[aria-live=polite]').elementHandle();

  await clocks.pass(MINUTE);
  await expect(card(page)).toContainText('Internet is paused');
  await clocks.pass(2 * MINUTE);
  await expect(card(page)).toContainText('Brevanta is active');
  expect(await region?.textContent()).toContain('Brevanta is active');
});

test('a card that stays open notices the end of the day’s limit, with and without the minutes', async ({
  page,
  sandbox,
  clocks,
  signIn,
}) => {
  await clocks.start('2026-05-04T16:00:00Z');
  await sandbox.setNow('Jonas', 'ACTIVE_TIME_LIMIT');
  await signIn();
  await openChild(page, 'Jonas', 'Time left: 1h 30m');

  await sandbox.setNow('Jonas', 'TIME_LIMIT_REACHED_LOCK');
  await clocks.passInAnotherTab(91 * MINUTE);
  await expect(card(page)).toContainText("Time's up!");

  // The service still says that the devices are locked.
  await sandbox.fail({ path: '*/summary_hourly', status: 500 });
  await page.reload();
  await expect(card(page)).toContainText('Daily time limit reached');
  await expect(card(page)).not.toContainText("Time's up!");
});

/** Notes for every frame whose page it is and what the card says. */
async function watchFrames(page: Page): Promise<void> {
  await page.evaluate(() => {
    const seen = new Set<string>();
    Object.assign(window, { seen });
    const look = () => {
      const read = (part: string) => document.querySelector(part)?.textContent;
      const now = read('.par-unified-now-card__title');
      seen.add(`${window.location.hash}: ${now}. ${read('.par-whats-next__text')}`);
      requestAnimationFrame(look);
    };
    look();
  });
}

test('another child is there at once, with nothing of the one before', async ({
  page,
  sandbox,
  signIn,
}) => {
  await sandbox.setNow('Jonas', 'ACTIVE_MULTIPLE_DEVICES');
  await sandbox.setNow('Mila', 'TIME_LIMIT_REACHED_LOCK');
  await signIn();
  await openChild(page, 'Jonas', 'Brevanta is active');
  await openChild(page, 'Mila', 'Devices are locked');

  // From here on, the service keeps everybody waiting.
  await sandbox.fail({ path: '*', delayMs: 20_000 });
  await watchFrames(page);
  for (const [name, says] of [
    ['Jonas', 'Brevanta is active'],
    ['Mila', 'Devices are locked'],
  ] as const) {
    await child(page, name).click();
    await expect(card(page)).toContainText(says, { timeout: 1_000 });
  }
  const seen = await page.evaluate(() => [...(window as unknown as { seen: Set<string> }).seen]);
  const pages = new Set(seen.map((frame) => frame.split(':')[0]));
  expect(pages.size).toBe(2);
  expect(seen).toHaveLength(2);
});

test('a card that could not load comes back, and leads to the child’s rules', async ({
  page,
  sandbox,
  signIn,
}) => {
  await sandbox.setNow('Jonas', 'ACTIVE_MULTIPLE_DEVICES');
  await signIn();
  await sandbox.fail({ path: '/v1/accounts/*/profiles/*/rules', status: 500 });
  await child(page, 'Jonas').click();
  await expect(card(page)).toContainText('Something went wrong');
  await sandbox.recover();
  await expect(card(page)).not.toContainText('Please refresh the page');
  await card(page).getByRole('button', { name: 'Try again' }).press('Enter');
  await expect(card(page)).toContainText('Brevanta is active');
  await page.keyboard.press('Tab');
  await expect(card(page).locator(':focus')).toBeVisible();

  await card(page).getByRole('button', { name: 'Quick actions' }).click();
  await page.getByRole('option', { name: 'Edit rules' }).click();
  await expect(page).toHaveURL(/\/rules$/);
});
