import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { APIError } from './errors';
import { send } from './transport';

/** A browser with six connections, whose queue lets a low priority wait. Each answer takes its time. */
function installLine(getAnswerMs: (url: string) => number): void {
  const queue: { isLow: boolean; leave: () => void }[] = [];
  let free = 6;

  vi.stubGlobal('fetch', async (url: string, { signal, priority }: RequestInit) => {
    const aborted = new Promise<never>((_, reject) => {
      signal?.addEventListener('abort', () => reject(signal.reason));
    });
    const exchange = async () => {
      if (free > 0) free -= 1;
      else await new Promise<void>((leave) => queue.push({ isLow: priority === 'low', leave }));
      await new Promise((resolve) => setTimeout(resolve, getAnswerMs(url)));
      queue.sort((a, b) => Number(a.isLow) - Number(b.isLow));
      if (queue.length === 0) free += 1;
      queue.shift()?.leave();
      return new Response(null, { status: 204 });
    };
    return Promise.race([exchange(), aborted]);
  });
}

/** Asks for all at once, and tells after how many seconds each was answered or given up. */
async function ask(names: readonly string[]): Promise<string[]> {
  const start = Date.now();
  const tell = (outcome: string) => `${outcome} ${(Date.now() - start) / 1000}`;
  const outcomes = names.map((name) =>
    send(name, {}, { name, method: 'GET' }).then(
      () => tell('answered'),
      (error: unknown) => tell(APIError.isTimeout(error) ? 'given up' : 'failed'),
    ),
  );
  await vi.runAllTimersAsync();
  return Promise.all(outcomes);
}

const times = (count: number, text: string) => Array.from({ length: count }, () => text);
const NEVER_MS = 600_000;

beforeEach(() => {
  vi.useFakeTimers();
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('no call is lost in the queue of a slow line, and what a parent waits for passes the rest', async () => {
  installLine(() => 3_500);
  const outcomes = await ask([...times(24, 'deviceSettings'), 'profileRules']);

  expect(new Set(outcomes)).toEqual(
    new Set([3.5, 7, 10.5, 14, 17.5].map((seconds) => `answered ${seconds}`)),
  );
  expect(outcomes.at(-1)).toBe('answered 7');
});

test('nor is one lost that was asked for early, behind other files, and let the later ones pass', async () => {
  installLine(() => 3_500);
  for (const picture of times(6, 'picture')) void fetch(picture, {});

  const outcomes = await ask(['schoolInfo', ...times(12, 'profileRules')]);
  expect(outcomes[0]).toBe('answered 14');
});

test('a silent service is given up after ten seconds, however long the queue', async () => {
  installLine(() => NEVER_MS);
  expect(await ask(times(20, 'profiles'))).toEqual(times(20, 'given up 10'));
});

test('a call that hangs gets no more time from answers beside it than it may have waited', async () => {
  installLine((url) => (url === 'events' ? NEVER_MS : 3_500));
  const outcomes = await ask(['events', ...times(6, 'profiles'), 'events']);

  expect([outcomes[0], outcomes.at(-1)]).toEqual(['given up 10', 'given up 13.5']);
});
