/*
 * Checks the texts in which dates, durations, times of day and birth years are shown, across
 * languages, zones and clock settings. The default language, the clock reader and the `TZ`
 * variable are shared by the whole process, so they are put back after each test; a row that sets
 * one would otherwise change the results of the next.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { formatBirthYear, parseBirthDate } from './birthDate';
import { setClockReader } from './clock';
import {
  formatDateTime,
  formatLocalTime,
  formatLongDate,
  formatMonthDay,
  formatRelativeTime,
  formatTimeAndDate,
  formatWeekdayMonthDay,
} from './dateTexts';
import {
  formatDurationShort,
  formatHourShort,
  formatMinuteOfWeekRange,
  formatMinutesDuration,
  formatSecondsAsClock,
  formatTime12,
  formatTimeRange12,
  toTime24,
} from './durationTexts';
import { setDateLocale, toTimezone } from './zones';

/**
 * Paris is an hour ahead of UTC in winter, so there it is already 00:05 on the 25th. A mix-up of
 * zones shows in the day as well as in the hour.
 */
const NIGHT = '2026-12-24 23:05:00';

afterEach(() => {
  setDateLocale('en');
  // With `undefined` neither clock is chosen, and the language decides: "12:05 AM" in English,
  // "00:05" in German.
  setClockReader(() => undefined);
  vi.unstubAllEnvs();
});

describe('dates', () => {
  it.each([
    [true, 'en', '00:05'],
    [true, 'de', '00:05'],
    [false, 'en', '12:05 AM'],
    [false, 'de', '12:05 AM'],
  ])(
    'follow the family’s clock, whatever the language (24 hours: %s, %s)',
    (is24, locale, time) => {
      // A definite choice outweighs the language, so German too gets "12:05 AM" when the reader
      // says false.
      setClockReader(() => is24);
      expect(formatLocalTime(NIGHT, 'Europe/Paris', locale)).toBe(time);
    },
  );

  it('read in the family’s zone and language', () => {
    expect(formatLocalTime(NIGHT, 'Europe/Paris')).toBe('12:05 AM');
    expect(formatLocalTime(NIGHT, 'Europe/Paris', 'de')).toBe('00:05');
    expect(formatTimeAndDate(NIGHT, 'UTC')).toBe('11:05 PM - December 24, 2026');
    expect(formatWeekdayMonthDay(NIGHT, 'Europe/Paris', 'pt_BR')).toBe(
      'sexta-feira, 25 de dezembro',
    );
    expect(formatMonthDay(NIGHT, { timezone: 'Europe/Paris', locale: 'de' })).toBe('25. Dezember');
    expect(formatMonthDay(NIGHT, { timezone: 'Europe/Paris', locale: 'zh-Hans' })).toBe('12月25日');
  });

  it('come with a 24-hour clock or without', () => {
    expect(formatDateTime(NIGHT, 'UTC')).toBe('Dec 24, 2026, 11:05pm');
    expect(formatDateTime(NIGHT, 'UTC', 'en', true)).toBe('Dec 24, 2026, 23:05');
  });

  it.each([
    ['de', '5. Okt. 2026, 23:05', '5. Okt. 2026'],
    ['fr', '5 oct. 2026, 23:05', '5 oct. 2026'],
    ['ja', '2026年10月5日 23:05', '2026年10月5日'],
    ['zh-Hans', '2026年10月5日 23:05', '2026年10月5日'],
  ])('have the order of %s', (locale, dateTime, date) => {
    const evening = '2026-10-05 23:05:00';
    expect(formatDateTime(evening, 'UTC', locale, true)).toBe(dateTime);
    // The last argument stands for now. It is 80 days after that evening, too far for "days ago",
    // so the plain date comes out.
    expect(formatRelativeTime(evening, 'UTC', locale, toTimezone(NIGHT))).toBe(date);
  });

  it('are long only for a whole date-time, and of the device’s day', () => {
    // The text is still read as UTC, but its day is the device's: 23:05 on the 24th becomes the
    // 25th in Paris.
    vi.stubEnv('TZ', 'Europe/Paris');
    expect(formatLongDate(NIGHT)).toBe('December 25, 2026');
    expect(formatLongDate('2026-12-24 23:05')).toBeNull();
    expect(formatLongDate('2026-13-24 23:05:00')).toBeNull();
  });

  it.each([
    ['2026-12-24 23:04:30', 'now'],
    ['2026-12-24 23:06:00', 'now'],
    ['2026-12-24 23:00:01', '4 minutes ago'],
    ['2026-12-24 20:06:00', '2 hours ago'],
    ['2026-12-21 23:05:00', '3 days ago'],
    ['2026-10-15 10:00:00', 'Oct. 15, 2026'],
  ])('of %s read as %s on the evening of the 24th of December', (date, text) => {
    // Units are cut, not rounded: 4 minutes 59 seconds read as 4 minutes, and 2 hours 59 minutes
    // as 2 hours. A time one minute ahead is still "now".
    expect(formatRelativeTime(date, 'UTC', 'en', toTimezone(NIGHT))).toBe(text);
  });
});

describe('durations', () => {
  it.each([
    [0, '0min', '0h 0m'],
    [45, '45min', '45m'],
    [60, '1h 0min', '1h'],
    [135, '2h 15min', '2h 15m'],
  ])('of %i minutes', (minutes, long, short) => {
    // The short form leaves out zero minutes after full hours, yet writes both parts for 0; the
    // long form keeps its "0min".
    expect([formatMinutesDuration(minutes), formatDurationShort(minutes)]).toEqual([long, short]);
  });

  it('drop whole days from a clock', () => {
    // 3661 seconds are 1:01:01, and the seconds are dropped. 90,000 seconds are 25 hours, of which
    // one is left, and a missing value counts as 0.
    expect([3661, 90_000, undefined].map((seconds) => formatSecondsAsClock(seconds))).toEqual([
      '01:01',
      '01:00',
      '00:00',
    ]);
  });
});

describe('times of day', () => {
  it.each([
    ['13:00', '15:00', '1 - 3pm'],
    ['09:00', '17:30', '9am - 5:30pm'],
    ['09:00', '11:30', '9 - 11:30am'],
    ['00:00', '12:00', '12am - 12pm'],
  ])('from %s to %s read %s', (start, end, text) => {
    // The first "am" or "pm" is left out when both times share it, and so are minutes of zero.
    expect(formatTimeRange12(start, end)).toBe(text);
  });

  it('come out of minutes of the week', () => {
    // Minute 1500 is 1440 + 60, so 01:00 on Tuesday. Minute 10,080 is the end of the week and
    // reads as midnight.
    expect(formatMinuteOfWeekRange(1500, 1560, true)).toBe('01:00 - 02:00');
    expect(formatMinuteOfWeekRange(10_020, 10_080, false)).toBe('11pm - 12am');
  });

  it.each(['en', 'es', 'ja', 'zh-Hans', 'de'])('survive the way through %s and back', (locale) => {
    setDateLocale(locale);
    // 00:15 and 12:00 matter most here, as a 12-hour clock may write both hours as 12.
    for (const time of ['00:15', '09:05', '12:00', '23:59']) {
      expect(toTime24(formatTime12(time))).toBe(time);
    }
  });

  it('shorten to their hour', () => {
    expect(formatHourShort('09:30')).toBe('9am');
  });
});

it('a birth date shows as its year, and an unknown one as a dash', () => {
  // A date on 1 January shows as its year alone, and a bare year is read back as 1 January. The
  // first day of 1970 counts as unknown, like an empty text or null.
  expect(['2012-01-01', '2012-05-03', '1970-01-01', '', null].map(formatBirthYear)).toEqual([
    '2012',
    '2012-05-03',
    '-',
    '-',
    '-',
  ]);
  expect(['2012', '2012-01-01', '-', ''].map(parseBirthDate)).toEqual([
    '2012-01-01',
    '2012-01-01',
    null,
    null,
  ]);
});
