import { expect, it } from 'vitest';
import { toClock } from '~/config/dates/durationTexts';
import { toTimezone } from '~/config/dates/zones';
import { timeSlotToScheduleRecord } from '~/state/routines/editor/timeSlots';
import { RoutineRecord } from '~/state/routines/routineRecord';
import { ROUTINE_WEEKDAYS, type RoutineWeekday } from '~/state/routines/scheduleRecord';
import { findOverlappingSchedule } from './scheduleOverlap';
import { getRoutinesScheduleSegments } from './scheduleSegments';
import { findActiveSchedule } from './weekTime';
import { getWhatsNext } from './whatsNext';

// 3 May 2026 is a Sunday. Clocks skip 02:00 to 03:00 on 29 March, and repeat it on 25 October.
const inBerlin = (time: string) =>
  toTimezone(time, { timezone: 'Europe/Berlin', fromSameTimezone: true });

/** As a parent enters them: "a MO,TU 21:00-07:00, b SA 10:00-10:00", each with its routine. */
const schedules = (text: string) =>
  text.split(', ').map((uid) => {
    const [routineUid = '', on = '', times = ''] = uid.split(' ');
    const [from = '', to = ''] = times.split('-');
    const days = on === 'DAILY' ? ROUTINE_WEEKDAYS : (on.split(',') as RoutineWeekday[]);
    return timeSlotToScheduleRecord({ uid, routineUid, days, from, to });
  });

const a = RoutineRecord.create({ uid: 'a' });
const b = RoutineRecord.create({ uid: 'b' });
const routinesList = [a, b];

it.each([
  // By a minute, at either end.
  ['MO 08:00-10:01', 'MO 10:00-11:00', true],
  ['MO 09:59-11:00', 'MO 08:00-10:00', true],
  // A whole day ends where it began.
  ['SU 08:00-08:00', 'MO 07:59-09:00', true],
  ['SU 08:00-08:00', 'MO 08:00-09:00', false],
  ['SU 08:00-08:00', 'SU 07:00-08:00', false],
  ['DAILY 08:00-08:00', 'WE 08:00-08:01', true],
  ['WE 03:00-03:01', 'DAILY 08:00-08:00', true],
])('%s collides with %s: %s', (added, other, collides) => {
  const [schedule] = schedules(`a ${added}`);
  const known = schedules(`a ${added}, b ${other}`);
  const found = schedule && findOverlappingSchedule(schedule, known, { a, b });
  expect(found?.routineUid).toBe(collides ? 'b' : undefined);
});

it.each([
  ['2026-05-04 07:59', 'a SU 08:00-08:00, b MO 08:00-09:00', 'a'],
  ['2026-05-04 08:00', 'a SU 08:00-08:00, b MO 08:00-09:00', 'b'],
  ['2026-05-04 08:00', 'a SU 08:00-08:00', undefined],
  // The hour that is skipped.
  ['2026-03-29 01:59', 'a SU 02:30-03:30', undefined],
  ['2026-03-29 03:00', 'a SU 02:30-03:30', 'a'],
  ['2026-03-29 03:00', 'a SA 22:00-02:30', undefined],
  ['2026-03-29 03:00', 'a SA 22:00-03:00, b SU 03:00-04:00', 'b'],
  ['2026-03-29 11:59', 'a SA 12:00-12:00', 'a'],
  ['2026-03-29 12:00', 'a SA 12:00-12:00', undefined],
  // The hour that comes twice.
  ['2026-10-25 02:30+02:00', 'a SU 02:00-03:00', 'a'],
  ['2026-10-25 02:30+01:00', 'a SU 02:00-03:00', 'a'],
  ['2026-10-25 11:59', 'a SA 12:00-12:00', 'a'],
  ['2026-10-25 12:00', 'a SA 12:00-12:00', undefined],
])('at %s, of %s runs %s', (time, texts, uid) => {
  expect(findActiveSchedule(schedules(texts), inBerlin(time))?.routineUid).toBe(uid);
});

it.each([
  ['2026-05-03 20:00', 'a SU 21:00-07:00, b MO 08:00-09:00', 'nextRoutine a 60'],
  ['2026-05-03 23:00', 'a SU 21:00-07:00, b MO 08:00-09:00', 'baseRules 480'],
  ['2026-05-03 23:00', 'a SU 21:00-07:00, b MO 07:00-09:00', 'nextRoutine b 480'],
  ['2026-05-03 12:00', 'a SU 08:00-08:00, b MO 08:00-09:00', 'nextRoutine b 1200'],
  ['2026-05-03 12:00', 'a SU 08:00-10:00', 'noUpcoming'],
  // What follows itself.
  ['2026-05-03 12:00', 'a DAILY 08:00-08:00', 'noUpcoming'],
  ['2026-05-03 12:00', 'a SU 08:00-14:00, a SU 14:00-15:00, b SU 15:00-16:00', 'nextRoutine b 180'],
  ['2026-03-29 01:00', 'a SU 02:30-03:30', 'nextRoutine a 60'],
  ['2026-03-29 01:00', 'a SA 22:00-02:30', 'baseRules 60'],
  ['2026-10-25 02:30+02:00', 'a SU 02:00-03:00', 'baseRules 90'],
  ['2026-10-25 02:30+02:00', 'a SU 03:00-04:00', 'nextRoutine a 90'],
])('at %s, with %s: %s', (time, texts, expected) => {
  const now = inBerlin(time);
  const routinesSchedules = schedules(texts);
  const activeSchedule = findActiveSchedule(routinesSchedules, now);
  const next = getWhatsNext({ now, activeSchedule, routinesSchedules, routinesList });
  const name = 'routine' in next ? ` ${next.routine.uid}` : '';
  const minutes = 'timeUntilMinutes' in next ? ` ${next.timeUntilMinutes}` : '';
  expect(`${next.type}${name}${minutes}`).toBe(expected);
});

it.each([
  [
    '2026-05-03 20:00',
    'a SU 21:00-07:00, b MO 08:00-09:00',
    '20:00-21:00, a 21:00-07:00, 07:00-08:00, b 08:00-09:00, 09:00-20:00',
  ],
  [
    '2026-05-03 23:00',
    'a SU 21:00-07:00, b MO 07:00-09:00',
    'a 21:00-07:00, b 07:00-09:00, 09:00-23:00',
  ],
  ['2026-05-04 10:00', 'a MO 08:00-08:00', 'a 08:00-08:00, 08:00-10:00'],
  ['2026-05-04 10:00', 'a MO 18:00-18:00', '10:00-18:00, a 18:00-18:00'],
  ['2026-05-03 10:00', 'a DAILY 08:00-08:00', 'a 08:00-08:00, a 08:00-08:00'],
])('the 24 hours from %s, with %s: %s', (time, texts, expected) => {
  const { current, upcoming } = getRoutinesScheduleSegments({
    now: inBerlin(time),
    activeSchedule: null,
    routinesSchedules: schedules(texts),
    routinesList,
  });
  const told = [current, ...upcoming].map((segment) => {
    const times = `${toClock(segment.startMinutesOfWeek)}-${toClock(segment.endMinutesOfWeek)}`;
    return segment.type === 'routine' ? `${segment.routine.uid} ${times}` : times;
  });
  expect(told.join(', ')).toBe(expected);
});
