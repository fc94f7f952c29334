import { afterEach, beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import {
  addToDate,
  dateDiff,
  daysBetween,
  diffInDays,
  isBefore,
  isBetween,
  isSameDay,
  isSameDayInTimezone,
  isSameOrAfter,
  minutesUntil,
  yearsSince,
} from './days';
import {
  formatDate,
  formatPattern,
  COMPACT_DATE_TIME_FORMAT,
  ISO_LOCAL_DATE_TIME_FORMAT,
} from './patterns';
import { getWeekOrder } from './weekOrder';
import {
  getRestrictedHoursOfWeekday,
  getWeekday,
  minuteOfWeek,
  MINUTES_PER_WEEK,
  timeToMinutes,
  WEEKDAY,
  zipWithWeekdays,
} from './weekTime';
import { fromUnix, startOfDayInTimezone, toIsoString, toTimezone, toUtcIsoString } from './zones';

const PARIS = { timezone: 'Europe/Paris' };

beforeEach(() => void vi.useFakeTimers({ now: new Date('2026-06-15T12:00:30Z') }));
afterEach(() => void vi.useRealTimers());

describe('reading', () => {
  it.each([
    ['2026-01-05 23:30:00', false, '2026-01-06T00:30:00'],
    ['2026-01-05 23:30:00', true, '2026-01-05T23:30:00'],
    ['2026-01-05T23:30:00+01:00', true, '2026-01-05T23:30:00'],
    ['2026-07-05', false, '2026-07-05T02:00:00'],
    [Date.UTC(2026, 0, 5), false, '2026-01-05T01:00:00'],
    [new Date(Date.UTC(2026, 0, 5)), true, '2026-01-05T01:00:00'],
  ])('%s, in the zone itself: %s, reads in Paris as %s', (date, fromSameTimezone, shown) => {
    const value = toTimezone(date, { ...PARIS, fromSameTimezone });
    expect(formatPattern(value, ISO_LOCAL_DATE_TIME_FORMAT)).toBe(shown);
  });

  it.each([
    ['Europe/Kyiv', 12],
    ['Mars/Base', 19],
  ])('takes %s, which an old browser does not know, for the likeliest zone', (timezone, hour) => {
    vi.stubEnv('TZ', 'Asia/Tokyo');
    onTestFinished(() => void vi.unstubAllEnvs());
    const { DateTimeFormat } = Intl;
    vi.spyOn(Intl, 'DateTimeFormat').mockImplementation(function (locales, options) {
      if (options?.timeZone === 'Europe/Kyiv') throw new RangeError('Invalid time zone');
      return new DateTimeFormat(locales, options);
    });
    expect(toTimezone('2026-01-05 10:00:00', { timezone }).hour).toBe(hour);
  });

  it('shows nothing for what is no date', () => {
    expect(formatDate(toTimezone('soon'))).toBe('');
  });

  it('writes back in UTC', () => {
    expect(toUtcIsoString('2026-01-05 10:00:00')).toBe('2026-01-05T10:00:00.000Z');
    expect(toIsoString(fromUnix(0))).toBe('1970-01-01T00:00:00.000Z');
    expect(formatPattern(toTimezone('2026-01-05 10:00:00'), COMPACT_DATE_TIME_FORMAT)).toBe(
      '20260105T100000',
    );
  });
});

describe('days', () => {
  it.each([
    ['2026-01-05 23:30:00', '2026-01-06 00:30:00', 'UTC', 1],
    ['2026-01-05 23:30:00', '2026-01-06 00:30:00', 'Europe/Paris', 0],
    ['2026-03-28 12:00:00', '2026-03-30 12:00:00', 'Europe/Paris', 2],
    ['2026-10-26 12:00:00', '2026-10-24 12:00:00', 'Europe/Paris', -2],
  ])('from %s to %s in %s are %i', (a, b, timezone, days) => {
    expect(daysBetween(a, b, timezone)).toBe(days);
    expect(isSameDay(a, b, timezone)).toBe(days === 0);
  });

  it('stay days across a change of the clocks', () => {
    const before = startOfDayInTimezone('2026-03-28 12:00:00', 'Europe/Paris');
    const after = addToDate(2, 'days', before);
    expect(formatPattern(after, 'DD HH:mm')).toBe('30 00:00');
    expect(diffInDays(after, before)).toBe(2);
    expect([dateDiff(after, before, 'days'), dateDiff(after, before, 'hours')]).toEqual([2, 47]);
  });

  it('compares wall times of the zone itself', () => {
    const [a, b] = ['2026-01-05 23:30:00', '2026-01-06 00:30:00'];
    expect(isSameDayInTimezone(a, b, 'Europe/Paris')).toBe(false);
  });
});

describe('instants', () => {
  it('within the same minute are neither before nor after each other', () => {
    const earlier = toTimezone('2026-06-15 12:00:01');
    expect([isBefore(earlier), isSameOrAfter(earlier)]).toEqual([false, true]);
    expect(isBefore(earlier, undefined, 'seconds')).toBe(true);
  });

  it('count both ends in only when told to', () => {
    const [start, end] = [toTimezone('2026-06-15 12:00:00'), toTimezone('2026-06-15 13:00:00')];
    expect(isBetween(start, start, end)).toBe(false);
    expect(isBetween(end, start, end, '[]')).toBe(true);
  });

  it('are told in rounded minutes and whole years', () => {
    expect(minutesUntil(toTimezone('2026-06-15 12:02:00'))).toBe(2);
    expect(yearsSince(toTimezone('2012-06-16'))).toBe(13);
    expect(yearsSince(toTimezone('2012-06-15'))).toBe(14);
  });
});

describe('weeks', () => {
  it('take the weekday and the time in the zone', () => {
    expect(getWeekday('2026-01-05 23:30:00', 'Europe/Paris')).toBe(WEEKDAY.Tuesday);
    expect(minuteOfWeek('2026-01-05 23:30:00', 'Europe/Paris')).toBe(1440 + 30);
    expect(minuteOfWeek('2026-01-05 00:00:00', 'UTC')).toBe(0);
    expect(minuteOfWeek('2026-01-11 23:59:00', 'UTC')).toBe(MINUTES_PER_WEEK - 1);
    expect(timeToMinutes('23:59')).toBe(1439);
  });

  it('put a list under their days', () => {
    expect(zipWithWeekdays(['a', 'b'])).toEqual({ 0: 'a', 1: 'b' });
    expect(Object.keys(zipWithWeekdays('abcdefgh'.split('')))).toHaveLength(7);
  });

  it('know their restricted hours', () => {
    const timeRanges = { [WEEKDAY.Monday]: 1 | (1 << 24) };
    expect(getRestrictedHoursOfWeekday({ timeRanges, currentWeekday: 0 })).toEqual([0, 24]);
    expect(getRestrictedHoursOfWeekday({ timeRanges, currentWeekday: 1 })).toEqual([]);
  });
});

it.each([
  ['DE', WEEKDAY.Monday],
  ['US', WEEKDAY.Sunday],
  ['EG', WEEKDAY.Saturday],
  ['', WEEKDAY.Monday],
])('the week of "%s" begins on day %i and has seven', (country, first) => {
  const order = getWeekOrder(country);
  expect(order[0]).toBe(first);
  expect(new Set(order).size).toBe(7);
});
