import { expect, it } from 'vitest';
import { toTimezone } from '~/config/dates/zones';
import { formatNotificationTime, groupNotificationsByAge } from './notificationAge';

// An hour after midnight in Berlin, and still the day before in UTC.
const NOW = toTimezone('2026-05-04 23:00:00');
const BERLIN = 'Europe/Berlin';

it.each([
  ['2026-05-04 23:30:00', 'Just now', 'Today'],
  ['2026-05-04 22:55:01', 'Just now', 'Today'],
  ['2026-05-04 22:55:00', 'Today', 'Today'],
  ['2026-05-04 12:00:00', 'Yesterday', 'Last 7 days'],
  ['2026-05-03 12:00:00', 'May 3', 'Last 7 days'],
  ['2026-04-27 22:00:00', 'Apr 28', 'Last 7 days'],
  ['2026-04-27 21:59:00', 'Apr 27', 'Older'],
])('what came at %s reads %s, under %s', (createdAt, time, title) => {
  expect(formatNotificationTime(createdAt, NOW, BERLIN)).toBe(time);
  const entry = { item: { createdAt } };
  expect(groupNotificationsByAge([entry], NOW, BERLIN)).toMatchObject([{ title }]);
});

// Wherever this runs, the device's days differ from those of one of the two.
it.each([
  ['Pacific/Kiritimati', '2026-05-03 10:00:00', '2026-05-03 09:59:00', '2026-05-05 09:59:00'],
  ['Pacific/Pago_Pago', '2026-05-04 11:00:00', '2026-05-04 10:59:00', '2026-05-06 10:59:00'],
])('names the days of a family in %s, not those of the device', (zone, first, before, now) => {
  const read = (time: string) => formatNotificationTime(time, toTimezone(now), zone);
  expect([first, before].map(read)).toEqual(['Yesterday', 'May 3']);
});
