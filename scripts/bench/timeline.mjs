// How smoothly a long timeline scrolls, and what it costs to have seen all of it.
import { openSlowPage } from './browser.mjs';

const JONAS = 302;
export const EVENTS = 10_000;
/** The first answer holds all but the last few, which come page by page as for any parent. */
const LAST_EVENTS = 60;
/** Pixels a second: three screens, as fast as one can still read. */
const SPEED = 2_500;
/** Parts of the way from the top to the end. */
const PLACES = [0, 0.25, 0.5, 0.75, 1];
/** Pixels, in each of the places. */
const STRETCH = 10_000;
export const SLOW_FRAME_MS = 32;
const FRAMES = ['disabled-by-default-devtools.timeline.frame', 'devtools.timeline'];

/**
 * Runs in the page: notes how far the drawn rows reach beyond the lower edge of the screen when the
 * page hears of the scrolling. Below 0, a parent has seen an empty place.
 */
function watchRows() {
  window.rowsAhead = [];
  const note = ({ target: list }) => {
    const last = [...list.querySelectorAll('[data-part]')].at(-1);
    if (!last) return;
    const ahead = last.getBoundingClientRect().bottom - list.getBoundingClientRect().bottom;
    window.rowsAhead.push(ahead);
  };
  document.addEventListener('scroll', note, { capture: true, passive: true });
}

/**
 * When the screen was drawn, in milliseconds. The browser scrolls by itself what the page has drawn, so
 * the page's own frames don't tell what a parent sees.
 */
function readDrawnFrames(trace) {
  return JSON.parse(trace.toString())
    .traceEvents.filter(({ name }) => name === 'DrawFrame')
    .map(({ ts }) => ts / 1_000)
    .sort((a, b) => a - b);
}

async function readHeap(session) {
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  return usedSize / 1024 / 1024;
}

async function openLongTimeline(browser, baseURL, visit) {
  const page = await openSlowPage(browser, baseURL, visit);
  await page.request.post('/sandbox/history', { data: { profile: JONAS, count: EVENTS } });
  let isFirst = true;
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

export async function measureTimeline(browser, baseURL, visit) {
  const page = await openLongTimeline(browser, baseURL, visit);
  const session = await page.context().newCDPSession(page);
  const list = page.getByRole('main');
  const heapBefore = await readHeap(session);

  await page.evaluate(watchRows);
  const frames = [];
  for (const place of PLACES) {
    await list.evaluate((main, part) => {
      main.scrollTop = part * (main.scrollHeight - main.clientHeight);
    }, place);
    await page.waitForTimeout(1_000);
    await browser.startTracing(page, { categories: FRAMES });
    await session.send('Input.synthesizeScrollGesture', {
      x: 195,
      y: 500,
      yDistance: place === 1 ? STRETCH : -STRETCH,
      speed: SPEED,
      preventFling: true,
      gestureSourceType: 'mouse',
    });
    const drawn = readDrawnFrames(await browser.stopTracing());
    frames.push(...drawn.slice(1).map((time, index) => time - drawn[index]));
  }
  const heapAfter = await readHeap(session);
  const rowsAhead = await page.evaluate(() => window.rowsAhead);
  await page.context().close();
  const slow = frames.filter((ms) => ms > SLOW_FRAME_MS);
  const empty = rowsAhead.filter((pixels) => pixels < 0).length / rowsAhead.length;
  return { frames: frames.length, slow, empty, heapBefore, heapAfter };
}
