import type { Page } from '@playwright/test';
import { uidOf } from '../../../sandbox/service/family/makeChildren';
import { expect, openAddress, test } from '../../sandboxTest';

const MILA = '/profiles/301';
const JONAS = '/profiles/302';

/** Of the editor on a saved routine. */
const editor = (page: Page) => page.getByRole('dialog').filter({ hasText: 'Enable time slots' });

test('a week is there to read and to walk through with the keyboard', async ({
  page,
  clocks,
  signIn,
}) => {
  await clocks.start('2026-05-06T12:00:00Z');
  await signIn(`${JONAS}/routines`);
  await page.getByRole('tab', { name: 'Calendar' }).press('Enter');
  const slot = (day: string) => page.getByRole('button', { name: new RegExp(`^Homework, ${day}`) });
  await expect(slot('Mondays')).toBeInViewport();

  await page.getByRole('button', { name: 'Add routine' }).focus();
  await page.keyboard.press('Tab');
  await expect(slot('Mondays')).toBeFocused();
  await page.keyboard.press('ArrowRight');
  await expect(slot('Tuesdays')).toBeFocused();
  await expect(page.getByRole('tooltip')).toHaveText('Homework');
  await page.keyboard.press('Enter');
  await editor(page).getByRole('button', { name: 'Done' }).click();
  await expect(editor(page)).toBeHidden();
  await expect(slot('Tuesdays')).toBeVisible();
});

test('says that there are no routines only when none have come', async ({
  page,
  sandbox,
  signIn,
}) => {
  const none = page.getByRole('heading', { name: 'Create your first routine' });
  await sandbox.fail({ path: '*/routines', status: 500 });
  await signIn(`${JONAS}/routines`);
  const retry = page.getByRole('button', { name: 'Try again' });
  await expect(retry).toBeVisible();
  await expect(none).toBeHidden();

  await sandbox.recover();
  await sandbox.fail({ path: '*/routines', body: { items_list: [] } });
  await retry.click();
  await expect(none).toBeVisible();
});

test('an editor that is left with the phone’s back button is gone for the next child', async ({
  page,
  signIn,
}) => {
  const homework = page.getByRole('button', { name: /Homework/ });
  await signIn(`${MILA}/routines`);
  await expect(homework).toBeVisible();
  await openAddress(page, `${JONAS}/routines`);
  await homework.click();
  await expect(editor(page)).toBeVisible();
  await page.goBack();
  await expect(editor(page)).toBeHidden();
  await expect(homework).toBeVisible();
});

test('a link to another child’s schedule shows and saves that child’s routines', async ({
  page,
  clocks,
  sandbox,
  signIn,
}) => {
  await clocks.start('2026-05-04T12:00:00Z');
  await signIn();
  await page.goto(`/?drawer=ProfileRoutinesSchedule&drw_profileId=302#${MILA}/routines`);
  const schedule = page.getByRole('dialog', { name: "Jonas's routines" });
  await schedule.getByRole('button', { name: /Homework/ }).click();
  await editor(page).getByRole('switch').click();
  const getSaves = async () => (await sandbox.calls()).filter(({ method }) => method === 'PATCH');
  await expect
    .poll(async () => (await getSaves()).map(({ path }) => path))
    .toEqual([expect.stringContaining(`/profiles/${uidOf(1, 302)}/routines/`)]);
});

/** Both ways to a new routine: beside those that there are, and where there is none. */
const addButton = (page: Page) => page.getByRole('button', { name: /^Add (a )?routine$/ });

for (const [missing, presets, types] of [
  ['routines_block', [/^Study/, 'Custom'], [/^App & website rules/]],
  ['routine_content_filtering', [/^Focus/, /^Bedtime/, 'Custom'], [/^Device blocks/]],
] as const) {
  test(`a plan without ${missing} offers only what will run`, async ({ page, sandbox, signIn }) => {
    await sandbox.setFeatures({ [missing]: 'not_available' });
    await signIn(`${JONAS}/routines`);
    await addButton(page).click();
    const options = page.getByRole('dialog').getByRole('listitem');
    await expect(options).toHaveText(presets);
    await options.getByRole('button', { name: 'Custom' }).click();
    await expect(options).toHaveText(types);
  });
}

test('a plan without routines offers none', async ({ page, sandbox, signIn }) => {
  await sandbox.setFeatures({
    routines_block: 'not_available',
    routine_content_filtering: 'not_available',
  });
  await signIn(`${JONAS}/routines`);
  await expect(page.getByRole('button', { name: /Homework/ })).toBeVisible();
  await expect(addButton(page)).toBeHidden();
  await openAddress(page, `${JONAS}/modal/RoutineSwitch`);
  await expect(page.getByRole('dialog', { name: 'Switch routine' })).toContainText('Not available');

  await sandbox.fail({ path: '*/routines', body: { items_list: [] } });
  await openAddress(page, `${MILA}/routines`);
  await expect(page.getByRole('heading', { name: 'What are routines?' })).toBeVisible();
  await expect(page.getByText('Not available')).toBeVisible();
  await expect(addButton(page)).toBeHidden();
});
