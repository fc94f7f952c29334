/*
 * Checks the debounced thunks against a real store under fake timers, so that the waits pass only
 * when a test moves the clock. Each change goes through the store's dispatch, and two arrays
 * record what was shown and what was sent. The queue of waiting changes belongs to the module and
 * not to a store, so each test has to let its changes go out before it ends.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createAppStore } from './createAppStore';
import { commitWaitingChanges, debounceThunk } from './debounceThunks';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

function setUp() {
  const shown: string[] = [];
  const sent: string[] = [];
  const { dispatch } = createAppStore();
  const change = (target: string, value: string) =>
    dispatch(
      debounceThunk({
        target,
        start: (text: string) => () => void shown.push(text),
        commit: (text: string) => async () => {
          sent.push(text);
          if (text === 'refused') throw new Error(text);
        },
        args: [value],
        delayMs: 1000,
      }),
    );
  return { shown, sent, change };
}

it('shows every change, sends the last one of each target, and tells all how it went', async () => {
  const { shown, sent, change } = setUp();
  const first = change('Mila', 'one');
  const other = change('Jonas', 'two');
  vi.advanceTimersByTime(900);
  const last = change('Mila', 'refused');
  // Listens before the clock reaches the refused commit; a rejection that nobody handled yet would
  // count as unhandled.
  const outcomes = Promise.allSettled([first, other, last]);
  expect(shown).toEqual(['one', 'two', 'refused']);
  // The clock is now at 1800: the change for Jonas went out at 1000, while the second one for Mila
  // restarted her wait at 900 and is due at 1900.
  await vi.advanceTimersByTimeAsync(900);
  expect(sent).toEqual(['two']);
  await vi.advanceTimersByTimeAsync(100);
  expect(sent).toEqual(['two', 'refused']);
  expect((await outcomes).map(({ status }) => status)).toEqual([
    'rejected',
    'fulfilled',
    'rejected',
  ]);
});

it('can send at once what still waits, and then sends it no more', async () => {
  const { sent, change } = setUp();
  const changed = change('Mila', 'one');
  await commitWaitingChanges();
  await changed;
  // Far beyond the delay of 1000, so a timer that outlived the early commit would have sent a
  // second 'one' by now.
  await vi.advanceTimersByTimeAsync(5000);
  expect(sent).toEqual(['one']);
});
