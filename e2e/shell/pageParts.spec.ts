/*
 * Tries the building blocks of pages in their gallery: lists that load more or are pulled to
 * refresh, fading texts, the layout, the states of loading, and rows of settings. The gallery is
 * opened before each test and counts requests and refreshes in its own text, which the tests read
 * instead of watching the network. Where something must not happen, a test lets a moment pass and
 * then looks at the count, since there is nothing to wait for.
 */
import { expect, test, type Page } from '@playwright/test';

test.beforeEach(({ page }) => page.goto('/sandbox/kit/index.html?section=PageParts'));

async function readCount(page: Page, testId: string): Promise<number> {
  // Reads the number at once, without retrying, so the count has to be settled by then.
  return Number(await page.getByTestId(testId).textContent());
}

async function scrollBy(page: Page, testId: string, scroll: ScrollToOptions): Promise<void> {
  await page.getByTestId(testId).evaluate((element, options) => element.scrollBy(options), scroll);
}

test('a list loads its next page near its end, and not for the scrolling of others', async ({
  page,
}) => {
  // As long as a page is loading, its request could still move the count that is read next.
  await expect(page.getByTestId('timeline').getByRole('status')).toHaveCount(0);
  const before = await readCount(page, 'timeline-requests');

  // Neither a strip moved sideways nor 20 pixels down, far from the end, may ask for a page.
  await scrollBy(page, 'timeline-strip', { left: 300 });
  await scrollBy(page, 'timeline', { top: 20 });
  await page.waitForTimeout(300);
  expect(await readCount(page, 'timeline-requests')).toBe(before);

  await scrollBy(page, 'timeline', { top: 10_000 });
  // A second scroll near the end, right after the first, must not ask again: the count rises by
  // one.
  await scrollBy(page, 'timeline', { top: -1 });
  await expect(page.getByTestId('timeline-requests')).toHaveText(String(before + 1));
});

test('a list whose next page fails asks again only when the parent scrolls', async ({ page }) => {
  const requests = page.getByTestId('broken-requests');
  await scrollBy(page, 'broken', { top: 10_000 });
  await expect(requests).toHaveText('1');
  // Time enough for a list that retries by itself to give itself away.
  await page.waitForTimeout(600);
  await expect(requests).toHaveText('1');

  await scrollBy(page, 'broken', { top: -10 });
  await expect(requests).toHaveText('2');
});

/**
 * Moves one finger by the given distance, from a point inside the pulled list. It measures the
 * list anew each time, as an earlier drag may have moved the page.
 */
async function drag(page: Page, move: { x: number; y: number }): Promise<void> {
  const box = await page.getByTestId('pulled').boundingBox();
  if (!box) throw new Error('Nothing to pull');
  const start = { x: box.x + 100, y: box.y + 60 };
  const session = await page.context().newCDPSession(page);
  // The share is the part of the way already gone: with a move of 120 down, the finger is at 30,
  // 60, 90 and 120. At the end the list of points has to be empty.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', share: number) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints:
        type === 'touchEnd' ? [] : [{ x: start.x + move.x * share, y: start.y + move.y * share }],
    });
  await touch('touchStart', 0);
  for (const share of [0.25, 0.5, 0.75, 1]) await touch('touchMove', share);
  // A finger that rests before it lifts leaves no momentum for the next drag.
  await page.waitForTimeout(100);
  await touch('touchEnd', 1);
}

test.describe('with a finger', () => {
  test.use({ hasTouch: true });

  test('pulling a list down from its top refreshes it once', async ({ page }) => {
    const refreshes = page.getByTestId('refreshes');
    await refreshes.scrollIntoViewIfNeeded();
    // Three drags that are no pull: one mostly sideways, one of just 8 pixels, and one upwards.
    await drag(page, { x: 80, y: 20 });
    await drag(page, { x: 0, y: 8 });
    await drag(page, { x: 0, y: -60 });
    await expect(refreshes).toHaveText('0');

    // The drag upwards may have scrolled the list, and a pull counts from its top.
    await page.locator('.PullRefresh__scrollable-area').evaluate((area) => area.scrollTo(0, 0));
    await drag(page, { x: 0, y: 120 });
    await expect(refreshes).toHaveText('1');
    await expect(page.locator('.PullRefresh__indicator')).toHaveCount(0);
  });
});

test('a text fades only where there is more of it', async ({ page }) => {
  // Gives a pair for above and below, true where the fade has a height. It is polled, as the style
  // follows the scrolling with a delay.
  const readFades = () =>
    page
      .getByTestId('faded')
      .evaluate(({ style }) =>
        ['above', 'below'].map((side) => style.getPropertyValue(`--par-fade-${side}`) !== '0px'),
      );

  await expect.poll(readFades).toEqual([false, true]);
  await scrollBy(page, 'faded', { top: 40 });
  await expect.poll(readFades).toEqual([true, true]);
  await scrollBy(page, 'faded', { top: 10_000 });
  await expect.poll(readFades).toEqual([true, false]);
});

// 1280 is the first width of the desktop layout, and 1279 still belongs to the smaller one. Going
// back to 1024 shows that the layout changes in both directions without a reload.
test('the layout follows the width of the window', async ({ page }) => {
  for (const [width, text] of [
    [1279, 'For phones and tablets'],
    [1280, 'For desktops'],
    [1024, 'For phones and tablets'],
  ] as const) {
    await page.setViewportSize({ width, height: 800 });
    await expect(page.getByText(text)).toBeVisible();
  }
});

test.describe('What loads', () => {
  test('keeps quiet for a moment, then shows where the content will be', async ({ page }) => {
    const frame = page.getByTestId('loaded-page');
    const example = page.locator('article', { has: frame });
    // The clock has to be in place before the reload, so that the page's timers run on it from the
    // start. Pausing an hour later stops the time, and from then on it moves by runFor alone; a
    // slow machine can't make the message come early.
    await page.clock.install({ time: 0 });
    await page.reload();
    await page.clock.pauseAt(3_600_000);
    await example.getByRole('button', { name: 'Answer' }).click();
    await example.getByRole('button', { name: 'Load' }).click();
    await expect(frame).toHaveAttribute('aria-busy', 'true');
    // The status is there before it has a text, because screen readers announce what changes in a
    // region that they already know.
    await expect(frame.getByRole('status')).toBeEmpty();
    await page.clock.runFor(400);
    await expect(frame.getByRole('status')).toHaveText('Loading...');
  });

  for (const size of ['page', 'card']) {
    test(`a ${size} says that it failed, and tries again`, async ({ page }) => {
      const frame = page.getByTestId(`loaded-${size}`);
      const example = page.locator('article', { has: frame });
      await example.getByRole('button', { name: 'Fail' }).click();
      await expect(frame).toContainText('could not be loaded');

      await frame.getByRole('button', { name: 'Try again' }).press('Enter');
      // The message goes away on a new try, together with the button that had the focus. The frame
      // takes the focus over, so that a parent at the keyboard doesn't lose their place.
      await expect(frame).toBeFocused();
      await expect(frame).not.toContainText('could not be loaded');
      // Pressed after the message has gone, which shows that the new try itself removes it and not
      // the content.
      await example.getByRole('button', { name: 'Answer' }).click();
      await expect(frame).toContainText('Event 4');
      await expect(frame).toHaveAttribute('aria-busy', 'false');
    });
  }
});

test.describe('A setting', () => {
  test('has a switch that bears its name, turned by the name too', async ({ page }) => {
    const blocked = page.getByRole('switch', { name: 'Block unsupported browsers', exact: true });
    await expect(blocked).toHaveAccessibleDescription(/unsafe content/);
    await page.getByText('Block unsupported browsers').click();
    await expect(blocked).not.toBeChecked();
  });

  test('that is locked stays, and says why', async ({ page }) => {
    const alert = page.getByRole('switch', { name: 'Alert me' });
    // Playwright would otherwise wait for a locked switch to become enabled and never click it.
    await alert.click({ force: true });
    await expect(page.getByText('At least one of the actions needs to be active.')).toBeVisible();
    await expect(alert).toBeChecked();
  });

  test('opens when its row is pressed, but not by its switch', async ({ page }) => {
    const row = page.getByRole('listitem').filter({ hasText: 'Web filters' });
    await row.getByRole('switch').click();
    await expect(page.getByText('opened', { exact: true })).toBeHidden();
    // Counted from the upper left corner of the row, to hit the row itself and not the switch.
    await row.click({ position: { x: 200, y: 40 } });
    await expect(page.getByText('opened', { exact: true })).toBeVisible();
  });
});
