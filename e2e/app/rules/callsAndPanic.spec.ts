import type { Page } from '@playwright/test';
import type { ProfileRulesPayload } from '../../../src/api/payloads/rules';
import type { RecordedCall } from '../../../sandbox/service/steering';
import { expect, test } from '../../sandboxTest';

const RULES = '/v1/accounts/*/profiles/*/rules';
const CONTACTS = '/v1/accounts/*/contacts';

/** The rules as the service got them last. */
function lastSaved(calls: readonly RecordedCall[]): ProfileRulesPayload | undefined {
  const save = calls.findLast(({ method, path }) => method === 'PUT' && path.endsWith('/rules'));
  return save?.body as ProfileRulesPayload | undefined;
}

async function invite(page: Page, name: string, phone: string): Promise<void> {
  await page.getByPlaceholder('Name').fill(name);
  await page.getByPlaceholder('Phone number').fill(phone);
  await page.getByRole('button', { name: 'send invitation' }).click();
}

test('a number is blocked however it is written, is known the next time, and comes back when its removal is refused', async ({
  page,
  sandbox,
  signIn,
}) => {
  const savedNumbers = async () =>
    lastSaved(await sandbox.calls())?.call_sms_monitoring?.contact_block;
  const add = async (name: string, phone: string) => {
    await page.getByRole('button', { name: 'Add a number' }).click();
    await page.getByLabel('Name', { exact: true }).fill(name);
    await page.getByLabel('Phone number').fill(phone);
    await page.getByText('Block all calls').click();
    await page.getByRole('button', { name: 'Save' }).click();
  };
  await signIn('/profiles/304/rules/callsSMSRules');
  await page.getByRole('tab', { name: 'Calls' }).click();

  await add('Stranger', ' (0151) 2345-6789');
  await expect(page.getByText('All calls with Stranger will be blocked')).toBeVisible();
  expect(await savedNumbers()).toContainEqual({
    name: 'Stranger',
    phone: '+4915123456789',
    mode: 1,
  });

  await add('Again', '+49 151 23456789');
  await expect(page.getByText('already exists in your exceptions list')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();

  await sandbox.fail({ path: RULES, method: 'PUT', status: 500 });
  await page.getByRole('button', { name: 'More actions: Stranger' }).click();
  await page.getByRole('option', { name: 'Remove contact' }).click();
  await expect(page.getByText('+4915123456789')).toBeHidden();
  await expect(page.getByText('Something went wrong.')).toBeVisible();
  await expect(page.getByText('+4915123456789')).toBeVisible();
  await expect(page.getByText('Calling rule removed')).toBeHidden();
});

test('somebody who is invited is told of the child’s alarm, until a parent says otherwise', async ({
  page,
  sandbox,
  signIn,
}) => {
  const savedPanic = async () => lastSaved(await sandbox.calls())?.panic;
  await signIn('/profiles/304/rules/panicButtonRules');
  await expect(page.getByRole('heading', { name: 'Instructions' })).toBeVisible();
  await page.getByRole('button', { name: 'Ok' }).click();

  await page.getByRole('button', { name: 'invite trusted contact' }).click();
  await invite(page, 'Opa Karl', '030 901820');
  await expect(page.getByText('Invitation sent to Opa Karl')).toBeVisible();
  // The form is still sliding away, and knows its contact by now.
  expect(await page.getByText('already exists in your trusted contacts').count()).toBe(0);
  await expect(page.getByText('Awaiting confirmation')).toBeVisible();
  await expect(page.getByLabel('will not receive alerts until confirmed')).toBeVisible();
  expect((await savedPanic())?.contacts).toMatchObject([
    { name: 'Opa Karl', contact: '+49 30 901820', status: 'PENDING' },
  ]);

  await page.getByRole('button', { name: /^More actions: Opa Karl/ }).click();
  await page.getByRole('option', { name: 'Disable' }).click();
  await expect.poll(async () => (await savedPanic())?.contacts).toEqual([]);
  await expect(page.getByText('Opa Karl', { exact: true })).toBeVisible();
  await expect(page.getByLabel('will not receive alerts until confirmed')).toBeHidden();

  await page.getByLabel('Enable Panic Button').click();
  await expect.poll(async () => (await savedPanic())?.mode).toBe(0);
  await expect(page.getByRole('button', { name: 'invite trusted contact' })).toBeDisabled();
});

test('an invitation that got half way is finished by the next try', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn('/profiles/304/rules/panicButtonRules');
  await page.getByRole('button', { name: 'Ok' }).click();
  await sandbox.fail({ path: RULES, method: 'PUT', status: 500, times: 1 });
  await page.getByRole('button', { name: 'invite trusted contact' }).click();
  await invite(page, 'Opa Karl', '030 901820');
  await expect(page.getByText('Something went wrong.')).toBeVisible();

  await page.getByRole('button', { name: 'send invitation' }).click();
  await expect(page.getByText('Invitation sent to Opa Karl')).toBeVisible();
  const calls = await sandbox.calls();
  expect(lastSaved(calls)?.panic?.contacts).toMatchObject([{ name: 'Opa Karl' }]);
  const invitations = calls.filter(
    ({ method, path }) => method === 'POST' && path.endsWith('/contacts'),
  );
  expect(invitations).toHaveLength(1);
});

test('somebody who was asked before is not said to be invited, and can be enabled', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn('/profiles/304/rules/panicButtonRules');
  await page.getByRole('button', { name: 'Ok' }).click();
  await sandbox.fail({ path: RULES, method: 'PUT', status: 500, times: 1 });
  await page.getByRole('button', { name: 'invite trusted contact' }).click();
  await invite(page, 'Opa Karl', '030 901820');
  await expect(page.getByText('Something went wrong.')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();

  await page.getByRole('button', { name: 'invite trusted contact' }).click();
  await invite(page, 'Opa Karl', '030 901820');
  await expect(page.getByText('already exists in your trusted contacts')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('button', { name: /^More actions: Opa Karl/ }).click();
  await page.getByRole('option', { name: 'Enable (waiting)' }).click();
  await expect
    .poll(async () => lastSaved(await sandbox.calls())?.panic?.contacts)
    .toMatchObject([{ name: 'Opa Karl' }]);
});

test('trusted contacts who did not arrive are not passed over in silence, nor invited again', async ({
  page,
  sandbox,
  signIn,
}) => {
  const missing = page.getByText('The other trusted contacts could not be loaded.');
  const loseContacts = async () => {
    await sandbox.fail({ path: CONTACTS, method: 'GET', status: 500 });
    await page.reload();
    await expect(missing).toBeVisible();
    await sandbox.recover();
  };
  await signIn('/profiles/304/rules/panicButtonRules');
  await page.getByRole('button', { name: 'Ok' }).click();
  await loseContacts();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByRole('button', { name: /^More actions: / }).first()).toBeVisible();
  await expect(missing).toBeHidden();

  await loseContacts();
  await page.getByRole('button', { name: 'invite trusted contact' }).click();
  await invite(page, 'Oma', '030 10000002');
  await expect(page.getByText('already exists in your trusted contacts').first()).toBeVisible();
  const spoken = page.locator('[aria-live]', { hasText: 'already exists' });
  await expect(spoken).toBeAttached();
});

test('a child without a phone that fits reads what to connect', async ({ page, signIn }) => {
  await signIn('/profiles/302/rules/panicButtonRules');
  await expect(page.getByText('What can you do with the panic button?')).toBeVisible();
  await expect(page).toHaveURL(/connectDeviceFlyover/);
});
