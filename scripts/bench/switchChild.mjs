// How long the dashboard of another child takes, whose data is there from an earlier visit.
import { openSlowPage } from './browser.mjs';
import { median } from './median.mjs';

const ROUNDS = 5;
/** All that a dashboard loads has been drawn by then. */
const REST_MS = 2_000;
const CARD_TEXT = '.par-unified-now-card__title';

/** Runs in the page: presses a child in the strip, and waits for the frame with the child's card. */
async function switchTo({ name, cardText }) {
  const findCard = () => document.querySelector(cardText);
  const earlierCard = findCard();
  const afterFrame = () =>
    new Promise((resolve) => {
      requestAnimationFrame(() => setTimeout(resolve));
    });

  const pressed = performance.now();
  document.querySelector(`nav [role="menuitem"][aria-label="${name}"]`).click();
  while (!findCard() || findCard() === earlierCard) await afterFrame();
  return performance.now() - pressed;
}

/** The children who have a dashboard, those with a device. All have been visited then. */
async function visitDashboards(page, names) {
  const visited = [];
  for (const name of names) {
    await page.getByRole('menuitem', { name }).click();
    await page.waitForTimeout(REST_MS);
    if (await page.locator(CARD_TEXT).isVisible()) visited.push(name);
  }
  return visited;
}

export async function measureSwitching(browser, baseURL, visit) {
  const page = await openSlowPage(browser, baseURL, visit);
  await page.goto('/');
  await page.getByText(visit.names[0]).first().waitFor();
  await page.waitForLoadState('networkidle');

  const names = await visitDashboards(page, visit.names);
  const times = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    for (const name of names) {
      times.push(await page.evaluate(switchTo, { name, cardText: CARD_TEXT }));
      await page.waitForTimeout(REST_MS);
    }
  }
  await page.context().close();
  return median(times);
}
