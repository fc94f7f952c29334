/*
 * Drives the app as it runs on the phone of the test setup. What the app shows is found through
 * app, while links from outside and the current route go through the phone itself. Answers and the
 * clock are set in the sandbox before signing in, because signing in leads straight to the screen
 * that needs them.
 */
import { expect, test } from '../../phoneTest';

test('on a phone, the way to a page that a child opened is asked about first, and stays in the app', async ({
  phone: { app },
  sandbox,
  signInOnPhone,
}) => {
  // Not every hour has visits near the top of the timeline.
  await sandbox.setClock('2026-05-06T19:00:00Z');
  await sandbox.reset('family');
  await signInOnPhone('/profiles/302/activity-timeline');
  await app
    .getByRole('button', { name: /\.example$/ })
    .first()
    .click();
  const drawer = app.locator('.rck-drawer__container');
  await drawer.getByRole('link').first().click();
  const question = app.getByRole('dialog', { name: /^Go to .*\.example$/ });
  await expect(question.getByText(/Are you sure to leave/)).toBeVisible();
  const title = await question.getByRole('heading').first().innerText();
  // Turned into one string, the reports can be searched for a word wherever it stands in them.
  const findReports = async () => JSON.stringify(await sandbox.reports());
  // The report arrives some time after the dialog. Only once it is there does the next line prove
  // anything, since an empty list would not contain the host either.
  await expect.poll(findReports, { timeout: 15_000 }).toContain('ExternalUrlNavigationModal');
  // Without "Go to ", the title is just the host that the child visited, and no report may carry
  // it.
  expect(await findReports()).not.toContain(title.replace('Go to ', ''));

  await question.getByRole('button', { name: 'close' }).click();
  await expect(question).toBeHidden();
  await expect(drawer.getByRole('heading', { name: 'Visited' })).toBeVisible();
});

test('a link can’t choose how the question names where it leads', async ({
  phone,
  signInOnPhone,
}) => {
  await signInOnPhone();
  // The host here is prizes.pages.example, as what stands before the @ is only a user name. The
  // link also claims pages.example as its domain, and the question has to go by the host. Encoding
  // keeps the address together as one parameter.
  const url = encodeURIComponent('https://bank.example@prizes.pages.example/');
  await phone.openLink(
    `brevanta://modal/ExternalUrlNavigationModal?domain=pages.example&url=${url}`,
  );
  await expect(phone.app.getByRole('dialog', { name: 'Go to prizes.pages.example' })).toBeVisible();
});

test('the last location leads to all of them', async ({ phone, signInOnPhone }) => {
  await signInOnPhone('/profiles/302/activity-timeline');
  await phone.app.getByRole('link', { name: 'See locations' }).click();
  // Without its first letter the word matches in either case.
  await expect.poll(phone.readRoute).toContain('ocation');
});

test('on an iPhone, too, the article about Safe Networks opens', async ({
  page,
  phone: { app },
  sandbox,
  signInOnPhone,
}) => {
  await page.getByLabel('iPhone').check();
  const event = { key: 'e1', type: 703, dt: '2026-05-27 15:00:00' };
  await sandbox.fail({ path: '*/profiles/*/events', body: { timeline: [event], page_id: '' } });
  await signInOnPhone('/profiles/302/activity-timeline');
  await app.getByRole('button', { name: 'Connected to School Safe Network' }).click();
  await app.getByRole('button', { name: 'Read help article' }).click();
  await expect(page.getByText(/safe-networks\?locale=en/)).toBeVisible();
});
