// How long a page takes to open whose data is there from an earlier visit, and what is left in memory
// of many pages.
import { openSlowPage } from './browser.mjs';
import { readHeap } from './heap.mjs';
import { median } from './median.mjs';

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
const ROUNDS = 3;
const REST_MS = 1_000;
/** Memory is compared between these numbers of opened pages, which are at the same page. */
export const PAGE_CHANGES = { first: 52, last: 299 };

/** Runs in the page: goes to the address, and waits for the frame with the page's own text. */
async function openPage([address, text]) {
  const afterFrame = () =>
    new Promise((resolve) => {
      requestAnimationFrame(() => setTimeout(resolve));
    });
  const start = performance.now();
  window.location.hash = address;
  while (!document.querySelector('main')?.textContent.includes(text)) await afterFrame();
  return performance.now() - start;
}

async function openHome(browser, baseURL, visit) {
  const page = await openSlowPage(browser, baseURL, visit);
  await page.goto('/');
  await page.getByText(visit.names[0]).first().waitFor();
  await page.waitForLoadState('networkidle');
  return page;
}

/** The page that takes longest to open again. */
export async function findSlowestPage(browser, baseURL, visit) {
  const page = await openHome(browser, baseURL, visit);
  const times = new Map(PAGES.map(([address]) => [address, []]));
  for (let round = 0; round <= ROUNDS; round += 1) {
    for (const target of PAGES) {
      const time = await page.evaluate(openPage, target);
      // The first visit fetches what the others find.
      if (round > 0) times.get(target[0]).push(time);
      await page.waitForTimeout(REST_MS);
    }
  }
  await page.context().close();
  const [slowest] = [...times]
    .map(([address, all]) => ({ address, time: median(all) }))
    .sort((a, b) => b.time - a.time);
  return slowest;
}

/** In MB. The browser must not compile on the way, or it is its code that grows. */
export async function measureMemory(browser, baseURL, visit) {
  const page = await openHome(browser, baseURL, visit);
  const heap = {};
  for (let changes = 1; changes <= PAGE_CHANGES.last; changes += 1) {
    await page.evaluate(openPage, PAGES[changes % PAGES.length]);
    if (changes !== PAGE_CHANGES.first && changes !== PAGE_CHANGES.last) continue;
    await page.waitForTimeout(REST_MS);
    heap[changes] = await readHeap(page);
  }
  await page.context().close();
  return heap;
}
