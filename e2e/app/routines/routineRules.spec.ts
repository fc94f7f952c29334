import type { Page } from '@playwright/test';
import type { RoutinePayload } from '../../../src/api/payloads/routines';
import type { RecordedCall } from '../../../sandbox/service/steering';
import { expect, test } from '../../sandboxTest';
import { installManyApps } from '../../manyApps.mjs';

const ROUTINES = '/profiles/302/routines';
const ROUTINE = '/v2/accounts/*/profiles/*/routines/*';
const ALLOWED = 0;
const BLOCKED = 1;

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const press = (page: Page, name: string) => button(page, name).click();

async function startFilter(page: Page): Promise<void> {
  await press(page, 'Add routine');
  await press(page, 'Custom');
  await page.getByRole('button', { name: /^App & website rules/ }).click();
}

function getPolicies(calls: readonly RecordedCall[], method: string) {
  return calls
    .filter((call) => call.method === method && call.path.includes('/routines'))
    .map(({ body }) => (body as RoutinePayload).policy);
}

test('a filter with exceptions is created as the parent chose it', async ({
  page,
  sandbox,
  signIn,
}) => {
  await sandbox.setFlags({ useBlockAppsByCategory: false });
  await signIn(ROUTINES);
  await startFilter(page);

  await press(page, 'Continue');
  await expect(page.getByText('Please choose app rules')).toBeVisible();
  await page.getByRole('radio', { name: 'Block all apps' }).click();
  await press(page, 'Add');
  const search = page.getByRole('textbox', { name: 'Search all apps' });
  await search.fill('insta');
  await page.getByRole('checkbox', { name: 'Instagram' }).click();
  await search.fill('whats');
  await page.getByRole('checkbox', { name: 'WhatsApp' }).click();
  // A look at what an app is loses nothing.
  await page.getByRole('button', { name: /WhatsApp/ }).click();
  await expect(search).toBeHidden();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(search).toHaveValue('whats');
  await expect(page.getByRole('checkbox', { name: 'WhatsApp' })).toBeChecked();
  await press(page, 'Save');
  await press(page, 'Remove WhatsApp');
  await expect(button(page, 'Remove Instagram')).toBeVisible();

  // A change that the parent doesn't confirm is none.
  await page.getByRole('radio', { name: 'Allow all apps' }).click();
  await press(page, 'Cancel');
  await expect(page.getByRole('radio', { name: 'Block all apps' })).toBeChecked();
  await press(page, 'Continue');

  await page.getByRole('radio', { name: 'Allow all website categories' }).click();
  await press(page, 'Remove all');
  await press(page, 'Remove');
  await expect(button(page, 'Add')).toBeFocused();
  await press(page, 'Add');
  await page.getByRole('checkbox', { name: 'Chat' }).click();
  await page.getByRole('checkbox', { name: 'Games' }).click();
  await press(page, 'Save');
  await press(page, 'Continue');

  await press(page, 'Continue');
  await page.getByRole('textbox', { name: 'Name' }).fill('Reading');
  await press(page, 'Continue');
  await page.getByRole('button', { name: 'Saturdays' }).click();
  await press(page, 'Save routine');
  await expect(page.getByRole('button', { name: /^Reading/ })).toBeVisible();

  const [policy] = getPolicies(await sandbox.calls(), 'POST');
  expect(policy).toMatchObject({
    app_rules: {
      default_action: BLOCKED,
      app_rules_list: [{ name: 'Instagram', action: ALLOWED }],
    },
    web_rules: {
      default_action: ALLOWED,
      web_rules_list: [
        { category: 2, action: BLOCKED },
        { category: 8, action: BLOCKED },
      ],
    },
  });
});

test('a saved routine allows a category but for one of its apps, and a refusal loses nothing', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn(ROUTINES);
  await page.getByRole('button', { name: /^Homework/ }).click();
  await press(page, 'Edit app rules');
  await press(page, 'Category exceptions');
  await press(page, 'Add');
  await press(page, 'Games');
  await sandbox.fail({ path: ROUTINE, method: 'PATCH', status: 500, times: 1 });
  await press(page, 'Save');
  await expect(page.getByText('Something went wrong.')).toBeVisible();
  await expect(button(page, 'Games')).toHaveAttribute('aria-pressed', 'true');
  await press(page, 'Save');
  await expect(button(page, 'Remove Games')).toBeVisible();
  await press(page, 'Done');

  await press(page, 'App exceptions');
  await press(page, 'Remove Fortnite');
  await expect(button(page, 'Remove Fortnite')).toBeHidden();
  // It isn't saved yet.
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await page.getByRole('dialog', { name: 'Leave without saving?' }).waitFor();
  await press(page, 'Cancel');
  await press(page, 'Done');
  await expect(button(page, 'App exceptions')).toBeVisible();
  const policies = getPolicies(await sandbox.calls(), 'PATCH');
  expect(policies.at(-1)?.app_rules).toMatchObject({
    default_action: BLOCKED,
    app_category_rules_list: [{ category_id: 'Games', action: ALLOWED }],
    app_rules_list: [{ name: 'Fortnite', action: BLOCKED }],
  });

  const changes = policies.length;
  await press(page, 'Allow all app categories');
  await press(page, 'Cancel');
  await expect(button(page, 'Allow all app categories')).toHaveAttribute('aria-pressed', 'false');
  expect(getPolicies(await sandbox.calls(), 'PATCH')).toHaveLength(changes);
  await press(page, 'Allow all app categories');
  await press(page, 'Change');
  await expect
    .poll(async () => getPolicies(await sandbox.calls(), 'PATCH').at(-1)?.app_rules)
    .toMatchObject({ default_action: ALLOWED, app_category_rules_list: [], app_rules_list: [] });
});

test('of 600 apps only those in sight are drawn', async ({ page, signIn }) => {
  await installManyApps(page);
  await signIn(ROUTINES);
  await startFilter(page);
  await press(page, 'Block all app categories');
  await press(page, 'Continue');
  await press(page, 'Add');
  await page.getByRole('button', { name: /600/ }).click();
  const apps = page.getByRole('checkbox');
  await expect(apps.first()).toBeVisible();
  expect(await apps.count()).toBeLessThan(60);
  await page.getByRole('textbox', { name: 'Search all apps' }).fill('app 599');
  await expect(apps).toHaveCount(1);
});
