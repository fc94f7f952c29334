import { expect, openAddress, test } from '../../sandboxTest';

const CHILD = 'Charlotte-Sophie';
const SUMMARY = '/v2/partners/cv-school/brevanta-accounts/*/profile/*/activity/summary/*';

test.beforeEach(async ({ sandbox, clocks }) => {
  await sandbox.reset('school');
  await clocks.start('2026-05-07T15:40:00Z');
});

test('what a child did at school follows the chosen days, down to single apps', async ({
  page,
  signIn,
}) => {
  await signIn('/profiles/301');
  const usage = page.getByRole('region', { name: 'Total daily usage' });
  await expect(usage.getByRole('listitem').last()).toHaveText(/^Today: \d+ hits?$/);
  const widget = page.getByRole('button', { name: /^App and website activity/ });
  await expect(widget.getByRole('img')).toHaveCount(3);
  await expect(widget).not.toContainText('+');

  const range = page.getByRole('button', { name: /^Activity summary/ });
  await range.click();
  await expect(page.getByText('Last 30 days')).toBeHidden();
  await page.getByText('Last 7 days').click();
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(widget).toContainText('+3');

  await widget.click();
  const drawer = page.getByRole('dialog', { name: 'Most used activity' });
  const education = drawer.getByRole('button', { name: /Education/ });
  await education.click();
  await drawer.getByRole('button', { name: 'Class Board' }).click();
  await expect(drawer).toBeHidden();
  await page.goBack();
  await expect(education).toHaveAttribute('aria-expanded', 'true');
  await page.goBack();
  await expect(range).toHaveAccessibleName(/Last 7 days/);
});

test('a school that refuses or fails is never taken for a child who did nothing', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn('/');
  const child = page.getByRole('menuitem', { name: CHILD });
  const comeAnew = async (whileAtHome?: () => Promise<unknown>) => {
    await openAddress(page, '/');
    await page.reload();
    await expect(child).toBeVisible();
    await whileAtHome?.();
    await child.click();
  };
  const usage = page.getByRole('region', { name: 'Total daily usage' });

  await sandbox.fail({ path: SUMMARY, status: 500 });
  await comeAnew();
  await expect(usage).toContainText("Total daily usage couldn't load");
  await expect(page.getByText("App and website activity couldn't load")).toBeVisible();
  await sandbox.recover();
  await usage.getByRole('button', { name: 'Try again' }).click();
  await expect(usage.getByRole('listitem')).toHaveCount(7);

  const notShared = page.getByText(`${CHILD}'s school activity isn't available at the moment.`);
  await sandbox.changeSchool({ name: CHILD, isSwitchedOff: true });
  await comeAnew();
  await expect(notShared).toBeVisible();
  await expect(usage).toBeHidden();
  // Nobody knows then whether the device is protected.
  await expect(page.getByText("School device isn't available")).toBeVisible();
  await sandbox.changeSchool({ name: CHILD, isSwitchedOff: false, sharingTime: 'none' });
  await comeAnew();
  await expect(notShared).toBeVisible();

  await comeAnew(() => sandbox.changeSchool({ name: CHILD, isLinked: false }));
  await expect(page.getByText(`${CHILD}'s school account isn't available`)).toBeVisible();
  await openAddress(page, '/');
  await child.click();
  await expect(page).toHaveURL(/add-device$/);
  await expect(page.getByText('The school account is no longer connected')).toBeVisible();
});

test('a child whom the school lets go meanwhile leaves no empty page', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn('/profiles/301/rules');
  await expect(page.getByText('Apply rules on school devices', { exact: true })).toBeVisible();
  await sandbox.changeSchool({ name: CHILD, isLinked: false });
  await openAddress(page, '/profiles/301');
  await expect(page.getByText('The school account is no longer connected')).toBeVisible();
  await page.getByRole('button', { name: 'Protect a device' }).click();
  await expect(page).toHaveURL(/add-device$/);
});
