/*
 * Checks how typed text becomes a time on either clock, in several languages, and which times the
 * list offers. The language is set globally, so it is put back after each test.
 */
import { afterEach, describe, expect, it } from 'vitest';
import { setDateLocale } from '~/config/dates/zones';
import { getFormattedTime, getTimesToChoose, readTypedTime } from './timeInput';

afterEach(() => setDateLocale('en'));

describe('a typed time', () => {
  // Each row holds the text, then its reading on a 24-hour and on a 12-hour clock. "9:30" is null
  // on the latter because it names no half of the day, while "21:30" can only be the evening.
  it.each([
    ['07:30', '07:30', null],
    ['9:30', '09:30', null],
    ['9', '09:00', null],
    ['930', '09:30', null],
    ['2130', '21:30', '21:30'],
    ['21.30', '21:30', '21:30'],
    ['21h30', '21:30', '21:30'],
    ['0:30', '00:30', '00:30'],
    ['9:30 pm', '21:30', '21:30'],
    ['9.30PM', '21:30', '21:30'],
    ['9pm', '21:00', '21:00'],
    [' 9:30  p. m. ', '21:30', '21:30'],
    ['12:05 am', '00:05', '00:05'],
    ['12:05 pm', '12:05', '12:05'],
    ['13:00 pm', null, null],
    ['0:30 am', null, null],
    ['24:00', null, null],
    ['07:60', null, null],
    ['21:3', null, null],
    ['9:30 xm', null, null],
    ['', null, null],
  ])('"%s" is %s on a 24-hour clock and %s on a 12-hour one', (text, time24, time12) => {
    expect([readTypedTime(true, text), readTypedTime(false, text)]).toEqual([time24, time12]);
  });

  it.each(['es', 'ja', 'zh-Hans', 'de'])(
    'may have the words of %s or the English ones',
    (locale) => {
      setDateLocale(locale);
      // The time is written in the language and read back, so the test needs no list of each
      // language's words.
      expect(readTypedTime(false, getFormattedTime(false, '19:30'))).toBe('19:30');
      expect([readTypedTime(false, '7:30 PM'), readTypedTime(false, '7:30 am')]).toEqual([
        '19:30',
        '07:30',
      ]);
    },
  );
});

// Steps of 15 minutes give 24 * 4 = 96 times. With steps of 60, "09:10" is no step and lands
// between its neighbours.
it('offers the steps of an hour, and in its place the time that holds', () => {
  const times = getTimesToChoose(15, '09:00');
  expect([times.length, times[0], times.at(-1)]).toEqual([96, '00:00', '23:45']);
  expect(getTimesToChoose(60, '09:10').slice(9, 12)).toEqual(['09:00', '09:10', '10:00']);
});
