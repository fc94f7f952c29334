// How long a parent waits for the children's names, against a page that does nothing else.
import { readFileSync, writeFileSync } from 'node:fs';
import { openSlowPage } from './browser.mjs';

/** Tells when the frame that first shows all the names has been drawn. */
function noteWhenShown(names) {
  const look = () => {
    const text = document.body?.textContent ?? '';
    const areShown =
      names.every((name) => text.includes(name)) &&
      names.every((name) => document.body.innerText.includes(name));
    if (areShown) setTimeout(() => (window.shownAfter = performance.now()));
    else requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
}

async function timeNames(browser, baseURL, visit, path) {
  const page = await openSlowPage(browser, baseURL, visit);
  await page.addInitScript(noteWhenShown, visit.names);
  await page.goto(path);
  const time = await page.waitForFunction(() => window.shownAfter, null, { timeout: 60_000 });
  const shownAfter = await time.jsonValue();
  await page.context().close();
  return shownAfter;
}

const OWN_HEADERS = /^(accept|content-type|x-.*)$/;

async function readAnswer(request) {
  try {
    return await (await request.response()).text();
  } catch {
    // An empty answer has no body to read.
    return '';
  }
}

/** The calls that the app has answered by the time the names show. */
async function recordCalls(browser, baseURL, visit) {
  const page = await openSlowPage(browser, baseURL, visit);
  await page.addInitScript(noteWhenShown, visit.names);
  const calls = [];
  page.on('requestfinished', (request) => {
    if (!['fetch', 'xhr'].includes(request.resourceType())) return;
    const entry = {
      url: request.url().replace(baseURL, ''),
      method: request.method(),
      headers: Object.fromEntries(
        Object.entries(request.headers()).filter(([name]) => OWN_HEADERS.test(name)),
      ),
      body: request.postData() ?? undefined,
    };
    calls.push({ entry, answer: readAnswer(request) });
  });
  await page.goto('/');
  await page.waitForFunction(() => window.shownAfter, null, { timeout: 60_000 });
  const made = await Promise.all(
    calls.map(async ({ entry, answer }) => ({ entry, answer: await answer })),
  );
  await page.context().close();
  return made;
}

const isIdentifier = (segment) => /^\d{2,}$|^[\da-f]{8}-/.test(segment);

/** Groups calls by what they have to wait for: the answer that first names what is in an address. */
function groupByNeed(calls) {
  const groups = [];
  const answered = [];
  for (const { entry, answer } of calls) {
    const isToken = entry.url.includes('token');
    const needs = entry.url
      .split(/[/?]/)
      .filter(isIdentifier)
      .map((id) => answered.find((other) => other.answer.includes(id))?.group ?? 0);
    const group = isToken ? 0 : Math.max(0, ...needs) + 1;
    answered.push({ answer, group });
    (groups[group] ??= []).push(entry);
  }
  return groups.filter(Boolean);
}

export async function prepareBarePage(browser, baseURL, visit, folder) {
  const groups = groupByNeed(await recordCalls(browser, baseURL, visit));
  const template = readFileSync(new URL('../../sandbox/bench/bare.html', import.meta.url), 'utf8');
  const page = template.replace('groups = []', () => `groups = ${JSON.stringify(groups)}`);
  writeFileSync(`${folder}/bare.html`, page);
  return groups.map((group) => group.length);
}

export async function measureColdStart(browser, baseURL, visit, runs) {
  const pairs = [];
  for (let run = 0; run < runs; run += 1) {
    const app = await timeNames(browser, baseURL, visit, '/');
    const bare = await timeNames(browser, baseURL, visit, '/bare.html');
    pairs.push({ app, bare });
  }
  return pairs;
}
