import { expect, it } from 'vitest';
import { createStoreWithFlows } from '~/state/core/testStore';
import { mergeEditorData, type RoutineTimeSlot } from '~/state/routines/editor/editorData';
import { createPresetRoutineData } from '~/state/routines/editor/presets';
import { timeSlotToScheduleRecord } from '~/state/routines/editor/timeSlots';
import { RoutineRecord } from '~/state/routines/routineRecord';
import { receiveRoutines, receiveRoutineSchedules } from '~/state/routines/routinesSlice';
import { findNamesInTheWay } from './wizardRoutineSelectors';

const slot = (days: string, from = '21:30', to = '07:00') =>
  ({ days: days.split(' ').filter(Boolean), from, to }) as unknown as RoutineTimeSlot;
const draft = (name: string, timeSlot: RoutineTimeSlot, paused = false) =>
  mergeEditorData(createPresetRoutineData('Bedtime'), {
    style: { name },
    timeSlot: [timeSlot],
    paused,
  });

const SCHOOL_NIGHTS = draft('School nights', slot('MO TU WE TH SU'));
const WEEKENDS = draft('Weekends', slot('FR SA', '22:00'));

/** With routines of the child that are saved already. */
function findWith(saved: Readonly<Record<string, RoutineTimeSlot>>, drafts: typeof pair) {
  const { dispatch, getState } = createStoreWithFlows([]);
  const names = Object.keys(saved);
  dispatch(
    receiveRoutines(
      Object.fromEntries(
        names.map((name) => [name, RoutineRecord.create({ uid: name, name, enabled: true })]),
      ),
    ),
  );
  dispatch(
    receiveRoutineSchedules(
      Object.fromEntries(
        Object.entries(saved).map(([name, time]) => [
          `${name}-slot`,
          timeSlotToScheduleRecord({ ...time, uid: `${name}-slot`, routineUid: name }),
        ]),
      ),
    ),
  );
  return findNamesInTheWay(getState(), drafts);
}
const pair = [SCHOOL_NIGHTS, WEEKENDS] as const;

it.each<[string, Parameters<typeof findWith>, readonly (string | undefined)[]]>([
  ['as recommended', [{}, pair], [undefined, undefined]],
  [
    'on the same night',
    [{}, [draft('School nights', slot('TH FR')), WEEKENDS]],
    ['Weekends', 'School nights'],
  ],
  [
    'while one of them is off',
    [{}, [SCHOOL_NIGHTS, draft('Weekends', slot('MO'), true)]],
    [undefined, undefined],
  ],
  [
    'from Sunday night into Monday morning',
    [{}, [draft('School nights', slot('SU')), draft('Weekends', slot('MO', '06:00', '08:00'))]],
    ['Weekends', 'School nights'],
  ],
  [
    'with what was saved of them before',
    [{ 'School nights': slot('FR SA'), Weekends: slot('MO') }, pair],
    [undefined, undefined],
  ],
  ['with another routine', [{ Piano: slot('FR', '23:00', '23:30') }, pair], [undefined, 'Piano']],
])('recommended routines %s', (_name, [saved, drafts], names) => {
  expect(findWith(saved, drafts)).toEqual(names);
});
