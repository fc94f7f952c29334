import type { Page } from '@playwright/test';
import { confirmOwnPhone, expect, test } from '../../phoneTest';
import { openAddress } from '../../sandboxTest';

const END_OF_SESSION = '/v2/oauth2/invalidate-cookie-token/';

async function pressLogout(page: Page): Promise<void> {
  await page.goto('/#/account-more');
  await page.getByText('Logout').click();
  await expect(page.getByRole('heading', { name: 'Ready to start?' })).toBeVisible();
}

/** Opens the app anew, as the next person at this computer does. */
async function expectSignIn(page: Page): Promise<void> {
  await page.goto('about:blank');
  await page.goto('/');
  await expect(page.getByRole('heading', { name: 'Log in' })).toBeVisible();
}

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
  await signInOnPhone('#/account-more');
  await app.getByText('Logout').click();
  await app.getByRole('button', { name: 'Log out' }).click();

  await app.getByRole('button', { name: 'Get started' }).click();
  await hostedPage.getByRole('button', { name: 'Sign up' }).click();
  await confirmOwnPhone(app);
  await phone.openRoute('#/devices');
  await expect(app.getByText(/^You don't have any devices/)).toBeVisible();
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

const WAYS_OUT: Readonly<Record<string, (page: Page) => Promise<unknown>>> = {
  'from the menu': pressLogout,
  'by the address': (page) => page.goto('/#/logout'),
  'after a long rest': async (page) => {
    await page.evaluate(() => {
      const longAgo = new Date(Date.now() - 3_600_000).toISOString();
      localStorage.setItem('lastInteractionTs', longAgo);
    });
    await page.goto('about:blank');
    await page.goto('/');
  },
};

for (const [way, leave] of Object.entries(WAYS_OUT)) {
  test(`signed out ${way}, the family stays hidden although the service fails`, async ({
    page,
    sandbox,
    signIn,
  }) => {
    await signIn();
    await expect(page.getByText('Mila').first()).toBeVisible();
    await sandbox.fail({ path: END_OF_SESSION, status: 500 });
    await leave(page);
    await expect(page.getByRole('button', { name: 'Log in' })).toBeVisible();
    await expectSignIn(page);

    await page.getByRole('button', { name: 'Log in' }).click();
    await expect(page.getByText('Mila').first()).toBeVisible();
    await page.reload();
    await expect(page.getByText('Mila').first()).toBeVisible();
  });
}

test('a sign-out that nobody answered is made good at the next start', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn();
  await expect(page.getByText('Mila').first()).toBeVisible();
  await page.route('**/v2/oauth2/**', (route) => route.abort());
  await pressLogout(page);

  await page.goto('about:blank');
  await page.goto('/');
  const retry = page.getByRole('button', { name: 'Try again' });
  await expect(retry).toBeVisible();
  await expect(page.getByText('Mila')).toHaveCount(0);

  await page.unrouteAll();
  await sandbox.forgetCalls();
  await retry.click();
  await page.getByRole('button', { name: 'Log in' }).click();
  await expect(page.getByText('Mila').first()).toBeVisible();
  const ended = (await sandbox.calls()).filter(({ path }) => path.startsWith(END_OF_SESSION));
  expect(ended.map(({ status }) => status)).toEqual([401, 204]);

  await page.reload();
  await expect(page.getByText('Mila').first()).toBeVisible();
});

test('a sign-out without network waits for it, also when its mark is deleted', async ({
  context,
  page,
  signIn,
}) => {
  const logoutPage = page.waitForResponse(/LogoutPage.*\.(js|tsx)/);
  await signIn('/account-more');
  // Evaluated, it has all its parts.
  await page.evaluate((url) => import(url).then(() => undefined), (await logoutPage).url());
  await context.setOffline(true);
  await page.getByText('Logout').click();
  const waits = page.getByRole('alert').getByText(/^Your logout is waiting for a connection/);
  await expect(waits).toBeVisible();

  await context.clearCookies({ name: 'signed-out' });
  await context.setOffline(false);
  await expect(waits).toBeHidden();
  await context.clearCookies({ name: 'signed-out' });
  await expectSignIn(page);
});

test('a tab that waits to sign out leaves the next sign-in alone', async ({
  context,
  page,
  sandbox,
  signIn,
}) => {
  await signIn();
  await sandbox.fail({ path: END_OF_SESSION, status: 500 });
  await pressLogout(page);
  const waits = page.getByText(/^Your logout is waiting/);
  await expect(waits).toBeVisible();

  const other = await context.newPage();
  await other.goto('/');
  await other.getByRole('button', { name: 'Log in' }).click();
  await expect(other.getByText('Mila').first()).toBeVisible();
  await sandbox.recover();
  await page.evaluate(() => window.dispatchEvent(new Event('online')));
  await expect(waits).toBeHidden();
  await other.reload();
  await expect(other.getByText('Mila').first()).toBeVisible();
});

test('a tab that was signed out, loaded anew, leaves the next sign-in alone, and a visit ends it', async ({
  context,
  page,
  signIn,
}) => {
  await signIn();
  await pressLogout(page);
  const other = await context.newPage();
  await other.goto('/');
  await other.getByRole('button', { name: 'Log in' }).click();
  await expect(other.getByText('Mila').first()).toBeVisible();

  const signedOut = page.getByRole('heading', { name: 'Ready to start?' });
  await page.reload();
  await expect(signedOut).toBeVisible();
  await page.waitForLoadState('networkidle');
  await other.reload();
  await expect(other.getByText('Mila').first()).toBeVisible();

  await page.goto('/');
  await expect(page.getByText('Mila').first()).toBeVisible();
  await openAddress(page, '/logout');
  await expect(signedOut).toBeVisible();
  await expectSignIn(other);
});

for (const hasStorage of [true, false]) {
  test(`other tabs leave with a parent who signs out, ${hasStorage ? 'with' : 'without'} storage`, async ({
    context,
    page,
    sandbox,
    signIn,
  }) => {
    if (!hasStorage) {
      await context.addInitScript(() => {
        const get = () => {
          throw new DOMException('denied', 'SecurityError');
        };
        Object.defineProperty(window, 'localStorage', { get });
      });
    }
    await signIn();
    const other = await context.newPage();
    await other.goto('/');
    await expect(other.getByText('Mila').first()).toBeVisible();

    await sandbox.fail({ path: END_OF_SESSION, status: 500 });
    await pressLogout(page);
    if (!hasStorage) await other.evaluate(() => window.dispatchEvent(new Event('focus')));
    await expect(other.getByRole('heading', { name: 'Ready to start?' })).toBeVisible();
    await expect(other.getByText('Mila')).toHaveCount(0);
    await expectSignIn(other);
  });
}

test('a sign-out holds although a change is still on its way and the page is closed at once', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn('/profiles/302/rules');
  await page.getByText('Daily Time Limits').click();
  const block = page.getByRole('button', { name: 'Block' });
  await expect(block).toBeVisible();
  await sandbox.fail({ path: '/v1/accounts/*/profiles/*/rules/**', delayMs: 20_000 });
  await block.click();
  await openAddress(page, '/account-more');
  await page.getByText('Logout').click();
  await expectSignIn(page);
});

test('tokens in an address undo no sign-out that the service has yet to hear of', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn();
  await expect(page.getByText('Mila').first()).toBeVisible();
  await sandbox.fail({ path: END_OF_SESSION, status: 500 });
  await page.goto('/#/logout');
  await expect(page.getByRole('button', { name: 'Log in' })).toBeVisible();
  await page.goto('about:blank');
  await page.goto('/?accessToken=old&refreshToken=old');
  await expect(page.getByRole('button', { name: 'Log in' })).toBeVisible();
  await expect(page.getByText('Mila')).toHaveCount(0);
});

test('a link from outside signs nobody out on a phone, but asks', async ({
  phone,
  signInOnPhone,
}) => {
  const { app } = phone;
  await signInOnPhone();
  await phone.openLink('brevanta://logout/fail');
  await expect(app.getByRole('dialog')).toContainText('Are you sure you want to log out?');
  // The page behind the question has all that it waits for.
  await expect(app.getByTestId('AdditionParent').locator('input')).toBeAttached();
  await phone.press('Back');
  await expect(app.getByText('Mila').first()).toBeVisible();
});
