import type { Page } from '@playwright/test';
import { expect, openAddress, test } from '../../sandboxTest';

const ACCOUNT = '/v1/accounts/*';

const drawerOf = (page: Page) => page.locator('.rck-drawer__container');
const fieldOf = (page: Page, name: string) => page.getByTestId(`ActionInput__${name}`);

test('quick changes hold together, and a refused one gives way to what is saved', async ({
  page,
  sandbox,
  signIn,
}) => {
  const daily = page.getByRole('switch', { name: 'Daily Email Reports' });
  const weekly = page.getByRole('switch', { name: 'Weekly Email Summary' });
  const isSave = ({ method, path }: { method: string; path: string }) =>
    method === 'PUT' && /\/accounts\/\d+$/.test(path);
  const countSaves = async () => (await sandbox.calls()).filter(isSave).length;

  await signIn('/account-settings');
  await expect(weekly).toBeChecked();
  // As quick as can be: a busy machine would take its time between two clicks.
  await daily.or(weekly).evaluateAll((switches: HTMLElement[]) => {
    for (const one of switches) one.click();
  });
  await expect(weekly).not.toBeChecked();
  await expect.poll(countSaves).toBe(1);

  await sandbox.fail({ method: 'PUT', path: ACCOUNT, status: 500, delayMs: 300, times: 1 });
  await fieldOf(page, 'fullNameAccountSetting').click();
  await drawerOf(page).getByLabel('Last Name').fill('Berg');
  await drawerOf(page).getByRole('button', { name: 'Save' }).click();
  await expect(fieldOf(page, 'fullNameAccountSetting')).toHaveText('Katharina Berg');
  await expect(page.getByText('Something went wrong.')).toBeVisible();
  await expect(fieldOf(page, 'fullNameAccountSetting')).toHaveText('Katharina Hohenstein');
  await page.reload();
  await expect(fieldOf(page, 'fullNameAccountSetting')).toHaveText('Katharina Hohenstein');
  await expect(daily).not.toBeChecked();
  await expect(weekly).not.toBeChecked();
});

test('another language speaks at once, and leaves when it is refused', async ({
  page,
  sandbox,
  signIn,
}) => {
  const speak = async (from: string, save: string, language: string) => {
    await fieldOf(page, 'languageAccountSetting').click();
    await drawerOf(page).getByRole('button', { name: from }).click();
    await page.getByRole('option', { name: language }).click();
    await drawerOf(page).getByRole('button', { name: save }).click();
  };
  const country = fieldOf(page, 'countryAccountSetting');

  await signIn('/account-settings');
  await sandbox.fail({ method: 'PUT', path: ACCOUNT, status: 500, delayMs: 1000, times: 1 });
  await speak('English', 'Save', 'Español');
  await expect(country).toHaveText('Alemania');
  await expect(page.getByText('Something went wrong.')).toBeVisible();
  await expect(country).toHaveText('Germany');

  await speak('English', 'Save', 'Español');
  await expect(page.getByText('Cuenta actualizada')).toBeVisible();
  await expect(country).toHaveText('Alemania');
  await expect(page.locator('html')).toHaveAttribute('lang', 'es');
  await openAddress(page, '/profiles/302/activity-timeline');
  await expect(page.getByText(/^(hoy|ayer)/i).first()).toBeVisible();
});

test('what an account lacks is named', async ({ page, sandbox, signIn }) => {
  await sandbox.setAccount({ name: '', surname: '', country: '' });
  await signIn('/account-settings');
  await expect(fieldOf(page, 'fullNameAccountSetting')).toHaveText('Name');
  await expect(fieldOf(page, 'countryAccountSetting')).toHaveText('Country');
});

test('a new password ends every session, and is told to nobody', async ({
  page,
  sandbox,
  signIn,
}) => {
  const secret = 'hush-4711-hush';
  await signIn('/account-settings');
  await fieldOf(page, 'passwordAccountSetting').click();
  const drawer = drawerOf(page);
  await expect(drawer.getByText(/sign you out of every session/)).toBeVisible();
  const current = drawer.getByLabel('Current password', { exact: true });
  await current.fill('hush-a-guess');
  await drawer.getByLabel('New password', { exact: true }).fill(secret);
  await drawer.getByLabel('Repeat new password', { exact: true }).fill(secret);
  await drawer.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByText('Invalid current password.')).toBeVisible();

  await current.fill('family-demo');
  await drawer.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByRole('heading', { name: 'Ready to start?' })).toBeVisible();
  await expect(page.getByText('Password changed successfully.')).toBeVisible();
  await expect(page).toHaveURL(/#\/logout$/);

  await expect.poll(async () => (await sandbox.reports()).length).toBeGreaterThan(0);
  const told = (await sandbox.calls()).filter(({ path }) => !path.endsWith('/password'));
  expect(JSON.stringify([told, await sandbox.reports()])).not.toMatch(/hush/);
  expect(await page.evaluate(() => JSON.stringify([localStorage, sessionStorage]))).not.toMatch(
    /hush/,
  );
  await page.goto('/');
  await expect(page.getByRole('heading', { name: 'Log in' })).toBeVisible();
});

test('what belongs to the family stays with its first parent', async ({
  page,
  sandbox,
  signIn,
}) => {
  await sandbox.reset('additional-parent');
  await signIn();
  await page.getByRole('button', { name: "Let's start!" }).click();
  await openAddress(page, '/account-settings');
  await expect(page.getByText(/You are an additional parent in/)).toContainText('Katharina');
  await expect(fieldOf(page, 'timezoneAccountSetting')).toBeDisabled();
  await expect(fieldOf(page, 'countryAccountSetting')).toBeDisabled();
  await expect(page.getByText('Invite another parent')).toHaveCount(0);
  await page.getByRole('button', { name: 'Close my account' }).click();
  await expect(page.getByRole('dialog', { name: 'Leave and close account?' })).toBeVisible();
});
