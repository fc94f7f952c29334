import type { Page } from '@playwright/test';
import type { SentMessage } from '../../../sandbox/service/messages';

export const WRONG_CODE = '271828';

export const firstSlot = (page: Page) => page.getByLabel('Enter code digit 1 of 6');
export const verify = (page: Page) => page.getByRole('button', { name: 'Verify' });

export async function enterCode(page: Page, code: string): Promise<void> {
  await firstSlot(page).focus();
  await page.keyboard.type(code);
  await verify(page).click();
}

export const codeIn = (message: SentMessage | undefined) => message?.text.slice(0, 6) ?? '';
