/*
 * Runs the school thunks, reducers and selectors together against a test store whose service
 * answers are given per route. Most cases load or dispatch policies for profile 12 and then read
 * them back through the selectors, both per child and for the child on screen. Profile 13 shares
 * the school and serves to show that the two children's answers stay apart. Counting the calls
 * made shows where requests are shared or cached.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { json } from '~/api/testService';
import { installReporter } from '~/platform/report';
import { receiveAccount } from '~/state/account/accountSlice';
import { updateProfileRecord } from '~/state/core/records/recordStore';
import { createTestStore } from '~/state/core/testStore';
import { ProfileRecord } from '~/state/profiles/profileRecord';
import { fetchLinkedProfileStudentPolicies } from '~/state/school/policies/linkedPoliciesThunks';
import {
  clearCurrentStudentPolicies,
  receiveStudentPolicies,
  requestStudentPolicies,
} from '~/state/school/policies/policiesSlice';
import { fetchStudentPolicies } from '~/state/school/policies/policiesThunks';
import {
  arePoliciesSettledForProfile,
  getStudentPolicyError,
  getStudentPolicyForProfile,
  isCombinedProfile,
  isProfileDelegatedToThisAccount,
  isSchoolOnlyProfile,
} from '~/state/school/policies/policySelectors';
import {
  getProfileSchoolPeriodStart,
  getSchoolPeriod,
} from '~/state/school/policies/schoolTimeSelectors';
import { fetchSchoolInfo } from './schoolInfoThunks';
import { getSchoolLogoImage, getSchoolName, isStudentPause247 } from './schoolSelectors';

const SCHOOL = 'v2/partners/cv-school';
const POLICIES = `GET ${SCHOOL}/brevanta-accounts/own/profiles/ane/policies`;
const ane = ProfileRecord.create({
  id: 12,
  uid: 'ane',
  name: 'Ane',
  isCorvadelstudentLinked: true,
  schoolUid: 'oak',
});
/**
 * Written as the service sends it, in snake case. The delegation belongs to this account, which is
 * what makes the child's dashboard a combined one.
 */
const PAUSED = {
  pause: { enabled: true, active: true, end_datetime: null },
  pause_24_7: { enabled: true },
  delegation: { enabled: true, opted_in: true, opted_in_by_this_account: true },
};

/**
 * Opens a store with two linked children of the same school. Bob is a copy of Ane with another id,
 * uid and name, so his policies have a route of their own.
 */
function openStore(answers: Parameters<typeof createTestStore>[0] = {}) {
  const opened = createTestStore(answers);
  opened.store.dispatch({ type: 'RECEIVE_PROFILES', payload: { result: [12, 13] } });
  opened.store.dispatch(updateProfileRecord(ane));
  opened.store.dispatch(updateProfileRecord({ ...ane, id: 13, uid: 'bob', name: 'Bob' }));
  return opened;
}

beforeEach(() => installReporter({ reportError: vi.fn(), addBreadcrumb: vi.fn() }));

describe('what a school allows for a child', () => {
  it('can be had apart from the school’s pages, once it can be had', async () => {
    let status = 500;
    const { store, callsMade } = openStore({ [POLICIES]: () => json(PAUSED, status) });
    const load = () => store.dispatch(fetchLinkedProfileStudentPolicies(12, 'ane'));
    await load();
    expect(getStudentPolicyForProfile(store.getState(), 12)).toBeUndefined();
    status = 200;
    // Both loads start before either has an answer and share one request; with the failed one
    // before, that makes two calls.
    await Promise.all([load(), load()]);
    expect(getStudentPolicyForProfile(store.getState(), 12)?.pause.active).toBe(true);
    expect(callsMade()).toHaveLength(2);
    expect(store.getState().studentPolicies.isFetching).toBe(false);
  });

  it('is kept for the child, and for the screen that shows the child', async () => {
    const { store, callsMade } = openStore({ [POLICIES]: PAUSED });
    // The id is given once as text and once as a number. Both lead to the same request, so the
    // second load is answered from the cache.
    await store.dispatch(fetchStudentPolicies('12'));
    await store.dispatch(fetchStudentPolicies(12));
    expect(callsMade()).toHaveLength(1);
    // Forcing drops the cached answer, hence a second call.
    await store.dispatch(fetchStudentPolicies(12, true));
    expect(callsMade()).toHaveLength(2);

    expect(getStudentPolicyForProfile(store.getState(), 12)?.pause.active).toBe(true);
    expect(isStudentPause247(store.getState())).toBe(true);
    expect([12, '12', 13].map((id) => arePoliciesSettledForProfile(store.getState(), id))).toEqual([
      true,
      true,
      false,
    ]);
    // A new request unsettles the child at once, although the earlier policies are still stored.
    store.dispatch(requestStudentPolicies({ profileId: 12 }));
    expect(arePoliciesSettledForProfile(store.getState(), 12)).toBe(false);

    // Clears what the screen shows, while the record kept for the child stays.
    store.dispatch(clearCurrentStudentPolicies());
    expect(isStudentPause247(store.getState())).toBe(false);
    expect(getStudentPolicyForProfile(store.getState(), 12)?.pause.active).toBe(true);
  });

  // Each row holds the status, the error expected afterwards and whether the pause known before
  // still holds. A 403 or 410 replaces the policies with the defaults and leaves no error; a 412
  // does the same but records one.
  it.each([
    [403, undefined, false],
    [410, undefined, false],
    [412, 'FeatureDisabled', false],
    // These say nothing of the child: what is known holds on.
    [500, 'UnhandledServerError', true],
    [502, 'UnhandledServerError', true],
  ])(
    'after an answer of %i has the error "%s" and a pause that is %s',
    async (status, error, isPaused) => {
      const { store } = openStore({ [POLICIES]: () => json({}, status) });
      // A policy must be known beforehand: for a 502 the thunk puts back the known one, and
      // without it would fall back to the defaults, with no pause.
      store.dispatch(receiveStudentPolicies(12, PAUSED));
      const load = store.dispatch(fetchStudentPolicies(12));
      // Checked before the load is awaited, to show that asking alone takes nothing away.
      expect(getStudentPolicyForProfile(store.getState(), 12)?.pause.active).toBe(true);
      // A 412 or 500 is recorded and thrown again. A 502 is recorded too, but the load resolves,
      // as it does for 403 and 410.
      if ([412, 500].includes(status)) await expect(load).rejects.toThrow(String(status));
      else await load;
      expect(getStudentPolicyForProfile(store.getState(), 12)?.pause.active).toBe(isPaused);
      expect(getStudentPolicyError(store.getState(), 12)).toBe(error);
      expect(store.getState().studentPolicies.isFetching).toBe(false);
    },
  );

  it('never shows for another child who has come on screen meanwhile', async () => {
    // Replaces the first match, which is the uid in the path.
    const BOBS = POLICIES.replace('ane', 'bob');
    let answerAne = (_answer: Response) => {};
    const { store } = openStore({
      // Holds Ane's answer back until the test hands one to the stored resolve function.
      [POLICIES]: () => new Promise<Response>((resolve) => (answerAne = resolve)),
      [BOBS]: { pause: { enabled: true, active: false, end_datetime: null } },
    });
    const anes = store.dispatch(fetchStudentPolicies(12));
    // Asking for Bob makes 13 the requested profile. Ane's later answer is then stored under 12
    // but not taken as the one on screen.
    await store.dispatch(fetchStudentPolicies(13));
    answerAne(json(PAUSED));
    await anes;
    expect(isStudentPause247(store.getState())).toBe(false);
    expect(arePoliciesSettledForProfile(store.getState(), 13)).toBe(true);
    expect(getStudentPolicyForProfile(store.getState(), 12)?.pause.active).toBe(true);
  });

  it('can’t be asked for a child who is gone, and nothing waits for it', async () => {
    const { store } = openStore();
    // The missing uid is noticed before the request is announced, so isFetching is never raised.
    await expect(store.dispatch(fetchStudentPolicies(99))).rejects.toThrow('profile uid');
    expect(store.getState().studentPolicies.isFetching).toBe(false);
  });

  it('decides which dashboard the child has', () => {
    const { store } = openStore();
    const read = () =>
      [isSchoolOnlyProfile, isCombinedProfile].map((is) => is(store.getState(), 12));
    // An empty payload leaves delegation at its defaults, and Ane has no family device, so only
    // the school's view remains.
    store.dispatch(receiveStudentPolicies(12, {}));
    expect(read()).toEqual([true, false]);
    store.dispatch(receiveStudentPolicies(12, PAUSED));
    expect(read()).toEqual([false, true]);
  });

  it('ends a delegation that the school no longer offers', () => {
    const { store } = openStore();
    const read = () => isProfileDelegatedToThisAccount(store.getState(), ane);
    store.dispatch(receiveStudentPolicies(12, PAUSED));
    expect(read()).toBe(true);
    // The opt-in by this account stays true here; withdrawing the school's permission is enough to
    // end the delegation.
    const delegation = { ...PAUSED.delegation, enabled: false };
    store.dispatch(receiveStudentPolicies(12, { ...PAUSED, delegation }));
    expect(read()).toBe(false);
  });
});

it('two children of one school cost one request, and a school that can’t be had has no name', async () => {
  const school = { uid: 'oak', name: 'Oak', logo_image: null, school_safety_hub_link: null };
  const { store, callsMade } = openStore({ [`GET ${SCHOOL}/schools/oak`]: school });
  // Takes no school id: the school comes from the linked profiles, and both name 'oak'.
  await store.dispatch(fetchSchoolInfo());
  expect(callsMade()).toHaveLength(1);
  expect(getSchoolName(store.getState(), 'oak')).toBe('Oak');

  // This store has no answer for the school's route, so the load ends in the error status and the
  // name reads as null.
  const { store: other } = openStore();
  await other.dispatch(fetchSchoolInfo());
  expect(getSchoolName(other.getState(), 'oak')).toBeNull();
  expect(getSchoolLogoImage(other.getState(), null)).toBeNull();
  expect(other.getState().schoolInfo.status).toBe('error');
});

it('the school’s hours are those that run, or else the next, on the family’s clocks', () => {
  // One minute before the current period ends at 13:00Z.
  vi.useFakeTimers({ now: Date.parse('2026-05-04T12:59:00Z') });
  const { store } = openStore();
  store.dispatch(receiveAccount({ id: 7, timezone: 'Europe/Berlin' }));
  store.dispatch(
    receiveStudentPolicies(12, {
      school_times: {
        current_start_datetime: '2026-05-04T06:00:00Z',
        current_end_datetime: '2026-05-04T13:00:00Z',
        next_start_datetime: '2026-05-05T06:00:00Z',
        next_end_datetime: null,
      },
    }),
  );
  const read = () => getSchoolPeriod(store.getState(), 12).start?.toFormat('ccc HH:mm');
  // Berlin is two hours ahead of UTC in May, so 06:00Z reads as 08:00.
  expect(read()).toBe('Mon 08:00');
  expect(getProfileSchoolPeriodStart(store.getState(), 12)?.hour).toBe(8);
  // One minute past the end, with nothing new dispatched: the same stored policy now gives
  // Tuesday's period, since the choice is made anew at each read.
  vi.setSystemTime(Date.parse('2026-05-04T13:01:00Z'));
  expect(read()).toBe('Tue 08:00');
  vi.useRealTimers();
});
