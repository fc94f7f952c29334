/*
 * Checks how the statuses of the family's side and the school's side become one record per child,
 * what a load keeps or drops when a side fails, and which actions start a new load. The load tests
 * dispatch the thunk directly and change the service's answers between two loads. The last group
 * runs the flows with fake timers and counts the calls made.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { api } from '~/api/client';
import { json } from '~/api/testService';
import { installReporter } from '~/platform/report';
import { updateProfileRecord } from '~/state/core/records/recordStore';
import { clearState } from '~/state/core/clearState';
import { createTestStore } from '~/state/core/testStore';
import { refreshNowCard } from '~/state/now/card/nowCardSlice';
import { saveExtraTimeSucceeded } from '~/state/now/extraTime/extraTimeSlice';
import { calendarRestrictionPauseCreated } from '~/state/now/pause/pauseSlice';
import { setRoutinesStatus } from '~/state/routines/routinesSlice';
import { receiveModifiedProfileRules } from '~/state/rules/profileRulesSlice';
import { setOpenedFromBackground } from '~/state/session/appSlice';
import { ProfileRecord } from './profileRecord';
import { ProfileStatusRecord } from './profileStatusRecord';
import { getProfileStatuses, getProfileStatusRecord } from './profileStatusSelectors';
import { refreshProfileStatuses } from './profileStatusSlice';
import { fetchProfileStatuses } from './profileStatusThunks';
import { receiveProfiles } from './profilesSlice';
import { statusFlows } from './statusFlows';

/**
 * These strings are the keys under which the test service finds its answers, so method and path
 * must match the request.
 */
const FAMILY = 'GET v2/accounts/own/profiles-statuses';
const SCHOOL = 'GET v2/partners/cv-school/brevanta-accounts/own/profiles-statuses';

/**
 * By default a child is pausable only when it has devices. The third argument breaks that link for
 * the case of a child that is pausable with none.
 */
function ofFamily(id: number, total = 1, isPausable = total > 0) {
  return {
    id,
    uid: `p${id}`,
    is_family_pausable: isPausable,
    is_family_blocked: false,
    is_family_paused: true,
    devices_stats: { total, tampered: 0 },
  };
}

/**
 * The uid starts with another letter than on the family's side, so a test can tell which side's
 * uid the record took.
 */
function ofSchool(id: number) {
  return { id, uid: `s${id}`, is_corvadel_pausable: true, is_corvadel_paused: false };
}

// Failing answers are part of these tests, so reports go to mocks.
beforeEach(() => installReporter({ reportError: vi.fn(), addBreadcrumb: vi.fn() }));
afterEach(() => void vi.useRealTimers());

// The sides combine when the family's one has a device or is pausable. With neither, the school's
// side decides the type, yet the uid still comes from the family's side: "p1" in the third row.
// The school's uid is used only when the family's side is absent.
it.each([
  [{ family: ofFamily(1, 2), school: ofSchool(1) }, 'combined', 'p1'],
  [{ family: ofFamily(1, 0, true), school: ofSchool(1) }, 'combined', 'p1'],
  [{ family: ofFamily(1, 0), school: ofSchool(1) }, 'school', 'p1'],
  [{ school: ofSchool(1) }, 'school', 's1'],
  [{ family: ofFamily(1, 0) }, 'family', 'p1'],
  [{}, 'none', ''],
])('the two sides of a child’s protection make one status: %o', (payload, type, uid) => {
  expect(ProfileStatusRecord.fromPayload(payload)).toMatchObject({ type, uid });
});

describe('a load of the statuses', () => {
  // Child 1 is linked to the school, so that both sides matter for it. The list of ids and the
  // record are set separately because they live in different parts of the state.
  function openStore(answers: Parameters<typeof createTestStore>[0]) {
    const opened = createTestStore(answers);
    const linked = ProfileRecord.create({ id: 1, uid: 'p1', isCorvadelstudentLinked: true });
    opened.store.dispatch({ type: 'RECEIVE_PROFILES', payload: { result: [1] } });
    opened.store.dispatch(updateProfileRecord(linked));
    return opened;
  }

  it('shows what one side knows when the other fails, and keeps all when both do', async () => {
    let isDown = false;
    // The school's path has no answer here, so that side fails in both loads. The family's answer
    // is a function, so it follows `isDown` at the time of each call.
    const { store } = openStore({
      [FAMILY]: () => (isDown ? json({}, 500) : json([ofFamily(1), ofFamily(2)])),
    });
    await store.dispatch(fetchProfileStatuses());
    expect(getProfileStatusRecord(store.getState(), 1)).toMatchObject({
      type: 'family',
      isFamilyPaused: true,
      isCorvadelPaused: null,
    });
    // A half-failed load still sets the error, though the family's statuses are shown.
    expect(store.getState().profileStatus).toEqual({ isFetching: false, isError: true });

    const before = getProfileStatuses(store.getState());
    isDown = true;
    await store.dispatch(fetchProfileStatuses());
    // Compares by reference: when both sides fail, the stored table must stay the very same
    // object, not an equal copy.
    expect(getProfileStatuses(store.getState())).toBe(before);
  });

  it.each([
    ['fails', () => json({}, 500)],
    ['is no list', () => json({ error: 'maintenance' })],
    ['is nothing', () => json(null)],
  ])('keeps what is known of the family’s devices when their answer %s', async (_case, answer) => {
    let isDown = false;
    const { store } = openStore({
      [FAMILY]: () => (isDown ? answer() : json([ofFamily(1), ofFamily(2)])),
      // The school's pause turns from false to true between the loads. Seeing true below proves
      // that the new school side was taken in while the family's side was kept.
      [SCHOOL]: () => json([{ ...ofSchool(1), is_corvadel_paused: isDown }]),
    });
    await store.dispatch(fetchProfileStatuses());
    isDown = true;
    await store.dispatch(fetchProfileStatuses());
    const state = store.getState();
    expect(getProfileStatusRecord(state, 1)).toMatchObject({
      type: 'combined',
      isFamilyPaused: true,
      isCorvadelPaused: true,
    });
    // Child 2 has no school side at all and must still keep its known status.
    expect(getProfileStatusRecord(state, 2)).toMatchObject({ isFamilyPaused: true });
    expect(state.profileStatus).toEqual({ isFetching: false, isError: true });
  });

  it('forgets children that are gone', async () => {
    // Read at each call, so the second load gets the shorter list. Here both sides answer, and so
    // a child missing from the list is really gone, unlike in the failing loads above.
    let listed = [ofFamily(1), ofFamily(2)];
    const { store } = openStore({ [FAMILY]: () => json(listed), [SCHOOL]: [ofSchool(1)] });
    await store.dispatch(fetchProfileStatuses());
    listed = [ofFamily(1)];
    await store.dispatch(fetchProfileStatuses());
    expect(Object.keys(getProfileStatuses(store.getState()))).toEqual(['1']);
    expect(store.getState().profileStatus.isError).toBe(false);
  });
});

describe('statuses are loaded again', () => {
  // Set before a store is made, so that waits started by the flows run on the fake clock.
  beforeEach(() => void vi.useFakeTimers());

  it('once for a burst of changes, and at once when asked to', async () => {
    // One load makes one call in this setup, so the number of calls is the number of loads.
    const { store, callsMade } = createTestStore({ [FAMILY]: [] }, statusFlows);
    store.dispatch(refreshProfileStatuses());
    await vi.advanceTimersByTimeAsync(900);
    store.dispatch(refreshProfileStatuses());
    await vi.advanceTimersByTimeAsync(900);
    // 1.8 seconds after the first request nothing has been loaded, because the second request, at
    // 0.9 seconds, began the wait anew.
    expect(callsMade()).toHaveLength(0);
    // Loads without a wait, but doesn't cancel the one that is pending. That one comes due at 1.9
    // seconds, 1 second after the second request, and makes the second call.
    store.dispatch(refreshProfileStatuses({ dedupe: false }));
    expect(callsMade()).toHaveLength(1);
    await vi.advanceTimersByTimeAsync(100);
    expect(callsMade()).toHaveLength(2);
  });

  it('never for who has signed out', async () => {
    const { store, callsMade } = createTestStore({ [FAMILY]: [] }, statusFlows);
    store.dispatch(refreshProfileStatuses());
    // The sign-out falls into the wait of the first refresh. Neither that refresh nor the return
    // from the background, which otherwise starts a load, may call the service after it.
    store.dispatch(clearState({}));
    api.clearAuthTokens();
    store.dispatch(setOpenedFromBackground(true));
    await vi.advanceTimersByTimeAsync(5_000);
    expect(callsMade()).toEqual([]);
  });

  // The rows with 0 are near misses of those with 1: going to the background, a routine still
  // being saved, a mere read of routines, and a rules action that names no modified rule.
  it.each([
    [receiveProfiles([]), 1],
    [setOpenedFromBackground(true), 1],
    [setOpenedFromBackground(false), 0],
    [calendarRestrictionPauseCreated({ items: [], profileId: 12 }), 1],
    [saveExtraTimeSucceeded({ profileUid: 'p1', item: null }), 1],
    [refreshNowCard({ profileId: 12 }), 1],
    [setRoutinesStatus('create', 'success'), 1],
    [setRoutinesStatus('create', 'loading'), 0],
    [setRoutinesStatus('read', 'success'), 0],
    [receiveModifiedProfileRules({ modifiedRule: 'time_limits' }), 1],
    [receiveModifiedProfileRules(), 0],
  ])('after %o: %i times', async (action, times) => {
    const { store, callsMade } = createTestStore({ [FAMILY]: [] }, statusFlows);
    store.dispatch(action);
    // Just as long as the wait for a burst, so a delayed load has been made by the time the calls
    // are counted.
    await vi.advanceTimersByTimeAsync(1_000);
    expect(callsMade()).toHaveLength(times);
  });
});
