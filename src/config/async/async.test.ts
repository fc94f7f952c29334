import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { createInFlightRegistry, oncePromise } from './promises';
import { retryWhileOnline } from './retry';
import { debounce, withMinimumDelay } from './timers';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

describe('oncePromise', () => {
  it('shares a call and its success, and tries again after a failure', async () => {
    const run = vi.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue('flags');
    const load = oncePromise(run);
    const [first, second] = [load(), load()];
    expect(first).toBe(second);
    await expect(first).rejects.toThrow('offline');
    await expect(load()).resolves.toBe('flags');
    await load();
    expect(run).toHaveBeenCalledTimes(2);
  });

  it('never keeps what was under way when it was invalidated', async () => {
    const answers: ((value: string) => void)[] = [];
    const load = oncePromise(() => new Promise<string>((resolve) => answers.push(resolve)));
    void load();
    load.invalidate();
    const fresh = load();
    answers[0]?.('old');
    answers[1]?.('new');
    await expect(fresh).resolves.toBe('new');
    await expect(load()).resolves.toBe('new');
  });
});

it('a registry knows what is under way until it settles, well or not', async () => {
  const registry = createInFlightRegistry<string>();
  const failing = Promise.reject(new Error('refused'));
  registry.register('b', failing);
  expect(registry.pending(['a', 'b', 'c'])).toEqual(['a', 'c']);
  expect(registry.inFlight(['a', 'b'])).toEqual([failing]);
  await failing.catch(() => {});
  await Promise.resolve();
  expect(registry.has('b')).toBe(false);
});

describe('retryWhileOnline', () => {
  it('tries once more than its retries, then hands over the failure', async () => {
    const action = vi.fn().mockRejectedValue('no answer');
    const onError = vi.fn();
    const done = retryWhileOnline({
      retries: 4,
      delay: 3000,
      action,
      condition: () => true,
      awaitTo: vi.fn(),
      onError,
    });
    await vi.advanceTimersByTimeAsync(11_999);
    expect(action).toHaveBeenCalledTimes(4);
    await vi.advanceTimersByTimeAsync(1);
    await done;
    expect(action).toHaveBeenCalledTimes(5);
    expect(onError.mock.calls).toEqual([[new Error('no answer')]]);
  });

  it('waits while its condition does not hold', async () => {
    const action = vi.fn();
    let goOnline = () => {};
    const online = new Promise<void>((resolve) => (goOnline = resolve));
    const done = retryWhileOnline({
      retries: 0,
      delay: 0,
      action,
      condition: () => false,
      awaitTo: () => online,
      onError: vi.fn(),
    });
    await vi.advanceTimersByTimeAsync(60_000);
    expect(action).not.toHaveBeenCalled();
    goOnline();
    await done;
    expect(action).toHaveBeenCalledOnce();
  });
});

it('a minimum delay counts from its start and passes errors on as failures', async () => {
  const finish = withMinimumDelay(600);
  vi.advanceTimersByTime(500);
  const settled = vi.fn();
  void finish('saved').then(settled);
  await vi.advanceTimersByTimeAsync(99);
  expect(settled).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);
  expect(settled).toHaveBeenCalledWith('saved');

  const failed = expect(finish(new Error('refused'))).rejects.toThrow('refused');
  await vi.advanceTimersByTimeAsync(0);
  await failed;
});

it('a debounced function runs once, with the latest arguments', () => {
  const save = vi.fn();
  const saveLater = debounce(save, 1000);
  saveLater('a');
  vi.advanceTimersByTime(999);
  saveLater('b');
  vi.advanceTimersByTime(1000);
  expect(save.mock.calls).toEqual([['b']]);
  saveLater('c');
  saveLater.cancel();
  vi.advanceTimersByTime(5000);
  expect(save).toHaveBeenCalledOnce();
});
