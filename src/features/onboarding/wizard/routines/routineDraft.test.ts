/*
 * Checks that switching a routine off and on keeps its days, and that the recommended ones come
 * back only when none are left.
 */
import { expect, it } from 'vitest';
import { createPresetRoutineData } from '~/state/routines/editor/presets';
import { setRoutineDays, setRoutineOn } from './routineDraft';

it('a routine without days is off, and on again it runs on the recommended ones', () => {
  const recommended = createPresetRoutineData('Study');
  const [first] = recommended.timeSlot;
  // A second slot the wizard doesn't show, there to prove that edits leave it alone.
  const second = { from: '20:00', to: '21:00', days: ['SA' as const] };
  const routine = { ...recommended, timeSlot: first ? [first, second] : [] };

  const emptied = setRoutineDays(routine, []);
  expect(emptied).toMatchObject({ paused: true, timeSlot: [{ days: [] }, second] });
  expect(setRoutineOn(emptied, true, recommended)).toEqual(routine);

  // One day is enough to keep the routine on, so Monday survives the switch.
  const onMondays = setRoutineDays(routine, ['MO']);
  const off = setRoutineOn(onMondays, false, recommended);
  expect(off).toEqual({ ...onMondays, paused: true });
  expect(setRoutineOn(off, true, recommended)).toEqual(onMondays);
});
