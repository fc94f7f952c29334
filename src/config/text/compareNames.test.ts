/*
 * Checks the order of names, and that the costly comparison is left out where it isn't needed.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { compareNames } from './compareNames';

afterEach(() => vi.restoreAllMocks());

test('names stand where their readers look for them', () => {
  const names = ['Lars', 'Łukasz', 'Mia', 'Nora', 'Øystein', 'Paul', 'Zoë'];
  expect([...names].reverse().sort(compareNames)).toEqual(names);
});

test('plain names are sorted without the slow rules', () => {
  const slowRules = vi.spyOn(String.prototype, 'localeCompare');
  // "Michał" has an ł, but it parts from its neighbours at the first letter.
  const names = ['Ann', 'anne', 'Charlotte-Sophie', 'Élise', 'Emma', 'Michał'];
  expect([...names].reverse().sort(compareNames)).toEqual(names);
  expect(slowRules).not.toHaveBeenCalled();
});
