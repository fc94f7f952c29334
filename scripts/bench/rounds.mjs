// How often a parent waits for the service until a child's card speaks: over a slow line, that decides.
import { openPage } from './browser.mjs';
import { CARD_TEXT } from './switchChild.mjs';

/** Has routines and a limit for each device, so nobody takes longer. */
const JONAS = 302;
const MOST_ROUNDS = 10;

/** Runs in the page: ends once it has drawn and has had nothing to do for a moment. */
async function rest() {
  await new Promise((resolve) => setTimeout(resolve, 100));
  await new Promise(requestAnimationFrame);
  await new Promise((resolve) => requestIdleCallback(resolve));
}

/** Runs in the page: however long a round takes here, no call is given up and no answer grows old. */
function stopLongTimers() {
  const start = window.setTimeout.bind(window);
  window.setTimeout = (run, ms, ...values) => start(run, ms >= 3_000 ? 3_600_000 : ms, ...values);
}

/** Holds every call until the page asks for nothing more, then answers them all: that is a round. */
async function countOnce(browser, baseURL, visit) {
  const page = await openPage(browser, baseURL, visit);
  await page.addInitScript(stopLongTimers);
  const held = [];
  const underWay = new Set();
  let events = 0;
  page.on('request', (request) => {
    underWay.add(request);
    events += 1;
  });
  for (const name of ['requestfinished', 'requestfailed']) {
    page.on(name, (request) => {
      underWay.delete(request);
      events += 1;
    });
  }
  await page.route(`${baseURL}/v{1,2}/**`, (route) => void held.push(route));

  async function waitForSilence() {
    for (let quiet = 0; quiet < 2;) {
      const before = events;
      await page.evaluate(rest);
      quiet = events === before && underWay.size <= held.length ? quiet + 1 : 0;
    }
  }

  await page.goto(`/#/profiles/${JONAS}`);
  const count = { rounds: 0, calls: 0 };
  await waitForSilence();
  while (count.rounds < MOST_ROUNDS && !(await page.locator(CARD_TEXT).isVisible())) {
    count.rounds += 1;
    count.calls += held.length;
    await Promise.all(held.splice(0).map((route) => route.continue()));
    await waitForSilence();
  }
  await page.context().close();
  return count;
}

/** A machine that stalls can add a round, but never save one: too many are counted once more. */
export async function countRounds(browser, baseURL, visit, limit) {
  const count = await countOnce(browser, baseURL, visit);
  return count.rounds <= limit ? count : countOnce(browser, baseURL, visit);
}
