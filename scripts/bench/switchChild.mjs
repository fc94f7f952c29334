// How long the dashboard of another child takes, whose data is there from an earlier visit.
import { openPage } from './browser.mjs';
import { median } from './median.mjs';
import { weighSteps } from './weigh.mjs';

/** Those who have a dashboard, as they have a device. */
const CHILDREN = ['Charlotte-Sophie', 'Jonas', 'Mila'];
const ROUNDS = 10;
export const CARD_TEXT = '.par-unified-now-card__title';

/** Runs in the page: presses a child in the strip, and waits for the child's card. */
function switchTo({ name, cardText }) {
  const findCard = () => document.querySelector(cardText);
  const earlierCard = findCard();
  return window.markWork(
    () => document.querySelector(`nav [role="menuitem"][aria-label="${name}"]`).click(),
    () => findCard() && findCard() !== earlierCard,
  );
}

export async function measureSwitching(browser, baseURL, visit) {
  const page = await openPage(browser, baseURL, visit);
  await page.goto('/');
  await page.getByText(visit.names[0]).first().waitFor();
  await page.waitForLoadState('networkidle');

  const round = CHILDREN.map((name) => [switchTo, { name, cardText: CARD_TEXT }]);
  const weights = await weighSteps(browser, page, round, ROUNDS);
  await page.context().close();
  return median(weights);
}
