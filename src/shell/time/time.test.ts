/*
 * Pins down the texts for durations and days, and the arithmetic that turns a pointer on the dial
 * into minutes. The dial has 1440 minutes to a full turn, starting at its top.
 */
import { expect, it } from 'vitest';
import type { RoutineWeekday } from '~/state/routines/scheduleRecord';
import { followPointer, getMinuteAt, roundToStep } from './dial/dialTurn';
import { formatDecimalHoursAsClock, getDaysLabel, spellOutDuration } from './timeTexts';

// 100 / 60 has no exact binary form, so this row holds only if the hours are rounded to whole
// minutes.
it.each([
  [0, '00:00', '0 minutes'],
  [0.25, '00:15', '15 minutes'],
  [1.5, '01:30', '1 hour 30 minutes'],
  [100 / 60, '01:40', '1 hour 40 minutes'],
  [24, '24:00', '24 hours'],
])('writes and says %s hours', (hours, clock, spoken) => {
  expect(formatDecimalHoursAsClock(hours)).toBe(clock);
  expect(spellOutDuration(Math.round(hours * 60))).toBe(spoken);
});

it('takes what is no number for the whole day', () => {
  expect(formatDecimalHoursAsClock(Number.NaN)).toBe('24:00');
});

// Neither order nor repetition in the input matters: "MO MO" is one day, and "TU MO" is named from
// Monday on.
it.each<[string, string | null]>([
  ['', null],
  ['SU SA', 'Weekends'],
  ['FR MO TH TU WE', 'Weekdays'],
  ['SU MO TU WE TH FR SA', 'Every day'],
  ['MO MO', 'Every Mon'],
  ['TU MO', 'Every Mon and Tue'],
  ['SA SU MO', 'Every Mon, Sat and Sun'],
])('names the days "%s"', (days, label) => {
  // Splitting an empty string gives one empty string, which the filter drops to leave no days.
  expect(getDaysLabel(days.split(' ').filter(Boolean) as RoutineWeekday[])).toBe(label);
});

it('reads the dial clockwise from its top', () => {
  // The middle of this dial is at (200, 150), so the four points lie a quarter turn, or 360
  // minutes, apart.
  const dial = { left: 100, top: 50, width: 200, height: 200 } as DOMRect;
  const at = (clientX: number, clientY: number) => getMinuteAt({ clientX, clientY }, dial);
  expect([at(200, 50), at(300, 150), at(200, 250), at(100, 150)]).toEqual([0, 360, 720, 1080]);
});

// Each row has the minute before, the minute pointed at and the result. Crossing the top stops at
// 1440 or 0 instead of wrapping round.
it.each([
  ['goes on', 100, 160, 160],
  ['never turns no limit into blocked', 1430, 20, 1440],
  ['stays at no limit', 1440, 100, 1440],
  ['comes back from no limit', 1440, 1400, 1400],
  ['never turns blocked into no limit', 5, 1420, 0],
  ['counts a handle taken beside its middle', 1410, -60, 1380],
])('%s', (_, from, to, result) => {
  expect(followPointer(from, to)).toBe(result);
});

// 1439 is nearest to 1500 - 100 = 1400 in steps of 100, and 97 is nearest to 90 in steps of 15.
it('ends with the day, whatever the step', () => {
  expect([roundToStep(1439, 15), roundToStep(1439, 100), roundToStep(97, 15)]).toEqual([
    1440, 1400, 90,
  ]);
});
