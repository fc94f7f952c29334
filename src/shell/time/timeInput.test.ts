/*
 * Checks which typed texts count as a time on each clock, what they become as "HH:mm", and which
 * times are offered. The language is global state, so it goes back to English after each test.
 */
import { afterEach, describe, expect, it } from 'vitest';
import { setDateLocale } from '~/config/dates/zones';
import {
  getFormattedTime,
  getNormalisedTime,
  getTimesToChoose,
  isInputTimeValid,
} from './timeInput';

afterEach(() => setDateLocale('en'));

/**
 * Validity is asked first, in the order the hook uses, because normalising on a 24-hour clock
 * returns any text unchanged.
 */
function read(is24Hour: boolean, text: string): string | null {
  return isInputTimeValid(is24Hour, text) ? getNormalisedTime(is24Hour, text) : null;
}

describe('a typed time', () => {
  // Two digits are required for the hour here, so "7:30" is refused.
  it.each([
    ['07:30', '07:30'],
    ['7:30', null],
    ['24:00', null],
    ['07:60', null],
    ['07:30 pm', null],
  ])('on a 24-hour clock, "%s" is %s', (text, time) => {
    expect(read(true, text)).toBe(time);
  });

  // A half of the day is required. One space before it is allowed; with two, the second becomes
  // part of the word and matches nothing.
  it.each([
    ['7:30pm', '19:30'],
    ['07:30 PM', '19:30'],
    ['7:30 am', '07:30'],
    ['12:05 am', '00:05'],
    ['12:05 pm', '12:05'],
    ['13:00 pm', null],
    ['0:30 am', null],
    ['7:30  pm', null],
    ['7:30', null],
    ['21:30', null],
  ])('on a 12-hour clock, "%s" is %s', (text, time) => {
    expect(read(false, text)).toBe(time);
  });

  it.each(['es', 'ja', 'zh-Hans', 'de'])(
    'may have the words of %s or the English ones',
    (locale) => {
      // Writing and reading back tests the language's own words without listing them.
      setDateLocale(locale);
      expect(read(false, getFormattedTime(false, '19:30'))).toBe('19:30');
      expect([read(false, '7:30 PM'), read(false, '7:30 am')]).toEqual(['19:30', '07:30']);
    },
  );
});

it('offers the steps of an hour, and in its place the time that holds', () => {
  const times = getTimesToChoose(15, '09:00');
  expect([times.length, times[0], times.at(-1)]).toEqual([96, '00:00', '23:45']);
  expect(getTimesToChoose(60, '09:10').slice(9, 12)).toEqual(['09:00', '09:10', '10:00']);
});
