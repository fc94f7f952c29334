import type { Page } from '@playwright/test';
import { expect, openAddress, test } from '../../sandboxTest';

const JONAS = '/profiles/302';
const SCHEDULES = '*/schedules*';

const dialogOf = (page: Page, name: string) => page.getByRole('dialog', { name });

async function chooseAction(page: Page, name: string): Promise<void> {
  await page.getByRole('button', { name: 'Quick actions' }).click();
  await page.getByRole('option', { name }).click();
}

async function chooseHomework(page: Page, duration: string): Promise<void> {
  await chooseAction(page, 'Switch routine');
  const modal = dialogOf(page, 'Switch routine');
  await modal.getByRole('button', { name: /^Switch to:/ }).click();
  await page.getByRole('option', { name: 'Homework' }).click();
  await modal.getByRole('button', { name: /^Apply for:/ }).click();
  await page.getByRole('option', { name: duration }).click();
}

test.beforeEach(async ({ clocks, sandbox, signIn }) => {
  // A Monday, 18:00 where the family lives.
  await clocks.start('2026-05-04T16:00:00Z');
  await sandbox.setNow('Jonas', 'ROUTINE');
  await signIn(JONAS);
});

test('a routine holds for a while and is undone, and the card says so at once', async ({
  page,
  sandbox,
}) => {
  const card = page.locator('.par-unified-now-card');
  await expect(card).toContainText('Study time is active');
  await chooseHomework(page, 'Custom');
  const button = page.getByRole('button', { name: 'Switch now' });
  await expect(button).toBeDisabled();
  await page.getByRole('spinbutton', { name: 'Minutes' }).fill('45');

  await sandbox.fail({ method: 'POST', path: SCHEDULES, delayMs: 1_500, times: 1 });
  await button.dblclick();
  await expect(card).toContainText('Homework is active', { timeout: 1_000 });
  await expect(page).toHaveURL(new RegExp(`#${JONAS}$`));
  await expect(page.getByText('Homework is now active until 18:45')).toBeVisible();
  await expect(card).toContainText('Until 18:45 · Switched routine');
  const sent = (await sandbox.calls()).filter(
    ({ method, path }) => method === 'POST' && path.endsWith('/schedules'),
  );
  expect(sent.map(({ body }) => body)).toEqual([
    {
      overrides: true,
      weekdays: ['MO'],
      start_time: '18:00',
      duration_minutes: 45,
      from_date: '2026-05-04',
      to_date: '2026-05-04',
    },
  ]);
  await page.reload();
  await expect(card).toContainText('Homework is active');

  await sandbox.fail({ method: 'DELETE', path: SCHEDULES, delayMs: 1_500, times: 1 });
  await chooseAction(page, 'Undo routine switch');
  await dialogOf(page, 'Undo routine switch').getByRole('button', { name: 'Confirm' }).click();
  await expect(card).toContainText('Study time is active', { timeout: 1_000 });
  await expect(page.getByText('Normal schedule resumed')).toBeVisible();
  await expect(card).toContainText('Study time is active');
});

test('what the service refuses is told, and the card says what holds', async ({
  page,
  sandbox,
}) => {
  const card = page.locator('.par-unified-now-card');
  const refusal = page.getByText("We're having technical issues, please try again in 5 minutes.");
  await sandbox.fail({ method: 'POST', path: SCHEDULES, status: 500, delayMs: 800, times: 1 });
  await chooseHomework(page, '30 minutes');
  await page.getByRole('button', { name: 'Switch now' }).click();
  await expect(card).toContainText('Homework is active');
  await expect(refusal).toBeVisible();
  await expect(card).toContainText('Study time is active');

  await chooseHomework(page, '30 minutes');
  await page.getByRole('button', { name: 'Switch now' }).click();
  await expect(page.getByText('Routine switched!')).toBeVisible();
  await sandbox.fail({ method: 'DELETE', path: SCHEDULES, status: 500, delayMs: 800, times: 1 });
  await chooseAction(page, 'Undo routine switch');
  await page.getByRole('button', { name: 'Confirm' }).click();
  await expect(card).toContainText('Study time is active');
  await expect(card).toContainText('Homework is active');
});

test('a link can’t take away a time slot of every week', async ({ page }) => {
  await expect(page.getByRole('button', { name: 'Quick actions' })).toBeVisible();
  const loading = page.waitForResponse(/routines\/[^/]+\/schedules$/);
  await page.reload();
  const response = await loading;
  const { items_list: slots } = await response.json();
  const query = new URLSearchParams({
    routineUid: response.url().split('/').at(-2) ?? '',
    scheduleUid: slots[0].uid,
    nowCardState: 'ROUTINE',
  });
  await expect(page.locator('.par-unified-now-card')).toContainText('Study time is active');
  await openAddress(page, `${JONAS}/modal/UndoRoutineSwitch?${query}`);
  await expect(page.getByRole('button', { name: 'Confirm' })).toBeDisabled();
});

test('who has no routine to switch to is shown the way to them, unless they didn’t load', async ({
  page,
  sandbox,
}) => {
  await sandbox.setNow('Jonas', 'ACTIVE_SINGLE_DEVICE');
  await sandbox.fail({ method: 'GET', path: '*/routines', status: 500 });
  await page.reload();
  await openAddress(page, `${JONAS}/modal/RoutineSwitch`);
  await dialogOf(page, 'Something went wrong').getByRole('button', { name: 'Ok' }).click();

  await sandbox.recover();
  await sandbox.fail({ method: 'GET', path: '*/routines', body: { items_list: [] } });
  await page.reload();
  await openAddress(page, `${JONAS}/modal/RoutineSwitch`);
  await page.getByRole('button', { name: 'Go to routines' }).click();
  await expect(page).toHaveURL(new RegExp(`#${JONAS}/routines$`));
});
