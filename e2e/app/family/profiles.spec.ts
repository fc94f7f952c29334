/*
 * Exercises the list of children and its drawer in a browser: adding, renaming, choosing a picture
 * and removing, with a service that may fail or be slow. Tests open the list at sign-in and work
 * in the drawer; the avatar dialog has an address of its own and hands its choice back to the
 * form. The recorded calls show what was sent and how often. The last test follows the link to the
 * app stores, which are replaced by a plain answer.
 */
import type { Page } from '@playwright/test';
import { START, expect, openAddress, test } from '../../sandboxTest';

const PROFILES = '/v1/accounts/*/profiles/';
/**
 * One child, where the path above stands for the whole list.
 */
const PROFILE = `${PROFILES}*`;

const drawerOf = (page: Page) => page.locator('.rck-drawer__container');
/**
 * Limited to the list, so the same name in the drawer or in a message is not taken for an entry.
 */
const childCalled = (page: Page, name: string) =>
  page.getByTestId('ProfileList').getByRole('button', { name });
const isAddition = ({ method, path }: { method: string; path: string }) =>
  method === 'POST' && path.endsWith('/profiles/');

async function choose(page: Page, field: string, option: string): Promise<void> {
  // The field is looked for in the drawer but the option in the whole page, so it does not matter
  // where the choices are drawn.
  await drawerOf(page).getByRole('button', { name: field }).click();
  await page.getByRole('option', { name: option, exact: true }).click();
}

test('the first child is added with all that the parent tells, and goes on to its device', async ({
  page,
  sandbox,
  signIn,
}) => {
  await sandbox.reset('empty');
  await signIn('/profiles-list');
  await page.getByRole('button', { name: 'Start now' }).click();

  const drawer = drawerOf(page);
  const next = drawer.getByRole('button', { name: 'Next' });
  await expect(next).toBeDisabled();
  await drawer.getByLabel('Name').fill('Noah');
  await choose(page, 'Gender', 'Prefer not to say');
  // Counted from the sandbox's start and not from today, so the year does not depend on when the
  // test runs. A start in 2026 gives 2023, sent below as 2023-01-01.
  const birthYear = new Date(START).getFullYear() - 3;
  await choose(page, 'Birth year', String(birthYear));

  await drawer.getByRole('link', { name: 'Avatar Noah' }).click();
  const modal = page.getByRole('dialog', { name: 'Select an avatar' });
  const picture = modal.getByRole('button').filter({ has: page.locator('img[src*="toddler"]') });
  await picture.click();
  await expect(picture).toHaveAttribute('aria-pressed', 'true');
  await modal.getByRole('button', { name: 'Confirm' }).click();
  // The form must come back from the avatar dialog with what was typed before.
  await expect(drawer.getByLabel('Name')).toHaveValue('Noah');
  await next.click();

  await expect(page).toHaveURL(/#\/profiles\/\d+\/add-device$/);
  await expect(drawer).toBeHidden();
  // If nothing was posted, the entry is undefined and the comparison below fails, rather than
  // reading its body throwing an error.
  const [posted] = (await sandbox.calls()).filter(isAddition);
  // The whole body is compared, so a further field with a value would fail the test as well. Only
  // the year is asked for, hence the first of January.
  expect(posted?.body).toEqual({
    name: 'Noah',
    gender: 'UNSPECIFIED',
    birth_date: `${birthYear}-01-01`,
    picture_url: expect.stringContaining('toddler'),
  });
});

test('a child is renamed and gets the letter for a picture', async ({ page, signIn }) => {
  await signIn('/profiles-list');
  await childCalled(page, 'Mila').click();
  const drawer = drawerOf(page);
  const name = drawer.getByLabel('Name');
  await name.fill('');
  await drawer.getByRole('button', { name: 'Save' }).click();
  await expect(drawer.getByText('Field required')).toBeVisible();

  await name.fill('Ana');
  // The link carries the name as typed, although nothing has been saved yet.
  await drawer.getByRole('link', { name: 'Avatar Ana' }).click();
  const modal = page.getByRole('dialog', { name: 'Select an avatar' });
  await modal.getByRole('button', { name: 'Avatar Ana' }).click();
  // The browser's way back closes the dialog; the letter chosen there must survive it.
  await page.goBack();
  await expect(drawer.getByRole('link', { name: 'Avatar Ana' })).toHaveText('A');

  // Enter in the name field has to save like the button does.
  await name.press('Enter');
  await expect(page.getByText('Ana profile is updated')).toBeVisible();
  await expect(drawer).toBeHidden();
  await expect(childCalled(page, 'Ana')).toBeVisible();
  await expect(childCalled(page, 'Mila')).toHaveCount(0);
});

test('what could not be saved is kept, and can be sent again', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn('/profiles-list');
  await page.getByRole('button', { name: 'Add a child', exact: true }).last().click();
  const drawer = drawerOf(page);
  await drawer.getByLabel('Name').fill('Noah');
  await sandbox.fail({ method: 'POST', path: PROFILES, status: 500, times: 1 });
  await drawer.getByRole('button', { name: 'Next' }).click();
  await expect(page.getByText(/went wrong/)).toBeVisible();
  await expect(drawer.getByLabel('Name')).toHaveValue('Noah');
  // Nothing is typed again between the two attempts, so the second one sends what the form kept.
  await drawer.getByRole('button', { name: 'Next' }).click();
  await expect(page).toHaveURL(/add-device$/);

  // The next child starts anew.
  await page.goto('/#/profiles-list?drawer=AddProfile');
  await expect(drawer.getByLabel('Name')).toHaveValue('');
});

test('a child is removed once the parent has said so, and only when the service has done it', async ({
  page,
  sandbox,
  signIn,
}) => {
  // Opens the child and asks for the removal, but leaves the question unanswered. It starts from
  // the list, so an open drawer has to be closed or left before it is used again.
  const askToRemove = async () => {
    await childCalled(page, 'Mila').click();
    await drawerOf(page).getByRole('button', { name: 'Remove' }).click();
    return page.getByRole('dialog', { name: 'Remove child profile?' });
  };
  await signIn('/profiles-list');
  const question = await askToRemove();
  await question.getByRole('button', { name: 'Cancel' }).click();
  await expect(question).toBeHidden();
  // Cancel closes the question only and returns to the drawer.
  await expect(drawerOf(page)).toBeVisible();
  await drawerOf(page).getByRole('button', { name: 'close' }).click();

  await sandbox.fail({ method: 'DELETE', path: PROFILE, status: 500, times: 1 });
  await (await askToRemove()).getByRole('button', { name: 'Remove' }).click();
  await expect(page.getByText('Something went wrong.')).toBeVisible();
  await expect(page.getByText('successfully removed')).toHaveCount(0);
  await openAddress(page, '/profiles-list');
  await (await askToRemove()).getByRole('button', { name: 'Remove' }).click();
  await expect(page.getByText("Mila's profile was successfully removed")).toBeVisible();
  await openAddress(page, '/profiles-list');
  // Seeing another child first shows that the list has loaded; otherwise Mila could be missing
  // just because nothing is there yet.
  await expect(childCalled(page, 'Jonas')).toBeVisible();
  await expect(childCalled(page, 'Mila')).toHaveCount(0);
});

test('a child whose saving takes long is added once, and leaves the parent where they went', async ({
  page,
  sandbox,
  signIn,
}) => {
  // The delay leaves time for a second press and for going elsewhere while the first request is
  // still open.
  await sandbox.fail({ method: 'POST', path: PROFILES, delayMs: 1500 });
  await signIn('/profiles-list');
  await page.getByRole('button', { name: 'Add a child', exact: true }).last().click();
  await drawerOf(page).getByLabel('Name').fill('Noah');
  await drawerOf(page).getByRole('button', { name: 'Next' }).dblclick();
  await openAddress(page, '/');
  const countAdded = async () => (await sandbox.calls()).filter(isAddition).length;
  await expect.poll(countAdded).toBe(1);
  // The new child in view means that the answer has arrived. Only then does the address tell
  // whether it pulled the parent away to the device step.
  await expect(page.getByText('Noah').first()).toBeVisible();
  await expect(page).toHaveURL(/#\/$/);
  // Counted again at the end, as the poll stops at the first request and a second one could have
  // come after it.
  expect(await countAdded()).toBe(1);
});

test('the pictures without the form that they are for lead back to the page', async ({
  page,
  signIn,
}) => {
  // Opened by its address alone, the dialog has no form to give a picture to, so the list must
  // show instead.
  await signIn('/profiles-list/modal/AvatarSelectionModal');
  await expect(childCalled(page, 'Mila')).toBeVisible();
  await expect(page).toHaveURL(/#\/profiles-list$/);
});

test('a browser leads to the app that shows the children on a map', async ({
  context,
  page,
  signIn,
}) => {
  // Set on the context and not on the page, because the store opens in a page of its own. The
  // answer is made here, so no real store is called.
  await context.route(/store\.(android|ios)/, (route) => route.fulfill({ body: 'The store' }));
  await signIn('/account-more');
  await page.getByRole('link', { name: 'Family Locator' }).click();
  await expect(page).toHaveURL(/#\/familyLocator\/install-app$/);
  // With "as const" each pair keeps its own types: the system stays a string and the address a
  // pattern.
  for (const [system, address] of [
    ['Android', /store\.android/],
    ['iOS', /store\.ios/],
  ] as const) {
    // The wait begins before the press, as a page that opens sooner would be missed.
    const opened = context.waitForEvent('page');
    await page.getByRole('button', { name: `Download for ${system}` }).click();
    const store = await opened;
    await expect(store).toHaveURL(address);
    await store.close();
  }
});
