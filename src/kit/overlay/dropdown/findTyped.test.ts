/*
 * Checks type-ahead on names with shared beginnings, accents and digits. Going on from "Deutsch",
 * "dd" wraps round to "Dansk", while "dx" matches nothing and yields undefined.
 */
import { expect, test } from 'vitest';
import { findTyped } from './findTyped';

const TEXTS = ['Dansk', 'Deutsch', 'Élise', 'English', '1 hour', '11 hours', '1 day'];

test.each([
  ['d', 3, 'Dansk'],
  ['de', 0, 'Deutsch'],
  ['deu', 1, 'Deutsch'],
  ['dd', 1, 'Dansk'],
  ['el', 3, 'Élise'],
  ['11', 4, '11 hours'],
  ['1 d', 4, '1 day'],
  ['dx', 0, undefined],
])('"%s", typed at option %i, finds %s', (typed, current, found) => {
  expect(TEXTS[findTyped(TEXTS, typed, current)]).toBe(found);
});
