/*
 * Runs getScheduleDisplay on a sandbox store with a fixed clock and compares the rows as short
 * texts. openSchedule does the loading that the selector relies on and returns a function that
 * reads the schedule. The cases cover a time between routines, one within a routine, school hours,
 * and a result that keeps its identity.
 */
import { expect, it } from 'vitest';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { editRoutine } from '~/state/routines/routinesSlice';
import { fetchRoutines } from '~/state/routines/routinesThunks';
import { fetchStudentPolicies } from '~/state/school/policies/policiesThunks';
import { loadInitialData } from '~/state/session/boot/loadInitialDataThunks';
import { createSandboxStore } from '~sandbox/service/testing';
import { getScheduleDisplay, type ScheduleSegmentDisplay } from './scheduleDisplaySelectors';

/**
 * The school has no time range, so it returns first. The others become texts such as "16:00 -
 * 17:00 Homework".
 */
function describe(segment: ScheduleSegmentDisplay): string {
  if (segment.type === 'schoolInSession') return 'School';
  const name = segment.type === 'routine' ? segment.routine.name : 'Base rules';
  return `${segment.formattedTimeRange} ${name}`;
}

/** A Monday; the family lives two hours ahead of UTC and does its homework from 16:00 to 17:00. */
async function openSchedule(time: string, account?: 'school') {
  const now = `2026-05-04T${time}:00Z`;
  // Without an account the key is left out altogether instead of being passed as undefined.
  const { store } = await createSandboxStore({ now, ...(account && { account }) });
  const { dispatch, getState } = store;
  await dispatch(loadInitialData());
  const child = getProfiles(getState()).find(({ name }) =>
    account ? name === 'Charlotte-Sophie' : name === 'Jonas',
  );
  if (!child) throw new Error('The child is missing');
  // Needs the child from the initial data, so it cannot run before it. The selector takes its
  // routines from the store and fetches nothing.
  await dispatch(fetchRoutines({ profileUid: child.uid }));
  if (account) await dispatch(fetchStudentPolicies(child.id));
  // Takes the state anew on each call, so a test can dispatch between two reads.
  const read = () => getScheduleDisplay(getState(), String(child.id));
  return { dispatch, read };
}

// 13:10 UTC is 15:10 for the family, so the base rules run to 16:00 and the last row ends a day
// later, at 15:10. 14:30 UTC is 16:30, in the middle of homework: its row shows the full 16:00 -
// 17:00, and the last row is the next day's homework up to 17:00, not cut at 16:30.
it.each([
  ['13:10', ['15:10 - 16:00 Base rules', '16:00 - 17:00 Homework', '17:00 - 15:10 Base rules']],
  ['14:30', ['16:00 - 17:00 Homework', '17:00 - 16:00 Base rules', '16:00 - 17:00 Homework']],
])('at %s UTC begins with what holds now, and goes on for a day', async (time, expected) => {
  const { currentSegment, upcomingSegments } = (await openSchedule(time)).read();
  expect([currentSegment, ...upcomingSegments].map(describe)).toEqual(expected);
});

it('of a child whom only the school protects, puts the school first while it is in session', async () => {
  // 08:00 UTC is 10:00 for the family. With no routine to break the day, the base rules fill all
  // of it, hence 10:00 - 10:00.
  const { read } = await openSchedule('08:00', 'school');
  const { currentSegment, upcomingSegments, showSchoolDisclaimer } = read();
  expect(describe(currentSegment)).toBe('School');
  // Its account lacks the feature that lets homework filter websites.
  expect(upcomingSegments.map(describe)).toEqual(['10:00 - 10:00 Base rules']);
  expect(showSchoolDisclaimer).toBe(true);
});

it('is the same as long as it says the same, so that the drawer rests', async () => {
  const { dispatch, read } = await openSchedule('14:30');
  // Compared later with toBe, which asks for the very same object; an equal copy would fail.
  const before = read();
  dispatch(editRoutine('any'));
  expect(read()).toBe(before);
});
