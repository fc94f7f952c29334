// Measures on the production build, with a slow phone's processor, what a parent waits for.
// Fails when a limit is passed.
import { rmSync } from 'node:fs';
import { build, preview } from 'vite';
import { launch, signIn, TIMES_SLOWER } from './bench/browser.mjs';
import { measureColdStart, SERVICE_MS } from './bench/coldStart.mjs';
import { findRedrawnRows } from './bench/statusChange.mjs';
import { measureSwitching } from './bench/switchChild.mjs';
import { EVENTS, measureTimeline, SLOW_FRAME_MS } from './bench/timeline.mjs';

const FOLDER = 'node_modules/.cache/bench';
const LIMIT = { coldStart: 1.5, switchingMs: 100, heapGrowth: 10 };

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

async function checkTimeline() {
  const visit = await signIn(browser, baseURL, 'family');
  const { frames, slow, empty, heapBefore, heapAfter } = await measureTimeline(
    browser,
    baseURL,
    visit,
  );
  const slowest = Math.round(Math.max(0, ...slow));
  return report(
    heapAfter - heapBefore <= LIMIT.heapGrowth,
    `A timeline of ${EVENTS.toLocaleString('en')} events, scrolled quickly in five places: ` +
      `${slow.length} of ${frames} frames longer than ${SLOW_FRAME_MS} ms` +
      `${slow.length > 0 ? `, the longest ${slowest} ms` : ''}, ` +
      `${Math.round(empty * 100)} % of the time with an empty place at the lower edge; ` +
      `memory ${heapBefore.toFixed(1)} MB, then ${heapAfter.toFixed(1)} MB, ` +
      `at most ${LIMIT.heapGrowth} MB more`,
  );
}

console.log(
  `The production build on a processor ${TIMES_SLOWER} times slower; ` +
    `at the cold start, the service answers after ${SERVICE_MS} ms.\n`,
);
const results = [];
try {
  for (const check of [checkColdStart, checkSwitching, checkStatusChange, checkTimeline]) {
    results.push(await check());
  }
} finally {
  await browser.close();
  await server.close();
  rmSync(FOLDER, { recursive: true, force: true });
}
process.exit(results.every(Boolean) ? 0 : 1);
