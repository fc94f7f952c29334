/*
 * Checks how "now" moves from the device's clock to the service's as answers arrive, disagree or
 * follow a jump. Advancing the fake timers moves `Date` and the steady clock together, while
 * setting the system time moves `Date` alone, as a sleep or a changed clock would. The learned
 * time is module state, so it is forgotten before each test; listeners outlive that and are
 * removed when their test ends.
 */
import { afterEach, beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import {
  expectServiceTime,
  findClockJump,
  forgetServiceTime,
  onTimeCorrected,
  serviceNow,
} from './serviceClock';

const MINUTE_MS = 60_000;
const at = (time: string) => new Date(`2026-05-04T${time}:00Z`);
const readNow = () => new Date(serviceNow()).toISOString().slice(11, 16);
const answer = (time: string) => expectServiceTime()(at(time).toUTCString());

beforeEach(() => {
  vi.useFakeTimers({ now: at('17:20') });
  forgetServiceTime();
});
afterEach(() => void vi.useRealTimers());

it('goes by the device until an answer tells the time, and says when it was wrong', () => {
  const hear = vi.fn();
  onTestFinished(onTimeCorrected(hear));
  expectServiceTime()(null);
  expectServiceTime()('soon');
  expect(readNow()).toBe('17:20');
  answer('18:00');
  vi.advanceTimersByTime(5 * MINUTE_MS);
  answer('18:05');
  expect(readNow()).toBe('18:05');
  expect(hear.mock.calls).toEqual([[40 * MINUTE_MS, true]]);
});

/**
 * One more than `ENOUGH_ANSWERS`: the fourth makes the other time count, the fifth confirms it.
 */
const often = (time: string) => Array<string>(5).fill(time);

it.each([
  ['one answer tells', ['18:06'], '18:00'],
  ['one answer tells that was kept on the way', ['17:00'], '18:00'],
  ['one machine of two tells', ['18:06', '18:00', '18:06', '18:00', '18:06'], '18:00'],
  ['all answers tell', often('18:06'), '18:06'],
  ['all answers tell, behind', often('17:54'), '17:54'],
  ['all answers told for a while', [...often('18:06'), ...often('18:00')], '18:00'],
])('another time that %s', (_what, told, shown) => {
  // The second answer confirms the first; otherwise the next one would replace it at once.
  answer('18:00');
  answer('18:00');
  for (const time of told) answer(time);
  expect(readNow()).toBe(shown);
});

it.each(['17:20', '18:00'])('the first answer may be wrong: the next one says %s', (told) => {
  const hear = vi.fn();
  answer('17:26');
  onTestFinished(onTimeCorrected(hear));
  answer(told);
  expect(readNow()).toBe(told);
  // So nobody was away meanwhile.
  expect(hear.mock.calls).toEqual([[at(told).getTime() - at('17:26').getTime(), true]]);
});

it('answers that were long on their way, or come from a slow machine, tell no other time', () => {
  answer('18:00');
  answer('18:00');
  const arrivals = [...often('18:00'), ...often('18:08')].map((told) => {
    const arrive = expectServiceTime();
    return () => arrive(at(told).toUTCString());
  });
  // The 18:00 answers still fit, since they may have been written right after the asking, and they
  // move `agreedAt` to this moment. The 18:08 ones were asked before it, so even five in a row are
  // ignored.
  vi.advanceTimersByTime(2 * MINUTE_MS);
  for (const arrive of arrivals) arrive();
  expect(readNow()).toBe('18:02');
});

it.each([
  ['slept', '18:05', '18:45', '18:45'],
  ['was set forward', '18:05', '18:45', '18:00'],
  ['was set back', '16:20', '18:00', '18:00'],
  ['slept and was set back', '16:20', '18:00', '18:45'],
])('the next answer tells that a device %s', (_what, deviceTime, guessed, told) => {
  // A single answer leaves the time unconfirmed, so the 18:45 of the last row, which fits neither
  // the guess nor the time before the jump, counts at once.
  answer('18:00');
  vi.setSystemTime(at(deviceTime));
  expect(findClockJump()).not.toBe(0);
  expect(readNow()).toBe(guessed);
  answer(told);
  expect(findClockJump()).toBe(0);
  expect(readNow()).toBe(told);
});

it('an answer from before a sleep does not make the sleep a correction', () => {
  answer('18:00');
  const arrive = expectServiceTime();
  vi.setSystemTime(at('18:05'));
  // It was asked before the jump, so it is dropped, and the 45 minutes still count as a sleep.
  arrive(at('18:00').toUTCString());
  expect(readNow()).toBe('18:45');
});
