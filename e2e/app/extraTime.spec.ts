import type { Page } from '@playwright/test';
import { expect, openAddress, test } from '../sandboxTest';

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
