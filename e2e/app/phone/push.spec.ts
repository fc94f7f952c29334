import type { Page, Route } from '@playwright/test';
import { expect, test } from '../../phoneTest';

const findMessage = (page: Page) =>
  page.getByRole('list', { name: 'Notifications' }).getByRole('button');

/** The parent does something else on the phone when the message comes, and then opens it. */
async function openMessage(page: Page, press: (name: string) => Promise<void>, sample: string) {
  await press('Home screen');
  await press(sample);
  await findMessage(page).click();
}

test('a message changes nothing in an open app, and leads on when it is opened', async ({
  page,
  phone,
  sandbox,
  signInOnPhone,
}) => {
  const { app, press } = phone;
  await signInOnPhone();
  await expect
    .poll(async () => (await sandbox.calls()).map(({ body }) => body))
    .toContainEqual(expect.objectContaining({ push_platform: 'FCM', push_token: 'phone-android' }));

  await press('Leads to the devices');
  await press('Home screen');
  await press('Shows an announcement');
  expect(phone.readRoute()).toBe('#/');
  await findMessage(page).click();
  const message = app.getByRole('dialog', { name: 'Routines are here' });
  await expect(message.locator('strong').first()).toHaveText('bedtime');
  await message.getByRole('button', { name: 'Got it' }).click();
  await expect(message).toHaveCount(0);

  await openMessage(page, press, 'Leads to the devices');
  await expect(app.getByRole('heading', { name: 'Your devices' })).toBeVisible();
});

for (const platform of ['Android', 'iPhone']) {
  test(`a message that starts the app opens its alert (${platform})`, async ({
    page,
    phone,
    signInOnPhone,
  }) => {
    const { app, press } = phone;
    await page.getByLabel(platform).check();
    await signInOnPhone();
    await press('Close for good');
    await press('Tells of an alert');
    await findMessage(page).click();
    await expect(app.getByRole('dialog')).toContainText('Just stay at home, loser.');
  });
}

test('after half a minute away, a message and its page wait behind the lock', async ({
  page,
  phone,
  signInOnPhone,
}) => {
  const { app, press } = phone;
  const password = app.getByLabel('Password', { exact: true });
  await signInOnPhone();
  await phone.startLocked();
  await phone.unlock();
  await expect(app.getByText('Mila').first()).toBeVisible();

  await press('Home screen');
  await press('Announces over a page');
  await press('Only wait half a minute');
  await findMessage(page).click();
  await expect(password).toBeVisible();
  await expect(app.getByText('All set')).toHaveCount(0);

  await phone.unlock();
  await app.getByRole('dialog', { name: 'All set' }).getByRole('button').last().click();
  await expect(app.getByRole('heading', { name: 'Your devices' })).toBeVisible();
  await phone.press('Back');
  await expect.poll(phone.readRoute).toBe('#/');
});

test('a message runs nothing, loads nothing and leads out only when asked to', async ({
  page,
  phone,
  signInOnPhone,
}) => {
  const { app, press } = phone;
  const stolen: string[] = [];
  page.on('request', (request) => {
    if (/stolen|prizes/.test(request.url())) stolen.push(request.url());
  });
  await signInOnPhone();
  await openMessage(page, press, 'Is up to no good');
  const message = app.getByRole('dialog', { name: 'You have won' });
  await expect(message.getByText('A prize')).toBeVisible();
  await message.getByText('Script').click();
  await expect(message).toBeVisible();
  await expect(page.getByText('Leaves the app')).toHaveCount(0);

  await message.getByRole('link', { name: 'Website' }).click();
  await expect(message).toHaveCount(0);
  await expect(page.getByText('https://prizes.example/')).toBeVisible();
  expect(await page.title()).not.toContain('stolen');
  expect(stolen).toEqual([]);
});

test('a message that is fetched never shows the one before, also when it fails', async ({
  page,
  phone,
  signInOnPhone,
}) => {
  const { app, press } = phone;
  await signInOnPhone();
  await openMessage(page, press, 'Shows an announcement');
  await app.getByRole('button', { name: 'Got it' }).click();
  await expect(app.getByRole('dialog')).toHaveCount(0);

  const asked = new Promise<Route>((resolve) => {
    void page.route('**/notifications/week-in-review', resolve, { times: 1 });
  });
  await openMessage(page, press, 'Names an announcement');
  await expect(app.getByRole('dialog')).toBeVisible();
  await expect(app.getByText('Routines are here')).toHaveCount(0);
  await (await asked).fulfill({ status: 500 });
  await expect(app.getByText('Something went wrong.')).toBeVisible();
  await expect(app.getByRole('dialog')).toHaveCount(0);

  await openMessage(page, press, 'Names an announcement');
  const message = app.getByRole('dialog', { name: 'A good week' });
  await expect(message).toContainText('Mila kept to the time limits on 6 days.');
  await message.getByRole('link', { name: 'See how' }).click();
  await expect(app.getByRole('heading', { name: 'Your devices' })).toBeVisible();
});
