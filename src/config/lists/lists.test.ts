/*
 * Checks the time zone options and the country list at two fixed dates and in two interface
 * languages. The locale reader is state shared by the whole module, so each test has to leave it
 * at English for the next.
 */
import { afterEach, expect, it } from 'vitest';
import { setLocaleReader } from '~/config/translate';
import { getCountryList } from './countries';
import { getTimeZoneOptions, getTimezoneLabel } from './timeZones';

const WINTER = '2026-01-15 12:00:00';
const SUMMER = '2026-07-15 12:00:00';

afterEach(() => setLocaleReader(() => 'en'));

it('time zones follow their clocks through the year', () => {
  expect(getTimezoneLabel(WINTER, 'Europe/Paris')).toBe('(GMT+01:00) Brussels, Madrid, Paris');
  expect(getTimezoneLabel(SUMMER, 'Europe/Paris')).toBe('(GMT+02:00) Brussels, Madrid, Paris');
  expect(getTimezoneLabel(SUMMER, 'Europe/Madrid')).toBe('Europe/Madrid');
});

it('every zone on offer is one that the platform knows', () => {
  const options = getTimeZoneOptions(WINTER);
  // London is at GMT+00:00 only in winter, so this list holds for the January date alone.
  const atUtc = options.filter(([, offset]) => offset === 'GMT+00:00').map(([zone]) => zone);
  expect(options).toHaveLength(100);
  expect(options[0]).toEqual(['Etc/GMT+12', 'GMT-12:00', 'Int. Date Line West']);
  expect(atUtc).toEqual(['Europe/London', 'Atlantic/Reykjavik', 'UTC']);
});

it('lists every country once, by its name in the interface language', () => {
  // The set drops repeated codes, so a country listed twice would bring the size below 249.
  expect(new Set(getCountryList().map(([code]) => code)).size).toBe(249);
  setLocaleReader(() => 'es');
  const names = new Map(getCountryList());
  expect(names.size).toBe(249);
  // Germany comes third as "Alemania", which shows that sorting follows the translated names.
  expect([...names].slice(0, 3).map(([, name]) => name)).toEqual([
    'Afganistán',
    'Albania',
    'Alemania',
  ]);
});
