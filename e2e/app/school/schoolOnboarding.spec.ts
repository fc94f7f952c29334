import type { Page } from '@playwright/test';
import type { ProfileBody } from '../../../src/api/payloads/profiles';
import { expect, test } from '../../sandboxTest';

const CONNECTING = '*/students/link-all-pending-students';
const PROFILES = '/v1/accounts/*/profiles';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

async function chooseYear(page: Page, child: string, year: string) {
  await press(page, `${child}'s birth year -`);
  await page.getByRole('option', { name: year }).click();
}

async function openInvitation(page: Page) {
  await page.goto('/inbox.html');
  await page.getByRole('link', { name: 'Connect your child' }).click();
  await press(page, 'Log in');
}

test.beforeEach(async ({ sandbox }) => {
  await sandbox.reset('empty');
});

test("leads from the school's invitation to the finished family", async ({ page, sandbox }) => {
  const names = ['Ada Lind', 'Ben Lind', 'Cleo Lind', 'Theodor-Alexander Graf von Lind'];
  await sandbox.inviteStudents(...names);
  await openInvitation(page);
  await expect(page.getByTestId('link-students-list').getByRole('listitem')).toHaveText(
    names.map((name) => new RegExp(name)),
  );
  await press(page, 'Connect');

  await expect(page.getByRole('button', { name: 'Continue' })).toBeDisabled();
  await chooseYear(page, 'Ben Lind', '2014');
  await chooseYear(page, 'Cleo Lind', '2017');
  await press(page, 'Continue');

  await page.getByLabel('Email').fill('taken@brevanta.example');
  await press(page, 'Invite');
  await expect(page.getByRole('alert')).toContainText('already exists');
  await page.getByLabel('Email').fill('papa@brevanta.example');
  await press(page, 'Invite');

  await press(page, 'Start exploring');
  await expect(page).toHaveURL(/#\/\?school-onboarding=done$/);
  for (const name of names) await expect(page.getByText(name).first()).toBeVisible();
  const saved = (await sandbox.calls())
    .filter(({ method, path }) => method === 'PUT' && path.includes('/profiles/'))
    .map(({ body }) => body as ProfileBody);
  expect(saved.map(({ name, birth_date }) => `${name} ${birth_date}`).toSorted()).toEqual([
    'Ben Lind 2014-01-01',
    'Cleo Lind 2017-01-01',
  ]);

  await page.goBack();
  await expect(page).toHaveURL(/#\/$/);

  // Who follows the invitation again has nobody left to connect.
  await page.goto('/?flow=school-onboarding');
  await expect(page.getByRole('button', { name: 'Connect', exact: true })).toBeEnabled();
  await expect(page.getByTestId('link-students-list')).toBeHidden();
  await press(page, 'Connect');
  await expect(page.getByText("Enter your child's birth year")).toBeVisible();
});

test('on a desktop too, who has signed in with the wrong account can leave', async ({
  page,
  sandbox,
}) => {
  await page.setViewportSize({ width: 1280, height: 800 });
  await sandbox.inviteStudents('Ada Lind');
  await openInvitation(page);
  await press(page, 'Katharina Hohenstein');
  await page.getByRole('option', { name: 'Logout' }).click();
  await expect(page.getByRole('heading', { name: 'Ready to start?' })).toBeVisible();
});

test('helps a parent who sees a child that is not theirs', async ({ page, sandbox }) => {
  await sandbox.inviteStudents('Somebody Else');
  await openInvitation(page);
  await press(page, 'Something not right?');
  await expect(page.getByRole('button', { name: 'Contact us' })).toBeVisible();
  await page.goBack();
  await press(page, 'Something not right?');
  await page.getByRole('link', { name: 'Back' }).click();
  await expect(page.getByText('Somebody Else')).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL(/#\/$/);
});

test('a service that fails at every step is asked again', async ({ page, sandbox }) => {
  await sandbox.inviteStudents('Emil Lind');
  await sandbox.fail({ path: '*/students', status: 500, times: 1 });
  await openInvitation(page);
  await press(page, 'Try again');
  await sandbox.fail({ path: CONNECTING, status: 500, times: 1 });
  await press(page, 'Connect');
  await expect(page.getByText('Please try again later or contact us.')).toBeVisible();
  await page.reload();
  await press(page, 'Try again');

  // The child is connected, only the family's list doesn't come.
  await sandbox.fail({ method: 'GET', path: PROFILES, status: 500, times: 2 });
  await press(page, 'Connect');
  await press(page, 'Try again');
  await expect(page.getByText('Emil Lind')).toBeVisible();
  await page.reload();
  await press(page, 'I prefer not to say');
  await press(page, 'No, invite later');
  await press(page, 'Start exploring');
  await expect(page.getByText('Emil Lind').first()).toBeVisible();
});

test('a birth year that is not saved is told, and holds nobody up', async ({ page, sandbox }) => {
  await sandbox.setFlags({ tmpSchoolOnboardingWithCoparent: false });
  await sandbox.inviteStudents('Emil Lind');
  await openInvitation(page);
  await press(page, 'Connect');
  await chooseYear(page, 'Emil Lind', '2014');
  await sandbox.fail({ method: 'PUT', path: `${PROFILES}/*`, status: 500, times: 1 });
  await press(page, 'Continue');
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Start exploring' })).toBeVisible();
});

test('who leaves while the school is slow is not called back', async ({ page, sandbox }) => {
  await sandbox.inviteStudents('Emil Lind');
  await openInvitation(page);
  await sandbox.fail({ path: CONNECTING, delayMs: 1000, times: 1 });
  await press(page, 'Connect');
  await page.goBack();
  await expect(page.getByText('Emil Lind').first()).toBeVisible();
  await expect(page).toHaveURL(/#\/$/);
});
