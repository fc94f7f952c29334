import { confirmOwnPhone, expect, test } from '../phoneTest';

test('signing out on the web ends the session for good', async ({ page, signIn }) => {
  await signIn('/account-more');
  await page.getByText('Logout').click();
  await expect(page.getByRole('heading', { name: 'Ready to start?' })).toBeVisible();
  const kept = await page.evaluate(() => JSON.stringify([localStorage, sessionStorage]));
  expect(kept).not.toMatch(/katharina|access-|refresh-/i);

  await page.goto('/');
  await expect(page.getByRole('heading', { name: 'Log in' })).toBeVisible();
});

test('whoever signs in next on the phone sees nothing of the family before', async ({
  phone,
  signInOnPhone,
}) => {
  const { app, hostedPage } = phone;
  await signInOnPhone();
  await phone.openRoute('#/account-more');
  await app.getByText('Logout').click();
  await app.getByRole('button', { name: 'Log out' }).click();

  await app.getByRole('button', { name: 'Get started' }).click();
  await hostedPage.getByRole('button', { name: 'Sign up' }).click();
  await confirmOwnPhone(app);
  await phone.openRoute('#/devices');
  await expect(app.getByText('Add a child')).toBeVisible();
  await expect(app.getByText(/Mila|Jonas/)).toHaveCount(0);
});

test('a session that the service has ended leads to the start of the app', async ({
  phone,
  sandbox,
  signInOnPhone,
}) => {
  await signInOnPhone();
  const refusal = { status: 401, body: { error: 'invalid_grant' } };
  await sandbox.fail({ path: '/v1/oauth2/access_token', ...refusal });
  await phone.press('An hour');
  await expect(phone.app.getByRole('button', { name: 'Get started' })).toBeVisible();
});
