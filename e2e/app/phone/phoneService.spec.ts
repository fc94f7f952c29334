import { expect, test } from '../../phoneTest';

test('beside the phone, a child and the service can be changed', async ({
  page,
  phone,
  signInOnPhone,
}) => {
  await signInOnPhone();
  const { app, press } = phone;
  await page.getByLabel('Child', { exact: true }).selectOption('Jonas');
  await page.getByLabel('State', { exact: true }).selectOption('BREVANTA_DISABLED_ALL');
  await app.getByRole('tab', { name: 'List' }).click();
  const jonas = app.locator('.par-my-family-profiles-list').getByRole('link', { name: 'Jonas' });
  await expect(jonas).toContainText('Active');
  await press('Set the state');
  await expect(jonas).not.toContainText('Active');

  await page.getByText('Remote flags').click();
  await page.getByLabel('useHideYoutubeRules').click();
  await expect(page.getByLabel('useHideYoutubeRules')).toBeChecked();
  await page.getByLabel('Account').selectOption('empty');
  await expect(app.getByRole('button', { name: 'Get started' })).toBeVisible();
  await expect(page.getByLabel('useHideYoutubeRules')).not.toBeChecked();
});
