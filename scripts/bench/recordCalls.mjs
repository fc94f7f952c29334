// Finds out which calls a start of the app makes, so that another page can make the same.

const OWN_HEADERS = /^(accept|content-type|x-.*)$/;

async function readAnswer(request) {
  try {
    return await (await request.response()).text();
  } catch {
    // An empty answer has no body to read.
    return '';
  }
}

function describe(request) {
  const { pathname, search } = new URL(request.url());
  const headers = Object.entries(request.headers()).filter(([name]) => OWN_HEADERS.test(name));
  return {
    url: pathname + search,
    method: request.method(),
    headers: Object.fromEntries(headers),
    body: request.postData() ?? undefined,
  };
}

/** The calls that are answered by the time `whenShown` settles, in the order of their answers. */
export async function recordCalls(page, whenShown) {
  const calls = [];
  page.on('requestfinished', (request) => {
    if (!['fetch', 'xhr'].includes(request.resourceType())) return;
    calls.push({ call: describe(request), answer: readAnswer(request) });
  });
  await whenShown();
  return Promise.all(calls.map(async ({ call, answer }) => ({ call, answer: await answer })));
}

const isIdentifier = (segment) => /^\d{2,}$|^[\da-f]{8}-/.test(segment);

/**
 * Puts together what can be asked at the same time. A call waits for the answer that first names
 * what its address is about, and every call but the one for the token waits for the token.
 */
export function groupByNeed(calls) {
  const groups = [];
  const earlier = [];
  for (const { call, answer } of calls) {
    const sources = call.url
      .split(/[/?]/)
      .filter(isIdentifier)
      .map((id) => earlier.find((other) => other.answer.includes(id))?.group ?? 0);
    const group = call.url.includes('token') ? 0 : Math.max(0, ...sources) + 1;
    earlier.push({ answer, group });
    groups[group] = [...(groups[group] ?? []), call];
  }
  return groups.filter(Boolean);
}
