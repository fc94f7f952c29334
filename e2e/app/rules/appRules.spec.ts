import type { Page } from '@playwright/test';
import type { ProfileRulesPayload } from '../../../src/api/payloads/rules';
import { expect, openAddress, test } from '../../sandboxTest';
import { installManyApps } from '../../manyApps.mjs';

const RULES = '/v1/accounts/*/profiles/*/rules';
const APPS = '/profiles/304/rules/appRules';

const status = (page: Page, name: string) => page.getByRole('button', { name: `${name}: ` });

async function choose(page: Page, name: string, choice: string): Promise<void> {
  await status(page, name).click();
  await page.getByRole('dialog').getByText(choice, { exact: true }).click();
  await page.getByRole('button', { name: 'Save' }).click();
}

test('an app is blocked at once and for good, and comes back when that is refused', async ({
  page,
  sandbox,
  signIn,
}) => {
  const findSaves = async () => {
    const saves = (await sandbox.calls()).filter(({ method }) => method === 'PUT');
    return saves.map(({ body }) => (body as ProfileRulesPayload).app_rules?.application_list);
  };
  await signIn(APPS);
  await page.getByRole('tab', { name: 'App exceptions' }).click();
  await expect(status(page, 'Roblox')).toHaveAccessibleName('Roblox: Limits set');

  await choose(page, 'Roblox', 'Block');
  await expect(status(page, 'Roblox')).toHaveAccessibleName('Roblox: Blocked');
  await expect.poll(findSaves).toHaveLength(1);
  const [apps] = await findSaves();
  expect(apps?.find(({ name }) => name === 'Roblox')).toMatchObject({ action: 1, mon_quota: 0 });

  await sandbox.fail({ path: RULES, method: 'PUT', status: 500 });
  await choose(page, 'Roblox', 'Allow');
  await expect(status(page, 'Roblox')).toHaveAccessibleName('Roblox: Allowed');
  await expect(page.getByText('Something went wrong.')).toBeVisible();
  await expect(status(page, 'Roblox')).toHaveAccessibleName('Roblox: Blocked');
});

test('a category asks about its exceptions, and changes only with the answer', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn(APPS);
  await choose(page, 'Games', 'Block');
  const override = page.getByRole('button', { name: 'Override exceptions' });
  await expect(override).toBeVisible();
  await page.goBack();
  await expect(override).toBeHidden();
  await expect(status(page, 'Games')).toHaveAccessibleName('Games: Allowed');

  await choose(page, 'Games', 'Block');
  await override.click();
  await expect(status(page, 'Games')).toHaveAccessibleName('Games: Blocked');
  await expect(page.getByTestId(/app-exceptions-info-block-Games/)).toBeHidden();
  const findRules = async () =>
    (await sandbox.calls())
      .filter(({ method }) => method === 'PUT')
      .map(({ body }) => (body as ProfileRulesPayload).app_rules);
  await expect.poll(findRules).toHaveLength(1);
  const [rules] = await findRules();
  expect(rules?.category_list).toContainEqual({ category_id: 'Games', action: 1 });
  expect(rules?.application_list?.find(({ name }) => name === 'Roblox')).toMatchObject({
    action: null,
    mon_quota: null,
  });
});

test('of 600 apps only those in sight are drawn, and the search finds each', async ({
  page,
  signIn,
}) => {
  await installManyApps(page);
  await signIn(APPS);
  await page.getByRole('tab', { name: 'App exceptions' }).click();
  await page.getByRole('button', { name: /600/ }).click();
  const rows = page.getByRole('button', { name: /^App \d+: / });
  await expect(rows.first()).toBeVisible();
  expect(await rows.count()).toBeLessThan(60);
  await page.getByRole('textbox', { name: 'Search all apps' }).fill('app 599');
  await expect(rows).toHaveCount(1);
  await expect(page.getByRole('status').getByText('1 app found')).toBeAttached();
});

test('a filter that was chosen for a child who can have it hides no app of another', async ({
  page,
  signIn,
}) => {
  const chip = (name: string) => page.getByRole('button', { name, exact: true });
  await signIn(APPS);
  await page.getByRole('tab', { name: 'App exceptions' }).click();
  await chip('Always allowed').click();
  await expect(status(page, 'Roblox')).toBeHidden();

  await openAddress(page, '/profiles/302/rules/appRules');
  await page.getByRole('textbox', { name: 'Search all apps' }).fill('fort');
  await expect(status(page, 'Fortnite')).toBeVisible();
  await expect(chip('All')).toHaveAttribute('aria-pressed', 'true');

  await openAddress(page, APPS);
  await expect(chip('Always allowed')).toHaveAttribute('aria-pressed', 'true');
  await expect(status(page, 'Roblox')).toBeHidden();
});

test('YouTube in the browser is blocked at once, and allowed only after a question', async ({
  page,
  sandbox,
  signIn,
}) => {
  const findDomains = async () =>
    (await sandbox.calls())
      .filter(({ method }) => method === 'PUT')
      .map(({ body }) => (body as ProfileRulesPayload).web?.domains);
  await signIn('/profiles/302/rules/youtube-rules');
  const access = page.getByRole('switch', { name: 'Browser access to YouTube.com' });
  await access.click({ force: true });
  await expect(access).not.toBeChecked();
  await expect.poll(findDomains).toHaveLength(1);
  const [domains] = await findDomains();
  expect(domains?.['youtube.com']).toBe(domains?.['m.youtube.com']);

  await access.click({ force: true });
  await expect(access).not.toBeChecked();
  await page.getByRole('button', { name: 'Confirm' }).click();
  await expect(access).toBeChecked();
  await expect.poll(findDomains).toHaveLength(2);
});

test('rules that come without those of the apps can be asked for again', async ({
  page,
  signIn,
}) => {
  const rules = /\/profiles\/304\/rules\?/;
  await page.route(rules, async (route) => {
    const response = await route.fetch();
    const { app_rules: _missing, ...json } = (await response.json()) as ProfileRulesPayload;
    await route.fulfill({ response, json });
  });
  await signIn(APPS);
  const retry = page.getByRole('button', { name: 'Try again' });
  await expect(retry).toBeVisible();
  // The page asks more than once as it starts.
  await page.waitForLoadState('networkidle');
  await page.unroute(rules);
  await retry.click();
  await expect(page.getByLabel('Enable games & apps rules')).toBeVisible();
});

test('a link to the limits of an app that is gone leads to the page', async ({ page, signIn }) => {
  await signIn(`${APPS}/modal/appDailyTimeLimit/nope`);
  await expect(page).toHaveURL(/\/rules\/appRules$/);
  await expect(page.getByLabel('Enable games & apps rules')).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();
});
