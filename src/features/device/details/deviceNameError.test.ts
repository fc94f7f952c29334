import { expect, it } from 'vitest';
import { getNameError } from './deviceNameError';

it.each([
  [' ', /required/],
  ['x'.repeat(40), undefined],
  ['x'.repeat(41), /too long/],
  ['DESK', /already exists/],
  ['phone', undefined],
])('a phone beside a desk, named "%s"', (name, error) => {
  const found = getNameError(name, 'Phone', ['Phone', 'Desk']);
  expect(found).toEqual(error && expect.stringMatching(error));
});
