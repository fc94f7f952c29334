/*
 * Pins the exact CSS text that track templates and line placements turn into, one table for each
 * function, including the inputs that give no value at all.
 */
import { expect, test } from 'vitest';
import { gridLinePlacement, gridTemplateValue } from './gridTracks';

// An unknown word and an empty string both fall back to auto, so the tracks after them keep their
// places.
test.each([
  [undefined, undefined],
  [[], undefined],
  [3, 'repeat(3, 1fr)'],
  [['120', '1fr', { min: 'auto', max: '200px' }], '120px 1fr minmax(auto, 200px)'],
  [{ repeat: { count: 'auto-fill', value: ['80', '2fr'] } }, 'repeat(auto-fill, 80px 2fr)'],
  [[{ fitContent: '50%' }, 'nonsense', ''], 'fit-content(50%) auto auto'],
])('the tracks %j are written %s', (template, written) => {
  expect(gridTemplateValue(template)).toBe(written);
});

test.each([
  [undefined, undefined],
  [2, '2 / span 1'],
  [-1, '-1'],
  ['span-all', '1 / -1'],
  ['end', '-2'],
  [{ start: 2, span: 3 }, '2 / span 3'],
  [{ start: 2, end: 3 }, '2 / 4'],
  [{ start: 1, end: -1 }, '1 / -1'],
] as const)('the placement %j is written %s', (placement, written) => {
  expect(gridLinePlacement(placement)).toBe(written);
});
