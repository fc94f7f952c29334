import { expect, openAddress, test } from '../../sandboxTest';

test('what a school’s safe network means leads to the settings, or back to the child', async ({
  page,
  signIn,
}) => {
  await signIn('/profiles/302/rules');
  await openAddress(page, '/profiles/302/rules/modal/SafeNetworkInfoModal');
  const info = page.getByRole('dialog', { name: 'School Safe Network' });
  await info.getByRole('button', { name: 'Go to settings' }).click();
  await expect(page).toHaveURL(/#\/account-settings$/);

  await page.goBack();
  await openAddress(page, '/profiles/302/modal/SafeNetworkAllowModal');
  const offer = page.getByRole('dialog', { name: 'School Safe Networks' });
  await expect(offer.getByText('This provides Jonas with improved security')).toBeVisible();
  await offer.getByRole('button', { name: 'OK' }).click();
  await expect(offer).toBeHidden();
  await expect(page).toHaveURL(/#\/profiles\/302$/);
});
