// How long a parent waits for the children's names, against a page that does nothing else.
import { readFileSync, writeFileSync } from 'node:fs';
import { openSlowPage } from './browser.mjs';
import { median } from './median.mjs';
import { groupByNeed, recordCalls } from './recordCalls.mjs';

const PAIRS = 9;
/** How long the service takes to answer over an ordinary mobile connection. */
export const SERVICE_MS = 150;
const TEMPLATE = new URL('./bare.html', import.meta.url);

const SHOWN = 'shown after';

/** Runs in the page: tells the time at which the frame with all names has been drawn. */
function tellWhenShown({ names, text }) {
  const look = () => {
    const content = document.body?.textContent ?? '';
    // The visible text costs a layout, so it is read only once the names are there.
    const areShown =
      names.every((name) => content.includes(name)) &&
      names.every((name) => document.body.innerText.includes(name));
    if (!areShown) {
      requestAnimationFrame(look);
      return;
    }
    // The first task after the frame, ahead of whatever else waits.
    const tell = () => console.info(text, performance.now());
    void scheduler.postTask(tell, { priority: 'user-blocking' });
  };
  requestAnimationFrame(look);
}

/** Evaluates nothing in the page meanwhile: that would bring a script of its own to read. */
async function openUntilShown(page, names, path) {
  await page.addInitScript(tellWhenShown, { names, text: SHOWN });
  const telling = page.waitForEvent('console', {
    predicate: (message) => message.text().startsWith(SHOWN),
    timeout: 60_000,
  });
  await page.goto(path, { waitUntil: 'commit' });
  return Number((await telling).text().slice(SHOWN.length));
}

export async function measureColdStart(browser, baseURL, visit, folder) {
  async function time(path) {
    const page = await openSlowPage(browser, baseURL, visit);
    const shownAfter = await openUntilShown(page, visit.names, path);
    await page.context().close();
    return shownAfter;
  }

  const page = await openSlowPage(browser, baseURL, visit);
  const calls = await recordCalls(page, () => openUntilShown(page, visit.names, '/'));
  const groups = JSON.stringify(groupByNeed(calls));
  const bare = readFileSync(TEMPLATE, 'utf8').replace('groups = []', () => `groups = ${groups}`);
  writeFileSync(`${folder}/bare.html`, bare);
  await page.request.post('/sandbox/faults', { data: { path: '*', delayMs: SERVICE_MS } });
  await page.context().close();

  const pairs = [];
  for (let pair = 0; pair < PAIRS; pair += 1) {
    pairs.push({ app: await time('/'), bare: await time('/bare.html') });
  }
  return {
    app: median(pairs.map(({ app }) => app)),
    bare: median(pairs.map((pair) => pair.bare)),
  };
}
