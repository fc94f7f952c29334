/*
 * Checks what the Android clock gives back as a pause duration and which time it opens on. The
 * helper puts a fake shell in place whose picker hands its options straight to the test, so each
 * case plays the parent by calling one of the callbacks.
 */
import { afterEach, expect, it, vi } from 'vitest';
import type { DateTimePicker } from '~/platform/plugins';
import { getNativeDurationPicker, type PauseDuration } from './pauseDuration';

type Options = Parameters<DateTimePicker['show']>[0];

afterEach(() => {
  // Undone after each test, since the fake shell, the time zone and the clock are shared by the
  // whole run.
  vi.unstubAllGlobals();
  vi.unstubAllEnvs();
  vi.useRealTimers();
});

function pick(answer: (options: Options) => void): PauseDuration | undefined {
  const DateTimePicker = { show: answer, hide: vi.fn() };
  vi.stubGlobal('appShell', { platformId: 'android', plugins: { DateTimePicker }, isReady: true });
  let picked: PauseDuration | undefined;
  // The clock opens from a custom 95 minutes, which is 01:35. If the answer calls neither success
  // nor cancel, the result stays undefined.
  getNativeDurationPicker()?.({ type: 'custom', valueInMins: 95 }, (duration) => {
    picked = duration;
  });
  return picked;
}

it.each([
  ['00:30', { type: 'preset', valueInMins: 30 }],
  ['00:45', { type: 'custom', valueInMins: 45 }],
  ['00:00', { type: 'custom', valueInMins: 0 }],
])('reads %s on Android’s clock as a duration', (time, expected) => {
  expect(pick(({ success }) => success(new Date(`2026-05-04T${time}`)))).toEqual(expected);
});

it('starts from the time that was chosen, and forgets it when the clock is cancelled', () => {
  // On this day, that time is left out.
  vi.stubEnv('TZ', 'Europe/London');
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-29T12:00:00Z') });
  const started: number[] = [];
  const picked = pick(({ date, cancel }) => {
    started.push(date.getHours(), date.getMinutes());
    cancel();
  });
  expect(started).toEqual([1, 35]);
  expect(picked).toEqual({ type: 'preset', valueInMins: 15 });
});
