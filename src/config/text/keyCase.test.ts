/*
 * Checks the conversion of keys between the wire's form and camelCase, for single keys and for
 * nested values.
 */
import { expect, it } from 'vitest';
import { camelizeKey, camelizeKeys, decamelizeKeys, toSnakeCase } from './keyCase';

it.each([
  ['restriction_type', 'restrictionType'],
  ['pause_24_7', 'pause247'],
  ['app-identifiers.list_', 'appIdentifiersList'],
  ['restrictionType', 'restrictionType'],
  ['_id', '_id'],
])('reads the key %s as %s', (wire, name) => {
  expect(camelizeKey(wire)).toBe(name);
});

// "pause_24_7" is read as "pause247" and written back as "pause247", so keys with digits don't
// survive the round trip.
it('writes names back, but never an underscore before a digit', () => {
  expect(['activeClass', 'pause247', 'facebook'].map(toSnakeCase)).toEqual([
    'active_class',
    'pause247',
    'facebook',
  ]);
});

it('converts at every depth and leaves the given value alone', () => {
  const wire = { app_rules: [{ day_quota: null, ids: [1, 2] }], is_on: true };
  const read = camelizeKeys(wire);
  expect(read).toEqual({ appRules: [{ dayQuota: null, ids: [1, 2] }], isOn: true });
  // This equality holds because none of these keys has a digit after a separator.
  expect(decamelizeKeys(read)).toEqual(wire);
  expect(wire).toHaveProperty('app_rules');
});
