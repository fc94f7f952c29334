import type { Page } from '@playwright/test';
import { expect, openAddress, test } from '../../sandboxTest';

const JONAS = '/profiles/302';
const RESTRICTIONS = '/v2/accounts/*/calendar_restrictions*';

const modalOf = (page: Page) => page.getByRole('dialog', { name: /extra time/i });
const isGrant = ({ method, path, body }: { method: string; path: string; body: unknown }) =>
  method === 'POST' && path.includes('calendar_restrictions') && Boolean(body);

test.beforeEach(async ({ clocks, sandbox, signIn }) => {
  await clocks.start('2026-05-04T16:00:00Z');
  await sandbox.setNow('Jonas', 'ACTIVE_TIME_LIMIT_EXTRA');
  await signIn(JONAS);
});

test('extra time is given once, however often the button is pressed', async ({ page, sandbox }) => {
  await openAddress(page, `${JONAS}/modal/ExtraTimeModal`);
  const modal = modalOf(page);
  await modal.getByRole('button', { name: /15 minutes/ }).click();
  await page.getByRole('option', { name: 'Custom' }).click();
  await modal.getByRole('spinbutton', { name: 'Hours' }).fill('1');
  await modal.getByRole('spinbutton', { name: 'Minutes' }).fill('30');
  await modal.getByRole('button', { name: 'Add extra time', exact: true }).dblclick();
  await expect(page.getByText("You've given Jonas 1h 30m extra screen time")).toBeVisible();
  await expect(page).toHaveURL(new RegExp(`#${JONAS}$`));
  expect((await sandbox.calls()).filter(isGrant)).toHaveLength(1);
});

test('extra time arrives although the parent leaves at once', async ({ page, sandbox }) => {
  await openAddress(page, `${JONAS}/modal/ExtraTimeModal?origin=pushNotification`);
  const accept = modalOf(page).getByRole('button', { name: 'Add extra time', exact: true });
  await expect(accept).toBeVisible();
  await sandbox.fail({ path: '/v*', delayMs: 4_000 });
  await accept.click();
  await page.reload();
  await expect.poll(async () => (await sandbox.calls()).filter(isGrant).length).toBe(1);
});

test('what the service refuses is told, and what the child had stays', async ({
  page,
  sandbox,
}) => {
  const card = page.locator('.par-unified-now-card');
  await expect(card.getByText(/Time left/)).toBeVisible();
  const before = await card.innerText();
  await sandbox.fail({ method: 'POST', path: RESTRICTIONS, status: 500 });
  await openAddress(page, `${JONAS}/modal/ExtraTimeModal`);
  await modalOf(page).getByRole('button', { name: 'Add extra time', exact: true }).click();
  await expect(page.getByText('Oops! Extra time was not applied. Try again.')).toBeVisible();
  await expect.poll(() => card.innerText()).toBe(before);

  await sandbox.fail({ method: 'PUT', path: RESTRICTIONS, status: 500, times: 1 });
  await openAddress(page, `${JONAS}/modal/RemoveExtraTime`);
  const confirm = modalOf(page).getByRole('button', { name: 'Confirm' });
  await confirm.click();
  await expect(page.getByText('Something went wrong.')).toBeVisible();
  await confirm.click();
  await expect(page.getByText('Extra time removed')).toBeVisible();
  await expect(modalOf(page)).toBeHidden();
  await expect(page).toHaveURL(new RegExp(`#${JONAS}$`));
});

test('a child’s request can be denied, which changes nothing', async ({ page, sandbox }) => {
  await openAddress(page, `${JONAS}/modal/ExtraTimeModal?origin=notificationCenter`);
  await modalOf(page).getByRole('button', { name: 'Deny request' }).click();
  await expect(page.getByText("Jonas's screen time limit won't change")).toBeVisible();
  await expect(page).toHaveURL(new RegExp(`#${JONAS}$`));
  // The other notifications are back.
  await expect(page.locator('.rck-drawer__container')).toBeVisible();
  expect((await sandbox.calls()).filter(isGrant)).toEqual([]);
});

test('from the page under a denied request, Back leads to the page before', async ({ page }) => {
  await openAddress(page, '/devices');
  await openAddress(page, JONAS);
  await openAddress(page, `${JONAS}/modal/ExtraTimeModal?origin=pushNotification`);
  await modalOf(page).getByRole('button', { name: 'Deny request' }).click();
  await expect(page).toHaveURL(new RegExp(`#${JONAS}$`));
  await page.evaluate(() => window.history.back());
  await expect(page).toHaveURL(/#\/devices$/);
});

test('a request that came too late says why it can’t be granted', async ({ page, sandbox }) => {
  await sandbox.setNow('Jonas', 'INTERNET_PAUSED_SINGLE_DEVICE');
  await openAddress(page, `${JONAS}/modal/ExtraTimeModal?origin=pushNotification`);
  const modal = page.getByRole('dialog', { name: 'Extra time unavailable' });
  await expect(modal.getByText(/while the internet is paused/)).toBeVisible();
  await modal.getByRole('button', { name: 'Ok' }).click();
  await expect(modal).toBeHidden();

  await sandbox.fail({ path: '*/extra-time-request/status', status: 500 });
  await openAddress(page, `${JONAS}/modal/ExtraTimeModal?origin=pushNotification`);
  await expect(page.getByRole('dialog', { name: 'Something went wrong' })).toBeVisible();
});

test('what a quick action opened gives the focus back, each time', async ({ page }) => {
  const actions = page.getByRole('button', { name: 'Quick actions' });
  const dialog = page.getByRole('dialog');
  // The first time, it still has to load.
  for (const _time of ['first', 'second']) {
    await actions.press('Enter');
    await page.getByRole('option', { name: 'Remove extra time' }).click();
    await dialog.getByRole('button', { name: 'Cancel' }).press('Enter');
    await expect(dialog).toBeHidden();
    await expect(actions).toBeFocused();
  }
});

test('a modal that was closed while its change is under way leaves the page where it is', async ({
  page,
  sandbox,
}) => {
  await sandbox.fail({ method: 'PUT', path: RESTRICTIONS, delayMs: 5_000, times: 1 });
  await openAddress(page, `${JONAS}/modal/RemoveExtraTime`);
  await modalOf(page).getByRole('button', { name: 'Confirm' }).click();
  await modalOf(page).getByRole('button', { name: 'Cancel' }).click();
  await expect(page.getByText('Extra time removed')).toBeVisible();
  await page.waitForTimeout(500);
  await expect(page).toHaveURL(new RegExp(`#${JONAS}$`));
});

test('a child’s request is granted once, however often its message is opened', async ({ page }) => {
  const request = `${JONAS}/modal/ExtraTimeModal?origin=pushNotification`;
  await openAddress(page, request);
  await modalOf(page).getByRole('button', { name: 'Add extra time', exact: true }).click();
  await expect(page.getByText("You've given Jonas 15 minutes extra screen time")).toBeVisible();
  await openAddress(page, request);
  await expect(modalOf(page).getByText('This request has already been answered.')).toBeVisible();
  await expect(modalOf(page).getByRole('button', { name: 'Add extra time' })).toHaveCount(0);
});
