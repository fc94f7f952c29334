import type { Page } from '@playwright/test';
import { findBarriers } from '../barriers';
import { expect, openAddress, test } from '../sandboxTest';
import { SCREENS, type Screen } from '../screens';

// What it finds says where it is, and a trace of so many screens takes as long as they do.
test.use({ contextOptions: { reducedMotion: 'reduce' }, trace: 'off' });

/** What one test visits, signed in once. */
const VISITS = 24;

/** A child's initial stands for a picture: nobody calls the link by it. */
const INITIAL = /^label-content-name-mismatch: a\[aria-label="Ben"\]/;

function groupVisits(): (readonly Screen[])[] {
  const accounts = new Set(SCREENS.map(({ account }) => account));
  return [...accounts].flatMap((account) => {
    const screens = SCREENS.filter((screen) => screen.account === account);
    return Array.from({ length: Math.ceil(screens.length / VISITS) }, (_, part) =>
      screens.slice(part * VISITS, (part + 1) * VISITS),
    );
  });
}

async function checkScreen(page: Page, { name, address }: Screen): Promise<void> {
  const dialog = page.getByRole('dialog');
  const isOnTop = /\/modal\/|\?drawer=/.test(address);
  await openAddress(page, address);
  // Expectations would pause ever longer between two looks, and there are many screens.
  if (isOnTop) await dialog.waitFor();
  await page.waitForFunction(
    () => !document.querySelector('.par-placeholders, .preloader-wrapper'),
  );
  // The page below has its own turn.
  const barriers = await findBarriers(page, isOnTop ? '[role="dialog"]' : 'html');
  expect
    .soft(
      barriers.filter((line) => !INITIAL.test(line)),
      name,
    )
    .toEqual([]);
  if (!isOnTop) return;
  // Some lead back to the list that they belong to.
  await expect(async () => {
    await page.keyboard.press('Escape');
    await dialog.waitFor({ state: 'detached', timeout: 1000 });
  }).toPass();
}

for (const locale of ['en', 'de']) {
  for (const screens of groupVisits()) {
    const [first] = screens;
    test(`${locale}: everybody can use ${first?.name} and what follows`, async ({
      page,
      sandbox,
      signIn,
    }) => {
      test.slow();
      if (first?.account) await sandbox.reset(first.account);
      await sandbox.setAccount({ locale });
      await signIn();
      for (const screen of screens) await checkScreen(page, screen);
    });
  }
}
