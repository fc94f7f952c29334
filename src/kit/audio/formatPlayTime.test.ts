/*
 * Checks that part seconds are dropped, seconds get two digits, and unknown or endless lengths
 * give empty text.
 */
import { expect, test } from 'vitest';
import { formatPlayTime } from './formatPlayTime';

test.each([
  [0, '0:00'],
  [7.9, '0:07'],
  [65, '1:05'],
  [750, '12:30'],
  [null, ''],
  [Number.NaN, ''],
  [Number.POSITIVE_INFINITY, ''],
])('%s seconds read %j', (seconds, text) => {
  expect(formatPlayTime(seconds)).toBe(text);
});
