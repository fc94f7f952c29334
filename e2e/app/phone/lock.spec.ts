import type { Route } from '@playwright/test';
import { expect, test as base } from '../../phoneTest';

const EDIT_JONAS = '#/profiles/302?drawer=EditProfile&profileId=302';

const test = base.extend<{ signInWithLock: () => Promise<void> }>({
  signInWithLock: async ({ phone, signInOnPhone }, provide) => {
    await provide(async () => {
      await signInOnPhone('#/account-security');
      const lock = phone.app.getByRole('switch', { name: 'Protect the Parents App' });
      await lock.press('Space');
      await expect(lock).toBeChecked();
    });
  },
});

test('the family is gone before the lock’s own page has come', async ({
  page,
  phone,
  signInWithLock,
}) => {
  const held: Route[] = [];
  await page.route(/LockScreenPage/, (route) => void held.push(route));
  await signInWithLock();
  await phone.press('An hour');
  await expect.poll(() => held.length).toBeGreaterThan(0);
  await expect(phone.app.getByText('Protect the Parents App')).toHaveCount(0);
  await page.unrouteAll();
});

test('the phone’s own question, left open, removes no child once the app is locked', async ({
  phone,
  sandbox,
  signInWithLock,
}) => {
  await signInWithLock();
  await phone.openRoute(EDIT_JONAS);
  await phone.app.getByRole('button', { name: 'Remove', exact: true }).click();
  await phone.press('An hour');
  await expect(phone.app.getByText(/^Welcome back/)).toBeVisible();
  await phone.press('Remove');
  await phone.unlock();
  await expect(phone.app.getByText(/^Welcome back/)).toHaveCount(0);
  expect((await sandbox.calls()).map(({ method }) => method)).not.toContain('DELETE');
});

test('a toast doesn’t stay above the lock', async ({ phone, signInWithLock }) => {
  const { app } = phone;
  await signInWithLock();
  await phone.openRoute(EDIT_JONAS);
  await app.getByRole('textbox').first().fill('Jonny');
  await app.getByRole('button', { name: /^Save/ }).click();
  const toast = app.getByText('Jonny profile is updated');
  await expect(toast).toBeVisible();
  await phone.press('An hour');
  await expect(app.getByText(/^Welcome back/)).toBeVisible();
  // At once: after a while it leaves by itself.
  expect(await toast.count()).toBe(0);
});
