import { expect, it } from 'vitest';
import { formatDate } from '~/config/dates/patterns';
import { toTimezone } from '~/config/dates/zones';
import { DeviceRecord } from '~/state/devices/deviceRecord';
import { CallSmsContactRuleRecord } from '~/state/rules/contacts/callRulesRecord';
import { EventRecord } from './eventRecord';
import { groupEventsByDay, startWithToday, type TimelineDay } from './timelineDays';

const PARIS = 'Europe/Paris';

function group(times: readonly string[], timezone = PARIS) {
  const events = times.map((time) => EventRecord.create({ key: time, time }));
  return groupEventsByDay(events, {}, [], timezone);
}

const list = (days: readonly TimelineDay[]) =>
  days.map(({ day, events }) => `${formatDate(day)}: ${events.length}`);

it.each<[string, string[], string[]]>([
  ['nothing at all', [], []],
  [
    'the quiet days between',
    ['2026-05-07 10:00:00', '2026-05-04 10:00:00', '2026-05-04 09:00:00'],
    ['2026-05-07: 1', '2026-05-06: 0', '2026-05-05: 0', '2026-05-04: 2'],
  ],
  [
    'midnight where the family lives',
    ['2026-05-04 22:30:00', '2026-05-04 21:30:00'],
    ['2026-05-05: 1', '2026-05-04: 1'],
  ],
  [
    'the day on which the clocks change',
    ['2026-03-30 10:00:00', '2026-03-28 23:30:00', '2026-03-28 22:30:00'],
    ['2026-03-30: 1', '2026-03-29: 1', '2026-03-28: 1'],
  ],
  [
    'no gap that only a wrong clock can make',
    ['2099-01-01 10:00:00', '2026-05-04 10:00:00', '1970-01-01 00:00:00'],
    ['2099-01-01: 1', '2026-05-04: 1', '1970-01-01: 1'],
  ],
])('groups by day: %s', (_name, times, days) => {
  expect(list(group(times))).toEqual(days);
});

it.each([
  ['2026-05-04T21:59:00Z', ['2026-05-04: 1']],
  ['2026-05-04T22:01:00Z', ['2026-05-05: 0', '2026-05-04: 1']],
  ['2026-05-20T10:00:00Z', ['2026-05-20: 0', '2026-05-04: 1']],
  ['2026-05-01T10:00:00Z', ['2026-05-04: 1']],
])('at %s shows %o', (now, days) => {
  const known = group(['2026-05-04 10:00:00']);
  expect(list(startWithToday(known, toTimezone(now, { timezone: PARIS })))).toEqual(days);
});

it('puts the device and the contact to an event, and leaves an entry alone that has not changed', () => {
  const phone = DeviceRecord.create({ id: 3 });
  const contacts = ['', '555'].map((number) => CallSmsContactRuleRecord.create({ phone: number }));
  const time = '2026-05-04 10:00:00';
  const call = EventRecord.create({ time, deviceId: 3, socialContactId: '+49555' });
  const visit = EventRecord.create({ time, name: '555' });
  const find = (devices = { 3: phone }) =>
    groupEventsByDay([call, visit], devices, contacts, PARIS)[0]?.events;

  expect(find()).toEqual([
    [call, phone, contacts[1]],
    [visit, undefined, null],
  ]);
  expect(find()?.[0]).toBe(find()?.[0]);
  expect(find({ 3: DeviceRecord.create({ id: 3, name: 'Tablet' }) })?.[0]?.[1]?.name).toBe(
    'Tablet',
  );
});
