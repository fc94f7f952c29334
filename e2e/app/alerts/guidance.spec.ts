/*
 * Opens the guidance for a kind of alert directly by its address, where the query names the drawer
 * and the category. From there the tests move through its sections, recordings, articles and
 * exercises. Others take the recordings or the texts away, or put foreign words into the address,
 * to see what is left to the reader. Such failures are set before signing in, because signing in
 * already opens the drawer.
 */
import type { Page } from '@playwright/test';
import { expect, openAddress, test } from '../../sandboxTest';

const BULLYING = '/?drawer=AlertResource&drw_category=bullying';

const tab = (page: Page, name: string) => page.getByRole('tab', { name });
/**
 * Playwright refuses a text check on several matches, so this also fails if two tabs are selected
 * at once.
 */
const selected = (page: Page) => page.locator('.rck-drawer [role=tab][aria-selected=true]');

test('the tabs lead to the sections, and follow who scrolls', async ({ page, signIn }) => {
  await signIn(BULLYING);
  await expect(page.getByRole('heading', { name: 'Why is this important' })).toBeVisible();
  await tab(page, 'Resources').click();
  await expect(selected(page)).toHaveText('Resources');
  await expect(page.getByRole('heading', { name: 'For children' })).toBeInViewport();
  await expect(page.getByRole('link', { name: 'Nummer gegen Kummer' })).toHaveAttribute(
    'href',
    'tel:116111',
  );

  // The wheel turns whatever is under the pointer, so the pointer is first moved over the content.
  // Hovering also scrolls down to that heading, which gives each try a way to go back up. The
  // whole step repeats until the first tab is selected, with half a second for each try.
  await expect(async () => {
    await page.getByRole('heading', { name: 'Get more help' }).hover();
    await page.mouse.wheel(0, -5000);
    await expect(selected(page)).toHaveText('Intro', { timeout: 500 });
  }).toPass();
  // The arrow goes from Intro to its neighbour and Enter picks it, so the tabs work without a
  // mouse.
  await tab(page, 'Intro').press('ArrowRight');
  await page.keyboard.press('Enter');
  await expect(selected(page)).toHaveText('Support');
  await expect(page.getByRole('heading', { name: 'How to support your child' })).toBeInViewport();
});

test('a talk can be heard, one at a time, and read; an exercise leads back', async ({
  page,
  signIn,
}) => {
  await signIn(BULLYING);
  const play = page.getByRole('button', { name: 'Play First listen' });
  // Until the recording can be played, a press does nothing.
  await expect(play).not.toHaveAttribute('aria-busy', 'true');
  await play.click();
  await expect(page.getByRole('button', { name: 'Pause First listen' })).toBeVisible();
  await page.getByRole('button', { name: 'Play Stay kind' }).click();
  await expect(page.getByRole('button', { name: 'Pause Stay kind' })).toBeVisible();
  // Its button offers Play again, so the second talk has stopped the first.
  await expect(page.getByRole('button', { name: 'Play First listen' })).toBeVisible();

  await page.getByRole('button', { name: 'Read this article' }).first().click();
  const article = page.getByRole('dialog', { name: 'First listen, then decide together' });
  await expect(article.locator('strong')).toContainText('stay with your child');
  await article.getByRole('button', { name: 'Back' }).click();

  await page.getByRole('button', { name: 'Practice saying sorry' }).click();
  const exercise = page.getByRole('dialog', { name: 'Practice saying sorry' });
  await expect(exercise.getByText('Stay kind and be clear')).toBeVisible();
  await exercise.getByRole('button', { name: 'Back' }).click();
  // The way back from the exercise ends in the section that it was opened from.
  await expect(selected(page)).toHaveText('Support');
});

test('a recording that is missing says so, and can still be read', async ({
  page,
  sandbox,
  signIn,
}) => {
  await sandbox.fail({ path: '/static/audio/par-alert-resources/*/*', status: 404 });
  await signIn('/?drawer=AlertResource&drw_category=drugs');
  await expect(page.getByText("Can't reproduce the audio.")).toBeVisible();
  await page.getByRole('button', { name: 'Read this article' }).click();
  await expect(page.getByRole('heading', { name: 'Asking about drugs calmly' })).toBeVisible();
});

test('a link brings no text of its own, and opens nothing that there is not', async ({
  page,
  signIn,
}) => {
  // The title and the transcription in the address are both "Foreign", while the heading expected
  // below belongs to the recording that drw_audioId names.
  await signIn(
    '/?drawer=AlertResourceTranscription&drw_category=drugs&drw_audioId=drugs_audio&drw_title=Foreign&drw_transcription=Foreign',
  );
  await expect(page.getByRole('heading', { name: 'Asking about drugs calmly' })).toBeVisible();
  // Checked after the heading is there, as an empty page would not contain the word either.
  await expect(page.getByText('Foreign')).toHaveCount(0);
  // Every plain object in JavaScript inherits a "constructor", so looking up a category by that
  // name finds something unless only own keys count. The other two bring text along but don't say
  // which recording or exercise they mean.
  for (const query of [
    'AlertResource&drw_category=constructor',
    'AlertResourceTranscription&drw_transcription=Foreign',
    'AlertResourceExercise&drw_category=drugs&drw_content=Foreign',
  ]) {
    await openAddress(page, `/?drawer=${query}`);
    await expect(page.getByRole('dialog')).toHaveCount(0);
  }
});

test('the words that do not load leave the people to call', async ({ page, signIn }) => {
  // Stops the texts by their path or as a script whose name starts with "en-". The number to call
  // must therefore not depend on them.
  await page.route(/guidance\/texts|\/en-[\w-]+\.js/, (route) => route.abort());
  await signIn('/?drawer=AlertResource&drw_category=suicide');
  await expect(page.getByRole('link', { name: 'Emergency number: 112' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Try again' })).toBeVisible();
});
