/*
 * Tests the checks on the name and the time slot of a routine against a small made-up state. One
 * routine is active, one is switched off and one is paused, so the cases can tell which of them
 * count.
 */
import { expect, it } from 'vitest';
import { makeNameUnique } from '~/features/routines/steps/name/makeNameUnique';
import { findRoutineNameError } from '~/features/routines/steps/name/routineName';
import { findOverlappingRoutine } from '~/features/routines/steps/timeSlot/overlappingRoutine';
import type { RootState } from '~/state/core/rootState';
import type { RoutineTimeSlot } from '~/state/routines/editor/editorData';

/**
 * A pair of uid and record, as `Object.fromEntries` takes it. A routine is switched on and not
 * paused unless `state` says otherwise.
 */
const routine = (uid: string, name: string, state: object = {}) => [
  uid,
  { uid, name, enabled: true, paused: false, ...state },
];
/**
 * Starts at 22:00 and lasts 600 minutes, so it ends at 08:00 on the next day.
 */
const schedule = (uid: string, routineUid: string, weekday: string) => [
  uid,
  {
    uid,
    routineUid,
    weekdays: [weekday],
    overrides: false,
    startTime: '22:00',
    durationMinutes: 600,
  },
];

const state = {
  records: {
    routines: Object.fromEntries([
      routine('a', 'Homework'),
      routine('b', 'Holidays', { enabled: false }),
      routine('c', 'Party', { paused: true }),
    ]),
    routinesSchedules: Object.fromEntries([
      schedule('a1', 'a', 'SU'),
      schedule('b1', 'b', 'WE'),
      schedule('c1', 'c', 'WE'),
    ]),
  },
} as unknown as RootState;

// 28 characters still fit and 29 don't. "homework " clashes with "Homework" despite its case and
// the space, but not when the uid is that of the same routine. "Holidays" is free, as its routine
// is switched off.
it.each([
  ['', undefined, 'EMPTY'],
  ['  ', undefined, 'EMPTY'],
  ['x'.repeat(28), undefined, null],
  ['x'.repeat(29), undefined, 'MAX_LENGTH'],
  ['homework ', undefined, 'INVALID'],
  ['homework', 'a', null],
  ['Holidays', undefined, null],
])('a routine called "%s" with the uid %s: %s', (name, uid, error) => {
  expect(findRoutineNameError(state, name, uid)).toBe(error);
});

it('a name that is taken gets the next free number', () => {
  // "study" takes the name whatever its case, and 2 is taken as well, so 3 is next. The null is
  // passed over.
  expect(makeNameUnique('Study', ['study', 'Study 2', null])).toBe('Study 3');
  expect(makeNameUnique('Study', ['Study 2'])).toBe('Study');
  // The emoji counts as two, which makes 27. With " 2" added it would be 29, one over the limit,
  // so the emoji goes as a whole.
  const long = `${'x'.repeat(25)}📚`;
  expect(makeNameUnique(long, [long])).toBe(`${'x'.repeat(25)} 2`);
});

// "Homework" runs from Sunday 22:00 to Monday 08:00. A slot on Monday from 07:00 meets it, one
// from 08:00 only touches its end, and the slot with the uid `a1` is not held against itself.
it.each<[string, Partial<RoutineTimeSlot>, string | undefined]>([
  ['over Sunday night', { days: ['MO'], from: '07:00', to: '09:00' }, 'Homework'],
  ['from its end on', { days: ['MO'], from: '08:00', to: '09:00' }, undefined],
  ['the slot itself', { uid: 'a1', days: ['SU'], from: '20:00', to: '23:00' }, undefined],
  ['routines that rest', { days: ['WE'], from: '20:00', to: '23:00' }, undefined],
])('finds what is in the way of a time slot: %s', (_, slot, name) => {
  const found = findOverlappingRoutine(state, { from: '', to: '', days: [], ...slot });
  expect(found?.name).toBe(name);
});
