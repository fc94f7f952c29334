import type { FrameLocator, Page } from '@playwright/test';
import { openAddress, test as base } from './sandboxTest';

export { expect } from '@playwright/test';

function holdPhone(page: Page) {
  const app = page.frameLocator('iframe[name="phone-app"]');
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();

  return {
    app,
    /** The hosted pages that the app shows over itself. */
    hostedPage: page.frameLocator('iframe[name="phone-browser"]'),
    /** Presses something on the phone, or in the panel beside it. */
    press,
    readRoute: () => new URL(page.frame({ name: 'phone-app' })?.url() ?? '').hash,
    openRoute: (route: string) => openAddress(app, route),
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
  };
}

interface PhoneFixtures {
  /** A phone on which the app has just been installed. */
  phone: ReturnType<typeof holdPhone>;
  /** Signs the demo parent in on the phone. */
  signInOnPhone: () => Promise<void>;
}

export async function confirmOwnPhone(app: FrameLocator): Promise<void> {
  await app.getByRole('button', { name: 'Confirm' }).click();
}

export const test = base.extend<PhoneFixtures>({
  phone: async ({ page }, provide) => {
    await page.goto('/phone.html');
    await provide(holdPhone(page));
  },
  signInOnPhone: async ({ phone: { app, hostedPage } }, provide) => {
    await provide(async () => {
      await app.getByRole('button', { name: 'Log in' }).click();
      await hostedPage.getByRole('button', { name: 'Log in' }).click();
      await confirmOwnPhone(app);
      await app.getByText('Mila').first().waitFor();
    });
  },
});
