// How smoothly a long list scrolls on a slow phone.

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

/** Scrolls quickly in five places. Tells the drawn frames, and how often an empty place showed. */
export async function measureScrolling(browser, page) {
  const session = await page.context().newCDPSession(page);
  const list = page.getByRole('main');
  await page.evaluate(watchRows);
  const frames = [];
  for (const place of PLACES) {
    const left = await list.evaluate((main, part) => {
      const whole = main.scrollHeight - main.clientHeight;
      main.scrollTop = part * whole;
      return (part === 1 ? part : 1 - part) * whole;
    }, place);
    // A list that has come to its end stands still, which would count as one long frame.
    const distance = Math.min(STRETCH, 0.95 * left);
    await page.waitForTimeout(1_000);
    await browser.startTracing(page, { categories: FRAMES });
    await session.send('Input.synthesizeScrollGesture', {
      x: 195,
      y: 500,
      yDistance: place === 1 ? distance : -distance,
      speed: SPEED,
      preventFling: true,
      gestureSourceType: 'mouse',
    });
    const drawn = readDrawnFrames(await browser.stopTracing());
    frames.push(...drawn.slice(1).map((time, index) => time - drawn[index]));
  }
  const rowsAhead = await page.evaluate(() => window.rowsAhead);
  const slow = frames.filter((ms) => ms > SLOW_FRAME_MS);
  const empty = rowsAhead.filter((pixels) => pixels < 0).length / rowsAhead.length;
  return { frames: frames.length, slow, empty };
}
