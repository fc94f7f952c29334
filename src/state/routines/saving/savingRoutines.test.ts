/*
 * Plays a parent's changes to routines and their times against a sandbox service and checks both
 * ends: what the store shows and what the service has kept. openHomework builds the store, loads
 * one child's routines and hands out helpers that send changes, arrange faults and read either
 * end. Another parent is played by calling the api directly, so the store hears of it only when it
 * reads again. Many cases depend on order: a fault is set first, a change is started without
 * awaiting it, and something else happens before the answer arrives.
 */
import { filter } from 'rxjs';
import { beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { createSandboxStore } from '~sandbox/service/testing';
import { api } from '~/api/client';
import type { ItemsPayload } from '~/api/payloads/lists';
import type { RoutinePayload, RoutineSchedulePayload } from '~/api/payloads/routines';
import { installReporter } from '~/platform/report';
import { type Flow, tapNoEmit } from '~/state/core/flow';
import { showToast } from '~/state/navigation/toasts/toastSlice';
import { getProfileByUid, getProfiles } from '~/state/profiles/profileSelectors';
import { fetchProfile } from '~/state/profiles/profilesThunks';
import { mergeEditorData, type RoutineEditorChanges } from '~/state/routines/editor/editorData';
import {
  getEditedRoutineUid,
  getRoutineSchedules,
  isRoutinesMenuOpen,
} from '~/state/routines/editor/editorSelectors';
import { openRoutineEditor, startNewRoutine } from '~/state/routines/editor/editorThunks';
import { createPresetRoutineData } from '~/state/routines/editor/presets';
import {
  getScheduleStartTime,
  scheduleToTimeSlot,
  timeSlotToScheduleBody,
} from '~/state/routines/editor/timeSlots';
import { saveWizardRoutines } from '~/state/routines/recommended/wizardRoutinesThunks';
import { getEnabledRoutinesList, getRoutineByUid } from '~/state/routines/routinesSelectors';
import { fetchRoutines } from '~/state/routines/routinesThunks';
import { loadInitialData } from '~/state/session/boot/loadInitialDataThunks';
import { createRoutine, createSchedule } from './createRoutineThunks';
import { deleteRoutine, deleteSchedule } from './deleteRoutineThunks';
import { updateRoutineFromEditor, upsertTimeSlot } from './editRoutineThunks';

// Each test gets fresh mocks, so no call is carried over from the test before.
beforeEach(() => installReporter({ reportError: vi.fn(), addBreadcrumb: vi.fn() }));

/** Opens the routine "Homework" of Jonas. Mila has routines as well. */
async function openHomework(now = '2026-05-04T12:00:00Z') {
  // Called with each showToast action, so a test can count the messages to the parent and read the
  // title from payload.
  const told = vi.fn();
  const toastFlow: Flow = (action$) => action$.pipe(filter(showToast.match), tapNoEmit(told));
  const { store, service, requests } = await createSandboxStore({
    now,
    flows: [toastFlow],
  });
  const { dispatch, getState } = store;
  await dispatch(loadInitialData());
  const uidOf = (name: string) => getProfiles(getState()).find((child) => child.name === name)?.uid;
  // A name that isn't found gives an empty uid instead of stopping here; the missing slot below is
  // what stops the set-up.
  const [jonas = '', mila = ''] = ['Jonas', 'Mila'].map(uidOf);
  await dispatch(fetchRoutines({ profileUid: jonas }));
  // Homework is taken by its place as the first enabled routine, not by its name.
  const routineUid = getEnabledRoutinesList(getState())[0]?.uid ?? '';
  // The first schedule in the editor's form. It starts at 16:00, which the tests below count on.
  const [slot] = getRoutineSchedules(getState(), routineUid).map(scheduleToTimeSlot);
  if (!slot?.uid) throw new Error('Homework has no time');

  const target = { profileUid: jonas, routineUid };
  const path = `v2/~/profiles/${jonas}/routines`;
  // Asks the service and not the store, so it shows what was really kept. Seconds are cut off:
  // '16:00:00' becomes '16:00'.
  const readSlots = async () => {
    const schedules = `${path}/${routineUid}/schedules`;
    const { items_list } = await service.get<ItemsPayload<RoutineSchedulePayload>>(schedules);
    return items_list.map(({ start_time }) => start_time.slice(0, 5));
  };
  return {
    dispatch,
    getState,
    told,
    jonas,
    mila,
    target,
    slot: { ...slot, uid: slot.uid },
    // One request is hit unless the fault brings its own times, as the spread comes last. A fault
    // needn't be an error: it may only delay the answer or replace its body.
    fail: (fault: object) => service.post('sandbox/faults', { times: 1, ...fault }),
    // Counts from the opening of the sandbox, so a PATCH sent through api in the name of another
    // parent counts as well.
    count: (method: string) => requests.filter((request) => request.method === method).length,
    // Requests without a body are passed over, so a GET that follows a change doesn't hide what
    // the change has sent.
    getLastBody: () => JSON.parse(requests.filter(({ body }) => body).at(-1)?.body ?? '{}'),
    change: (changes: RoutineEditorChanges) => dispatch(updateRoutineFromEditor(target, changes)),
    load: (profileUid = jonas) => dispatch(fetchRoutines({ profileUid, purgeCache: true })),
    // Looks the routine up in the store. It is undefined once the routine is deleted or the list
    // of another child has taken its place.
    getShown: () => getRoutineByUid(getState(), routineUid),
    getShownSlots: () => getRoutineSchedules(getState(), routineUid).map(getScheduleStartTime),
    readSaved: () => service.get<RoutinePayload>(`${path}/${routineUid}`),
    readSlots,
    // Disabled routines are asked for too, so one that was created but switched off can't go
    // unnoticed.
    readNames: async () =>
      (
        await service.get<ItemsPayload<RoutinePayload>>(`${path}?include_disabled=1`)
      ).items_list.map(({ name }) => name),
  };
}

/**
 * The editor keeps the name under style, while the store's record and the service have it at the
 * top level.
 */
const PIANO = { style: { name: 'Piano' } };

describe('a change of a routine', () => {
  it('stays through a slow answer, a reload and a further change', async () => {
    const { change, fail, load, getShown, readSaved, count } = await openHomework();
    // Only the first PATCH is held for 60 ms, which leaves time for the reload and the two further
    // changes before its answer.
    await fail({ method: 'PATCH', path: '*/routines/*', delayMs: 60 });
    const first = change(PIANO);
    await load();
    expect(getShown()).toMatchObject({ name: 'Piano' });
    // Both are made while the name is still being saved, and neither is awaited, so they wait
    // together.
    const others = [change({ paused: true }), change({ style: { color: 'red' } })];
    await load();
    // The reload brings the service's older state; the changes not yet saved have to be laid over
    // it.
    expect(getShown()).toMatchObject({ name: 'Piano', paused: true, color: 'red' });
    expect(await Promise.all([first, ...others])).toEqual([true, true, true]);
    expect(getShown()).toMatchObject({ name: 'Piano', paused: true, color: 'red' });
    // The store names the colour, the service keeps its value: 'red' is saved as '#e54141'.
    expect(await readSaved()).toMatchObject({ name: 'Piano', paused: true, color: '#e54141' });
    // Three changes, two requests: the name goes alone, and what gathered meanwhile follows in
    // one.
    expect(count('PATCH')).toBe(2);
  });

  it('reaches the service when the parent goes on to another child and back', async () => {
    const { change, fail, load, mila, getShown, readSaved } = await openHomework();
    await fail({ method: 'PATCH', path: '*/routines/*', delayMs: 60 });
    const changes = [change(PIANO), change({ paused: true })];
    await load(mila);
    // The store holds the routines of one child at a time, so Mila's list puts Homework out of
    // sight while its changes are still on the way.
    expect(getShown()).toBeUndefined();
    await load();
    expect(getShown()).toMatchObject({ name: 'Piano', paused: true });
    // Away again before the answers arrive, so that saving ends while Mila's list is the one
    // shown.
    await load(mila);
    expect(await Promise.all(changes)).toEqual([true, true]);
    expect(await readSaved()).toMatchObject({ name: 'Piano', paused: true });
    // The answer for Jonas must not put his routine into Mila's list.
    expect(getShown()).toBeUndefined();
  });

  it('is taken back and told when the service refuses', async () => {
    const { change, fail, getShown, readSaved, told } = await openHomework();
    await fail({ method: 'PATCH', path: '*/routines/*', status: 500 });
    // Not awaited, so that the next line sees the new name before the service has answered.
    const saving = change(PIANO);
    expect(getShown()).toMatchObject({ name: 'Piano' });
    expect(await saving).toBe(false);
    expect(getShown()).toMatchObject({ name: 'Homework' });
    expect(told).toHaveBeenCalledOnce();
    expect(await readSaved()).toMatchObject({ name: 'Homework' });
  });

  it('ends when another parent has deleted the routine, and says so', async () => {
    const { dispatch, change, target, getState, getShown, told } = await openHomework();
    await dispatch(openRoutineEditor(target));
    // Goes past the store, which still shows the routine and has its editor open when the change
    // is made.
    await api.routinesDetails.delete(target);
    expect(await change(PIANO)).toBe(false);
    expect(getShown()).toBeUndefined();
    expect(isRoutinesMenuOpen(getState())).toBe(false);
    expect(told).toHaveBeenCalledOnce();
    expect(told.mock.lastCall?.[0].payload.title).toBe('Routine no longer there');
  });

  it('leaves what another parent has changed since', async () => {
    const { change, target, getShown, readSaved } = await openHomework();
    // The store still has the old description. Sending its whole record would undo this one.
    await api.routinesDetails.patch(target, { description: 'Mum was here' });
    expect(await change(PIANO)).toBe(true);
    expect(await readSaved()).toMatchObject({ name: 'Piano', description: 'Mum was here' });
    // The store takes over the other parent's text from the save itself; nothing is reloaded here.
    expect(getShown()).toMatchObject({ description: 'Mum was here' });
  });

  it('sends no field back that only the service knows', async () => {
    const { change, fail, readSaved } = await openHomework();
    // Read before the fault is set, or this read would use it up. The description and the mood
    // exist only in this made-up answer.
    const newer = { ...(await readSaved()), description: 'Mum was here', mood: 'calm' };
    await fail({ method: 'GET', path: '*/routines/*', body: newer });
    expect(await change(PIANO)).toBe(true);
    // The service itself was not given this description, so finding it saved shows that the PATCH
    // carries over known fields from what was read just before.
    expect(await readSaved()).toMatchObject({ name: 'Piano', description: 'Mum was here' });
  });

  it('leaves it also when the next change comes while this one is saved', async () => {
    const { change, count, fail, target, getShown, readSaved } = await openHomework();
    await api.routinesDetails.patch(target, { description: 'Mum was here' });
    await fail({ method: 'PATCH', path: '*/routines/*', delayMs: 60 });
    const first = change(PIANO);
    // The first PATCH was the other parent's, so the second is the one for the name. Only once it
    // is out does the next change come while this one is being saved.
    await vi.waitFor(() => expect(count('PATCH')).toBe(2));
    expect(await Promise.all([first, change({ paused: true })])).toEqual([true, true]);
    const all = { name: 'Piano', paused: true, description: 'Mum was here' };
    expect(await readSaved()).toMatchObject(all);
    expect(getShown()).toMatchObject(all);
  });
});

// Each row has what this parent changes, what the other has set, and the start, end and day
// expected. In the second row 10:00 and 30 minutes give an end of 10:30, and only the day is ours.
it.each([
  ['hours', { from: '18:00', to: '19:00' }, { weekdays: ['SU'] }, ['18:00', '19:00', 'SU']],
  [
    'days',
    { days: ['SA'] },
    { start_time: '10:00:00', duration_minutes: 30 },
    ['10:00', '10:30', 'SA'],
  ],
] as const)(
  'new %s of a time leave the rest as another parent has set it',
  async (_what, ours, theirs, [from, to, day]) => {
    const { dispatch, getState, target, slot, getLastBody } = await openHomework();
    const params = { ...target, scheduleUid: slot.uid };
    await api.routinesSchedulesDetails.patch(params, {
      ...timeSlotToScheduleBody(slot, '2026-05-04'),
      ...theirs,
    });
    // The slot also carries the old values of what wasn't touched. Only what differs from the time
    // as the store knew it may count as a change.
    await dispatch(upsertTimeSlot(target, { ...slot, ...ours }));
    expect(getRoutineSchedules(getState(), target.routineUid).map(scheduleToTimeSlot)).toEqual([
      { uid: slot.uid, from, to, days: [day] },
    ]);
    // With new days, the body has to carry the other parent's 10:00 and not the 16:00 the store
    // still had.
    expect(getLastBody()).toMatchObject({ start_time: from });
  },
);

it('new days of a time stay as another parent sets them while its hours are changed twice', async () => {
  const { dispatch, getState, target, slot, fail, count } = await openHomework();
  const params = { ...target, scheduleUid: slot.uid };
  const theirs = { ...timeSlotToScheduleBody(slot, '2026-05-04'), weekdays: ['SU'] };
  await api.routinesSchedulesDetails.patch(params, theirs);
  await fail({ method: 'PATCH', path: '*/schedules/*', delayMs: 60 });
  const first = dispatch(upsertTimeSlot(target, { ...slot, to: '18:00' }));
  // Theirs is the first PATCH, ours the second. The next change has to start while ours is held
  // back.
  await vi.waitFor(() => expect(count('PATCH')).toBe(2));
  // Both slots still name the old days, so the second must not take them for a new choice once the
  // first has brought SU.
  await Promise.all([first, dispatch(upsertTimeSlot(target, { ...slot, to: '19:00' }))]);
  expect(getRoutineSchedules(getState(), target.routineUid).map(scheduleToTimeSlot)).toEqual([
    { uid: slot.uid, from: slot.from, to: '19:00', days: ['SU'] },
  ]);
});

it('the night that is running goes on when its times are changed after midnight', async () => {
  // Tuesday, 01:00 at home.
  const { dispatch, getState, target } = await openHomework('2026-05-04T23:00:00Z');
  // 540 minutes from Monday 22:00 last until Tuesday 07:00, so at 01:00 this run is under way.
  const night = { overrides: false, weekdays: ['MO'], start_time: '22:00', duration_minutes: 540 };
  await dispatch(createSchedule(target, { ...night, from_date: '2026-04-01' }));
  // Looked up anew each time, because saving changes the record. Only the hour is compared, as
  // seconds may follow.
  const findNight = () =>
    getRoutineSchedules(getState(), target.routineUid).find(({ startTime }) =>
      startTime?.startsWith('22'),
    );
  const slot = findNight();
  if (!slot) throw new Error('The night is not there');
  expect(await dispatch(upsertTimeSlot(target, { ...scheduleToTimeSlot(slot), to: '08:00' }))).toBe(
    true,
  );
  // 22:00 to 08:00 is 600 minutes. The first day has to stay: starting from Tuesday would leave
  // out the run that began on Monday evening.
  expect(findNight()).toMatchObject({ durationMinutes: 600, fromDate: '2026-04-01' });
});

it('times hold from the family’s today, also where the parent is a day ahead', async () => {
  // At 17:00 UTC it is already Tuesday 02:00 in Tokyo, so a date taken from the device would be
  // 2026-05-05.
  vi.stubEnv('TZ', 'Asia/Tokyo');
  // Put back even when the test fails, so that later tests don't run in this time zone.
  onTestFinished(() => void vi.unstubAllEnvs());
  // Monday, 19:00 at home.
  const { dispatch, getState, jonas, target, slot } = await openHomework('2026-05-04T17:00:00Z');
  await dispatch(upsertTimeSlot(target, { ...slot, from: '20:00', to: '21:00' }));
  await dispatch(upsertTimeSlot(target, { from: '22:00', to: '23:00', days: ['MO'] }));
  await dispatch(createRoutine(jonas, createPresetRoutineData('Focus')));
  const focus = getEnabledRoutinesList(getState()).find(({ name }) => name === 'Focus');
  const dates = [target.routineUid, focus?.uid ?? '']
    .flatMap((uid) => getRoutineSchedules(getState(), uid))
    .map(({ fromDate }) => fromDate);
  // One date each for the changed time, the added time and the one that comes with Focus.
  expect(dates).toEqual(['2026-05-04', '2026-05-04', '2026-05-04']);
});

it('a new routine is asked for once, also when tapped twice, and again after a failure', async () => {
  const { dispatch, getState, jonas, fail, count, readNames, told } = await openHomework();
  await dispatch(startNewRoutine(jonas));
  const data = createPresetRoutineData('Focus');
  const tap = () => dispatch(createRoutine(jonas, data));
  // Only one POST is refused. Had the second tap sent its own, it would have succeeded.
  await fail({ method: 'POST', path: '*/routines', status: 500 });
  expect(await Promise.all([tap(), tap()])).toEqual([false, false]);
  expect(told).toHaveBeenCalledOnce();
  // After the failure, createSurely looks for the routine first. It finds none and so posts again.
  expect(await Promise.all([tap(), tap()])).toEqual([true, true]);
  expect((await readNames()).filter((name) => name === 'Focus')).toHaveLength(1);

  const focus = getEnabledRoutinesList(getState()).find(({ name }) => name === 'Focus');
  const slots = getRoutineSchedules(getState(), focus?.uid ?? '').map(scheduleToTimeSlot);
  expect(slots).toMatchObject([{ from: '17:00' }]);
  // Four taps, two POSTs: the one that failed and the one that worked. The time came along with
  // the routine, without a request of its own.
  expect(count('POST')).toBe(2);
});

describe('when the service takes something and its answer is lost', () => {
  const focus = createPresetRoutineData('Focus');
  const slot = { from: '19:00', to: '20:00', days: ['SA', 'SU'] } as const;
  // A switch for a single day. With overrides set, isSameTime also compares from_date, so the same
  // switch from another week isn't mistaken for this one.
  const switched = {
    overrides: true,
    weekdays: ['MO'],
    start_time: '14:00',
    duration_minutes: 60,
    from_date: '2026-05-04',
    to_date: '2026-05-04',
  };
  type Family = Awaited<ReturnType<typeof openHomework>>;
  const readNames = async ({ readNames: read }: Family) =>
    (await read()).filter((name) => name === 'Focus');
  // Leaves out the 16:00 that Homework has from the start, so what remains was created by the
  // test.
  const readSlots = async ({ readSlots: read }: Family) => (await read()).slice(1);

  /** The line is dead from the next change on, for so many requests. */
  function loseAnswers(count: number): void {
    // Takes whatever fetch is in place now. A second call wraps the first, which by then has used
    // up its count and lets everything through.
    const online = globalThis.fetch;
    let left = count;
    vi.stubGlobal('fetch', async (url: string, init: RequestInit) => {
      const isChange = init.method !== 'GET';
      // Reads pass until the first change is lost; from then on they use up the count too. With 2,
      // the change and the look for it both fail.
      if (left === 0 || (left === count && !isChange)) return online(url, init);
      left -= 1;
      // The service does get the change, and only then is the answer thrown away.
      if (isChange) await online(url, init);
      // A TypeError is what fetch rejects with when the network fails, so the code above it sees
      // no status.
      throw new TypeError('Failed to fetch');
    });
  }

  it.each([
    ['routine', ({ jonas }: Family) => createRoutine(jonas, focus), readNames],
    ['time slot', ({ target }: Family) => upsertTimeSlot(target, slot), readSlots],
    ['switch by hand', ({ target }: Family) => createSchedule(target, switched), readSlots],
  ])('a %s is recognised, at once or when tapped again', async (_, create, read) => {
    const family = await openHomework();
    // Only the POST loses its answer; the look that follows finds what was created, and the parent
    // hears nothing.
    loseAnswers(1);
    expect(await family.dispatch(create(family))).toBe(true);
    expect(family.told).not.toHaveBeenCalled();
    expect(await read(family)).toHaveLength(1);

    const another = await openHomework();
    // Now the look fails as well, so it can't be known what became of the POST, and the parent is
    // told.
    loseAnswers(2);
    expect(await another.dispatch(create(another))).toBe(false);
    expect(another.told).toHaveBeenCalledOnce();
    // The same subject is still among the unanswered, so it is looked for before anything is sent.
    // A second POST would make the count below 2.
    expect(await another.dispatch(create(another))).toBe(true);
    expect(await read(another)).toHaveLength(1);
  });

  it('a time slot is recognised by a list that tells no defaults', async () => {
    const { dispatch, target, fail, told } = await openHomework();
    // Matches the slot sent: 19:00 to 20:00 is 60 minutes, and the seconds don't matter, as only
    // the first five characters are compared.
    const made = { uid: 'made', weekdays: slot.days, start_time: '19:00:00', duration_minutes: 60 };
    await fail({ method: 'GET', path: '*/schedules', body: { items_list: [made] } });
    loseAnswers(1);
    expect(await dispatch(upsertTimeSlot(target, slot))).toBe(true);
    expect(told).not.toHaveBeenCalled();
  });

  it('the change and the end of a time are recognised, though it tells none by itself', async () => {
    const { dispatch, target, slot, getShownSlots, told } = await openHomework();
    loseAnswers(1);
    expect(await dispatch(upsertTimeSlot(target, { ...slot, from: '15:00' }))).toBe(true);
    expect(getShownSlots()).toEqual(['15:00']);
    loseAnswers(1);
    expect(await dispatch(deleteSchedule({ ...target, scheduleUid: slot.uid }))).toBe(true);
    expect(told).not.toHaveBeenCalled();
  });
});

describe('time slots', () => {
  it('are added once, changed and deleted, whatever list comes late', async () => {
    const { dispatch, target, slot, fail, load, getShownSlots, readSlots } = await openHomework();
    const added = { from: '19:00', to: '20:00', days: ['SA'] } as const;
    // The same new time twice at once, as from a double tap; the list must gain it once.
    await Promise.all([added, added].map((one) => dispatch(upsertTimeSlot(target, one))));
    expect(getShownSlots()).toEqual(['16:00', '19:00']);

    // The delayed lists arrive after the change and the deletion that follow, so what they tell
    // may be out of date.
    await fail({ method: 'GET', path: '*/schedules', delayMs: 60, times: 2 });
    const loading = load();
    await dispatch(upsertTimeSlot(target, { ...slot, from: '15:00' }));
    expect(await dispatch(deleteSchedule({ ...target, scheduleUid: slot.uid }))).toBe(true);
    await loading;
    // A late list must neither bring the deleted time back nor drop the added one.
    expect(getShownSlots()).toEqual(['19:00']);
    expect(await readSlots()).toEqual(['19:00']);
  });

  it('come back when they can’t be deleted', async () => {
    const { dispatch, target, slot, fail, getShownSlots, told } = await openHomework();
    await fail({ method: 'DELETE', path: '*', status: 500 });
    // The service tells them only together.
    const deleting = dispatch(deleteSchedule({ ...target, scheduleUid: slot.uid }));
    // Gone from view at once, before the service has answered.
    expect(getShownSlots()).toEqual([]);
    expect(await deleting).toBe(false);
    expect(getShownSlots()).toEqual(['16:00']);
    expect(told).toHaveBeenCalledOnce();
  });

  it('stay as they are until the service tells what others have set', async () => {
    const { dispatch, target, slot, fail, getShownSlots, count } = await openHomework();
    // The star at the end covers the list and a single schedule, whichever is read before a
    // change.
    await fail({ method: 'GET', path: '*/schedules*', status: 500 });
    expect(await dispatch(upsertTimeSlot(target, { ...slot, from: '15:00' }))).toBe(false);
    expect(getShownSlots()).toEqual(['16:00']);
    // Without knowing what others have set, nothing may be sent, or it could overwrite their
    // times.
    expect(count('PATCH')).toBe(0);
  });

  it('end when another parent has deleted them, and say so', async () => {
    const { dispatch, target, slot, getShownSlots, told } = await openHomework();
    await api.routinesSchedulesDetails.delete({ ...target, scheduleUid: slot.uid });
    expect(await dispatch(upsertTimeSlot(target, { ...slot, from: '15:00' }))).toBe(false);
    expect(getShownSlots()).toEqual([]);
    expect(told.mock.lastCall?.[0].payload.title).toBe('Time slot no longer there');
  });
});

it('a routine of another child opens with its own, and goes with its times', async () => {
  const { dispatch, getState, mila, target, readNames, getShownSlots } = await openHomework();
  // Mila's list takes the place of Jonas's, so opening the editor has to fetch his routine and its
  // times again.
  await dispatch(fetchRoutines({ profileUid: mila }));
  await dispatch(openRoutineEditor(target));
  expect(getEditedRoutineUid(getState())).toBe(target.routineUid);
  expect(getShownSlots()).toEqual(['16:00']);

  // Another parent was quicker.
  await api.routinesDetails.delete(target);
  // Already being gone counts as success: what was asked for holds.
  expect(await dispatch(deleteRoutine(target))).toBe(true);
  expect(isRoutinesMenuOpen(getState())).toBe(false);
  expect(getShownSlots()).toEqual([]);
  expect(await readNames()).not.toContain('Homework');
});

it.each([
  ['is still there', false],
  ['has gone on to another child', true],
])('the rules wizard changes only when a routine runs, while the parent %s', async (_, isGone) => {
  // Homework is over. With its new times it runs, which what was read a moment ago doesn't tell.
  const family = await openHomework('2026-05-04T15:30:00Z');
  const { dispatch, getState, jonas, mila, target, readNames, readSlots } = family;
  const getChild = () => getProfileByUid(getState(), jonas);
  await dispatch(fetchProfile(getChild()?.id ?? ''));
  // Kept for comparison at the end: the wizard's preset must not replace the rules the routine
  // already has.
  const { policy } = await api.routinesDetails.get(target);
  const slot = { from: '17:00', to: '18:00', days: ['MO' as const] };
  const focus = mergeEditorData(createPresetRoutineData('Focus'), { timeSlot: [slot] });
  // Bears the name of a routine that exists, so that one gets the new time instead of a second
  // being created.
  const homework = mergeEditorData(focus, { style: { name: 'Homework' } });
  // Without any time it has no use, so it must not be created at all.
  const never = mergeEditorData(focus, { style: { name: 'Never' }, timeSlot: [] });
  const saving = dispatch(saveWizardRoutines(jonas, () => [homework, never]));
  // Moves on while saving is under way, so the end of it meets the list of another child.
  if (isGone) await family.load(mila);
  expect(await saving).toBe(true);
  // Polled, because the profile may be read again only after saving has resolved.
  await expect.poll(() => getChild()?.activeRoutine).toBe(target.routineUid);
  // The child on show stays the one the parent chose last, and no change is left waiting.
  expect(getState().routines).toMatchObject({ profileUid: isGone ? mila : jonas, unsaved: {} });
  expect((await readNames()).toSorted()).toEqual(['Bedtime', 'Homework']);
  expect((await api.routinesDetails.get(target)).policy).toEqual(policy);
  expect(await readSlots()).toEqual(['17:00']);
});
