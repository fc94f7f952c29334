import type { ProfileRulesPayload } from '../../../src/api/payloads/rules';
import type { RecordedCall } from '../../../sandbox/service/steering';
import { expect, test } from '../../sandboxTest';

/** The rules as the service got them last. */
function lastSaved(calls: readonly RecordedCall[]): ProfileRulesPayload | undefined {
  const save = calls.findLast(({ method, path }) => method === 'PUT' && path.endsWith('/rules'));
  return save?.body as ProfileRulesPayload | undefined;
}

test('a child’s devices stop telling where they are', async ({ page, sandbox, signIn }) => {
  await signIn('/profiles/304/rules/locationRules');
  await expect(page.getByText('Location tracking is active')).toBeVisible();
  await page.getByLabel('Enable location tracking').click();
  await expect(page.getByText('Location tracking is active')).toBeHidden();
  await expect
    .poll(async () => lastSaved(await sandbox.calls())?.location)
    .toEqual({ enabled: false, location_update_frequency: 15 });
});

test('an app is no longer watched, a kind of danger is, and the gravest can’t be turned off', async ({
  page,
  sandbox,
  signIn,
}) => {
  const savedAlerts = async () => lastSaved(await sandbox.calls())?.social_monitoring;
  await signIn('/profiles/304/rules');
  await page.getByRole('link', { name: 'Smart alerts' }).click();
  await page.getByRole('button', { name: 'OK' }).click();
  await page.getByRole('switch', { name: 'WhatsApp, Android' }).click();
  await expect.poll(async () => (await savedAlerts())?.services?.['whatsapp']?.active).toBe(false);
  expect((await savedAlerts())?.services?.['snapchat']?.active).toBe(true);

  await page.getByRole('link', { name: 'Settings' }).click();
  await page.getByRole('button', { name: 'Set preferences' }).click();
  await page.getByLabel('Inappropriate language').click();
  await expect
    .poll(async () => (await savedAlerts())?.categories)
    .toContainEqual(expect.objectContaining({ name: 'hate', is_notifications_enabled: true }));
  await expect(page.getByRole('switch', { name: 'Self harm' })).toHaveCount(0);
  await page.getByRole('button', { name: /Self harm/ }).click();
  await expect(page.getByText("Self harm alerts can't be turned off")).toBeVisible();
});

test('an iPhone needs the service’s keyboard, and the parent reads how it gets it', async ({
  page,
  signIn,
}) => {
  await signIn('/profiles/302/rules/socialMonitoringRules');
  await page.getByRole('button', { name: 'OK' }).click();
  await page.getByRole('button', { name: 'Set up: WhatsApp, iOS' }).click();
  await expect(page.getByText("On Jonas's device, go to")).toBeVisible();
});

test('an app that can’t be watched says why, by its name', async ({ page, signIn }) => {
  await signIn('/profiles/302/rules/socialMonitoringRules');
  const ok = page.getByRole('button', { name: 'OK', exact: true });
  await ok.click();
  await page.getByRole('button', { name: /^Instagram: For Android/ }).click();
  await expect(page.getByText('Instagram monitoring is available on Android')).toBeVisible();
});

test('a child with only a computer has no location to track', async ({ page, signIn }) => {
  await page.route(/\/devices\/?\?/, async (route) => {
    const response = await route.fetch();
    const devices: object[] = await response.json();
    await route.fulfill({ response, json: devices.map((device) => ({ ...device, platform: 0 })) });
  });
  await signIn('/profiles/302/rules/locationRules');
  await expect(page.getByText('What can you do with location?')).toBeVisible();
  await expect(page).toHaveURL(/mobileFlyover/);
});
