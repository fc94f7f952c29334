// Browsers as parents have them: old ones, those that translate the page, windows and tabs.
import type { Page } from '@playwright/test';
import { expect, openAddress, test } from '../sandboxTest';
import { codeIn, enterCode } from './account/codeEntry';

const JONAS = '/profiles/302';

/** What came after Chrome 88, Safari 14.1 or Firefox 86, by what it belongs to. */
const YOUNGER_FUNCTIONS = {
  window: 'structuredClone reportError requestIdleCallback',
  Object: 'hasOwn groupBy',
  Map: 'groupBy',
  Array: 'fromAsync',
  Promise: 'withResolvers try',
  URL: 'canParse parse',
  AbortSignal: 'abort any timeout',
  'AbortSignal.prototype': 'throwIfAborted',
  'Array.prototype': 'at findLast findLastIndex toReversed toSorted toSpliced with',
  'String.prototype': 'at isWellFormed toWellFormed',
  'Set.prototype': 'union intersection difference isSubsetOf isSupersetOf isDisjointFrom',
  'Crypto.prototype': 'randomUUID',
  'Element.prototype': 'checkVisibility',
  'HTMLFormElement.prototype': 'requestSubmit',
  'HTMLInputElement.prototype': 'showPicker',
  Intl: 'Segmenter supportedValuesOf',
};

/**
 * Runs inside the page, so it can use only its argument and what the browser offers, nothing from
 * this module. Each key is a path from the window and each value a list of names parted by spaces:
 * for 'Array.prototype' it walks to Array, then to its prototype, and deletes "at", "findLast" and
 * the rest there. A name that the browser lacks is passed over, but a missing owner throws.
 */
function takeAway(functions: Record<string, string>): void {
  for (const [path, names] of Object.entries(functions)) {
    // The path 'window' works as well, because window.window is the window itself.
    const owner = path.split('.').reduce<object>((found, name) => Reflect.get(found, name), window);
    for (const name of names.split(' ')) Reflect.deleteProperty(owner, name);
  }
}

/** Asked for a selector that it doesn't know, a browser throws. Safari learnt these with 15.4. */
function forgetYoungerSelectors(): void {
  // These are looked for anywhere in the text, so a long selector with one of them in it throws as
  // a whole.
  const isYounger = (text: string) => /:(focus-visible|has\(|modal|popover-open)/.test(text);
  // Kept before it is replaced, as the new function hands on to it all selectors that it lets
  // through.
  const matches = Reflect.get(Element.prototype, 'matches') as (selector: string) => boolean;
  // An arrow function would not get the element as its "this".
  Reflect.set(Element.prototype, 'matches', function (this: Element, selector: string) {
    if (isYounger(selector)) throw new DOMException(`Unknown: ${selector}`, 'SyntaxError');
    return matches.call(this, selector);
  });
}

/**
 * Returns the list while it is still empty and fills it as errors come. It has to be called before
 * the page loads, and the list is to be compared at the end of a test. Only exceptions that nobody
 * caught are in it, not what is written to the console.
 */
function collectErrors(page: Page): readonly string[] {
  const errors: string[] = [];
  page.on('pageerror', ({ message }) => errors.push(message));
  return errors;
}

test.describe('on an old iPhone', () => {
  // Playwright refuses to tap in a context without touch.
  test.use({
    hasTouch: true,
    userAgent:
      'Mozilla/5.0 (iPhone; CPU iPhone OS 14_8 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/14.1.2 Mobile/15E148 Safari/604.1',
  });

  test('a parent signs in, types in a modal, closes it and reads the timeline', async ({
    page,
    signIn,
  }) => {
    const errors = collectErrors(page);
    // Such a script runs only in documents that load afterwards, so it has to be added before
    // signing in, and it runs ahead of the app's own code.
    await page.addInitScript(takeAway, YOUNGER_FUNCTIONS);
    await signIn(JONAS);
    await page.getByRole('button', { name: 'Pause the internet' }).tap();
    await page.getByRole('spinbutton', { name: 'Hours' }).tap();
    await page.getByRole('dialog').getByRole('button', { name: 'Close' }).tap();
    await expect(page.getByRole('dialog')).toBeHidden();
    await page.getByRole('menuitem', { name: 'Activity Timeline' }).tap();
    // The fourth article can only be visible if at least four have loaded.
    await expect(page.getByRole('main').getByRole('article').nth(3)).toBeVisible();
    expect(errors).toEqual([]);
  });

  test('sheets and drawers open', async ({ page, signIn }) => {
    const errors = collectErrors(page);
    await page.addInitScript(takeAway, YOUNGER_FUNCTIONS);
    // Adds to the missing functions that matches() throws for the younger selectors, as opening
    // something over the page may ask for them.
    await page.addInitScript(forgetYoungerSelectors);
    await signIn();
    await page.getByRole('button', { name: 'Family pause' }).tap();
    await expect(page.getByRole('dialog').getByRole('radio').first()).toBeAttached();
    await page.keyboard.press('Escape');
    await page.getByRole('menuitem', { name: 'Jonas' }).tap();
    await openAddress(page, `${JONAS}?drawer=NotificationsCenter`);
    await expect(page.getByRole('dialog')).toContainText('Social alert');
    expect(errors).toEqual([]);
  });
});

test.describe('a browser that cannot run the app', () => {
  // The language of the browser decides the message, hence the German text below.
  test.use({ locale: 'de-AT' });

  test('is told so in its language, and is not sent to sign in', async ({ page, sandbox }) => {
    // Without the functions in the list above the app has to run; without this one it has to say
    // that it can't.
    await page.addInitScript(takeAway, { Intl: 'DisplayNames' });
    await page.goto('/');
    await expect(page.getByRole('alert')).toHaveText(/^\s*Dieser Browser ist zu alt/);
    // This also passes if there is no button at all.
    await expect(page.getByRole('button')).toBeHidden();
    // No call has reached the service, so signing in was not even begun.
    expect(await sandbox.calls()).toEqual([]);
  });

  test.describe('with scripts off', () => {
    // Browsers turn the content of noscript into elements only when scripts are off.
    test.use({ javaScriptEnabled: false });

    test('is told what is needed', async ({ page }) => {
      await page.goto('/');
      await expect(page.locator('noscript p')).toBeVisible();
    });
  });
});

/** As a browser does it: each text gives way to elements with its translation, here in «». */
function translatePage(): void {
  // Replaces the text nodes instead of changing them, which is what troubles an app: a node that
  // it still holds is no longer in the document. "Until 18:30" becomes a font element with «Until
  // 18:30» in it.
  const translate = () => {
    const walker = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    // All texts are collected before any is replaced, because removing the node where the walker
    // stands would end its walk.
    const texts: Text[] = [];
    while (walker.nextNode()) texts.push(walker.currentNode as Text);
    for (const text of texts) {
      // Blank texts stay as they are. Leaving out what is inside a font element keeps the function
      // from translating its own output, which would go on without end, as each replacement is a
      // change that the observer reports.
      if (!text.data.trim() || text.parentElement?.closest('font, script, style, svg')) continue;
      const font = document.createElement('font');
      font.append(`«${text.data}»`);
      text.before(font);
      text.remove();
    }
  };
  // Waits for the next frame, so the app can finish its changes before the texts are replaced.
  const observer = new MutationObserver(() => requestAnimationFrame(translate));
  // The whole document is observed because there is no body yet when this script runs. Changes
  // within a text count too, not only added and removed nodes.
  observer.observe(document, { childList: true, characterData: true, subtree: true });
}

test.describe('on a page that the browser translates', () => {
  // The promise is returned, so the script is in place before a test opens its first page.
  test.beforeEach(({ page }) => page.addInitScript(translatePage));

  test('a text that changes shows what is true, and only that', async ({
    clocks,
    page,
    signIn,
  }) => {
    await clocks.start('2026-03-10T17:00:00Z');
    await signIn(`${JONAS}/modal/PauseProfile`);
    const modal = page.getByRole('dialog');
    await expect(modal).toContainText('«Until 18:30»');
    await modal.getByRole('spinbutton', { name: 'Hours' }).fill('2');
    await expect(modal).toContainText('«Until 20:30»');
    // With 2 in Hours the end moves from 18:30 to 20:30. If the app added a new text and left the
    // translated one behind, both would show.
    await expect(modal).not.toContainText('18:30');
  });

  test('texts can be taken away and put before others', async ({ page, sandbox, signIn }) => {
    const errors = collectErrors(page);
    await signIn('/profiles/303/add-device');
    const picker = page.getByTestId('ActionInput__selectDevice');
    // Several choices in a row, so that each has to replace a text that was already translated.
    for (const platform of ['Windows', 'Android', 'Mac']) {
      await picker.click();
      await page.getByRole('option', { name: `«${platform}»` }).click();
      await expect(picker).toContainText(`«${platform}»`);
    }
    await expect(page.getByText('«Protect this Mac»')).toBeVisible();

    await openAddress(page, '/account-security');
    await page.getByRole('button', { name: 'Email authentication' }).click();
    // The countdown shows that a code was sent, so there is a message to read it from.
    await expect(page.getByRole('dialog')).toContainText('Resend code in');
    await enterCode(page, codeIn((await sandbox.messages())[0]));
    await expect(page.getByRole('button', { name: 'Continue' })).toBeVisible();
    expect(errors).toEqual([]);
  });
});

test('a window that changes its width keeps what was begun', async ({ page, signIn }) => {
  // Switches between 1100 and 1440 pixels: from 1100 it goes to 1440 and expects the desktop
  // selector once, from 1440 back to 1100 and expects none. Waiting for the selector makes sure
  // that the layout has changed, not just the window.
  const resize = async () => {
    const isWide = page.viewportSize()?.width === 1440;
    await page.setViewportSize({ width: isWide ? 1100 : 1440, height: 900 });
    await expect(page.locator('.par-kids-selector-desktop')).toHaveCount(isWide ? 0 : 1);
  };
  // A fixed start, as the three calls of resize alternate: wider with the dialog open, narrower
  // with the address begun, wider again with the routine begun.
  await page.setViewportSize({ width: 1100, height: 900 });
  await signIn();
  await page.getByRole('button', { name: 'Family pause' }).click();
  await expect(page.getByRole('dialog').getByRole('radio').first()).toBeAttached();
  await resize();
  await expect(page.getByRole('dialog')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toBeHidden();

  await openAddress(page, '/account-settings');
  const address = page.getByRole('textbox', { name: 'Email address' });
  // Half an address, which only the field itself can hold.
  await address.fill('matthias@');
  await resize();
  await expect(address).toHaveValue('matthias@');
  // A field that was built anew could get its value back but would have lost the focus.
  await expect(address).toBeFocused();

  await openAddress(page, `${JONAS}/routines`);
  await page.getByRole('button', { name: 'Add routine' }).click();
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /Bedtime/ })
    .click();
  // The word boundary asks for "Fr" as a word of its own.
  const friday = page.getByRole('button', { name: /^Fr\b/ });
  await friday.click();
  await resize();
  await expect(friday).toHaveAttribute('aria-pressed', 'true');
});

test("the school's setup keeps an address when the window changes", async ({ page, signIn }) => {
  await signIn('/onboarding-schools/add-coparent');
  await page.getByRole('textbox').fill('matthias@');
  await page.setViewportSize({ width: 1440, height: 900 });
  // The text is looked for in the layout for wide windows, so it must have come along from the
  // other one.
  await expect(page.locator('.par-single-layout').getByRole('textbox')).toHaveValue('matthias@');
});

test('children, sections and rules open in another tab', async ({ context, page, signIn }) => {
  await page.setViewportSize({ width: 1440, height: 900 });
  await signIn();
  const row = page.getByRole('main').getByRole('link', { name: 'Jonas' });
  // Listening starts before the click, so the new tab can't open unnoticed.
  const opened = context.waitForEvent('page');
  // ControlOrMeta is the Command key on a Mac and Control elsewhere.
  await row.click({ modifiers: ['ControlOrMeta'] });
  await expect(await opened).toHaveURL(new RegExp(`#${JONAS}$`));
  await (await opened).close();
  // The tab that was clicked in must not have moved along.
  await expect(page).toHaveURL(/#\/$/);

  await row.click();
  await page.getByRole('link', { name: 'Rules', exact: true }).click();
  // The browser can open a link in another tab only if the address stands in its href.
  await expect(page.getByRole('link', { name: /^Web Filtering/ })).toHaveAttribute(
    'href',
    `#${JONAS}/rules/webFilters`,
  );
  const mila = page.getByRole('menuitem', { name: 'Mila' });
  // The other child's link keeps the section: from the rules of 302 it leads to the rules of 301.
  await expect(mila).toHaveAttribute('href', '#/profiles/301/rules');
  // A browser follows a focused link on Enter but not on Space, so the app has to see to this key
  // itself.
  await mila.press('Space');
  await expect(page).toHaveURL(/#\/profiles\/301\/rules$/);
});
