import { expect, it } from 'vitest';
import { formatLocationAccuracy, radiusToMetres } from './distance';

it.each([
  [true, 350, 106.68],
  [false, 150, 150],
])('with feet %s, a radius of %s is saved as %s', (hasFeet, radius, metres) => {
  expect(radiusToMetres(hasFeet, radius)).toBe(metres);
});

it.each([
  [false, '12.5 m accuracy'],
  [true, '41 ft accuracy'],
])('with feet %s, a parent reads "%s"', (hasFeet, text) => {
  expect(formatLocationAccuracy({ accuracy: 12.5 }, hasFeet)).toBe(text);
});
