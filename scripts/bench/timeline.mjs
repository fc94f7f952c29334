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

/** Runs in the page: notes how long each frame takes. */
function watchFrames() {
  window.frameTimes = [];
  let last = performance.now();
  const next = (now) => {
    window.frameTimes.push(now - last);
    last = now;
    requestAnimationFrame(next);
  };
  requestAnimationFrame(next);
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

  await page.evaluate(watchFrames);
  const frames = [];
  for (const place of PLACES) {
    await list.evaluate((main, part) => {
      main.scrollTop = part * (main.scrollHeight - main.clientHeight);
    }, place);
    await page.waitForTimeout(1_000);
    await page.evaluate(() => window.frameTimes.splice(0));
    await session.send('Input.synthesizeScrollGesture', {
      x: 195,
      y: 500,
      yDistance: place === 1 ? STRETCH : -STRETCH,
      speed: SPEED,
      preventFling: true,
      gestureSourceType: 'mouse',
    });
    frames.push(...(await page.evaluate(() => window.frameTimes)));
  }
  const heapAfter = await readHeap(session);
  await page.context().close();
  const slow = frames.filter((ms) => ms > SLOW_FRAME_MS);
  return { frames: frames.length, slow, heapBefore, heapAfter };
}
