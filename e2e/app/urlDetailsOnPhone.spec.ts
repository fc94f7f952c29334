import { expect, test } from '../phoneTest';

test('on a phone, the way to a page that a child opened is asked about first', async ({
  phone: { app, openRoute },
  signInOnPhone,
}) => {
  await signInOnPhone();
  await openRoute('/profiles/302/activity-timeline');
  await app
    .getByRole('button', { name: /\.example$/ })
    .first()
    .click();
  const drawer = app.locator('.rck-drawer__container');
  await drawer.getByRole('link').first().click();
  const question = app.getByRole('dialog', { name: /^Go to .*\.example$/ });
  await expect(question.getByText(/Are you sure to leave/)).toBeVisible();
  await question.getByRole('button', { name: 'close' }).click();
  await expect(question).toBeHidden();
  await expect(drawer.getByRole('heading', { name: 'Visited' })).toBeVisible();
});
