import type { Page } from '@playwright/test';
import { findBarriers } from '../barriers';
import { expect, openAddress, test } from '../sandboxTest';
import { SCREENS, type Screen } from '../screens';

test.use({ contextOptions: { reducedMotion: 'reduce' } });

/** What one test visits, signed in once. */
const VISITS = 20;

function groupVisits(): (readonly Screen[])[] {
  const accounts = new Set(SCREENS.map(({ account }) => account));
  return [...accounts].flatMap((account) => {
    const screens = SCREENS.filter((screen) => screen.account === account);
    return Array.from({ length: Math.ceil(screens.length / VISITS) }, (_, part) =>
      screens.slice(part * VISITS, (part + 1) * VISITS),
    );
  });
}

async function visit(page: Page, { address }: Screen): Promise<void> {
  const dialog = page.getByRole('dialog');
  await openAddress(page, '/account-more');
  await expect(dialog).toHaveCount(0);
  await openAddress(page, address);
  if (/\/modal\/|\?drawer=/.test(address)) await expect(dialog).toBeVisible();
  await expect(page.locator('.par-placeholders, .preloader-wrapper')).toHaveCount(0);
}

for (const locale of ['en', 'de']) {
  for (const screens of groupVisits()) {
    const [first] = screens;
    test(`${locale}: everybody can use ${first?.name} and what follows`, async ({
      page,
      sandbox,
      signIn,
    }) => {
      if (first?.account) await sandbox.reset(first.account);
      await sandbox.setAccount({ locale });
      await signIn();
      for (const screen of screens) {
        await test.step(screen.name, async () => {
          await visit(page, screen);
          expect.soft(await findBarriers(page), screen.name).toEqual([]);
        });
      }
    });
  }
}
