import { expect, it } from 'vitest';
import { toTimezone } from '~/config/dates/zones';
import { RoutineScheduleRecord } from './scheduleRecord';
import { findActiveSchedule } from './weekTime';

const night = RoutineScheduleRecord.create({
  uid: 'night',
  weekdays: ['SU'],
  startTime: '22:00:00',
  durationMinutes: 240,
});
const dawn = { ...night, uid: 'dawn', weekdays: ['MO'] as const, startTime: '01:00' };
const switched = { ...night, uid: 'switched', overrides: true };
const dated = (fromDate: string | null, toDate: string | null) => ({ ...night, fromDate, toDate });

// 4 May 2026 is a Monday.
it.each([
  ['2026-05-03 22:00', [night], 'night'],
  ['2026-05-04 01:59', [night], 'night'],
  ['2026-05-04 02:00', [night], undefined],
  ['2026-05-04 22:00', [night], undefined],
  ['2026-05-04 01:00', [night, dawn], 'dawn'],
  ['2026-05-04 01:00', [dawn, switched], 'switched'],
  ['2026-05-03 23:00', [dated('2026-05-04', null)], undefined],
  ['2026-05-03 23:00', [dated('2026-05-03', '2026-05-03')], 'night'],
  ['2026-05-10 23:00', [dated(null, '2026-05-03')], undefined],
])('at %s, of %o runs %s', (time, schedules, uid) => {
  expect(findActiveSchedule(schedules, toTimezone(time))?.uid).toBe(uid);
});
