/*
 * Checks what surrounds the pages: the frame that stands while the children are still on their
 * way, the toasts that come and go above it, and the scrolling of the home by touch. The tests
 * sign in to a sandbox and then delay or refuse its answers by path, so the order matters: a
 * failure set too early would hit the sign-in instead of the step under test. Time is moved by the
 * clocks fixture, not waited for.
 */
import { expect, openAddress, setHidden, test } from '../sandboxTest';

const PROFILES = '/v1/accounts/*/profiles/';

for (const { name, width, route, shown } of [
  { name: 'a phone', width: 390, route: '/', shown: 'Notifications' },
  { name: 'a desktop', width: 1440, route: '/', shown: 'Notifications' },
  { name: "a child's page", width: 390, route: '/profiles/304', shown: 'Rules' },
]) {
  test(`with a slow service, frame and navigation of ${name} stand at once`, async ({
    page,
    sandbox,
    signIn,
  }) => {
    await page.setViewportSize({ width, height: 844 });
    await signIn(route);
    // The children have to have come once before the delay is set. It holds for one request, which
    // must be that of the reload.
    await expect(page.getByText('Charlotte-Sophie').first()).toBeVisible();

    // The answer is held back for a minute, so what is found below stands there without it.
    await sandbox.fail({ path: PROFILES, delayMs: 60_000, times: 1 });
    await page.reload();
    const frame = page.locator('.par-starting-page');
    await expect(frame.getByLabel(shown).first()).toBeVisible();
    await expect(frame.getByLabel('My family').first()).toBeVisible();
    await expect(page.getByRole('status').filter({ hasText: 'Loading...' }).first()).toBeAttached();
  });
}

test('a toast in a drawer leaves its button free', async ({ page, sandbox, signIn }) => {
  await signIn('/?drawer=EditProfile&drw_profileId=302');
  const drawer = page.getByRole('dialog', { name: 'Edit child' });
  await drawer.getByRole('textbox', { name: 'Name' }).fill('Jona');
  await sandbox.fail({ path: '/v1/accounts/*/profiles/*', method: 'PUT', status: 500 });
  const save = drawer.getByRole('button', { name: 'Save' });
  await save.click();
  await expect(page.locator('.rck-toast')).toBeVisible();
  // Lets the second press go through, so that the closing drawer proves that the button was
  // reached.
  await sandbox.recover();
  // Refuses to press what lies under something else.
  await save.click({ timeout: 2000 });
  await expect(drawer).toBeHidden();
});

test('a toast waits out of sight, unless it is an old success or the parent is signed out', async ({
  page,
  clocks,
  sandbox,
  signIn,
}) => {
  const toast = page.locator('.rck-toast');
  // Leaves the page hidden with a toast on it. It waits for a toast of either kind, so it serves
  // for a saved name and for a refused one.
  const renameAndLookAway = async (name: string) => {
    await openAddress(page, '/?drawer=EditProfile&drw_profileId=302');
    const drawer = page.getByRole('dialog', { name: 'Edit child' });
    await drawer.getByRole('textbox', { name: 'Name' }).fill(name);
    await drawer.getByRole('button', { name: 'Save' }).click();
    await expect(toast).toBeVisible();
    await setHidden(page, true);
  };
  const expectSignedOut = async () => {
    await expect(page.getByRole('heading', { name: 'Ready to start?' })).toBeVisible();
    // Read once, after the heading has come. An expectation that retries would also pass for a
    // toast that leaves a little later.
    expect(await toast.count()).toBe(0);
  };
  await signIn();
  await renameAndLookAway('Jona');
  await clocks.passInAnotherTab(60_000);
  await setHidden(page, false);
  expect(await toast.count()).toBe(0);

  await sandbox.fail({ path: '/v1/accounts/*/profiles/*', method: 'PUT', status: 500 });
  await renameAndLookAway('Jon');
  await clocks.passInAnotherTab(60_000);
  await setHidden(page, false);
  // The same minute that removed the success leaves the failure standing, as the parent hasn't
  // seen it yet.
  await expect(toast).toBeVisible();

  await setHidden(page, true);
  await clocks.pass(6 * 60_000);
  await expectSignedOut();

  await sandbox.recover();
  await signIn();
  // The name is a change again, because the service refused it the first time.
  await renameAndLookAway('Jon');
  await sandbox.fail({ path: '/v*', status: 401 });
  await openAddress(page, '/profiles/301');
  await expectSignedOut();
});

test.describe('with a finger', () => {
  test.use({ hasTouch: true, isMobile: true, viewport: { width: 390, height: 600 } });

  test('the home scrolls, also from the children', async ({ page, signIn }) => {
    await signIn();
    const child = page
      .locator('.par-my-family-overview .par-my-family-profiles-list')
      .getByText('Jonas');
    const { x = 0, y = 0 } = (await child.boundingBox()) ?? {};
    const finger = await page.context().newCDPSession(page);
    // A negative distance moves the finger up and the content down. The gesture starts on a
    // child's name, where the list of children could keep it from the page around it.
    await finger.send('Input.synthesizeScrollGesture', { x, y, yDistance: -200 });
    await expect
      .poll(() => page.locator('main').evaluate((main) => main.scrollTop))
      .toBeGreaterThan(50);
  });
});
