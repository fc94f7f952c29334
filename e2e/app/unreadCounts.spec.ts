import { expect, test } from '../sandboxTest';

test('a parent sees that the alerts could not be counted, and can try again', async ({
  page,
  sandbox,
  signIn,
}) => {
  await sandbox.fail({ path: '/v2/accounts/*/notification_center/unread_count', status: 500 });
  await signIn();
  const retry = page.getByRole('button', { name: 'Alerts Try again' });
  await expect(retry).toBeVisible();
  await sandbox.recover();
  await retry.click();
  await expect(page.getByRole('button', { name: /^\d+ Alerts$/ })).toBeVisible();
});
