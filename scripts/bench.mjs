// Measures on the production build what a parent waits for, beside something that runs as fast or as
// slowly as the machine does.
// Fails when a limit is passed. `npm run bench -- rounds pages` runs only the checks that it names.
import { rmSync } from 'node:fs';
import { build, preview } from 'vite';
import { launch, signIn, TIMES_SLOWER } from './bench/browser.mjs';
import { measureColdStart, SERVICE_MS } from './bench/coldStart.mjs';
import { findRedrawnRows } from './bench/statusChange.mjs';
import { measureSwitching } from './bench/switchChild.mjs';
import { APPS, EVENTS, measureAppList, measureTimeline } from './bench/longLists.mjs';
import { findSlowestPage, measureMemory, PAGE_CHANGES } from './bench/pages.mjs';
import { countRounds } from './bench/rounds.mjs';
import { SLOW_FRAME_MS } from './bench/scrolling.mjs';

/**
 * Holds the build, and measureColdStart writes its bare page in here too, so the preview server
 * can hand out both. It is deleted at the end of the run.
 */
const FOLDER = 'node_modules/.cache/bench';
/** `switching` and `page` are what was measured on a machine at rest, and a tenth more. */
const LIMIT = {
  rounds: 4,
  coldStart: 1.2,
  switching: 0.98,
  page: 1.48,
  heapGrowth: 10,
  heapRatio: 1.1,
};

/**
 * Shared by build and preview, so that the server hands out exactly the folder that was just
 * built.
 */
const output = { build: { outDir: FOLDER, emptyOutDir: true }, logLevel: 'error' };
await build(output);
/**
 * Port 0 lets the system pick a free port, so the address can be read only once the server
 * listens.
 */
const server = await preview({ ...output, preview: { port: 0, strictPort: false } });
const baseURL = `http://localhost:${server.httpServer.address().port}`;
const browser = await launch();

/**
 * Returns the verdict as well as printing it: the loop at the end collects these values, and they
 * decide the exit code.
 */
function report(isWithin, text) {
  console.log(`${isWithin ? '✓' : '✗'} ${text}`);
  return isWithin;
}

async function checkRounds() {
  const visit = await signIn(browser, baseURL, 'family');
  const { rounds, calls } = await countRounds(browser, baseURL, visit, LIMIT.rounds);
  return report(
    rounds <= LIMIT.rounds,
    `From the address of a child until its card speaks: ${rounds} rounds of calls ` +
      `(${calls} calls), at most ${LIMIT.rounds}`,
  );
}

/**
 * Both times are medians of alternating visits, so a slower machine lengthens both and the ratio
 * stays comparable. 1200 ms against 1000 ms gives 1.2, which still passes.
 */
async function checkColdStart() {
  const visit = await signIn(browser, baseURL, 'family');
  const { app, bare } = await measureColdStart(browser, baseURL, visit, FOLDER);
  const ratio = app / bare;
  return report(
    ratio <= LIMIT.coldStart,
    `Cold start until the children's names show: ${ratio.toFixed(2)} times a bare page ` +
      `(${app.toFixed(0)} to ${bare.toFixed(0)} ms), at most ${LIMIT.coldStart}`,
  );
}

async function checkSwitching() {
  const visit = await signIn(browser, baseURL, 'family');
  const weight = await measureSwitching(browser, baseURL, visit);
  return report(
    weight <= LIMIT.switching,
    `From one child to another, once the data is there: ${weight.toFixed(2)} times the fixed work, ` +
      `at most ${LIMIT.switching}`,
  );
}

/**
 * Passes only if exactly one row was redrawn and it belongs to the child that went offline. No
 * redrawn row at all fails just as two do.
 */
async function checkStatusChange() {
  const visit = await signIn(browser, baseURL, 'large');
  const { child, redrawn } = await findRedrawnRows(browser, baseURL, visit);
  return report(
    redrawn.length === 1 && redrawn[0] === child,
    `${child} goes offline in a family of ${visit.names.length}: ` +
      `${redrawn.length} of ${visit.names.length} rows redrawn, only that child's allowed`,
  );
}

async function checkPages() {
  const visit = await signIn(browser, baseURL, 'family');
  const { address, weight } = await findSlowestPage(browser, baseURL, visit);
  return report(
    weight <= LIMIT.page,
    `The slowest page to open, once its data is there: ${weight.toFixed(2)} times the fixed work ` +
      `(${address}), at most ${LIMIT.page}`,
  );
}

async function checkMemory() {
  const visit = await signIn(browser, baseURL, 'family');
  // A browser of its own, because without the compiler no compiled code adds to the heap. The
  // visit was signed in to in the shared browser; its stored state carries the session over.
  const interpreter = await launch(['--jitless']);
  const heap = await measureMemory(interpreter, baseURL, visit);
  await interpreter.close();
  // The heap sizes are keyed by the number of opened pages. 52 and 299 are both multiples of the
  // 13 addresses, so both readings are taken at the same page. With 20 MB at the first, the last
  // may reach 22 MB.
  const { first, last } = PAGE_CHANGES;
  return report(
    heap[last] <= heap[first] * LIMIT.heapRatio,
    `Memory after ${first} opened pages ${heap[first].toFixed(1)} MB, after ${last} ` +
      `${heap[last].toFixed(1)} MB, at most ${LIMIT.heapRatio} times as much`,
  );
}

function describeScrolling({ frames, slow, empty }) {
  // The 0 keeps the maximum finite when no frame was slow, since the maximum of nothing is
  // -Infinity.
  const slowest = Math.round(Math.max(0, ...slow));
  return (
    `scrolled quickly in five places: ${slow.length} of ${frames} frames longer than ` +
    `${SLOW_FRAME_MS} ms${slow.length > 0 ? `, the longest ${slowest} ms` : ''}, ` +
    `${Math.round(empty * 100)} % of the time with an empty place at the lower edge`
  );
}

/**
 * Sets no limit: the numbers are printed for reading, and the check passes whenever the
 * measurement completes.
 */
async function checkAppList() {
  const visit = await signIn(browser, baseURL, 'family');
  const scrolling = await measureAppList(browser, baseURL, visit);
  return report(true, `A list of ${APPS} apps, ${describeScrolling(scrolling)}`);
}

/**
 * Only the growth in memory decides here, as a difference and not a ratio: from 30 MB, 40 MB
 * passes. The scrolling figures are merely printed.
 */
async function checkTimeline() {
  const visit = await signIn(browser, baseURL, 'family');
  const { heapBefore, heapAfter, ...scrolling } = await measureTimeline(browser, baseURL, visit);
  return report(
    heapAfter - heapBefore <= LIMIT.heapGrowth,
    `A timeline of ${EVENTS.toLocaleString('en')} events, ${describeScrolling(scrolling)}; ` +
      `memory ${heapBefore.toFixed(1)} MB, then ${heapAfter.toFixed(1)} MB, ` +
      `at most ${LIMIT.heapGrowth} MB more`,
  );
}

/**
 * The keys are the names accepted on the command line, and their order is the order of a full run.
 */
const CHECKS = {
  rounds: checkRounds,
  start: checkColdStart,
  switching: checkSwitching,
  pages: checkPages,
  memory: checkMemory,
  status: checkStatusChange,
  apps: checkAppList,
  timeline: checkTimeline,
};
const named = process.argv.slice(2);

console.log(
  `The production build. It starts and scrolls on a processor ${TIMES_SLOWER} times slower; ` +
    `at the cold start, the service answers after ${SERVICE_MS} ms.\n`,
);
const results = [];
try {
  // One check at a time, since checks running side by side would slow each other and distort the
  // times. A passed limit does not stop the rest, but an unknown name throws when its turn comes,
  // after the checks named before it.
  for (const name of named.length > 0 ? named : Object.keys(CHECKS)) {
    if (!CHECKS[name]) throw new Error(`The checks are: ${Object.keys(CHECKS).join(', ')}`);
    results.push(await CHECKS[name]());
  }
} finally {
  // Cleaning up has to come before process.exit, which would not wait for it. The folder goes
  // last, once nothing is served from it.
  await browser.close();
  await server.close();
  rmSync(FOLDER, { recursive: true, force: true });
}
process.exit(results.every(Boolean) ? 0 : 1);
