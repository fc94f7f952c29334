import { expect, openAddress, test } from '../../sandboxTest';
import { codeIn, enterCode, WRONG_CODE } from './codeEntry';

const NUMBER = '0151 23456789';

test('a phone that was verified by text message helps to recover the account', async ({
  page,
  sandbox,
  signIn,
}) => {
  const next = page.getByRole('button', { name: 'Continue' });
  const number = page.getByLabel('Phone', { exact: true });
  await sandbox.setAccount({ email_auth_validated: true });
  await signIn('/account-security');
  await page.getByRole('button', { name: 'Phone number' }).click();
  await number.fill('0151');
  await next.click();
  await expect(page.getByText('Add a valid phone number')).toBeVisible();

  await sandbox.fail({ method: 'PUT', path: '/v1/accounts/*', status: 500, times: 1 });
  await number.fill(NUMBER);
  await next.click();
  await expect(page.getByRole('alert')).toContainText('temporarily unavailable');
  await expect(number).toHaveValue(NUMBER);

  await next.click();
  await expect(
    page.getByText("We've sent a verification code by text to ******** 89"),
  ).toBeVisible();
  const [message] = await sandbox.messages();
  expect(message).toMatchObject({ channel: 'sms', to: NUMBER });
  await enterCode(page, WRONG_CODE);
  await expect(page.getByText('Invalid code. Try again')).toBeVisible();
  await enterCode(page, codeIn(message));
  await expect(page.getByText('Your account is updated')).toBeVisible();
  await expect(page.getByText(/^Added: /)).toBeVisible();
  expect(JSON.stringify([await sandbox.reports(), page.url()])).not.toMatch(/23456789/);
});

test('while text messages are locked, none is promised or asked for', async ({
  page,
  sandbox,
  signIn,
}) => {
  const banner = page.getByRole('alert').filter({ hasText: 'maximum number of attempts' });
  await sandbox.setAccount({ email_auth_validated: true });
  await signIn('/account-security');
  const path = '*/verification-code/send';
  const body = { code: 'sms_send_throttled', step: 'locked_4h' };
  await sandbox.fail({ path, status: 429, body, times: 1 });
  await page.getByRole('button', { name: 'Phone number' }).click();
  await page.getByLabel('Phone', { exact: true }).fill(NUMBER);
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(banner).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(banner).toBeHidden();

  const drawer = 'drawer=AccountSecurityPhoneRecovery&drw_entry=verifyOnly&drw_channel=sms';
  await openAddress(page, `/account-security?${drawer}`);
  await expect(banner).toBeVisible();
  await expect(page.getByText(/send a code|sent a verification code/)).toHaveCount(0);
  const isSend = ({ path }: { path: string }) => path.endsWith('/send');
  expect((await sandbox.calls()).filter(isSend)).toHaveLength(1);
});

test('another number in place of the recovery phone has to be verified too', async ({
  page,
  clocks,
  sandbox,
  signIn,
}) => {
  await sandbox.setAccount({
    email_auth_validated: true,
    telephone: '+49 30 901820',
    telephone_validated: true,
  });
  await signIn('/account-settings');
  const row = page.getByTestId('ActionInput__AccountPhone');
  const saveNumber = async (number: string) => {
    await row.click();
    await page.getByLabel('New phone number').fill(number);
    await page.getByRole('button', { name: 'Save changes' }).click();
  };
  await saveNumber('+49 30 901829');
  await expect(page.getByText(/by text to \*+ 29$/)).toBeVisible();

  // The slip is noticed on the page behind.
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(row).toHaveText('+49 30 901829');
  await saveNumber('+49 30 901821');
  await expect(page.getByText(/^Sending code in/)).toBeVisible();
  await clocks.pass(60_000);
  await expect(page.getByText(/by text to \*+ 21$/)).toBeVisible();
  await enterCode(page, codeIn((await sandbox.messages())[0]));
  await expect(page.getByText('Your account is updated')).toBeVisible();
  await expect(row).toHaveText('+49 30 901821');
});
