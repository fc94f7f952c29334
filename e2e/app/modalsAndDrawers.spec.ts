import type { Page } from '@playwright/test';
import { expect, openAddress, test } from '../sandboxTest';

const modalCalled = (page: Page, name: string) => page.getByRole('dialog', { name });
const drawerOf = (page: Page) => page.locator('.rck-drawer__container');

/** A link to one of Jonas's alerts, as a message from the service has it. */
const ALERT_LINK = `/?${new URLSearchParams({
  drawer: 'MessageAlertDetails',
  conversationMessageId: '00000007-5b1d-4e6f-8a2c-000000000002',
  profileUid: '00000001-5b1d-4e6f-8a2c-00000000012e',
})}`;

test('a modal opens over its page, and every way to close it leads back there', async ({
  page,
  signIn,
}) => {
  await signIn('/devices');
  await expect(page.getByRole('heading', { name: 'Your Devices' })).toBeVisible();
  const modal = modalCalled(page, 'Assign all computer user accounts to a child');
  const closings = [
    () => modal.getByRole('button', { name: 'Ok' }).click(),
    () => modal.getByRole('button', { name: 'close' }).click(),
    () => page.mouse.click(5, 5),
    () => page.goBack(),
  ];
  for (const close of closings) {
    await openAddress(page, '/devices/modal/HowToAssignUsersModal');
    await expect(modal).toBeVisible();
    await close();
    await expect(modal).toBeHidden();
    await expect(page).toHaveURL(/#\/devices$/);
  }
});

test('a page that was loaded with its modal is still there once the modal closes', async ({
  page,
  signIn,
}) => {
  await signIn('/modal/LocationInfoModal');
  const modal = modalCalled(page, 'How location works');
  await modal.getByRole('button', { name: 'Got it' }).click();
  await expect(modal).toBeHidden();
  await expect(page).toHaveURL(/#\/$/);
  await expect(page.getByText('Mila').first()).toBeVisible();
});

test('a modal that was open before opens again within two frames', async ({ page, signIn }) => {
  await signIn();
  await openAddress(page, '/modal/ScreenTimeModal');
  await expect(modalCalled(page, 'What is screen time?')).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('dialog')).toBeHidden();

  const countFrames = () =>
    page.evaluate(async () => {
      window.location.hash = '/modal/ScreenTimeModal';
      let count = 0;
      while (!document.querySelector('[role=dialog]') && count < 60) {
        await new Promise(requestAnimationFrame);
        count += 1;
      }
      return count;
    });
  // A busy machine may hold up one opening; a modal that loads anew is late every time.
  await expect(async () => {
    const frames = await countFrames();
    await page.goBack();
    await expect(page.getByRole('dialog')).toBeHidden();
    expect(frames).toBeLessThanOrEqual(3);
  }).toPass();
});

test('a drawer stays under a modal of its page, and goes with the page', async ({
  page,
  signIn,
}) => {
  await signIn('/devices?drawer=AddProfile');
  await expect(drawerOf(page).getByRole('textbox', { name: 'Name' })).toBeVisible();
  await expect(page).toHaveURL(/#\/devices$/);

  await openAddress(page, '/devices/modal/HowToAssignUsersModal');
  const modal = modalCalled(page, 'Assign all computer user accounts to a child');
  await modal.getByRole('button', { name: 'Ok' }).click();
  await expect(modal).toBeHidden();
  await expect(drawerOf(page)).toBeVisible();
  await expect(drawerOf(page).locator(':focus')).toHaveCount(1);

  await openAddress(page, '/account-settings');
  await expect(drawerOf(page)).toBeHidden();
});

test('the arrow of a drawer leads to the one below, and the cross closes all', async ({
  page,
  signIn,
}) => {
  await signIn();
  await expect(page.getByText('Mila').first()).toBeVisible();
  for (const steps of [['Back', 'Back'], ['Close']]) {
    await openAddress(page, ALERT_LINK);
    for (const [index, name] of steps.entries()) {
      await expect(drawerOf(page)).toBeVisible();
      await expect(drawerOf(page).locator(':focus')).toHaveCount(1);
      await drawerOf(page).getByRole('button', { name, exact: true }).click();
      if (index < steps.length - 1) await expect(drawerOf(page)).toBeVisible();
    }
    await expect(drawerOf(page)).toBeHidden();
  }
});

test('names that no modal and no drawer has leave the page as it is', async ({ page, signIn }) => {
  const errors: string[] = [];
  page.on('pageerror', ({ message }) => errors.push(message));
  await signIn();
  const child = page.getByText('Mila').first();
  for (const address of ['/modal/Nonsense', '/modal/constructor', '/?drawer=__proto__']) {
    await openAddress(page, address);
    await expect(child).toBeVisible();
    await expect(page.getByRole('dialog')).toHaveCount(0);
  }
  expect(errors).toEqual([]);
});

test('without a connection, a modal says why it does not open', async ({ page, signIn }) => {
  await signIn();
  await expect(page.getByText('Mila').first()).toBeVisible();
  await page.route(/computerAccountModals/, (route) => route.abort());
  await openAddress(page, '/modal/HowToAssignUsersModal');
  await expect(page.getByText('Something went wrong. Please try again.')).toBeVisible();
  await expect(page).toHaveURL(/#\/$/);
});

test('a link puts no words into a dialog of the app', async ({ page, signIn }) => {
  const rules = '/profiles/302/rules/appRules';
  const names = [
    'appName',
    'categoryName',
    'platform',
    'service',
    'category',
    'categoryId',
    'appKey',
  ];
  const words = names.map((name) => `${name}=Call 555`).join('&');
  await signIn(rules);
  await expect(page.getByRole('main')).toBeVisible();
  for (const modal of [
    'ServiceNotInstalledModal',
    'PlatformAvailabilityInfoModal',
    'SmartAlertsCategoryInfo',
    'UnsupportedBrowsersBlockedModal',
    'WebCategoryBlockedBySchoolModal',
  ]) {
    await openAddress(page, `${rules}/modal/${modal}?${words}`);
    await expect(page, modal).toHaveURL(new RegExp(`#${rules}$`));
    await expect(page.getByText('Call 555')).toHaveCount(0);
  }
});
