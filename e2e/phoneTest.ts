import type { FrameLocator, Page } from '@playwright/test';
import { openAddress, test as base } from './sandboxTest';

export { expect } from '@playwright/test';

function holdPhone(page: Page) {
  const app = page.frameLocator('iframe[name="phone-app"]');
  const hostedPage = page.frameLocator('iframe[name="phone-browser"]');
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();

  return {
    app,
    /** The hosted pages that the app shows over itself. */
    hostedPage,
    /** Presses something on the phone, or in the panel beside it. */
    press,
    readRoute: () => new URL(page.frame({ name: 'phone-app' })?.url() ?? '').hash,
    openRoute: (route: string) => openAddress(app, route),
    /** As another app or a page does, from outside. */
    openLink: (link: string) =>
      app.locator('body').evaluate((_body, address) => globalThis.handleOpenURL?.(address), link),
    /** By way of the hosted pages, which know the demo parent. */
    async logIn(): Promise<void> {
      await app.getByRole('button', { name: 'Log in' }).click();
      await hostedPage.getByRole('button', { name: 'Log in' }).click();
    },
    /** With the lock on, the next start of the app asks who is there. */
    async startLocked(): Promise<void> {
      await app.locator('body').evaluate(() => {
        // Written last: whatever the app still stores would write over it.
        window.addEventListener('pagehide', () => {
          const lockState = { state: 'unlocked', timestamp: Date.now() };
          localStorage.setItem('lockState', JSON.stringify(lockState));
        });
      });
      await press('Start again');
    },
    async unlock(): Promise<void> {
      const password = app.getByLabel('Password', { exact: true });
      await password.fill('family-demo');
      await password.press('Enter');
    },
  };
}

interface PhoneFixtures {
  /** A phone on which the app has just been installed. */
  phone: ReturnType<typeof holdPhone>;
  /** Signs the demo parent in on the phone, and goes on to an address of the app. */
  signInOnPhone: (route?: string) => Promise<void>;
}

export async function confirmOwnPhone(app: FrameLocator): Promise<void> {
  await app.getByRole('button', { name: 'Confirm' }).click();
}

export const test = base.extend<PhoneFixtures>({
  phone: async ({ page }, provide) => {
    await page.goto('/phone.html');
    await provide(holdPhone(page));
  },
  signInOnPhone: async ({ phone }, provide) => {
    await provide(async (route) => {
      await phone.logIn();
      await confirmOwnPhone(phone.app);
      await phone.app.getByText('Mila').first().waitFor();
      if (route) await phone.openRoute(route);
    });
  },
});
