import { expect, it } from 'vitest';
import { getCountryList } from '~/config/lists/countries';
import { findOptions } from './pickers/findOptions';
import { findNameErrors } from './nameErrors';
import { findPasswordErrors } from './passwordErrors';

const countries = getCountryList().map(([value, text]) => ({ value, text }));

it.each([
  ['spa', 'ES'],
  ['SPA', 'ES'],
  [' united k', 'GB'],
  ['aland', 'AX'],
  ['Réu', 'RE'],
  ['uni', 'AE'],
])('a search for "%s" first finds %s', (search, code) => {
  expect(findOptions(countries, search)[0]?.value).toBe(code);
});

it('a search in the places of a zone ignores what stands before them', () => {
  const zones = [{ value: 'Europe/Paris', text: '(GMT+01:00) Paris', searchText: 'Paris' }];
  expect([findOptions(zones, 'gmt'), findOptions(zones, 'par')]).toEqual([[], zones]);
});

it.each([
  [' ', '', ['Field required', undefined]],
  ['a'.repeat(40), '', [undefined, undefined]],
  [
    'a'.repeat(41),
    'b'.repeat(41),
    [
      'Name should not be longer than 40 characters',
      'Last name should not be longer than 40 characters',
    ],
  ],
])('the name "%s %s"', (name, surname, errors) => {
  const found = findNameErrors({ name, surname });
  expect([found.name, found.surname]).toEqual(errors);
});

it.each([
  ['', 'Field required'],
  ['1234567', 'Password should have at least 8 characters'],
  ['12345678', undefined],
  ['a'.repeat(56), undefined],
  ['a'.repeat(57), 'Password should not be longer than 56 characters'],
])('the new password "%s"', (passwordNew, error) => {
  const values = { password: 'old', passwordNew, confirmPasswordNew: passwordNew };
  expect(findPasswordErrors(values).passwordNew).toBe(error);
});

it('a repeated password has to match in its capitals too', () => {
  const values = { password: 'old', passwordNew: 'new-secret', confirmPasswordNew: 'New-secret' };
  expect(findPasswordErrors(values).confirmPasswordNew).toBe('Passwords must match');
});
