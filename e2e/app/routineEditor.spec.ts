import type { Page } from '@playwright/test';
import { expect, test } from '../sandboxTest';

const ROUTINES = '/v2/accounts/*/profiles/*/routines';

const inEditor = (page: Page) => ({
  press: (name: string | RegExp) => page.getByRole('dialog').getByRole('button', { name }).click(),
  heading: (name: string) => page.getByRole('dialog').getByRole('heading', { name }),
});

test('a preset becomes a routine once, also after a refusal and when tapped twice', async ({
  page,
  sandbox,
  signIn,
}) => {
  await sandbox.fail({ method: 'POST', path: ROUTINES, status: 500, times: 1 });
  await sandbox.fail({ method: 'POST', path: ROUTINES, delayMs: 400, times: 1 });
  await signIn('/profiles/302/routines');
  const { press, heading } = inEditor(page);

  await page.getByRole('button', { name: 'Add routine' }).click();
  await press(/Bedtime/);
  await press('Fr');
  await press('Save routine');
  await expect(page.getByText('Something went wrong')).toBeVisible();
  // What was entered is still there.
  await expect(page.getByRole('button', { name: 'Fr' })).toHaveAttribute('aria-pressed', 'true');

  await page.getByRole('button', { name: 'Save routine' }).dblclick();
  await expect(heading('Schedule a time slot')).toBeHidden();
  await expect(page.getByRole('button', { name: /Bedtime/ })).toBeVisible();
  const created = (await sandbox.calls()).filter(
    ({ method, path, status }) => method === 'POST' && path.endsWith('/routines') && status === 201,
  );
  expect(created).toHaveLength(1);
  expect(created[0]?.body).toMatchObject({
    name: 'Bedtime',
    schedules: [{ weekdays: ['MO', 'TU', 'WE', 'TH', 'SU', 'FR'], start_time: '21:00' }],
  });
});

test('edits of a routine survive a slow answer and a refused one', async ({
  page,
  sandbox,
  signIn,
}) => {
  const name = page.getByPlaceholder('Name');
  await signIn('/profiles/302/routines');
  const { press, heading } = inEditor(page);
  await page.getByRole('button', { name: /Homework/ }).click();

  // The switch is still being saved while the name changes.
  await sandbox.fail({ method: 'PATCH', path: `${ROUTINES}/*`, delayMs: 1500, times: 1 });
  const timeSlots = page.getByRole('switch', { name: 'Enable time slots' });
  await timeSlots.press('Space');
  await expect(timeSlots).not.toBeChecked();
  await press('Change style');
  await name.fill('Maths');
  await press('Save and go back');
  await expect(heading('Maths')).toBeVisible();
  await expect(timeSlots).not.toBeChecked();

  await sandbox.fail({ method: 'PATCH', path: `${ROUTINES}/*`, status: 500, times: 1 });
  await press('Change style');
  await name.fill('Reading');
  await press('Save and go back');
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await expect(name).toHaveValue('Reading');
  await press('Save and go back');
  await expect(heading('Reading')).toBeVisible();

  await page.reload();
  await page.getByRole('button', { name: /Reading/ }).click();
  await expect(timeSlots).not.toBeChecked();
});

test('back leads to the step before, and leaving a new routine is asked about', async ({
  page,
  signIn,
}) => {
  await signIn('/profiles/302/routines');
  const { press, heading } = inEditor(page);
  await page.getByRole('button', { name: 'Add routine' }).click();
  await press('Custom');
  await press(/Device blocks/);
  await page.keyboard.press('Escape');
  await expect(heading('Select the type of rules you want to customize')).toBeVisible();

  await press('Close');
  await page.getByRole('button', { name: 'Cancel' }).click();
  await expect(heading('Leave without saving?')).toBeHidden();
  await press('Back');
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: 'Leave' }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page).toHaveURL(/\/profiles\/302\/routines$/);
});
