import { expect, openAddress, test } from '../../sandboxTest';

const ROUTINES = /\/profiles\/[^/]+\/routines(\/[^/]+\/schedules)?(\?.*)?$/;

test('a new routine whose answer was lost is recognised when the parent tries again', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn('/profiles/302/routines');
  const bedtime = page.getByRole('button', { name: /Bedtime/ });
  await page.getByRole('button', { name: 'Add routine' }).click();
  await bedtime.click();

  let isSent = false;
  await page.route(ROUTINES, async (route) => {
    const isChange = route.request().method() === 'POST';
    if (isChange) await route.fetch();
    isSent ||= isChange;
    return isSent ? route.abort() : route.continue();
  });
  const save = page.getByRole('button', { name: 'Save routine' });
  await save.click();
  await expect(page.getByText(/check your connection/)).toBeVisible();
  await page.unrouteAll();
  await save.click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(bedtime).toHaveCount(1);
  const posts = (await sandbox.calls()).filter(({ method }) => method === 'POST');
  expect(posts.filter(({ path }) => path.endsWith('/routines'))).toHaveLength(1);
});

test('a link to a routine that is gone says so and leads to the list', async ({ page, signIn }) => {
  await signIn('/profiles/302');
  await expect(page.getByRole('button', { name: 'Quick actions' })).toBeVisible();
  const links = [
    '/profiles/302/routines/edit/nope',
    '/profiles/304?drawer=ProfileRoutineEdit&drw_profileId=302&drw_routineUid=nope',
  ];
  for (const link of links) {
    await openAddress(page, link);
    await expect(page.getByText('Routine no longer there')).toBeVisible();
    await expect(page).toHaveURL(/\/profiles\/302\/routines$/);
    await expect(page.getByRole('button', { name: /Homework/ })).toBeVisible();
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await openAddress(page, '/profiles/302');
    await expect(page.getByText('Routine no longer there')).toBeHidden({ timeout: 10_000 });
  }
});
