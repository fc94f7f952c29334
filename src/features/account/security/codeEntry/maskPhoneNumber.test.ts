/*
 * Checks masking for a formatted number, a single digit and an empty text.
 */
import { expect, it } from 'vitest';
import { maskPhoneNumber } from './maskPhoneNumber';

it.each([
  ['+34 600 123 456', '******** 56'],
  ['7', '******** 7'],
  ['', ''],
])('the number "%s" is shown as "%s"', (number, shown) => {
  expect(maskPhoneNumber(number)).toBe(shown);
});
