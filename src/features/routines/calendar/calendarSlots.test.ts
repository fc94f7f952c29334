/*
 * Runs the calendar's slot builder from end to end on routines and schedules written as short
 * strings. Each string becomes a schedule, and its first word becomes the routine it belongs to.
 * The table of cases turns the resulting slots back into strings, so that snapping to half hours,
 * splitting at midnight and sharing of overlaps can be read together in one line. The tests below
 * the table look at fields which those lines leave out.
 */
import { expect, it } from 'vitest';
import { RoutineRecord } from '~/state/routines/routineRecord';
import { RoutineScheduleRecord, type RoutineWeekday } from '~/state/routines/scheduleRecord';
import { buildCalendarSlots } from './calendarSlots';

/** A routine's name, with a star when it is paused, then when it runs: "A MO,TU 21:00 600". */
type Run = string;

/**
 * Runs that open with the same name share one routine, since the name also serves as its uid, but
 * each run gets a schedule of its own. The star stays in the name, so "A" and "A*" would be two
 * routines.
 */
function build(runs: readonly Run[], use24Hours = true) {
  const names = new Set(runs.map((run) => run.split(' ')[0] ?? ''));
  const routines = [...names].map((name) =>
    RoutineRecord.create({ uid: name, name, paused: name.endsWith('*') }),
  );
  const schedules = runs.map((run, index) => {
    const [routineUid = '', days = '', startTime = '', minutes] = run.split(' ');
    const weekdays = days.split(',') as RoutineWeekday[];
    const times = { weekdays, startTime, durationMinutes: Number(minutes) };
    return RoutineScheduleRecord.create({ uid: `${index}`, routineUid, ...times });
  });
  return buildCalendarSlots(routines, schedules, use24Hours);
}

/** Where it is drawn, what it says, and whom it stands for. */
function draw(runs: readonly Run[]) {
  // A slot that carries on from the day before has no label and shows as "(-)". Grouped slots list
  // their names after the label, as in "(+2 routines) A B".
  return build(runs).map(({ weekday, time, duration, label = '-', description }) =>
    [weekday, time, duration, `(${label})`, ...description].join(' '),
  );
}

// Expected slots go by day from Monday, then by start, which is why Sunday's night ends the list
// though its rest opens it. For the short ones: C from 16:15 to 16:45 snaps to 16:30 at both ends
// and is stretched to 17:00. D would snap to 16:30 too, but C had ended when it began, so it is
// drawn from 17:00.
it.each<readonly [string, readonly Run[], readonly string[]]>([
  [
    'a night goes on into the next day, and Sunday’s into Monday',
    ['A MO 22:00 180', 'B SU 23:00 120'],
    [
      'MO 00:00 60 (-) B',
      'MO 22:00 120 (22:00 - 01:00) A',
      'TU 00:00 60 (-) A',
      'SU 23:00 60 (23:00 - 01:00) B',
    ],
  ],
  [
    'a night that touches the next one stays apart from it',
    ['A SU,MO 21:00 1440'],
    [
      'MO 00:00 1260 (-) A',
      'MO 21:00 180 (21:00 - 21:00) A',
      'TU 00:00 1260 (-) A',
      'SU 21:00 180 (21:00 - 21:00) A',
    ],
  ],
  [
    'what touches does not overlap, not even where a short one is drawn longer',
    ['A TU 16:00 60', 'B TU 17:00 60', 'C WE 16:15 30', 'D WE 16:45 45'],
    [
      'TU 16:00 60 (16:00 - 17:00) A',
      'TU 17:00 60 (17:00 - 18:00) B',
      'WE 16:30 30 (16:15 - 16:45) C',
      'WE 17:00 30 (16:45 - 17:30) D',
    ],
  ],
  [
    'times fall on the half hour, and say what they are',
    ['A TU 07:05 15', 'B TU 21:55 60', 'C TU 23:55 60'],
    [
      'TU 07:00 30 (07:05 - 07:20) A',
      'TU 22:00 60 (21:55 - 22:55) B',
      'WE 00:00 60 (23:55 - 00:55) C',
    ],
  ],
  [
    'two that overlap are one for that time',
    ['A FR 08:00 120', 'B FR 09:00 120'],
    [
      'FR 08:00 60 (08:00 - 10:00) A',
      'FR 09:00 60 (+2 routines) A B',
      'FR 10:00 60 (09:00 - 11:00) B',
    ],
  ],
  [
    'of two at the same time nothing is left beside them, whatever else the day holds',
    ['A FR 08:00 60', 'B FR 08:00 60', 'C FR 12:00 60', 'D FR 12:30 60'],
    [
      'FR 08:00 60 (+2 routines) A B',
      'FR 12:00 30 (12:00 - 13:00) C',
      'FR 12:30 30 (+2 routines) C D',
      'FR 13:00 30 (12:30 - 13:30) D',
    ],
  ],
  [
    'one within another lies on it',
    ['A FR 08:00 240', 'B FR 09:00 60'],
    ['FR 08:00 240 (08:00 - 12:00) A', 'FR 09:00 60 (+2 routines) A B'],
  ],
  [
    'three in a row share one place',
    ['A FR 08:00 120', 'B FR 09:00 120', 'C FR 09:30 150'],
    [
      'FR 08:00 60 (08:00 - 10:00) A',
      'FR 09:00 120 (+3 routines) A B C',
      'FR 11:00 60 (09:30 - 12:00) C',
    ],
  ],
  [
    'a paused one is not there, nor in anybody’s way',
    ['A* SA 08:00 60', 'B SA 08:00 60'],
    ['SA 08:00 60 (08:00 - 09:00) B'],
  ],
])('%s', (_name, runs, expected) => {
  expect(draw(runs)).toEqual(expected);
});

it('a place that two times of one routine share still leads to it', () => {
  // Two schedules of one routine overlap from 08:00 to 09:00, and the half hour left of the longer
  // one comes after, so the first slot is the shared one.
  const [slot] = build(['A FR 08:00 60', 'A FR 08:00 90']);
  // The number counts schedules while the uids are those of distinct routines: two times, one
  // routine.
  expect(slot).toMatchObject({ shortLabel: '+2', metadata: { routineUids: ['A'] } });
});

it('says in words what it is, by the family’s clocks', () => {
  // 21:30 and 570 minutes end at 07:00 on Monday, which makes one slot on each of the two days.
  const labels = build(['Bedtime SU 21:30 570'], false).map(({ fullLabel }) => fullLabel);
  // Both say Sundays, because the words take the weekday on which the run began, not the one it is
  // drawn on.
  expect(labels).toEqual(Array(2).fill('Bedtime, Sundays, 9:30pm - 7am'));
});

it('leaves out a time whose routine is not there', () => {
  // The schedule is valid in itself, so only the missing routine can keep it out.
  const schedule = RoutineScheduleRecord.create({
    uid: 's',
    routineUid: 'gone',
    weekdays: ['MO'],
    startTime: '08:00',
    durationMinutes: 60,
  });
  expect(buildCalendarSlots([], [schedule], true)).toEqual([]);
});
