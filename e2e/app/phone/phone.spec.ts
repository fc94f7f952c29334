import type { Route } from '@playwright/test';
import { confirmOwnPhone, expect, test } from '../../phoneTest';

const LOCK_SCREEN = '#/lockScreen';

test('a locked app opens with the password, where the parent was going', async ({
  phone,
  signInOnPhone,
}) => {
  const { app } = phone;
  await signInOnPhone();
  await phone.startLocked();
  await expect(app.getByText('Welcome back, Katharina Hohenstein !')).toBeVisible();

  await phone.openRoute('#/devices');
  await phone.press('Back');
  await expect(app.getByLabel('Password', { exact: true })).toBeVisible();

  await app.getByLabel('Password', { exact: true }).fill('a guess');
  await app.getByRole('button', { name: 'Log in' }).click();
  await phone.press('OK');
  await phone.unlock();
  await expect(app.getByRole('heading', { name: 'Your devices' })).toBeVisible();
  await expect.poll(phone.readRoute).toBe('#/devices');
});

test('a start that fails is locked too, and a link waits for the password', async ({
  page,
  phone,
  signInOnPhone,
}) => {
  const { app } = phone;
  await signInOnPhone();
  await page.route('**/v1/**', (route) => route.abort());
  await phone.startLocked();
  const retry = app.getByRole('button', { name: 'Try again' });
  await expect(retry).toBeVisible();

  await phone.openLink('brevanta://profiles/302?drawer=AddDomainException&profileId=302');
  await phone.press('A moment');
  await expect(app.getByLabel('Password', { exact: true })).toBeVisible();
  await page.unrouteAll();
  await phone.openRoute('#/?drawer=NotificationsCenter');
  await expect(app.getByRole('dialog')).toHaveCount(0);

  await phone.unlock();
  await expect(app.getByRole('dialog').getByRole('textbox')).toBeVisible();
});

test('no child is named while a phone starts that may be in other hands', async ({
  page,
  phone,
}) => {
  const { app } = phone;
  /** Holds the last step of a start, when the children have come. */
  async function expectNoChild(start: () => Promise<void>): Promise<void> {
    const held: Route[] = [];
    await page.route('**/profiles/*/options*', (route) => void held.push(route));
    await start();
    await expect.poll(() => held.length).toBeGreaterThan(0);
    await expect(app.locator('.spinner')).toBeVisible();
    await expect(app.getByText('Mila')).toHaveCount(0);
    await Promise.all(held.map((route) => route.continue()));
    await page.unrouteAll();
  }
  await expectNoChild(() => phone.logIn());
  await confirmOwnPhone(app);
  await expect(app.getByText('Mila').first()).toBeVisible();
  await expectNoChild(() => phone.startLocked());
});

test('no child is named while the question whose phone it is takes its time', async ({
  page,
  phone,
}) => {
  const { app } = phone;
  await phone.logIn();
  await expect(app.getByRole('button', { name: 'Confirm' })).toBeVisible();
  const held: Route[] = [];
  await page.route(/StandaloneConfirmationPage/, (route) => void held.push(route));
  await phone.press('Start again');
  await expect.poll(() => held.length).toBeGreaterThan(0);
  // The layout comes with what stands in for the page.
  await expect(app.locator('.Main')).toBeAttached();
  await expect(app.getByText('Mila')).toHaveCount(0);
  await Promise.all(held.map((route) => route.continue()));
  await confirmOwnPhone(app);
});

test('a phone that the service couldn’t register shows the family, and registers later', async ({
  phone,
  sandbox,
  signInOnPhone,
}) => {
  await sandbox.fail({ path: '*/parent-devices*', method: 'POST', status: 503, times: 1 });
  await signInOnPhone();
  await phone.press('A moment');
  await expect
    .poll(async () => (await sandbox.calls()).map(({ body }) => body))
    .toContainEqual(expect.objectContaining({ push_token: 'phone-android' }));
});

test('a phone that was removed from the account is signed out', async ({
  phone,
  sandbox,
  signInOnPhone,
}) => {
  await signInOnPhone();
  await expect
    .poll(async () => (await sandbox.calls()).map(({ body }) => body))
    .toContainEqual(expect.objectContaining({ push_token: 'phone-android' }));
  await sandbox.fail({ path: '*/parent-devices/*', method: 'GET', status: 404 });
  await phone.press('Start again');
  await expect(phone.app.getByRole('button', { name: 'Get started' })).toBeVisible();
});

test('the app opens although the service doesn’t take its version', async ({
  phone,
  sandbox,
  signInOnPhone,
}) => {
  await sandbox.fail({ path: '*/parent-devices/*', method: 'PUT', status: 500 });
  await signInOnPhone();
  await expect(phone.app.getByText('Jonas').first()).toBeVisible();
});

test('after an hour away the phone has to know the parent, after a moment not', async ({
  page,
  phone,
  signInOnPhone,
}) => {
  const { app } = phone;
  await signInOnPhone();
  await phone.startLocked();
  await phone.unlock();
  await expect(app.getByText('Mila').first()).toBeVisible();
  await phone.openRoute('#/devices');
  await expect(app.getByRole('heading', { name: 'Your devices' })).toBeVisible();

  await phone.press('A moment');
  await expect(app.getByRole('heading', { name: 'Your devices' })).toBeVisible();
  await expect.poll(phone.readRoute).toBe('#/devices');

  await page.getByText("Knows the parent's face or finger").click();
  await phone.press('An hour');
  await phone.press('It is somebody else');
  await expect.poll(phone.readRoute).toBe(LOCK_SCREEN);
  await expect(app.getByText('Mila')).toHaveCount(0);

  await phone.press('Start again');
  await phone.press('It is the parent');
  await expect(app.getByText('Mila').first()).toBeVisible();
});

test('the back button leads back, and from home nowhere', async ({ phone, signInOnPhone }) => {
  await signInOnPhone('#/account-more');
  await phone.openRoute('#/devices');
  for (const route of ['#/account-more', '#/']) {
    await phone.press('Back');
    await expect.poll(phone.readRoute).toBe(route);
  }
  await phone.press('Back');
  await expect(phone.app.getByText('Mila').first()).toBeVisible();
  expect(phone.readRoute()).toBe('#/');
});

test('the back button closes what lies on top, one after another', async ({
  phone,
  signInOnPhone,
}) => {
  const { app } = phone;
  await signInOnPhone('#/profiles/302/rules/dailyTimeLimit/devices/11020');
  await app.getByRole('link', { name: 'Settings' }).click();
  const drawer = app.getByRole('dialog', { name: 'Settings' });
  await expect(drawer).toBeVisible();
  await phone.press('Back');
  await expect(drawer).toHaveCount(0);
  expect(phone.readRoute()).toContain('/dailyTimeLimit/');

  await phone.openRoute('#/profiles/302/modal/PauseProfile');
  await expect(app.getByRole('dialog')).toBeVisible();
  await phone.press('Back');
  await expect(app.getByRole('dialog')).toHaveCount(0);
  expect(phone.readRoute()).not.toContain('/modal/');
});

test('a parent who closes the hosted pages can start over', async ({ phone }) => {
  const { app, hostedPage } = phone;
  await app.getByRole('button', { name: 'Get started' }).click();
  await hostedPage.getByRole('link', { name: 'Back' }).click();
  await expect(app.getByText('Something went wrong')).toHaveCount(0);
  await app.getByRole('button', { name: 'Log in' }).click();
  await expect(hostedPage.getByRole('heading', { name: 'Log in' })).toBeVisible();
});

test('a sign-in that the service refuses is told, and can be tried again', async ({
  phone,
  sandbox,
  signInOnPhone,
}) => {
  const { app } = phone;
  await sandbox.fail({ path: '/v1/oauth2/access_token', status: 500, times: 1 });
  await phone.logIn();
  await expect(app.getByText("Something went wrong. Let's try that again")).toBeVisible();
  await signInOnPhone();
});
