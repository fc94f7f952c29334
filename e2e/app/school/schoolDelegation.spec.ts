import type { Page } from '@playwright/test';
import { expect, openAddress, test } from '../../sandboxTest';

/** A Monday, 18:00 where the family lives. */
const EVENING = '2026-05-04T16:00:00Z';
const STUDENT = 'Charlotte-Sophie';
const CHILD = '/profiles/301';

const delegationOf = (page: Page) =>
  page.getByRole('switch', { name: 'Apply rules on school devices' });

test.beforeEach(async ({ clocks, sandbox }) => {
  await clocks.start(EVENING);
  await sandbox.reset('school');
});

for (const { title, change, reason, needs } of [
  {
    title: 'the other parent was quicker',
    change: { delegatedTo: 'elsewhere' },
    reason: "Another parent or guardian sets the school device's rules",
    needs: 'Add a personal device',
  },
  {
    title: 'the school has ended it',
    change: { allowsDelegation: false },
    reason: "The school doesn't let parents set rules for its device",
    needs: 'Add a personal device',
  },
  {
    title: 'the school no longer knows the child',
    change: { isLinked: false },
    reason: 'The school account is no longer connected',
    needs: 'Which device does your child use?',
  },
] as const) {
  test(`a parent who can't take over rules, as ${title}, learns it and what to do instead`, async ({
    page,
    sandbox,
    signIn,
  }) => {
    // Not before the parent acts, or another answer could tell it first.
    await page.route('**/policies/delegate/', async (route) => {
      await sandbox.changeSchool({ name: STUDENT, ...change });
      await route.continue();
    });
    await signIn(`${CHILD}/rules`);
    await expect(delegationOf(page)).toBeEnabled();
    await delegationOf(page).click({ force: true });
    await expect(page.getByText(needs)).toBeVisible();
    await expect(page.getByTestId(/school-rules-note/)).toHaveText(reason);
    await expect(page.getByRole('dialog')).toHaveCount(0);
  });
}

test('a parent keeps the rules as long as the school lets nobody give them back', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn(`${CHILD}/rules`);
  await delegationOf(page).click({ force: true });
  await page.getByRole('button', { name: 'Get started' }).click();

  const giveBack = async () => {
    await delegationOf(page).click({ force: true });
    await page.getByRole('button', { name: 'Switch off' }).click();
    await expect(page.getByRole('dialog')).toBeHidden();
  };
  const webFilters = page.getByRole('link', { name: 'Web Filtering' });
  await sandbox.changeSchool({ name: STUDENT, allowsEndOfDelegation: false });
  await giveBack();
  await expect(page.getByText("The school doesn't let you switch these rules off")).toBeVisible();
  await expect(delegationOf(page)).toBeChecked();
  await expect(webFilters).toBeEnabled();

  await sandbox.changeSchool({ name: STUDENT, allowsEndOfDelegation: true });
  await giveBack();
  await expect(delegationOf(page)).not.toBeChecked();
  await expect(page.getByRole('button', { name: 'Web Filtering' })).toBeDisabled();
});

test('rules that a parent has taken over are not lost while the school can’t be reached', async ({
  page,
  sandbox,
  signIn,
}) => {
  const policies = { path: '/v2/partners/cv-school/*/policies', status: 502 };
  const webFilters = page.getByRole('link', { name: 'Web Filtering' });
  await sandbox.changeSchool({ name: STUDENT, delegatedTo: 'here' });
  await sandbox.fail(policies);
  await signIn(`${CHILD}/rules`);
  const retry = page.getByRole('button', { name: 'Try again' });
  await expect(retry).toBeVisible();
  // The school is asked once more by itself.
  await page.waitForLoadState('networkidle');
  await sandbox.recover();
  await retry.click();
  await expect(webFilters).toBeEnabled();
  // Who was led away before comes back by the same address.
  await openAddress(page, `${CHILD}/rules/add-device-school-flyover`);
  await page.reload();
  await expect(webFilters).toBeVisible();
});

test('a pause that the school refuses is told, and no longer offered', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn(CHILD);
  const pause = page.getByRole('button', { name: 'Pause the internet' });
  await pause.click();
  await sandbox.changeSchool({ name: STUDENT, allowsPause: false });
  await page.getByRole('dialog').getByRole('spinbutton', { name: 'Minutes' }).fill('30');
  await page.getByRole('dialog').getByRole('button', { name: 'Confirm' }).click();
  await expect(page.getByText("School device can't be paused")).toBeVisible();
  await expect(pause).toBeHidden();
});
