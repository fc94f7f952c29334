// How long a page takes to open whose data is there from an earlier visit, and what is left in memory
// of many pages.
import { openPage } from './browser.mjs';
import { readHeap } from './heap.mjs';
import { installMarkWork, weighSteps } from './weigh.mjs';

const JONAS = '/profiles/302';
/** An address, and what only its page shows. */
const PAGES = [
  ['/devices', 'Anti-tampering'],
  [JONAS, 'Activity summary'],
  [`${JONAS}/activity-timeline`, 'Kollwitzstraße'],
  [`${JONAS}/screen-time`, 'Screen time by hour'],
  [`${JONAS}/rules`, 'Panic Button'],
  [`${JONAS}/rules/webFilters`, 'Search Portals'],
  [`${JONAS}/rules/appRules`, 'Enable games'],
  [`${JONAS}/rules/dailyTimeLimit/devices/11020`, 'Daily limit'],
  [`${JONAS}/rules/locationRules`, 'Enable location tracking'],
  [`${JONAS}/routines`, 'Homework'],
  ['/account-settings', 'Weekly Email Summary'],
  ['/profiles-list', 'Edit your existing profiles'],
  ['/', 'Family pause'],
];
const ROUNDS = 8;
const REST_MS = 1_000;
/** Memory is compared between these numbers of opened pages, which are at the same page. */
export const PAGE_CHANGES = { first: 52, last: 299 };

/** Runs in the page: goes to the address, and waits for the page's own text. */
function goToPage([address, text]) {
  return window.markWork(
    () => (window.location.hash = address),
    () => document.querySelector('main')?.textContent.includes(text),
  );
}

async function openHome(browser, baseURL, visit) {
  const page = await openPage(browser, baseURL, visit);
  await page.goto('/');
  await page.getByText(visit.names[0]).first().waitFor();
  await page.waitForLoadState('networkidle');
  return page;
}

/** The page that takes longest to open again. */
export async function findSlowestPage(browser, baseURL, visit) {
  const page = await openHome(browser, baseURL, visit);
  const round = PAGES.map((target) => [goToPage, target]);
  const weights = await weighSteps(browser, page, round, ROUNDS);
  await page.context().close();
  const weight = Math.max(...weights);
  return { address: PAGES[weights.indexOf(weight)][0], weight };
}

/** In MB. The browser must not compile on the way, or it is its code that grows. */
export async function measureMemory(browser, baseURL, visit) {
  const page = await openHome(browser, baseURL, visit);
  await page.evaluate(installMarkWork);
  const heap = {};
  for (let changes = 1; changes <= PAGE_CHANGES.last; changes += 1) {
    await page.evaluate(goToPage, PAGES[changes % PAGES.length]);
    await page.evaluate(() => new Promise(requestAnimationFrame));
    if (changes !== PAGE_CHANGES.first && changes !== PAGE_CHANGES.last) continue;
    await page.waitForTimeout(REST_MS);
    heap[changes] = await readHeap(page);
  }
  await page.context().close();
  return heap;
}
