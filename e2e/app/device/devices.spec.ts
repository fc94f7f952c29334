import type { Page } from '@playwright/test';
import type { DevicePayload } from '../../../src/api/payloads/devices';
import { expect, openAddress, test } from '../../sandboxTest';

const drawerOf = (page: Page) => page.locator('.rck-drawer__container');
const rowOf = (page: Page, device: string) =>
  page.getByRole('main').getByRole('listitem').filter({ hasText: device });

async function openDevice(page: Page, device: string): Promise<void> {
  await page.getByRole('button', { name: device, exact: true }).click();
  await expect(drawerOf(page).getByRole('heading', { name: device })).toBeVisible();
}

async function choose(page: Page, field: RegExp, child: string): Promise<void> {
  await drawerOf(page).getByRole('button', { name: field }).click();
  await page.getByRole('option', { name: child, exact: true }).click();
}

test.beforeEach(async ({ sandbox, signIn }) => {
  await sandbox.reset('devices');
  await signIn('/devices');
});

test('each account of a computer gets its own child, or all the same one', async ({
  page,
  sandbox,
}) => {
  await openDevice(page, 'Family computer');
  await choose(page, /^Guest/, 'Mila');
  await expect(page.getByText('The desktop account Guest is now assigned to Mila')).toBeVisible();
  await expect(rowOf(page, 'Family computer')).toContainText('Charlotte-Sophie, Jonas, Mila');

  await choose(page, /Last Activity/, 'Élise');
  await expect(page.getByText(/All user accounts .* assigned to Élise/)).toBeVisible();
  for (const account of ['charlotte', /jonas/, 'Guest']) {
    await expect(drawerOf(page).getByRole('button', { name: account })).toHaveText('Élise');
  }

  // The service takes only one of the three: the drawer tells who has what in the end.
  const path = '/v1/accounts/*/devices/*/profiles';
  await sandbox.fail({ method: 'POST', path, status: 500, times: 2 });
  await choose(page, /Last Activity/, "Don't protect");
  await expect(page.getByText('Something went wrong.')).toBeVisible();
  await expect(drawerOf(page).getByText('Not Protected')).toHaveCount(1);
  await expect(drawerOf(page).getByRole('button', { name: /Élise/ })).toHaveCount(3);
});

test('a device is removed once the parent has said so, and only when the service has done it', async ({
  page,
  sandbox,
}) => {
  await openDevice(page, 'Holiday phone');
  const question = page.getByRole('dialog', { name: 'Remove this device?' });
  await drawerOf(page).getByRole('button', { name: 'Remove' }).click();
  await question.getByRole('button', { name: 'Cancel' }).click();
  await expect(question).toBeHidden();
  await expect(drawerOf(page)).toBeVisible();

  const path = '/v1/accounts/*/devices/*';
  await sandbox.fail({ method: 'DELETE', path, status: 500, times: 1 });
  await drawerOf(page).getByRole('button', { name: 'Remove' }).click();
  await question.getByRole('button', { name: 'Remove' }).click();
  await expect(page.getByText('Something went wrong.')).toBeVisible();

  // What is loaded anew after the removal may fail: the device is gone all the same.
  await sandbox.fail({ method: 'GET', path: '/v1/accounts/*/profiles/', status: 500 });
  await question.getByRole('button', { name: 'Remove' }).click();
  await expect(page.getByText('Holiday phone has been removed from Brevanta')).toBeVisible();
  await expect(question).toBeHidden();
  await expect(drawerOf(page)).toBeHidden();
  await expect(page).toHaveURL(/#\/devices$/);
  await expect(rowOf(page, 'Holiday phone')).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'Kitchen laptop' })).toBeFocused();
});

test('a device gets another name, but not that of another one', async ({ page, sandbox }) => {
  await openDevice(page, 'Chromebook');
  await drawerOf(page).getByRole('button', { name: 'Edit device' }).click();
  const name = drawerOf(page).getByLabel('Name');
  await name.fill('kitchen LAPTOP');
  await name.press('Enter');
  await expect(drawerOf(page).getByText('the same name already exists')).toBeVisible();

  await sandbox.fail({ method: 'PUT', path: '/v1/accounts/*/devices/*', status: 500, times: 1 });
  await name.fill('Homework');
  await name.press('Enter');
  await expect(page.getByText('Something went wrong.')).toBeVisible();
  await expect(name).toHaveValue('Homework');
  await name.press('Enter');
  await expect(drawerOf(page).getByRole('heading', { name: 'Homework' })).toBeVisible();
  await expect(rowOf(page, 'Homework')).toBeVisible();
});

test('a device in trouble says what a parent can do', async ({ page }) => {
  await openDevice(page, 'Holiday phone');
  await expect(drawerOf(page).getByText('No activity for 36 days')).toBeVisible();
  await drawerOf(page).getByRole('button', { name: 'back' }).click();

  await openDevice(page, "Mila's tablet");
  await drawerOf(page).getByRole('button', { name: 'See how to allow permissions' }).click();
  const steps = page.getByRole('dialog', { name: 'Allow permissions' });
  await expect(steps.getByRole('listitem')).toHaveCount(3);
  await steps.getByRole('button', { name: 'Ok' }).click();
  await expect(steps).toBeHidden();
  await expect(drawerOf(page)).toBeVisible();
});

test('links lead to a device from anywhere, and to none that the family doesn’t have', async ({
  page,
}) => {
  await openAddress(page, '/?drawer=DeviceDetails&deviceId=11010');
  await expect(drawerOf(page).getByRole('heading', { name: "Mila's phone" })).toBeVisible();
  await drawerOf(page).getByRole('button', { name: 'back' }).click();
  await expect(drawerOf(page)).toBeHidden();

  await openAddress(page, '/devices?drawer=DeviceDetails&deviceId=5');
  await expect(page.getByText('Something went wrong.')).toBeVisible();
  await expect(drawerOf(page)).toBeHidden();
  await openAddress(page, '/devices/modal/RemoveDeviceModal/5');
  await expect(page).toHaveURL(/#\/devices$/);
  await expect(rowOf(page, 'Chromebook')).toBeVisible();
});

/** What the service says of every device from the next load on. */
async function describeDevices(page: Page, change: Partial<DevicePayload>): Promise<void> {
  await page.route(/\/v2\/accounts\/[^/]+\/devices\?/, async (route) => {
    const response = await route.fetch();
    const devices: DevicePayload[] = await response.json();
    await route.fulfill({ response, json: devices.map((device) => ({ ...device, ...change })) });
  });
  await page.reload();
  await expect(page.getByRole('button', { name: 'Add Device' })).toBeVisible();
}

test('a device of a kind that the app doesn’t know still shows whose it is', async ({ page }) => {
  await describeDevices(page, { platform: 9 });
  await openDevice(page, "Mila's phone");
  await expect(drawerOf(page).getByRole('button', { name: /Assigned to: Mila/ })).toBeVisible();
});

test('devices of one name can be told apart where each has its own limit', async ({ page }) => {
  await describeDevices(page, { name: 'Galaxy' });
  await openAddress(page, '/profiles/301/rules/dailyTimeLimit/devices/11010');
  const bar = page.locator('.rck-selectionbar');
  await expect(bar).toHaveText(/^Galaxy ?Last Activity: /);
  const shown = await bar.innerText();
  await bar.getByRole('button').click();
  await expect(bar).not.toHaveText(shown, { useInnerText: true });
  await expect(bar).toHaveText(/^Galaxy ?Last Activity: /);
});
