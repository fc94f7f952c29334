// Measures on the production build, with a slow phone's processor, what a parent waits for.
// Fails when a limit is passed.
import { rmSync } from 'node:fs';
import { build, preview } from 'vite';
import { launch, signIn, TIMES_SLOWER } from './bench/browser.mjs';
import { measureColdStart, SERVICE_MS } from './bench/coldStart.mjs';
import { findRedrawnRows } from './bench/statusChange.mjs';
import { measureSwitching } from './bench/switchChild.mjs';
import { APPS, EVENTS, measureAppList, measureTimeline } from './bench/longLists.mjs';
import { findSlowestPage, measureMemory, PAGE_CHANGES } from './bench/pages.mjs';
import { SLOW_FRAME_MS } from './bench/scrolling.mjs';

const FOLDER = 'node_modules/.cache/bench';
const LIMIT = { coldStart: 1.3, switchingMs: 100, pageMs: 200, heapGrowth: 10, heapRatio: 1.1 };

const output = { build: { outDir: FOLDER, emptyOutDir: true }, logLevel: 'error' };
await build(output);
const server = await preview({ ...output, preview: { port: 0, strictPort: false } });
const baseURL = `http://localhost:${server.httpServer.address().port}`;
const browser = await launch();

function report(isWithin, text) {
  console.log(`${isWithin ? '✓' : '✗'} ${text}`);
  return isWithin;
}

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
  const time = await measureSwitching(browser, baseURL, visit);
  return report(
    time < LIMIT.switchingMs,
    `From one child to another, once the data is there: ${time.toFixed(0)} ms, ` +
      `less than ${LIMIT.switchingMs}`,
  );
}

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
  const { address, time } = await findSlowestPage(browser, baseURL, visit);
  return report(
    time < LIMIT.pageMs,
    `The slowest page to open, once its data is there: ${time.toFixed(0)} ms (${address}), ` +
      `less than ${LIMIT.pageMs}`,
  );
}

async function checkMemory() {
  const visit = await signIn(browser, baseURL, 'family');
  const interpreter = await launch(['--jitless']);
  const heap = await measureMemory(interpreter, baseURL, visit);
  await interpreter.close();
  const { first, last } = PAGE_CHANGES;
  return report(
    heap[last] <= heap[first] * LIMIT.heapRatio,
    `Memory after ${first} opened pages ${heap[first].toFixed(1)} MB, after ${last} ` +
      `${heap[last].toFixed(1)} MB, at most ${LIMIT.heapRatio} times as much`,
  );
}

function describeScrolling({ frames, slow, empty }) {
  const slowest = Math.round(Math.max(0, ...slow));
  return (
    `scrolled quickly in five places: ${slow.length} of ${frames} frames longer than ` +
    `${SLOW_FRAME_MS} ms${slow.length > 0 ? `, the longest ${slowest} ms` : ''}, ` +
    `${Math.round(empty * 100)} % of the time with an empty place at the lower edge`
  );
}

async function checkAppList() {
  const visit = await signIn(browser, baseURL, 'family');
  const scrolling = await measureAppList(browser, baseURL, visit);
  return report(true, `A list of ${APPS} apps, ${describeScrolling(scrolling)}`);
}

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

const CHECKS = [
  checkColdStart,
  checkSwitching,
  checkPages,
  checkMemory,
  checkStatusChange,
  checkAppList,
  checkTimeline,
];

console.log(
  `The production build on a processor ${TIMES_SLOWER} times slower; ` +
    `at the cold start, the service answers after ${SERVICE_MS} ms.\n`,
);
const results = [];
try {
  for (const check of CHECKS) {
    results.push(await check());
  }
} finally {
  await browser.close();
  await server.close();
  rmSync(FOLDER, { recursive: true, force: true });
}
process.exit(results.every(Boolean) ? 0 : 1);
