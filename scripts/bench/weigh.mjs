// Weighs what a page does against work that never changes, done right before it in the same page. A
// slower machine slows both, and the time that a busy one gives to others counts for neither.

/** What a step loads has been drawn by then. */
const REST_MS = 700;

/** Runs in the page: makes, lays out and drops a list, as a page does, but apart from the app's styles. */
function doFixedWork() {
  performance.mark('fixed work begins');
  const host = document.createElement('div');
  host.style.cssText = 'all: initial; position: fixed; width: 390px; height: 0; contain: strict';
  const list = host.attachShadow({ mode: 'open' });
  let rows = Array.from({ length: 300 }, (_, id) => ({ id, name: `Row ${id}`, minutes: [] }));
  for (let step = 0; step < 60; step += 1) {
    rows = rows.map((row) => ({ ...row, minutes: [...row.minutes, (row.id * step) % 60] }));
  }
  for (const { name, minutes } of structuredClone(rows)) {
    const row = list.appendChild(document.createElement('div'));
    row.style.cssText = 'display: flex; gap: 8px; padding: 8px; font: 14px sans-serif';
    for (const text of [name, ...minutes.slice(-3)]) {
      row.appendChild(document.createElement('span')).textContent = text;
    }
  }
  document.body.append(host);
  list.lastChild.getBoundingClientRect();
  host.remove();
  performance.mark('fixed work ends');
}

/**
 * Runs in the page: gives it `markWork`, which marks from a step until what it leads to is laid out. Not
 * until the next frame: how much else fits in before that one depends on the machine.
 */
export function installMarkWork() {
  window.markWork = (step, isThere) =>
    new Promise((resolve) => {
      const observer = new MutationObserver(() => {
        if (!isThere()) return;
        observer.disconnect();
        document.body.getBoundingClientRect();
        performance.mark('work ends');
        performance.clearMarks();
        resolve();
      });
      observer.observe(document.body, { subtree: true, childList: true, characterData: true });
      performance.mark('work begins');
      step();
    });
}

/** The milliseconds for which the page's thread has had a processor, between the marks of each time. */
function readWork(trace, name) {
  const marks = JSON.parse(trace.toString()).traceEvents;
  const find = (mark) =>
    marks
      .filter((event) => event.name === `${name} ${mark}`)
      .map(({ tts }) => tts / 1_000)
      .sort((a, b) => a - b);
  const begins = find('begins');
  return find('ends').map((end, index) => end - begins[index]);
}

/** Whatever disturbs only adds time, so the short ones tell the work; the very shortest may be luck. */
function lowerQuartile(times) {
  return times.toSorted((a, b) => a - b)[Math.floor(times.length / 4)];
}

/**
 * Runs the steps in the page, round after round. Each calls `markWork` once.
 * Gives for each step how many times the fixed work it weighs.
 */
export async function weighSteps(browser, page, steps, rounds) {
  async function runRound() {
    for (const [run, argument] of steps) {
      await page.evaluate(doFixedWork);
      await page.waitForTimeout(100);
      await page.evaluate(run, argument);
      await page.waitForTimeout(REST_MS);
    }
  }

  await page.evaluate(installMarkWork);
  // The first fetches what the others find.
  await runRound();
  await browser.startTracing(page, { categories: ['blink.user_timing'] });
  for (let round = 0; round < rounds; round += 1) await runRound();
  const trace = await browser.stopTracing();
  const fixed = lowerQuartile(readWork(trace, 'fixed work'));
  const times = readWork(trace, 'work');
  if (times.length !== rounds * steps.length) throw new Error('The trace lacks some of the marks');
  return steps.map(
    (_step, place) =>
      lowerQuartile(times.filter((_, index) => index % steps.length === place)) / fixed,
  );
}
