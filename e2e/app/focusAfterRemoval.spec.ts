import type { Locator, Page } from '@playwright/test';
import { expect, test } from '../sandboxTest';

const press = (page: Page, name: string) =>
  page.getByRole('dialog').getByRole('button', { name, exact: true }).press('Enter');

const removeByMenu = async (page: Page, menu: Locator) => {
  await menu.press('Enter');
  await page.getByRole('option', { name: 'Remove contact' }).click();
};

test('a deleted time slot leaves the focus in the editor, the last routine on the way to a new one', async ({
  page,
  signIn,
}) => {
  await signIn('/profiles/302/routines');
  await page.getByTestId('routine-page-list-view').getByRole('button').press('Enter');
  await page
    .getByRole('button', { name: /^Edit time slot/ })
    .first()
    .press('Enter');
  await press(page, 'Delete time slot');
  await press(page, 'Delete');
  await expect(page.getByRole('dialog')).toHaveCount(1);
  await expect(page.getByRole('dialog').getByRole('heading', { level: 1 })).toBeFocused();

  await press(page, 'Delete routine');
  await press(page, 'Delete');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'Add a routine' })).toBeFocused();
  await expect(page.getByText(/was deleted/)).toBeAttached();
});

test('the last number that is removed leaves the focus on the button that adds one', async ({
  page,
  signIn,
}) => {
  await signIn('/profiles/304/rules/callsSMSRules');
  await page.getByRole('tab', { name: 'Calls' }).click();
  const menus = page.getByRole('button', { name: /^More actions/ });
  await expect(menus.first()).toBeVisible();
  for (let left = await menus.count(); left > 0; left -= 1) {
    await removeByMenu(page, menus.first());
    await expect(menus).toHaveCount(left - 1);
    const next = left > 1 ? menus.first() : page.getByRole('button', { name: 'Add a number' });
    await expect(next).toBeFocused();
  }
});

test('a contact and a website hand the focus on once they have gone', async ({ page, signIn }) => {
  await signIn('/profiles/304/rules/panicButtonRules');
  await page.getByRole('button', { name: 'Ok' }).click();
  const contacts = page.getByRole('button', { name: /^More actions/ });
  await expect(contacts.first()).toBeVisible();
  const count = await contacts.count();
  await removeByMenu(page, contacts.first());
  await expect(contacts).toHaveCount(count - 1);
  await expect(page.getByText(/is no longer a trusted contact/)).toBeVisible();
  await expect(page.locator('li :focus')).toBeVisible();

  await page.goto('/#/profiles/302/rules/webFilters');
  await page.getByRole('tab', { name: 'Exceptions' }).click();
  const websites = page.getByRole('tabpanel').getByRole('listitem').getByRole('button');
  await expect(websites.first()).toBeVisible();
  for (let left = await websites.count(); left > 0; left -= 1) {
    await websites.first().press('Enter');
    await press(page, 'Remove exception');
    await expect(websites).toHaveCount(left - 1);
    const add = page.getByRole('button', { name: 'Add Exception' });
    await expect(left > 1 ? websites.first() : add).toBeFocused();
  }
});
