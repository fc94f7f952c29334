/*
 * Walks through the simplified rules wizard: confirming the recommended rules at once, going step
 * by step, entering by a link, and the invitation when a school's name is not to be had. A fresh
 * account and the flags are prepared before each test, but signing in is left to the tests, as
 * some first set the clock or other data. Results are read from the screen and, where it matters
 * what was saved, from the calls that the sandbox recorded.
 */
import { expect, test } from '../../sandboxTest';

const GAMBLING = 7;
const GAMES = 8;

test.beforeEach(async ({ sandbox }) => {
  await sandbox.reset('new');
  // The flags are set after the reset. The school test below resets once more and then sets its
  // flag again.
  await sandbox.setFlags({ useSimplifiedWizard: 'treatment', useRulesWizardLocation: false });
});

/**
 * Names just the parts of the request that are compared. Bodies are cast to it unchecked, so a
 * wrong shape shows up in the expectations and not in the types.
 */
interface SentRules {
  time_restrictions: { quotas: object };
  web: { categories: { category: number; action: string }[] };
  app_rules: { application_list: { name: string; action: number; mon_quota: number | null }[] };
}

test('the family’s home invites to set all recommended rules at once, one child after the other', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn();
  await page.getByRole('button', { name: "Let's go" }).click();
  const wizard = page.getByRole('dialog');
  await expect(wizard.getByRole('heading', { name: 'Protect Jonas' })).toBeVisible();
  await expect(wizard.getByText('Expert-designed rules for ages 14-18.')).toBeVisible();
  await expect(wizard.getByText('Bed time between 22:00 - 06:30')).toBeVisible();
  // Drops what signing in and opening the wizard have sent, so that the calls read below come from
  // the confirmation.
  await sandbox.forgetCalls();
  await wizard.getByRole('button', { name: 'Confirm rules' }).click();
  await expect(wizard.getByRole('heading', { name: 'Jonas is protected' })).toBeVisible();

  // This is a snapshot and isn't polled. It relies on the heading above, which has to appear
  // first.
  const sent = (await sandbox.calls()).filter(({ method }) => method !== 'GET');
  const bodies = (method: string, ending: string) =>
    sent
      .filter((call) => call.method === method && call.path.endsWith(ending))
      .map(({ body }) => body);
  // Takes the first body and collects the rest. An empty rest proves that the rules went out in
  // one request and not once per topic.
  const [rules, ...others] = bodies('PUT', '/profiles/302/rules') as SentRules[];
  expect(others).toEqual([]);
  // Quotas are minutes: 150 is two and a half hours.
  expect(rules?.time_restrictions.quotas).toMatchObject({ mon: 150, sun: 150 });
  expect(rules?.web.categories).toContainEqual({
    category: GAMBLING,
    action: 'BLOCK',
  });
  expect(rules?.web.categories).toContainEqual({
    category: GAMES,
    action: 'ALLOW',
  });
  // An empty list would pass as well, but missing rules give undefined and fail.
  expect(rules?.app_rules.application_list.every(({ action }) => action === 0)).toBe(true);
  // The number and order of the routines must match, while each may carry more fields than are
  // named here.
  expect(bodies('POST', '/routines')).toMatchObject([
    { name: 'School nights', schedules: [{ start_time: '22:00' }] },
    { name: 'Weekends', schedules: [{ weekdays: ['FR', 'SA'], start_time: '23:00' }] },
    { name: 'School', schedules: [{ start_time: '08:00' }] },
    { name: 'Homework', schedules: [{ start_time: '16:00' }] },
  ]);
  const [completed] = bodies('PUT', 'wizard_completed_steps') as { value: string }[];
  // The value is itself JSON text inside the body, hence the second parsing. The order of the
  // steps counts in this comparison.
  expect(JSON.parse(completed?.value ?? '')).toEqual([
    'BlockedApps',
    'BlockedWebCategories',
    'ContentAlerts',
    'DailyTimeLimit',
    'SleepRoutine',
    'StudyRoutine',
    'WizardCompleted',
  ]);

  await wizard.getByRole('button', { name: 'Set up Mila' }).click();
  await expect(wizard.getByRole('heading', { name: 'Protect Mila' })).toBeVisible();
  await expect(wizard.getByText('Daily limits 60min per day')).toBeVisible();
  await wizard.getByRole('button', { name: 'Confirm rules' }).click();
  await expect(page.getByText('Recommended rules for Mila are running.')).toBeVisible();
  await expect(wizard).toBeHidden();
  // Mila is the last child in the row, so the wizard closes and leads to her page, where no setup
  // is offered any more.
  await expect(page).toHaveURL(/profiles\/301$/);
  await expect(page.getByRole('heading', { name: "What's happening now" })).toBeVisible();
  await expect(page.getByRole('region', { name: /Activate protection|Finish setup/ })).toBeHidden();
});

test('the child’s card says at once that the new bedtime has begun', async ({
  page,
  clocks,
  signIn,
}) => {
  // 23:00 where the family lives.
  await clocks.start('2026-05-27T21:00:00Z');
  await signIn('/profiles/302');
  const card = page.locator('.par-unified-now-card');
  // Makes sure that the card starts out without a bedtime, so the text at the end is a change. The
  // clock stands at 23:00 on a Wednesday, and the recommended school nights start at 22:00, so
  // that routine has to be running as soon as it is saved.
  await expect(card).toContainText('Brevanta is active');
  await page.getByRole('button', { name: 'Start setup' }).click();
  await page.getByRole('button', { name: 'Confirm rules' }).click();
  await expect(card).toContainText('School nights is active');
});

test('a parent can go step by step, leave, and go on later', async ({ page, signIn }) => {
  await signIn('/profiles/301');
  const start = page.getByRole('button', { name: 'Start setup' });
  // Takes the first dialog, because the question about leaving lies over the wizard as a second
  // one.
  const wizard = page.getByRole('dialog').first();
  await start.press('Enter');
  await expect(wizard.getByRole('heading', { name: 'Protect Mila' })).toBeFocused();
  await page.keyboard.press('Escape');
  // Closing by keyboard has to give the focus back to the button that opened the wizard.
  await expect(start).toBeFocused();
  await start.click();
  await wizard.getByRole('button', { name: 'Customize set up' }).click();
  await expect(wizard.getByRole('heading', { name: 'Blocked apps' })).toBeVisible();
  await wizard.getByRole('button', { name: 'Next' }).click();
  await expect(wizard.getByRole('heading', { name: 'Blocked web categories' })).toBeVisible();
  await wizard.getByRole('button', { name: 'Continue later' }).click();
  await page.getByRole('button', { name: 'Save and exit' }).click();
  await expect(page.getByRole('dialog')).toBeHidden();

  const offer = page.getByRole('region', { name: 'Finish setup' });
  await offer.getByRole('button', { name: 'Continue' }).click();
  // The offer leads to the step that was left, not to the first one, "Blocked apps".
  await expect(wizard.getByRole('heading', { name: 'Blocked web categories' })).toBeVisible();
});

test('a link into the wizard leads to its beginning and changes nothing', async ({
  page,
  sandbox,
  signIn,
}) => {
  // The address names the step about sleep, yet the wizard has to open at its start page.
  await signIn('/profiles/301?drawer=SleepRoutineRulesWizard');
  await expect(page.getByRole('heading', { name: 'Protect Mila' })).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toBeHidden();
  // Looks at writing calls to rules and routines. Others, such as those made while signing in, are
  // let through.
  const changes = (await sandbox.calls()).filter(
    ({ method, path }) => method !== 'GET' && /rules$|routines/.test(path),
  );
  expect(changes).toEqual([]);
});

test('a school whose name can’t be had is left out of the invitation', async ({
  page,
  sandbox,
  signIn,
}) => {
  await sandbox.reset('school');
  await sandbox.setFlags({ useSimplifiedWizard: 'treatment' });
  await sandbox.changeSchool({ name: 'Charlotte-Sophie', delegatedTo: 'here' });
  // Just the request for the school fails, so the app knows that there is one but can't name it.
  // The dialog must then open under its general title.
  await sandbox.fail({ path: '/v2/partners/cv-school/schools/*', status: 500 });
  await signIn();
  await expect(page.getByRole('dialog', { name: 'Set up protection!' })).toBeVisible();
});
