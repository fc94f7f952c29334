// The longest lists that a parent may scroll through, and what it costs to have seen all of one.
import { installManyApps } from '../../e2e/manyApps.mjs';
import { openSlowPage } from './browser.mjs';
import { readHeap } from './heap.mjs';
import { measureScrolling } from './scrolling.mjs';

const JONAS = 302;
export const EVENTS = 10_000;
/**
 * Also the number that measureAppList looks for in the name of the button that opens the list.
 */
export const APPS = 600;
/** The first answer holds all but the last few, which come page by page as for any parent. */
const LAST_EVENTS = 60;

/**
 * The history and the route must both be in place before the page is opened, or its first request
 * would miss them.
 */
async function openLongTimeline(browser, baseURL, visit) {
  const page = await openSlowPage(browser, baseURL, visit);
  await page.request.post('/sandbox/history', { data: { profile: JONAS, count: EVENTS } });
  let isFirst = true;
  // Rewrites only the limit and leaves the rest of the address alone. The first request asks for
  // 10,000 - 60 = 9,940 events, each later one for 15, so four more requests bring the remaining
  // 60.
  await page.route(/\/events\?/, (route) => {
    const url = route.request().url();
    const limit = isFirst ? `limit=${EVENTS - LAST_EVENTS}` : 'limit=15';
    isFirst = false;
    return route.continue({ url: url.replace(/limit=\d+/, limit) });
  });
  await page.goto(`/#/profiles/${JONAS}/activity-timeline`);
  await page.getByTestId('ActivityTimelineItemTop').first().waitFor();
  await page.waitForLoadState('networkidle');
  return page;
}

/**
 * Both readings follow a garbage collection, so their difference is what scrolling left behind,
 * not the cost of the first answer.
 */
export async function measureTimeline(browser, baseURL, visit) {
  const page = await openLongTimeline(browser, baseURL, visit);
  const heapBefore = await readHeap(page);
  const scrolling = await measureScrolling(browser, page);
  const heapAfter = await readHeap(page);
  await page.context().close();
  return { ...scrolling, heapBefore, heapAfter };
}

export async function measureAppList(browser, baseURL, visit) {
  const page = await openSlowPage(browser, baseURL, visit);
  await installManyApps(page, APPS);
  await page.goto(`/#/profiles/${JONAS}/rules/appRules`);
  await page.getByRole('tab', { name: 'App exceptions' }).click();
  await page.getByRole('button', { name: new RegExp(APPS) }).click();
  // The list counts as open once a row named like "App 12: " is there; scrolling is measured only
  // after the network has gone quiet too.
  await page
    .getByRole('button', { name: /^App \d+: / })
    .first()
    .waitFor();
  await page.waitForLoadState('networkidle');
  const scrolling = await measureScrolling(browser, page);
  await page.context().close();
  return scrolling;
}
