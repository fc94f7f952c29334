import type { Page } from '@playwright/test';
import { expect, test } from '../../sandboxTest';

const EVENING = '2026-05-06T17:40:00Z';
const SEARCHES = '/v2/accounts/*/profiles/*/summary/search';

const card = (page: Page, name: string) => page.getByRole('region', { name, exact: true });

async function chooseRange(page: Page, name: string): Promise<void> {
  await page.getByRole('button', { name: /^Activity summary/ }).click();
  await page.getByText(name).click();
  await page.getByRole('button', { name: 'Save' }).click();
}

test.beforeEach(async ({ clocks, signIn, page }) => {
  await clocks.start(EVENING);
  await signIn();
  await page.getByRole('menuitem', { name: 'Jonas' }).click();
});

test('every card follows the chosen days, and one that fails leaves the others be', async ({
  page,
  sandbox,
}) => {
  await page.setViewportSize({ width: 1440, height: 1000 });
  const lists = ['Blocked web activity', 'Search activity', 'Calls & messages'];
  await expect(card(page, 'Total screen time')).toContainText('Today');
  await expect(card(page, 'Screen time by hour')).toBeVisible();
  for (const name of lists) await expect(card(page, name)).toContainText('Jonas');
  await expect(card(page, 'YouTube Summary')).toContainText('No video or search activity today');

  await sandbox.fail({ path: SEARCHES, status: 500 });
  await chooseRange(page, 'Last 7 days');
  await expect(card(page, 'Total screen time')).toContainText('7-day total');
  await expect(card(page, 'Screen time by day')).toBeVisible();
  await expect(card(page, 'Blocked web activity')).toContainText(/\d times/);
  await expect(card(page, 'Calls & messages').getByRole('listitem')).not.toHaveCount(0);
  await expect(card(page, 'YouTube Summary').getByTestId('total-videos')).not.toHaveText('0');

  const searches = card(page, 'Search activity');
  await expect(searches).toContainText("Search activity couldn't load");
  await sandbox.recover();
  await searches.getByRole('button', { name: 'Try again' }).click();
  await expect(searches.getByRole('listitem')).not.toHaveCount(0);
});

test('on a phone the cards are swiped through, and stay where they were while a whole list is read', async ({
  page,
}) => {
  await chooseRange(page, 'Last 30 days');
  const thirdDot = page.getByRole('button', { name: 'Go to slide 3' });
  await thirdDot.click();
  const videos = card(page, 'YouTube Summary');
  await expect(videos).toBeInViewport({ ratio: 0.5 });

  await videos.getByRole('button', { name: 'See watched videos' }).click();
  const drawer = page.getByRole('dialog', { name: 'YouTube Summary' });
  const total = await drawer.getByTestId('total-videos').textContent();
  expect(Number(total)).toBeGreaterThan(20);
  // The list goes on until its oldest video.
  const body = drawer.locator('.rck-drawer__body');
  await expect(async () => {
    await body.evaluate((box) => box.scrollTo(0, box.scrollHeight));
    await expect(drawer.getByText('April 9, 2026').last()).toBeInViewport({ timeout: 300 });
  }).toPass();

  await page.goto('/#/');
  await page.getByRole('menuitem', { name: 'Jonas' }).click();
  await expect(thirdDot).toHaveAttribute('aria-current', 'true');
});

test.describe('with a finger', () => {
  test.use({ hasTouch: true });

  test('pulling the page down keeps the chosen days, also when something had not loaded', async ({
    page,
    context,
    sandbox,
  }) => {
    await sandbox.fail({ path: '/v2/accounts/*/profiles/*/events', status: 500 });
    await page.getByRole('menuitem', { name: 'Mila' }).click();
    const range = page.getByRole('button', { name: /^Activity summary/ });
    await expect(card(page, 'Screen Time')).toContainText('Today');
    await chooseRange(page, 'Last 7 days');
    await expect(card(page, 'Screen Time')).toContainText('7-day total');
    await page.waitForLoadState('networkidle');
    await sandbox.recover();

    await page.getByRole('main').evaluate((main) => main.scrollTo(0, 0));
    const finger = await context.newCDPSession(page);
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
      finger.send('Input.dispatchTouchEvent', {
        type,
        touchPoints: y === undefined ? [] : [{ x: 200, y }],
      });
    const answer = page.waitForResponse(/\/events\?/);
    await touch('touchStart', 300);
    for (const y of [320, 360, 420]) await touch('touchMove', y);
    await touch('touchEnd');
    await answer;
    await page.waitForLoadState('networkidle');
    await expect(range).toHaveAccessibleName(/Last 7 days/);
    await expect(card(page, 'Screen Time')).toContainText('7-day total');
  });
});

test('while its scripts come one after the other, the summary’s place is never empty', async ({
  page,
}) => {
  await page.addInitScript(() => {
    const look = () => {
      const waiting = document.querySelector('.par-activity-summary .par-placeholder-card');
      if (waiting) {
        const isSeen = waiting.checkVisibility({ opacityProperty: true });
        document.body.dataset[isSeen ? 'wasSeen' : 'wasEmpty'] = 'true';
      }
      requestAnimationFrame(look);
    };
    look();
  });
  await expect(page).toHaveURL(/profiles\/302/);
  await page.reload();
  await expect(card(page, 'Screen Time')).toContainText('Today');
  const marks = await page.evaluate(() => Object.keys(document.body.dataset));
  expect(marks).toEqual(['wasSeen']);
});
