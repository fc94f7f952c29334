import { expect, test } from '../sandboxTest';

const PROFILES = '/v1/accounts/*/profiles/';

const FAILURES = [
  { name: 'an error of the service', fault: { path: PROFILES, status: 500 } },
  { name: 'nonsense', fault: { path: PROFILES, status: 200, body: '<html>not json' } },
];

for (const { name, fault } of FAILURES) {
  test(`a boot that meets ${name} says so and lets the parent try again`, async ({
    page,
    sandbox,
  }) => {
    await sandbox.fail(fault);
    await page.goto('/');
    await page.getByRole('button', { name: 'Log in' }).click();
    await expect(page.getByText(/Something went wrong/).first()).toBeVisible();

    await sandbox.recover();
    await page.getByRole('button', { name: 'Log in' }).click();
    // The app's own button has the same name as the one of the hosted page that it leads to.
    await page.waitForURL(/\/sign-on\//);
    await page.getByRole('button', { name: 'Log in' }).click();
    await expect(page.getByText('Mila').first()).toBeVisible();
  });
}

test('without an answer about the session, the page waits for the parent to try again', async ({
  page,
  sandbox,
}) => {
  await sandbox.fail({ path: '/v2/oauth2/access-cookie-token/', status: 503 });
  await page.goto('/');
  const retry = page.getByRole('button', { name: 'Try again' });
  await expect(retry).toBeVisible();

  await sandbox.recover();
  await retry.click();
  await expect(page.getByRole('heading', { name: 'Log in' })).toBeVisible();
});

test('the app signs in where local storage is blocked', async ({ page, signIn }) => {
  await page.addInitScript(() => {
    Object.defineProperty(window, 'localStorage', {
      get() {
        throw new DOMException('denied', 'SecurityError');
      },
    });
  });
  await signIn();
  await expect(page.getByText('Mila').first()).toBeVisible();
});

test('a page that could not be fetched without a connection opens once there is one', async ({
  context,
  page,
  signIn,
}) => {
  await page.clock.install();
  await signIn();
  await expect(page.getByText('Mila').first()).toBeVisible();
  await context.setOffline(true);
  await page.getByRole('menuitem', { name: 'Mila' }).click();
  const retry = page.getByRole('alert').getByRole('button', { name: 'Try again' });
  await expect(retry).toBeVisible();
  await expect(page.getByRole('menuitem', { name: 'Jonas' })).toBeVisible();

  await context.setOffline(false);
  await page.clock.fastForward('01:00');
  await retry.click();
  await expect(page.getByRole('menuitem', { name: 'Mila' })).toHaveAttribute(
    'aria-current',
    'page',
  );
  await expect(page).toHaveURL(/#\/profiles\/301$/);
});
