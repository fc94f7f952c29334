import type { ProfileRulesPayload } from '../../../src/api/payloads/rules';
import { expect, test } from '../../sandboxTest';

const SHOPPING = 18;
const BLOCKED = 1;

test('a category is blocked and a website added, as the service gets them', async ({
  page,
  sandbox,
  signIn,
}) => {
  const getSaved = async () => {
    const saves = (await sandbox.calls()).filter(({ method }) => method === 'PUT');
    return (saves.at(-1)?.body as ProfileRulesPayload | undefined)?.web;
  };
  await signIn('/profiles/302/rules/webFilters');
  await page.getByRole('button', { name: 'Shopping: Allowed' }).click();
  const sheet = page.getByRole('dialog', { name: 'Shopping' });
  await sheet.getByText('Block', { exact: true }).click();
  await sheet.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByRole('button', { name: 'Shopping: Blocked' })).toBeFocused();
  await expect
    .poll(async () => (await getSaved())?.categories)
    .toContainEqual({ category: SHOPPING, action: 'BLOCK' });

  await page.getByRole('tab', { name: 'Exceptions' }).click();
  await page.getByRole('button', { name: 'Add Exception' }).click();
  const drawer = page.getByRole('dialog', { name: 'Add a website' });
  const address = drawer.getByLabel('Website URL');
  await address.fill('bücherei');
  await address.press('Enter');
  await expect(drawer.getByText('You must add a valid website name')).toBeVisible();
  await drawer.getByText('Block', { exact: true }).click();

  await sandbox.fail({
    path: '/v1/accounts/*/profiles/*/rules',
    method: 'PUT',
    status: 500,
    times: 1,
  });
  await address.fill('https://www.Bücherei.example:8080/neu');
  await address.press('Enter');
  await expect(page.getByText('Something went wrong.')).toBeVisible();
  await expect(address).toHaveValue('https://www.Bücherei.example:8080/neu');

  await drawer.getByRole('button', { name: 'Add Exception' }).click();
  await expect(page.getByText('Exception successfully added')).toBeVisible();
  await expect(drawer).toBeHidden();
  await expect(page.getByRole('button', { name: 'bücherei.example: Blocked' })).toBeVisible();
  expect((await getSaved())?.domains).toMatchObject({ 'xn--bcherei-n2a.example': BLOCKED });
});
