import { expect, openAddress, test } from '../../sandboxTest';

const MILA = '/profiles/301';
const JONAS = '/profiles/302';

test('what comes next leads to the schedule, and the devices are one tab away', async ({
  page,
  clocks,
  sandbox,
  signIn,
}) => {
  // A Monday, 14:00 where the family lives.
  await clocks.start('2026-05-04T12:00:00Z');
  await sandbox.setNow('Jonas', 'BREVANTA_NO_ACTIVITY_ALL');
  await signIn(JONAS);
  await page.getByRole('button', { name: 'Next: Homework starts in 2h' }).click();
  const schedule = page.getByRole('dialog', { name: "Jonas's routines" });
  await schedule.getByRole('button', { name: /Homework/ }).click();
  // Who edits a routine from there comes back to it.
  await page.getByRole('button', { name: 'Done' }).click();
  await expect(schedule.getByText('Upcoming routines')).toBeVisible();
  await schedule.getByRole('button', { name: 'Back' }).click();
  await expect(schedule).toBeHidden();

  await page.getByRole('tab', { name: 'Current rules' }).focus();
  await page.keyboard.press('ArrowRight');
  await page.keyboard.press('Enter');
  const devices = page.getByRole('tabpanel', { name: 'Devices' });
  const desk = devices.getByRole('listitem').filter({ hasText: 'Desk' });
  await expect(desk).toContainText('Last activity May 1');
  await desk.getByRole('button', { name: 'View device information' }).click();
  const info = page.getByRole('dialog', { name: 'No activity for 3 days' });
  await expect(info).toContainText("We haven't detected any activity on Desk for 3 days.");
  await expect(info.getByRole('button', { name: 'Need help?' })).toBeVisible();
  await info.getByRole('button', { name: 'Ok' }).click();
  await expect(info).toBeHidden();
  await expect(desk).toBeVisible();
});

test('a parent who closes the alerts still learns of the tampering', async ({
  page,
  sandbox,
  signIn,
}) => {
  await sandbox.setNow('Mila', 'ACTIVE_TAMPERED');
  await signIn(MILA);
  const alerts = page.getByText('2 new alerts');
  await expect(alerts).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(alerts).toBeHidden();
  await expect(page.getByText(/Tampering detected - remove .+ and .+ and reinstall/)).toBeVisible();
});

test('the offer to set up rules opens the wizard, and is gone only once that is saved', async ({
  page,
  sandbox,
  signIn,
}) => {
  await sandbox.setFlags({ useSimplifiedWizard: 'treatment' });
  await sandbox.fail({ method: 'GET', path: '*/routines', body: { items_list: [] } });
  await sandbox.fail({ method: 'PUT', path: '*_banner_dismissed', status: 500, times: 1 });
  await signIn(JONAS);
  const offer = page.getByRole('region', { name: 'Finish setup' });
  await offer.getByRole('button', { name: 'Continue' }).click();
  await page.getByRole('button', { name: 'Continue later' }).click();
  await page.getByRole('button', { name: 'Save and exit' }).click();
  // Until the wizard has left, it keeps the focus to itself.
  await expect(page.getByRole('dialog')).toHaveCount(0);

  const refusal = page.waitForResponse(/_banner_dismissed/);
  await offer.getByRole('button', { name: 'Close' }).click();
  await refusal;
  await expect(offer).toBeVisible();
  await offer.getByRole('button', { name: 'Close' }).click();
  await expect(offer).toBeHidden();
  await expect(page.getByRole('heading', { name: "What's happening now" })).toBeFocused();
  await page.reload();
  await expect(page.getByRole('heading', { name: "What's happening now" })).toBeVisible();
  await expect(offer).toBeHidden();
});

test('a schedule that a link opens knows that school is in session', async ({
  page,
  clocks,
  sandbox,
  signIn,
}) => {
  await clocks.start('2026-05-04T08:00:00Z');
  await sandbox.setNow('Jonas', 'SCHOOL_ACTIVE_INSIDE_DELEGATED');
  await signIn();
  await expect(page.getByTestId(/profile-302/)).toBeVisible();
  await openAddress(page, '/?drawer=ProfileRoutinesSchedule&drw_profileId=302');
  const schedule = page.getByRole('dialog', { name: "Jonas's routines" });
  await expect(schedule.getByText(/School rules apply automatically/)).toBeVisible();
});
