import { expect, openAddress, test } from '../sandboxTest';

test('guidance is read by keyboard: its tabs lead into it, and back leads to where one was', async ({
  page,
  signIn,
}) => {
  // An article that is opened while the page still glides to a tab leaves it half way.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await signIn('/?drawer=AlertResource&drw_category=bullying');
  await page.getByRole('tab', { name: 'Support' }).press('Enter');
  await expect(page.getByRole('heading', { name: 'How to support your child' })).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(page.getByRole('button', { name: 'Play First listen' })).toBeFocused();

  const opener = page.getByRole('button', { name: 'Read this article' }).last();
  await opener.press('Enter');
  const article = page.getByRole('dialog', { name: 'Stay kind' });
  await expect(article.getByRole('button', { name: 'Back' })).toBeFocused();
  await expect(article.getByRole('heading')).toBeVisible();
  await page.keyboard.press('Tab');
  await page.keyboard.press('End');
  await expect(article.locator('.par-article-drawer__text > :last-child')).toBeInViewport();
  await page.keyboard.press('Escape');
  await expect(opener).toBeFocused();
  await expect(opener).toBeInViewport();
  await expect(page.getByRole('tab', { name: 'Support', selected: true })).toBeVisible();
});

test('who goes from alert to alert by keyboard hears which one came, and finds back', async ({
  page,
  signIn,
}) => {
  await signIn();
  await page.getByRole('link', { name: 'Notifications, new' }).press('Enter');
  const inbox = page.getByRole('dialog', { name: 'Notification center' });
  const opener = inbox.getByRole('button', { name: 'SMS alert' }).first();
  await opener.press('Enter');
  const next = page
    .getByRole('dialog', { name: /Mila had activity/ })
    .getByRole('button', { name: 'Next' });
  await next.press('Enter');
  await expect(page.getByRole('dialog', { name: 'Bing search' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Next' })).toBeFocused();
  await expect(page.locator('[aria-live]').getByText(/Bing search/)).toBeAttached();
  await page.keyboard.press('Escape');
  await expect(opener).toBeFocused();

  await inbox.getByRole('button', { name: 'Mark all as read' }).press('Enter');
  await expect(inbox.getByRole('heading', { name: 'Notification center' })).toBeFocused();
});

test('a device that was edited, and an invitation on its way, keep the focus', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn('/devices');
  await page.locator('.par-devices-list__open').first().press('Enter');
  const edit = page.getByRole('button', { name: 'Edit device' });
  await edit.press('Enter');
  await expect(page.getByRole('dialog', { name: 'Edit device' })).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(edit).toBeFocused();
  await page.keyboard.press('Escape');

  await openAddress(page, '/account-settings');
  await page.getByRole('textbox', { name: 'Email address' }).fill('other@example.com');
  const invite = page.getByRole('button', { name: 'Invite now' });
  await sandbox.fail({ path: '*/access-invitations', status: 500, delayMs: 500, times: 1 });
  await invite.press('Enter');
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await expect(invite).toBeFocused();
});

test('a form that is not right yet leads to its first mistake', async ({ page, signIn }) => {
  await signIn('/account-settings?drawer=UpdateAccountFullname');
  const firstName = page.getByRole('textbox', { name: 'First Name' });
  await firstName.fill('');
  await page.getByRole('button', { name: 'Save' }).press('Enter');
  await expect(firstName).toBeFocused();
  await expect(firstName).toHaveAccessibleDescription('Field required');
});
