/*
 * Tries the dial for daily limits and the long lists of apps in the gallery of components, without
 * an account or a service. Each test loads the page afresh and picks its example by heading, so
 * the counters that the gallery shows start from nothing. Those counters tell how often a
 * component reported a change, whereas aria-valuetext tells what the slider shows at the moment;
 * the tests compare the two to tell a turn in progress from a finished one. Points on the dial are
 * worked out from its box on the screen, so it has to be scrolled into view first.
 */
import { expect, test, type Locator, type Page } from '@playwright/test';

test.beforeEach(async ({ page }) => {
  await page.goto('/sandbox/kit/index.html?section=Shared');
});

const example = (page: Page, title: string): Locator =>
  page.locator('.gallery__example').filter({ has: page.getByRole('heading', { name: title }) });

/** Where an hour stands on the dial. */
async function findHour(dial: Locator, hour: number) {
  const box = await dial.boundingBox();
  if (!box) throw new Error('The dial is not there');
  // Grows with the drawn size: a dial 275 pixels wide puts the point 122 from the centre, one of
  // 550 puts it 244 away.
  const radius = (122 / 275) * box.width;
  // A full turn is 24 hours, so hour 6 is a quarter turn. Hour 25 falls on the same point as hour
  // 1, which lets a drag run on past the top.
  const angle = (hour / 24) * 2 * Math.PI;
  const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
  // Hour 0 is at the top and the hours run clockwise; the cosine is subtracted because y grows
  // downwards. For hour 6 the sine is 1 and the cosine 0, which is the point furthest right.
  return { x: x + radius * Math.sin(angle), y: y - radius * Math.cos(angle) };
}

test('the dial is turned by pointer, one change at a time, and never past its top', async ({
  page,
}) => {
  const limits = example(page, 'Daily limits');
  const slider = limits.getByRole('slider', { name: 'Daily limit Wednesdays' });
  const dial = limits.locator('.HourLimitSlider__dial');
  const changes = page.getByTestId('changes');
  await expect(slider).toHaveAttribute('aria-valuetext', '2 hours 30 minutes');
  await dial.scrollIntoViewIfNeeded();

  // Presses at the first hour and lets go at the last. The hours between lead the pointer round
  // the dial, since it moves in a straight line from one to the next. A single hour is a press and
  // a release on the spot.
  const drag = async (...hours: number[]) => {
    for (const [index, hour] of hours.entries()) {
      const { x, y } = await findHour(dial, hour);
      await page.mouse.move(x, y, { steps: 5 });
      if (index === 0) await page.mouse.down();
    }
    await page.mouse.up();
  };

  // Starts at 2.5 because the handle stands at 2 hours 30 minutes. Passing 4 on the way must not
  // count as a change of its own.
  await drag(2.5, 4, 6);
  await expect(slider).toHaveAttribute('aria-valuetext', '6 hours');
  await expect(changes).toHaveText('1');
  // The last two points lie where hours 1 and 2 are, yet the limit has to stay at 24 and not begin
  // again from the top.
  await drag(6, 12, 18, 23, 25, 26);
  await expect(slider).toHaveAttribute('aria-valuetext', '24 hours');
  await expect(limits.getByRole('button', { name: 'Allow', exact: true })).toBeDisabled();

  const ten = await findHour(dial, 10);
  await page.mouse.click(ten.x, ten.y);
  await expect(slider).toHaveAttribute('aria-valuetext', '10 hours');
  // Pressing the handle and letting go where it stands changes nothing, so the 3 are the two long
  // drags and the click.
  await drag(10);
  await expect(changes).toHaveText('3');

  // The second tap of a double tap meets "Unblock", and must not lift the block.
  await limits.getByRole('button', { name: 'Block', exact: true }).dblclick();
  await expect(limits.getByRole('button', { name: 'We, Wednesdays: Blocked' })).toBeVisible();
  // A press too soon after the block may be passed over, so press and check are repeated together;
  // the short timeout leaves room for another try. Lifting the block gives 24 hours, not the 10
  // from before it.
  await expect(async () => {
    await limits.getByRole('button', { name: 'Unblock' }).click();
    await expect(slider).toHaveAttribute('aria-valuetext', '24 hours', { timeout: 700 });
  }).toPass();
});

test('days are blocked one after another, however quickly', async ({ page }) => {
  const limits = example(page, 'Daily limits');
  // Every tap comes at the same moment, also on a busy machine.
  await page.evaluate(() => Object.defineProperty(Event.prototype, 'timeStamp', { get: () => 1 }));
  // With one time stamp for all events, a guard against double taps that went by time alone would
  // swallow the Block of the second day.
  for (const day of ['Mondays', 'Tuesdays', 'Wednesdays']) {
    await limits.getByRole('button', { name: new RegExp(`${day}:`) }).click();
    await limits.getByRole('button', { name: 'Block', exact: true }).click();
    await expect(limits.getByRole('button', { name: `${day}: Blocked` })).toBeVisible();
  }
});

test('the dial is turned by keyboard, and a held key is one change', async ({ page }) => {
  const slider = page.getByRole('slider', { name: 'Daily limit' });
  await slider.focus();
  // A key pressed again without being released is what a held key sends. Four steps of 15 minutes
  // lead from 2 hours 30 minutes to 3 hours 30 minutes, and the change is reported when the key
  // comes up.
  for (let repeat = 0; repeat < 4; repeat += 1) await page.keyboard.down('ArrowRight');
  await expect(slider).toHaveAttribute('aria-valuetext', '3 hours 30 minutes');
  await expect(page.getByTestId('changes')).toHaveText('0');
  await page.keyboard.up('ArrowRight');
  await expect(page.getByTestId('changes')).toHaveText('1');
  await slider.press('Home');
  await expect(slider).toHaveAttribute('aria-valuetext', '0 minutes');
});

test('a refused limit goes back', async ({ page }) => {
  const slider = page.getByRole('slider', { name: 'Refused' });
  await slider.press('ArrowRight');
  // 135 minutes are the 2 hours and one step of 15, so the new limit was handed over before the
  // slider went back.
  await expect(page.getByTestId('refused')).toHaveText('135');
  await expect(slider).toHaveAttribute('aria-valuetext', '2 hours');
});

test.describe('by finger', () => {
  test.use({ hasTouch: true });

  test('the page scrolls over the dial, and the handle turns it', async ({ page }) => {
    const limits = example(page, 'Daily limits');
    const dial = limits.locator('.HourLimitSlider__dial');
    await dial.scrollIntoViewIfNeeded();
    const client = await page.context().newCDPSession(page);
    // Sends raw touches through the browser's protocol, as Playwright's own touchscreen can only
    // tap. The points count from the edge of the window, so they have to be found anew after any
    // scrolling.
    const swipe = async (from: { x: number; y: number }, to: { x: number; y: number }) => {
      const touch = (
        type: 'touchStart' | 'touchMove' | 'touchEnd',
        points: { x: number; y: number }[],
      ) => client.send('Input.dispatchTouchEvent', { type, touchPoints: points });
      await touch('touchStart', [from]);
      // Eight equal parts, the last of which lands on the target: a swipe of 120 pixels comes as
      // moves of 15.
      for (let step = 1; step <= 8; step += 1) {
        const part = step / 8;
        const x = from.x + (to.x - from.x) * part;
        const y = from.y + (to.y - from.y) * part;
        await touch('touchMove', [{ x, y }]);
      }
      // The protocol wants no points in a touchEnd.
      await touch('touchEnd', []);
    };

    const ten = await findHour(dial, 10);
    const before = await page.evaluate(() => window.scrollY);
    // Hour 10 is away from the handle at 2.5, so this touch belongs to the page and leaves the
    // limit alone.
    await swipe(ten, { x: ten.x, y: ten.y - 120 });
    await expect.poll(() => page.evaluate(() => window.scrollY)).toBeGreaterThan(before);
    await expect(page.getByTestId('changes')).toHaveText('0');

    await page.evaluate(() => window.scrollTo(0, 0));
    await dial.scrollIntoViewIfNeeded();
    await swipe(await findHour(dial, 2.5), await findHour(dial, 6));
    await expect(limits.getByRole('slider')).toHaveAttribute('aria-valuetext', '6 hours');
  });
});

test('of 600 apps only those in sight are drawn, and each can be ticked', async ({ page }) => {
  const apps = example(page, '600 apps without categories');
  const search = apps.getByRole('textbox', { name: 'Search all apps' });
  const rows = apps.getByRole('checkbox');
  await rows.first().scrollIntoViewIfNeeded();
  // Waits until the list has been filled, or the count below could pass on a few early rows.
  await expect(rows.nth(10)).toBeAttached();
  expect(await rows.count()).toBeLessThan(60);
  // Far more than the list is high; the browser stops at the end.
  await rows.first().evaluate((row) => row.closest('[style*="overflow"]')?.scrollTo(0, 1e6));
  await apps.getByTestId('ticked').scrollIntoViewIfNeeded();
  await expect(rows.last()).toBeInViewport();
  expect(await rows.count()).toBeLessThan(60);

  await search.fill('block builder 11');
  await expect(rows).toHaveCount(1);
  await rows.click();
  await expect(rows).toBeChecked();
  // Enter in the search field must not undo the tick of the one app found.
  await search.press('Enter');
  await expect(rows).toBeChecked();
});

test('a category opens and closes, with the apps of unknown categories among the others', async ({
  page,
}) => {
  const apps = example(page, '600 apps by category');
  const games = apps.getByRole('button', { name: /^Games/ });
  await expect(games).toHaveAttribute('aria-expanded', 'true');
  await games.click();
  // No app is left in sight, so the other categories start out closed.
  await expect(apps.getByRole('checkbox')).toHaveCount(0);
  await apps.getByRole('button', { name: /^Other/ }).click();
  await expect(apps.getByRole('checkbox').first()).toBeVisible();
});

test('headers and tabs follow what is read', async ({ page }) => {
  const state = page.getByTestId('section');
  // The function runs in the browser and can't see the test's variables, so the place is handed
  // over as an argument.
  const scrollTo = (top: number) =>
    page.getByTestId('sections').evaluate((box, place) => box.scrollTo(0, place), top);
  await expect(state).toHaveText('About');
  await scrollTo(180);
  await expect(state).toHaveText('Paint Box: Risks');
  await scrollTo(0);
  await expect(state).toHaveText('About');
});
