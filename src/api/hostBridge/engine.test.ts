/*
 * Checks two BridgeService instances against each other, a calling page and an accepting host,
 * joined by a pair of memory transports. The tests register handlers and listeners, start the
 * sides and let fake timers deliver the messages, then compare results, the errors told to the
 * observers and the kinds of message an end has sent. The first group covers how sides find,
 * refuse and replace each other, the second what they do once connected.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { BridgeError } from './bridgeError';
import { type BridgeOptions, BridgeService } from './engine';
import { MemoryTransport } from './transports';

/**
 * Shared by all pairs, so beforeEach must reset them; otherwise the checks on call counts would
 * see errors of earlier tests.
 */
const onHostError = vi.fn();
const onPageError = vi.fn();

/**
 * The overrides are spread last, so a test can replace any default. The page's generation is fixed
 * at 1, which lets a test play a reloaded page by sending generation 2.
 */
function createPair(page: Partial<BridgeOptions> = {}, host: Partial<BridgeOptions> = {}) {
  const [pageEnd, hostEnd] = MemoryTransport.pair();
  return {
    pageEnd,
    hostEnd,
    page: new BridgeService('web', {
      transport: pageEnd,
      connection: 'connect',
      generation: { next: () => 1 },
      observer: { onError: (error) => onPageError(String(error)) },
      ...page,
    }),
    host: new BridgeService('host', {
      transport: hostEnd,
      connection: 'accept',
      observer: { onError: (error) => onHostError(String(error)) },
      ...host,
    }),
  };
}

function kindsSent(end: MemoryTransport): string[] {
  return end.sent.map((text) => (JSON.parse(text) as { kind: string }).kind);
}

/**
 * Advancing by zero runs what is already due, including promise callbacks, without letting a retry
 * or time limit pass.
 */
function deliver(): Promise<unknown> {
  return vi.advanceTimersByTimeAsync(0);
}

/**
 * Attaches its handlers at the call, so a test can hold the result while the request fails and no
 * unhandled rejection arises.
 */
async function codeOf(request: Promise<unknown>): Promise<string> {
  const failure = await request.then(
    () => 'no failure',
    (error: unknown) => error,
  );
  return BridgeError.is(failure) ? failure.code : String(failure);
}

beforeEach(() => {
  vi.useFakeTimers();
  onHostError.mockReset();
  onPageError.mockReset();
});

afterEach(() => {
  vi.useRealTimers();
});

describe('connecting', () => {
  test('what was asked and told before goes out once the other side is there', async () => {
    const { page, host, pageEnd } = createPair({ eventQueueLimit: 2 });
    const heard = vi.fn();
    host.listen('news', heard);
    host.handle('add', (payload) => (payload as number[]).reduce((sum, value) => sum + value, 0));

    const sum = page.request('add', [1, 2]);
    // With room for two, 'three' pushes out 'one', and the page reports the loss.
    for (const news of ['one', 'two', 'three']) page.emit('news', news);
    page.start();
    // Three calls go unanswered while the host is not started; the fourth leaves at 700 ms, one
    // millisecond after this point.
    await vi.advanceTimersByTimeAsync(699);
    expect(kindsSent(pageEnd)).toEqual(['connect', 'connect', 'connect']);
    host.start();
    await vi.advanceTimersByTimeAsync(1);

    await expect(sum).resolves.toBe(3);
    expect(heard.mock.calls).toEqual([['two'], ['three']]);
    expect(onPageError).toHaveBeenCalledWith(expect.stringContaining('Event queue is full (2)'));
    expect([page.state, host.state]).toEqual(['ready', 'ready']);
    expect(host.peer).toMatchObject({ side: 'web', generation: 1 });
    expect(vi.getTimerCount()).toBe(0);
  });

  test('sides of different contracts refuse each other', async () => {
    const { page, host } = createPair({ version: 2 });
    const onIncompatible = vi.fn();
    page.observe({ onIncompatible });
    const queued = codeOf(page.request('any'));

    host.start();
    page.start();
    await deliver();

    expect(onIncompatible).toHaveBeenCalledWith(2, 1);
    expect(await queued).toBe('protocol_mismatch');
    expect(await codeOf(page.whenReady())).toBe('protocol_mismatch');
    // The accepting side may still be called by a fitting page, so its wait runs to the time
    // limit, while the page's wait fails at once.
    const hopeful = codeOf(host.whenReady({ timeoutMs: 50 }));
    await vi.advanceTimersByTimeAsync(50);
    expect(await hopeful).toBe('timeout');
  });

  test('with a time limit, the page gives up and can start anew', async () => {
    const { page, host } = createPair({ connectTimeoutMs: 500 });
    page.start();
    const waiting = codeOf(page.whenReady());
    await vi.advanceTimersByTimeAsync(500);

    expect(await waiting).toBe('timeout');
    // The wait that was open got 'timeout'; a request made after the failure is refused instead of
    // queued.
    expect(await codeOf(page.request('any'))).toBe('not_connected');

    host.start();
    page.start();
    await expect(page.whenReady()).resolves.toMatchObject({ side: 'host' });
  });

  test('a reloaded page takes over, and late calls of the old one are ignored', async () => {
    const { page, host, pageEnd } = createPair();
    const onReset = vi.fn();
    host.observe({ onReset });
    page.handle('slow', () => new Promise(() => {}));
    host.start();
    page.start();
    await deliver();
    const lost = codeOf(host.request('slow'));

    // The page's first message is its connect call with generation 1. Copies of it play another
    // page of the same generation, then a reloaded one; the original sent again at the end must
    // not take the peer back.
    const call = JSON.parse(pageEnd.sent[0] ?? '') as { session: string };
    pageEnd.send(JSON.stringify({ ...call, session: 'same age' }));
    pageEnd.send(JSON.stringify({ ...call, session: 'reloaded', generation: 2 }));
    pageEnd.send(JSON.stringify(call));
    await deliver();

    expect(await lost).toBe('peer_reset');
    expect(onReset).toHaveBeenCalledTimes(1);
    expect(host.peer).toMatchObject({ session: 'reloaded', generation: 2 });
    expect(onHostError.mock.calls).toEqual([
      [expect.stringContaining('Ignored connect with generation 1')],
    ]);
  });
});

describe('connected', () => {
  async function connect(prepare: (pair: ReturnType<typeof createPair>) => void) {
    const pair = createPair();
    prepare(pair);
    pair.host.start();
    pair.page.start();
    await deliver();
    return pair;
  }

  test('failures say what went wrong, and on which request', async () => {
    const { page } = await connect(({ host }) => {
      host.handle('breaks', () => {
        throw new Error('oops');
      });
      // A refusal through fail reaches the asker with code, message and data, and is not reported
      // on this side as a thrown error is.
      host.handle('refuses', (_, { fail }) => fail('no_way', 'Never', { again: false }));
    });

    const refusal = await page.request('refuses').catch((error: unknown) => error);
    expect(page.isError('refuses', refusal)).toBe(true);
    expect(refusal).toMatchObject({ code: 'no_way', message: 'Never', data: { again: false } });
    expect(onHostError).not.toHaveBeenCalled();

    expect(await codeOf(page.request('breaks'))).toBe('handler_error');
    expect(onHostError).toHaveBeenCalledWith('Error: oops');
    expect(await codeOf(page.request('unknown'))).toBe('unsupported');
  });

  test('a request given up is cancelled on the other side', async () => {
    const signals: AbortSignal[] = [];
    const { page, pageEnd, hostEnd } = await connect(({ host }) => {
      host.handle('slow', (_, { signal }) => {
        signals.push(signal);
        // Resolves on abort, so the check below on the host's messages shows that a cancelled
        // request gets no answer.
        return new Promise((resolve) => signal.addEventListener('abort', resolve));
      });
    });
    const leaving = new AbortController();

    const aborted = codeOf(page.request('slow', null, { signal: leaving.signal }));
    const late = codeOf(page.request('slow', null, { timeoutMs: 50 }));
    await deliver();
    leaving.abort();
    await vi.advanceTimersByTimeAsync(50);

    expect([await aborted, await late]).toEqual(['aborted', 'timeout']);
    // The signal is already aborted, so nothing is sent: the page's messages below hold two
    // requests and not three.
    expect(await codeOf(page.request('slow', null, { signal: leaving.signal }))).toBe('aborted');
    expect(signals.map((signal) => signal.aborted)).toEqual([true, true]);
    expect(kindsSent(pageEnd)).toEqual(['connect', 'request', 'request', 'cancel', 'cancel']);
    expect(kindsSent(hostEnd)).toEqual(['connect_result']);
  });

  test('events reach every listener, and those that nobody wants are reported once', async () => {
    const heard = vi.fn();
    const { page, hostEnd, host } = await connect(({ page: listening }) => {
      listening.listen('news', () => {
        throw new Error('deaf');
      });
      listening.listen('news', heard);
    });

    host.emit('news', 1);
    host.emit('gossip');
    host.emit('gossip');
    await deliver();

    expect(heard).toHaveBeenCalledWith(1);
    expect(onPageError).toHaveBeenCalledWith('Error: deaf');
    expect(onHostError).toHaveBeenCalledTimes(1);
    // One event for three emits: 'gossip' is dropped on the sending side, because the page did not
    // announce a listener for it.
    expect(kindsSent(hostEnd)).toEqual(['connect_result', 'event']);
    expect(page.state).toBe('ready');
  });

  test('a side that ends takes leave', async () => {
    const { page, host } = await connect(({ host: answering }) => {
      answering.handle('slow', () => new Promise(() => {}));
    });
    const onFailed = vi.fn();
    page.observe({ onFailed });
    const open = codeOf(page.request('slow'));
    await deliver();

    host.dispose();
    host.dispose();
    await deliver();

    expect(await open).toBe('peer_reset');
    expect(onFailed).toHaveBeenCalledWith('disconnected');
    // The page is the calling side, so it ends as failed; an accepting side would go back to
    // connecting.
    expect(page.state).toBe('failed');
    expect(await codeOf(host.request('any'))).toBe('disposed');
    expect(host.listen('any', () => {}).closed).toBe(true);
  });

  test('the latest handler of a type answers, also after the first was ended', async () => {
    const { page, host } = await connect(({ host: answering }) => {
      const first = answering.handle('who', () => 'first');
      answering.handle('who', () => 'second');
      // Ending the replaced handler must leave 'second' in place.
      first.unsubscribe();
    });

    await expect(page.request('who')).resolves.toBe('second');
    expect(onHostError).toHaveBeenCalledWith(expect.stringContaining('replaced an existing one'));
    host.handle('late', () => 'late');
    expect(onHostError).toHaveBeenLastCalledWith(expect.stringContaining('registered after start'));
  });
});
