import { expect, openAddress, test } from '../sandboxTest';

const PROFILES = '/v1/accounts/*/profiles/';

const FAILURES = [
  { name: 'an error of the service', fault: { path: PROFILES, status: 500 } },
  { name: 'nonsense', fault: { path: PROFILES, status: 200, body: '<html>not json' } },
  { name: 'too many requests', fault: { path: '*/features*', status: 429 } },
  { name: 'a busy token service', fault: { path: '*/access-cookie-token/', status: 429 } },
];

for (const { name, fault } of FAILURES) {
  test(`a start that meets ${name} signs nobody out, and can be tried again`, async ({
    page,
    sandbox,
    signIn,
  }) => {
    await signIn();
    await expect(page.getByText('Shortcuts')).toBeVisible();
    await sandbox.fail(fault);
    await page.reload();
    await expect(page.getByText('The page could not be loaded')).toBeVisible();

    await sandbox.recover();
    await page.getByRole('button', { name: 'Try again' }).click();
    await expect(page.getByText('Shortcuts')).toBeVisible();
  });
}

test('a session whose account is gone ends', async ({ page, sandbox, signIn }) => {
  await sandbox.fail({ path: '/v1/accounts/me', status: 404 });
  await signIn();
  await expect(page.getByRole('heading', { name: 'Ready to start?' })).toBeVisible();
});

test('what the home doesn’t show keeps nobody from it, and comes with its own page', async ({
  page,
  sandbox,
  signIn,
}) => {
  await sandbox.fail({ path: '*/parent-devices*', delayMs: 60_000 });
  await sandbox.fail({ path: '*multi*parent*', status: 503 });
  await signIn();
  await expect(page.getByText('Shortcuts')).toBeVisible();
  await sandbox.recover();
  await openAddress(page, '/account-settings');
  await expect(page.getByRole('heading', { name: 'Additional parent' })).toBeVisible();
});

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

test('where cookies are blocked, the sign-in says so', async ({ page }) => {
  // Such a browser refuses its storages too, and still says that cookies are enabled.
  await page.addInitScript(() => {
    const get = () => {
      throw new DOMException('denied', 'SecurityError');
    };
    Object.defineProperties(window, { localStorage: { get }, sessionStorage: { get } });
  });
  await page.goto('/');
  await page.getByRole('button', { name: 'Log in' }).click();
  await expect(page.getByRole('alert')).toContainText('Allow cookies');
});

test('a page that could not be fetched without a connection opens once there is one', async ({
  context,
  page,
  signIn,
}) => {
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
