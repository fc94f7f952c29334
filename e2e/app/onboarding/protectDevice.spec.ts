/*
 * Follows parents to the instructions for protecting a device: from a child's card, the add-device
 * page, the school's pages and the family locator. The tests go through the same device picker and
 * use sandbox.setNow to play a device that was connected elsewhere. Where waiting matters, the
 * clock is started before signing in and then moved by hand. What the app shows, where it leads
 * and which requests it makes are the results that count.
 */
import type { Page } from '@playwright/test';
import { expect, test } from '../../sandboxTest';

/**
 * These helpers return locators, which search the page anew at each use. They stay valid when a
 * drawer closes and opens again.
 */
const drawer = (page: Page) => page.locator('.rck-drawer__container');
const child = (page: Page, name: string) =>
  page.locator('.par-my-family-profiles-list').locator('a, button').filter({ hasText: name });
const picker = (page: Page) => page.getByRole('button', { name: /^Which device does your child/ });
const directDownload = (page: Page) =>
  page.getByRole('link', { name: 'I want to protect this device' });

test('by keyboard, from a child without a device to what is to be done on it', async ({
  page,
  signIn,
}) => {
  await signIn();
  await child(page, 'Élise').press('Enter');
  await expect(page.getByRole('dialog', { name: /^Which device/ })).toBeVisible();
  // No steps are shown before a device is chosen, so the list further down is the result of the
  // choice.
  await expect(drawer(page).getByRole('listitem')).toHaveCount(0);
  await picker(page).press('ArrowDown');
  await page.keyboard.press('ArrowDown');
  await page.keyboard.press('Enter');
  await expect(picker(page)).toBeFocused();
  // An array asks for exactly these three items in this order. A missing or additional step fails.
  await expect(drawer(page).getByRole('listitem')).toHaveText([
    /Open Google Play on your child's Android/,
    /Download and log in to Kids App Brevanta/,
    /Confirm that you want to protect the device/,
  ]);
  await page.keyboard.press('Escape');
  await expect(drawer(page)).toBeHidden();
});

test('only a computer can be protected from where the parent sits', async ({ page, signIn }) => {
  await page.setViewportSize({ width: 1440, height: 900 });
  await signIn('/profiles/303');
  // The address asked for was the child's own page. Without a device it leads on to add-device.
  await expect(page).toHaveURL(/#\/profiles\/303\/add-device$/);
  const choose = async (platform: string) => {
    await picker(page).click();
    await page.getByRole('option', { name: platform }).click();
  };
  await choose('Windows');
  await expect(page.getByText('www.brevanta.invalid/downloads', { exact: true })).toBeVisible();
  await expect(directDownload(page)).toHaveAttribute('href', /\/download\/windows$/);
  await choose('Android');
  await expect(directDownload(page)).toHaveCount(0);

  // The page isn't loaded again, so the smaller size has to count for the very next choice.
  await page.setViewportSize({ width: 390, height: 844 });
  await choose('Mac');
  // Waiting for the Mac's own text makes sure that the new choice is on screen. Otherwise the
  // missing link could still belong to Android, chosen before.
  await expect(page.getByText('Protect this Mac')).toBeVisible();
  await expect(directDownload(page)).toHaveCount(0);
});

test('a device that was protected meanwhile is there when the parent has done', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn();
  await expect(child(page, 'Élise')).toContainText('Connect a device');
  await child(page, 'Élise').click();
  await expect(picker(page)).toBeVisible();
  // Changes the service's data while the drawer is open. Nothing reloads the page, so the card can
  // lose its invitation only if the app asks again.
  await sandbox.setNow('Élise', 'ACTIVE_SINGLE_DEVICE');
  await drawer(page).getByRole('button', { name: 'Back' }).click();
  await expect(child(page, 'Élise')).not.toContainText('Connect a device');
  await child(page, 'Élise').click();
  // The end of the pattern rules out /add-device: the same card now leads to the child's page.
  await expect(page).toHaveURL(/#\/profiles\/303$/);
});

test('the page that leads to a first device lets go once it is there', async ({
  page,
  clocks,
  sandbox,
  signIn,
}) => {
  await clocks.start('2026-03-11T16:00:00+01:00');
  await signIn('/profiles/303/add-device');
  await expect(picker(page)).toBeVisible();
  await sandbox.setNow('Élise', 'ACTIVE_SINGLE_DEVICE');
  // Has to listen before time passes, or the answer that brings the new device could be over
  // already.
  const devices = page.waitForResponse(/\/devices\/?(\?|$)/);
  await clocks.pass(10_000);
  await devices;
  await page.getByRole('menuitem', { name: 'Élise' }).click();
  await expect(page.getByText("What's happening now")).toBeVisible();
  await expect(page).toHaveURL(/#\/profiles\/303$/);
});

test('a service that asks for quiet isn’t asked about new devices meanwhile', async ({
  page,
  clocks,
  sandbox,
  signIn,
}) => {
  await clocks.start('2026-03-11T16:00:00+01:00');
  await signIn('/profiles/303/add-device');
  await expect(picker(page)).toBeVisible();
  await page.waitForLoadState('networkidle');
  const path = '/v1/accounts/*/profiles/';
  // Just one request is refused, with a wait of 120 seconds. Later ones are answered as usual, so
  // silence afterwards is the app's own doing.
  await sandbox.fail({ path, status: 429, headers: { 'Retry-After': '120' }, times: 1 });
  const refusal = page.waitForResponse((answer) => answer.status() === 429);
  await clocks.pass(10_000);
  // The refusal has to be complete before counting starts, and its own request must not be among
  // those counted.
  await (await refusal).finished();

  const looks: string[] = [];
  page.on('request', (request) => {
    if (/\/profiles\/?$/.test(request.url())) looks.push(request.url());
  });
  // Three rounds make 30 seconds, well within the 120 asked for. The 120 seconds added below bring
  // the total to 150, and by then the app must have asked again.
  for (let round = 0; round < 3; round += 1) await clocks.pass(10_000);
  expect(looks).toEqual([]);
  await clocks.pass(120_000);
  // Polled, since the request may leave a moment after the clock was moved.
  await expect.poll(() => looks.length).toBeGreaterThan(0);
});

test('parents who come from the school are led to a device of their own', async ({
  page,
  sandbox,
  signIn,
}) => {
  await sandbox.reset('school');
  await signIn('/profiles/301');
  await page.getByRole('button', { name: 'Protect a device' }).click();
  await expect(picker(page)).toBeVisible();

  await page.goto('/#/schools/choose-a-profile');
  await page.getByRole('button', { name: 'Charlotte-Sophie' }).click();
  await expect(page).toHaveURL(/#\/profiles\/301\/add-device$/);
  // The page from before may still be leaving.
  await expect(picker(page)).toHaveCount(1);
  // Leads back to the choice of a profile, where "Add a child" is offered.
  await page.goBack();
  await page.getByRole('button', { name: 'Add a child' }).click();
  await expect(drawer(page).getByRole('heading', { name: 'Add a child' })).toBeVisible();
});

test('without any device, the family locator says what it needs', async ({
  page,
  sandbox,
  signIn,
}) => {
  await sandbox.reset('school');
  await signIn('/account-more');
  await page.getByRole('link', { name: 'Family Locator' }).click();
  await expect(drawer(page).getByText('See where your child is')).toBeVisible();
  await drawer(page).getByRole('button', { name: 'Add a device' }).click();
  await expect(picker(page)).toBeVisible();
  // One step back returns from the picker to the explanation and doesn't close both.
  await page.goBack();
  await expect(drawer(page).getByText('See where your child is')).toBeVisible();
});
