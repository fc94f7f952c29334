import { describe, expect, it } from 'vitest';
import { formatDate, formatTime24 } from '~/config/dates/patterns';
import { toTimezone } from '~/config/dates/zones';
import { RoutineRecord } from '~/state/routines/routineRecord';
import { RoutineScheduleRecord, type RoutineWeekday } from '~/state/routines/scheduleRecord';
import { findOverlapForSchedules, findOverlappingSchedule } from './scheduleOverlap';
import { getRoutinesScheduleSegments } from './scheduleSegments';
import { findActiveSchedule, getActiveScheduleEnd } from './weekTime';
import { getMinutesUntilNextRoutine, getWhatsNext } from './whatsNext';

// 4 May 2026 is a Monday. In Berlin, clocks go from 02:00 to 03:00 on Sunday 29 March 2026, and from
// 03:00 back to 02:00 on Sunday 25 October 2026.
const inBerlin = (time: string) =>
  toTimezone(time, { timezone: 'Europe/Berlin', fromSameTimezone: true });

/** Written as "MO,TU 21:00 600": its uid is the text, and its routine the part before a colon. */
function slot(text: string, fields: Partial<RoutineScheduleRecord> = {}): RoutineScheduleRecord {
  const [routineUid = '', times = ''] = text.split(': ');
  const [days = '', startTime = '', minutes] = times.split(' ');
  const weekdays = days.split(',') as RoutineWeekday[];
  const durationMinutes = Number(minutes);
  const values = { uid: text, routineUid, weekdays, startTime, durationMinutes, ...fields };
  return RoutineScheduleRecord.create(values);
}

const routine = (uid: string, paused = false) => RoutineRecord.create({ uid, name: uid, paused });
const NIGHT = 'night: SU 22:00 240';
const DAWN = 'dawn: MO 01:00 120';
const dates = (fromDate: string | null, toDate: string | null) => ({ fromDate, toDate });

it.each([
  ['2026-05-03 21:59', [slot(NIGHT)], undefined],
  ['2026-05-03 22:00', [slot(NIGHT)], NIGHT],
  ['2026-05-04 01:59', [slot(NIGHT)], NIGHT],
  ['2026-05-04 02:00', [slot(NIGHT)], undefined],
  ['2026-05-04 22:00', [slot(NIGHT)], undefined],
  // Of two that run, what started last, but for a switch by hand.
  ['2026-05-04 01:00', [slot(DAWN), slot(NIGHT)], DAWN],
  ['2026-05-04 01:00', [slot(DAWN), slot(NIGHT, { overrides: true })], NIGHT],
  // Slots that touch.
  ['2026-05-04 10:00', [slot('a: MO 08:00 120'), slot('b: MO 10:00 60')], 'b: MO 10:00 60'],
  // The first and the last night are told by the day on which they start.
  ['2026-05-04 01:00', [slot(NIGHT, dates('2026-05-04', null))], undefined],
  ['2026-05-10 23:00', [slot(NIGHT, dates('2026-05-04', null))], NIGHT],
  ['2026-05-04 01:00', [slot(NIGHT, dates('2026-05-03', '2026-05-03'))], NIGHT],
  ['2026-05-10 23:00', [slot(NIGHT, dates(null, '2026-05-03'))], undefined],
  // By the clock on the wall, however long the night.
  ['2026-03-29 06:59', [slot('a: SA 22:00 540')], 'a: SA 22:00 540'],
  ['2026-03-29 07:00', [slot('a: SA 22:00 540')], undefined],
  ['2026-10-25 06:59', [slot('a: SA 22:00 540')], 'a: SA 22:00 540'],
  ['2026-10-25 07:00', [slot('a: SA 22:00 540')], undefined],
])('at %s, of %o runs %s', (time, schedules, uid) => {
  expect(findActiveSchedule(schedules, inBerlin(time))?.uid).toBe(uid);
});

it.each([
  ['2026-05-03 23:00', NIGHT, '2026-05-04 02:00', 180],
  ['2026-05-04 01:00', NIGHT, '2026-05-04 02:00', 60],
  ['2026-03-28 22:00', 'a: SA 22:00 540', '2026-03-29 07:00', 480],
  ['2026-10-24 22:00', 'a: SA 22:00 540', '2026-10-25 07:00', 600],
])('at %s, %s goes on until %s, for %i minutes', (time, text, until, minutes) => {
  const now = inBerlin(time);
  const end = getActiveScheduleEnd(slot(text), now);
  expect(end && `${formatDate(end)} ${formatTime24(end)}`).toBe(until);
  expect(end?.diff(now, 'minutes').minutes).toBe(minutes);
});

describe('a new slot collides', () => {
  const routines = { a: routine('a'), b: routine('b'), off: routine('off', true) };

  it.each([
    // Over Sunday midnight.
    ['SU 23:00 120', ['a: MO 00:30 60'], 'a: MO 00:30 60'],
    ['SU 23:00 120', ['a: MO 01:00 60'], undefined],
    ['MO 00:30 60', ['a: SU 23:00 120'], 'a: SU 23:00 120'],
    // Over another midnight, and slots that touch.
    ['TU 06:00 60', ['a: MO 22:00 540'], 'a: MO 22:00 540'],
    ['MO 08:00 120', ['a: MO 10:00 60', 'b: MO 07:00 60'], undefined],
    // With the one that is meant, not with those that already collide with each other.
    ['FR 08:00 60', ['a: MO 08:00 240', 'b: MO 09:00 60'], undefined],
    ['MO 11:00 60', ['a: MO 08:00 240', 'b: MO 09:00 60'], 'a: MO 08:00 240'],
    ['MO 08:00 60', ['off: MO 08:00 60', 'unknown: MO 08:00 60'], undefined],
  ])('%s, among %j, with %s', (text, others, uid) => {
    const added = slot(`a: ${text}`, { uid: null });
    const schedules = others.map((other) => slot(other));
    expect(findOverlappingSchedule(added, schedules, routines)?.uid).toBe(uid);
  });

  it('but never with itself, saved or about to be switched on', () => {
    const own = slot('a: MO 08:00 60');
    const other = slot('b: TU 08:30 60');
    expect(findOverlappingSchedule(own, [own, other], routines)).toBeUndefined();
    const both = [own, slot('a: TU 08:00 60')];
    expect(findOverlapForSchedules(both, [...both, other], routines)).toBe(other);
  });
});

describe('next comes', () => {
  const routinesList = ['a', 'b', 'night'].map((uid) => routine(uid));
  const HAND = { overrides: true };

  function tell(time: string, texts: readonly string[], byHand?: string, inSchoolPeriod = false) {
    const now = inBerlin(time);
    const routinesSchedules = texts.map((text) => slot(text));
    const activeSchedule = byHand ? slot(byHand, HAND) : findActiveSchedule(routinesSchedules, now);
    const situation = { now, activeSchedule, routinesSchedules, routinesList, inSchoolPeriod };
    const next = getWhatsNext(situation);
    const name = 'routine' in next ? ` ${next.routine.uid}` : '';
    return `${next.type}${name}${'timeUntilMinutes' in next ? ` ${next.timeUntilMinutes}` : ''}`;
  }

  it.each([
    ['2026-05-04 15:00', ['a: MO 16:15 60'], 'nextRoutine a 75'],
    ['2026-05-04 16:15', ['a: TU 16:14 60'], 'nextRoutine a 1439'],
    ['2026-05-04 16:15', ['a: TU 16:15 60'], 'noUpcoming'],
    ['2026-05-04 16:15', [], 'noUpcoming'],
    ['2026-05-04 17:00', ['a: MO 16:00 120', 'b: MO 19:00 60'], 'baseRules 60'],
    ['2026-05-04 17:00', ['a: MO 16:00 120', 'b: MO 18:00 60'], 'nextRoutine b 60'],
    // The end of what runs is a change, although nothing else starts for days.
    ['2026-05-04 17:00', ['a: MO 16:00 120'], 'baseRules 60'],
    // Over Sunday midnight.
    ['2026-05-03 23:30', ['a: MO 00:30 60'], 'nextRoutine a 60'],
    ['2026-05-04 01:00', [NIGHT, 'a: MO 02:00 60'], 'nextRoutine a 60'],
    // The night is an hour shorter, or longer, than the clock makes believe.
    ['2026-03-28 22:00', ['a: SU 07:00 60'], 'nextRoutine a 480'],
    ['2026-10-24 22:00', ['a: SU 07:00 60'], 'nextRoutine a 600'],
  ])('at %s, with %j: %s', (time, texts, expected) => {
    expect(tell(time, texts)).toBe(expected);
  });

  it.each([
    ['2026-05-04 17:00', 'b: MO 16:30 60', ['a: MO 17:15 60'], 'nextRoutine a 30'],
    ['2026-05-04 17:00', 'b: MO 16:30 60', ['a: MO 17:30 60'], 'nextRoutine a 30'],
    ['2026-05-04 17:00', 'b: MO 16:30 60', ['a: MO 17:05 10'], 'baseRules 30'],
    ['2026-05-03 23:50', 'b: SU 23:30 60', ['a: MO 00:15 60'], 'nextRoutine a 40'],
    ['2026-05-04 00:10', 'b: SU 23:30 60', [NIGHT], 'nextRoutine night 20'],
  ])('at %s, after the switch %s and with %j: %s', (time, byHand, texts, expected) => {
    expect(tell(time, texts, byHand)).toBe(expected);
  });

  it.each([
    [['a: MO 10:00 60'], undefined, 'routineAfterSchoolEnds a'],
    [['a: MO 16:00 60'], undefined, 'baseRulesAfterSchoolEnds'],
    [['a: WE 16:00 60'], undefined, 'noUpcoming'],
    [[], 'b: MO 10:00 60', 'routineAfterSchoolEnds b'],
    [[], 'gone: MO 10:00 60', 'baseRulesAfterSchoolEnds'],
  ])('at school, with %j and the switch %s: %s', (texts, byHand, expected) => {
    expect(tell('2026-05-04 10:30', texts, byHand, true)).toBe(expected);
  });

  it.each([
    ['2026-05-04 16:00', 1440],
    ['2026-05-04 15:59', null],
    ['2026-05-05 16:00', null],
  ])('a routine that starts on Tuesday at 16:00, at %s in %s minutes', (time, minutes) => {
    expect(getMinutesUntilNextRoutine(inBerlin(time), [slot('a: TU 16:00 60')])).toBe(minutes);
  });
});

describe('the next 24 hours', () => {
  const WEEK = 10_080;
  const routinesList = ['a', 'night', 'dawn'].map((uid) => routine(uid));

  it.each([
    // [what holds, from, to], now first.
    [
      '2026-05-04 15:10',
      ['a: MO 18:00 60'],
      undefined,
      [
        ['base', 910, 1080],
        ['a', 1080, 1140],
        ['base', 1140, 2350],
      ],
    ],
    [
      '2026-05-04 01:00',
      [NIGHT, 'a: MO 02:00 60'],
      undefined,
      [
        ['night', WEEK - 120, WEEK + 120],
        ['a', 120, 180],
        ['base', 180, 1500],
      ],
    ],
    [
      // A switch that ends within a night that began before it, over Sunday midnight.
      '2026-05-03 23:30',
      [NIGHT, 'dawn: MO 02:00 60'],
      'off: SU 23:00 90',
      [
        ['off', WEEK - 60, WEEK + 30],
        ['night', WEEK + 30, WEEK + 120],
        ['dawn', WEEK + 120, WEEK + 180],
        ['base', WEEK + 180, WEEK + 1410],
      ],
    ],
  ])('from %s, with %j and the switch %s', (time, texts, byHand, expected) => {
    const now = inBerlin(time);
    const routinesSchedules = texts.map((text) => slot(text));
    const { current, upcoming } = getRoutinesScheduleSegments({
      now,
      activeSchedule: byHand ? slot(byHand, { overrides: true }) : null,
      routinesSchedules,
      routinesList,
      allRoutinesList: [...routinesList, routine('off', true)],
    });
    const told = [current, ...upcoming].map((segment) => [
      segment.type === 'routine' ? segment.routine.uid : 'base',
      segment.startMinutesOfWeek,
      segment.endMinutesOfWeek,
    ]);
    expect(told).toEqual(expected);
  });
});
