/*
 * Tests what the store shows and tells when a child's pause or extra time is changed from two
 * sides, or when the service refuses, answers oddly or answers late. openJonas boots a sandbox
 * store and returns one parent's actions beside helpers that act on the service directly, as the
 * other parent would. Faults and held answers set up the bad moments; a test then checks the
 * state, the toasts or what the service itself keeps. The clock is set to 18:00 for the family,
 * from which the end times follow.
 */
import { filter } from 'rxjs';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { getAccountUid } from '~/state/account/accountSelectors';
import { getProfileStatusRecord } from '~/state/profiles/profileStatusSelectors';
import { refreshProfileStatuses } from '~/state/profiles/profileStatusSlice';
import { statusFlows } from '~/state/profiles/statusFlows';
import { createSandboxStore } from '~sandbox/service/testing';
import { installReporter } from '~/platform/report';
import { getShell } from '~/platform/shell';
import { type Flow, tapNoEmit } from '~/state/core/flow';
import { showToast } from '~/state/navigation/toasts/toastSlice';
import type { ExtraTimeOrigin } from '~/state/now/extraTime/extraTimeOrigins';
import { fetchExtraTime } from '~/state/now/extraTime/extraTimeThunks';
import { denyExtraTime, grantExtraTime } from '~/state/now/extraTime/grantExtraTimeThunks';
import { loadFamilyPause, startFamilyPause } from '~/state/now/familyPause/familyPauseThunks';
import {
  getInternetPauseEnd,
  isPauseCreating,
  isProfileInternetPaused,
} from '~/state/now/pause/internetPauseSelectors';
import { fetchCalendarRestrictionPause } from '~/state/now/pause/pauseThunks';
import { schedulePause } from '~/state/now/pause/schedulePauseThunks';
import { resumeInternet } from '~/state/now/pause/unpauseThunks';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { loadInitialData } from '~/state/session/boot/loadInitialDataThunks';

const RESTRICTIONS = '/v2/accounts/*/calendar_restrictions*';
const EXTRA_TIME = 2;

interface Restriction {
  readonly uid: string;
  readonly restriction_type: number;
}

/**
 * Gives a promise and the function that resolves it, so a test decides when waiting code goes on.
 * The executor runs at once, so open is already the resolving one on return.
 */
function createGate() {
  let open = () => {};
  const opened = new Promise<void>((resolve) => {
    open = resolve;
  });
  return { open, opened };
}

/** Jonas, whose other parent acts beside this one: of that, the store hears only when it asks. */
async function openJonas(flows: readonly Flow[] = []) {
  const toasts: string[] = [];
  // Toasts are caught as they are dispatched. One with two texts becomes a single string with a
  // bar between them, which the tests compare whole.
  const keepToasts: Flow = (action$) =>
    action$.pipe(
      filter(showToast.match),
      tapNoEmit(({ payload }) => toasts.push(payload.texts.join('|'))),
    );
  const now = '2026-05-04T16:00:00Z';
  const sandbox = await createSandboxStore({ account: 'calm', now, flows: [keepToasts, ...flows] });
  const { store, service, requests } = sandbox;
  const { dispatch, getState } = store;
  await dispatch(loadInitialData());
  const jonas = getProfiles(getState()).find(({ name }) => name === 'Jonas');
  if (!jonas) throw new Error('Jonas is not there');
  const { id, uid } = jonas;
  const path = `v2/~/profiles/${uid}/rules/calendar_restrictions`;

  // Asks the service itself and not the store, and leaves out extra time, which comes in the same
  // list under restriction type 2.
  const listPauses = async () => {
    const { items_list } = await service.get<{ items_list: Restriction[] }>(path);
    return items_list.filter(({ restriction_type }) => restriction_type !== EXTRA_TIME);
  };
  return {
    dispatch,
    getState,
    toasts,
    service,
    id,
    uid,
    listPauses,
    pause: (minutes: number) => dispatch(schedulePause(minutes, id)),
    resume: () => dispatch(resumeInternet(id)),
    give: (minutes: number, origin: ExtraTimeOrigin = 'unifiedNowCard') =>
      dispatch(grantExtraTime({ minutes, profileId: id, origin })),
    deny: () => dispatch(denyExtraTime({ profileId: id, origin: 'pushNotification' })),
    fail: (fault: object) => service.post('sandbox/faults', fault),
    isPaused: () => isProfileInternetPaused(getState(), id),
    isPausing: () => isPauseCreating(getState(), id),
    getExtraSeconds: () => getState().extraTime.item?.seconds,
    /** The other parent does what this one did last. */
    repeatElsewhere: async (change: object = {}) => {
      // The search goes by method and address and not by the answer, so a refused request can be
      // repeated as well. Fields in change win over the old body: a duration of 900 replaces 1800.
      const last = requests.findLast(
        ({ method, url }) => method === 'POST' && url.includes('calendar_restrictions'),
      );
      await service.post(path, { ...JSON.parse(last?.body ?? '{}'), ...change });
    },
    resumeElsewhere: async () => {
      for (const pause of await listPauses()) await service.remove(`${path}/${pause.uid}`);
    },
    // Holds for one answer, unless the fault brings its own times, which is spread last and wins.
    answerWith: (method: string, fault: object) =>
      service.post('sandbox/faults', { method, path: RESTRICTIONS, times: 1, ...fault }),
    recover: () => service.remove('sandbox/faults'),
    /** Keeps the next answer to such a request back, as it was when the service gave it. */
    holdAnswer: (method: string, part: string) => {
      // send is swapped for one matching request: that request puts the old send back before it
      // waits, so what is sent meanwhile goes through. The answer is fetched before the wait and
      // thus tells how things stood then. answered resolves once it is there, and release lets it
      // reach the store.
      const { send } = service;
      const held = createGate();
      const given = createGate();
      service.send = async (...request) => {
        const answer = await send(...request);
        if (request[0] === method && request[1].includes(part)) {
          service.send = send;
          given.open();
          await held.opened;
        }
        return answer;
      };
      return { release: held.open, answered: given.opened };
    },
  };
}

beforeEach(() => installReporter({ reportError: vi.fn(), addBreadcrumb: vi.fn() }));

const REFUSED = { status: 500 };

describe('a pause', () => {
  it.each([null, {}, 'OK'])('that an answer of %j does not confirm is none', async (body) => {
    const { pause, answerWith, isPaused, toasts } = await openJonas();
    // A success status alone proves nothing: none of these bodies tells of a pause.
    await answerWith('POST', { status: 200, body });
    await pause(30);
    expect(isPaused()).toBe(false);
    expect(toasts).toEqual(['Something went wrong.|Please try again.']);
  });

  it('of the family ends as asked where the answers don’t say when', async () => {
    const { dispatch, getState, id, fail, toasts } = await openJonas();
    await dispatch(loadFamilyPause());
    // The answer names a uid but no end, so the end must come from what was asked: 18:00 and 30
    // minutes give 18:30.
    await fail({ method: 'POST', path: RESTRICTIONS, body: { uid: 'new' } });
    await dispatch(startFamilyPause(30));
    expect(toasts).toEqual(['Until 6:30 PM']);
    expect(getInternetPauseEnd(getState(), id)?.toFormat('HH:mm')).toBe('18:30');
  });

  it('is on its way, and none yet, until the service has confirmed it', async () => {
    const { pause, holdAnswer, isPaused, isPausing } = await openJonas();
    const answer = holdAnswer('POST', 'calendar_restrictions');
    const pausing = pause(30);
    // Checked before anything is awaited, so the mark must be set in the same turn as the tap.
    expect(isPausing()).toBe(true);
    await answer.answered;
    expect([isPausing(), isPaused()]).toEqual([true, false]);
    answer.release();
    await pausing;
    expect([isPausing(), isPaused()]).toEqual([false, true]);
  });

  it('that the other parent made while this one’s was refused is on screen', async () => {
    const { pause, resume, repeatElsewhere, answerWith, holdAnswer, isPaused } = await openJonas();
    await pause(30);
    await resume();
    await answerWith('POST', REFUSED);
    const refusal = holdAnswer('POST', 'calendar_restrictions');
    const pausing = pause(60);
    await refusal.answered;
    // Made after the refusal was given and before it arrives, so the store finds this pause only
    // by reading again after the failure.
    await repeatElsewhere();
    refusal.release();
    await pausing;
    expect(isPaused()).toBe(true);
  });

  it('that can’t be taken back gets no second one beside it', async () => {
    const { pause, answerWith, listPauses } = await openJonas();
    await pause(30);
    // Ending the first pause is refused once, so the one that remains is that of 30 minutes and
    // the one of 60 must not be made.
    await answerWith('DELETE', REFUSED);
    await pause(60);
    expect(await listPauses()).toHaveLength(1);
  });

  // Now is 18:00, so an end at 17:30 is over, while null gives no end to go by. The last number
  // counts what the service really keeps, as the earlier pause exists in the faked answer alone.
  it.each([
    ['is over gives way to a new one', '20260504T173000', 1],
    ['may still run gets none beside it', null, 0],
  ])('that the service refuses to end and that %s', async (_what, rrule_until, made) => {
    const { pause, fail, recover, listPauses } = await openJonas();
    const earlier = { uid: 'earlier', rrule_until };
    await fail({ method: 'GET', path: RESTRICTIONS, body: { items_list: [earlier] } });
    await fail({ method: 'DELETE', path: RESTRICTIONS, status: 409 });
    await pause(30);
    await recover();
    expect(await listPauses()).toHaveLength(made);
  });

  it('is not given back as ended while the service refuses to end what it tells', async () => {
    const { resume, fail, toasts } = await openJonas();
    const earlier = { uid: 'earlier', rrule_until: '20260504T173000' };
    // The service goes on telling of this pause after refusing to end it, so even an end in the
    // past may not pass as a success.
    await fail({ method: 'GET', path: RESTRICTIONS, body: { items_list: [earlier] } });
    await fail({ method: 'DELETE', path: RESTRICTIONS, status: 409 });
    await resume();
    expect(toasts).toEqual(['Something went wrong.|Please try again.']);
  });

  it('that is over hides none that still runs', async () => {
    const { pause, resume, answerWith, listPauses } = await openJonas();
    await pause(60);
    const over = { uid: 'over', rrule_until: '20260504T173000' };
    // This answer names only a pause that ended at 17:30, although the one of 60 minutes runs
    // until 19:00. Resuming must reach that one too.
    await answerWith('GET', { body: { items_list: [over] } });
    await resume();
    expect(await listPauses()).toEqual([]);
  });

  it('gets none beside it from a family pause that could not read it', async () => {
    const { dispatch, pause, resume, ...jonas } = await openJonas();
    await pause(30);
    await resume();
    // One pause now runs at the service that this parent's store has not read.
    await jonas.repeatElsewhere();
    // An undefined times takes away the limit of one, so reading goes on failing until recover.
    await jonas.answerWith('GET', { ...REFUSED, times: undefined });
    await dispatch(loadFamilyPause());
    getShell().plugins.Dialogs = { alert: vi.fn(async () => undefined), confirm: vi.fn() };
    await dispatch(startFamilyPause(60));
    await jonas.recover();
    expect(await jonas.listPauses()).toHaveLength(1);
  });

  it.each([
    ['is over', undefined],
    ['is over, also when ending it was refused', REFUSED],
  ])('that the other parent has ended %s', async (_what, refusal) => {
    const { pause, resume, resumeElsewhere, answerWith, isPaused, toasts } = await openJonas();
    await pause(30);
    await resumeElsewhere();
    // With the DELETE refused as well, success has to rest on finding that no pause is left.
    if (refusal) await answerWith('DELETE', refusal);
    await resume();
    expect(isPaused()).toBe(false);
    expect(toasts).toEqual([]);
  });

  it('never goes from the screen because of an older answer', async () => {
    const { dispatch, getState, uid, pause, holdAnswer, isPaused } = await openJonas();
    const old = holdAnswer('GET', 'newest_today_pause_internet');
    const { id = 0 } = getProfiles(getState()).find((child) => child.uid === uid) ?? {};
    const reading = dispatch(fetchCalendarRestrictionPause(uid, id));
    // This answer was given before the pause and lists none. It arrives last, and taking it would
    // wipe the new pause from the state.
    await old.answered;
    await pause(30);
    old.release();
    await reading;
    expect(isPaused()).toBe(true);
  });
});

describe('extra time', () => {
  it.each([null, {}, 'OK'])('that an answer of %j does not confirm is none', async (body) => {
    const { give, answerWith, getExtraSeconds, toasts } = await openJonas();
    await answerWith('POST', { status: 200, body });
    await give(30);
    expect(getExtraSeconds()).toBeUndefined();
    expect(toasts).toEqual(['Oops! Extra time was not applied. Try again.']);
  });

  it('is given once the service tells how much, whatever else it leaves out', async () => {
    const { give, answerWith, getExtraSeconds, toasts } = await openJonas();
    // These 1800 seconds are the 30 minutes of the toast; the answer has neither a uid nor a rule.
    await answerWith('POST', { body: { duration: 1800 } });
    await give(30);
    expect(getExtraSeconds()).toBe(1800);
    expect(toasts).toEqual([expect.stringMatching(/given Jonas 30 minutes/)]);
  });

  it('never goes from the screen because of an older answer', async () => {
    const { dispatch, uid, give, holdAnswer, getExtraSeconds } = await openJonas();
    // Held until the grant is through, so the older reading, from before any extra time, comes in
    // last.
    const old = holdAnswer('GET', 'newest_today_extra_time');
    const reading = dispatch(fetchExtraTime(uid));
    await old.answered;
    await give(30);
    old.release();
    await reading;
    expect(getExtraSeconds()).toBe(1800);
  });

  it('whose answer is lost is found on top of what the other parent gave', async () => {
    const { give, repeatElsewhere, service, toasts, getExtraSeconds } = await openJonas();
    await give(30);
    // The service now holds 30 and 15 minutes, of which this store knows the first 30.
    await repeatElsewhere({ duration: 900 });
    const { send } = service;
    // The request reaches the service and takes effect, and then its answer is thrown away, as
    // when a connection drops. The store sees a failure and has to find out by itself that the
    // time was given.
    service.send = async (...request) => {
      const answer = await send(...request);
      if (request[0] === 'POST') throw new TypeError('Failed to fetch');
      return answer;
    };
    await give(5);
    expect(toasts.at(-1)).toMatch(/given Jonas 5 minutes/);
    // 30, 15 and 5 minutes: 1800 + 900 + 300 = 3000 seconds.
    expect(getExtraSeconds()).toBe(50 * 60);
  });

  it('that the other parent gave is on screen after this one’s was refused', async () => {
    const { give, repeatElsewhere, answerWith, getExtraSeconds } = await openJonas();
    await give(30);
    await repeatElsewhere({ duration: 900 });
    await answerWith('POST', REFUSED);
    await give(60);
    // The refused 60 minutes add nothing: 1800 and 900 seconds make 2700.
    expect(getExtraSeconds()).toBe(2700);
  });
});

describe('a child’s request for extra time', () => {
  it('is granted once, and whoever comes second is told', async () => {
    const { give, toasts, getExtraSeconds } = await openJonas();
    await give(15, 'pushNotification');
    // Another way to answer the same request; were it granted too, the sum would be 45 minutes.
    await give(30, 'notificationCenter');
    expect(getExtraSeconds()).toBe(15 * 60);
    expect(toasts.at(-1)).toMatch(/already been answered/);
  });

  it('is told as denied only while the other parent hasn’t granted it', async () => {
    const { give, deny, toasts } = await openJonas();
    await deny();
    expect(toasts.at(-1)).toMatch(/won't change/);
    await give(15, 'pushNotification');
    await deny();
    expect(toasts.at(-1)).toMatch(/already been answered/);
  });

  it('that the other parent granted ends the lock beside the card too', async () => {
    const { dispatch, getState, service, id, uid, give } = await openJonas(statusFlows);
    const isBlocked = () => getProfileStatusRecord(getState(), id)?.isFamilyBlocked;
    await service.post('sandbox/now', { profile: id, state: 'TIME_LIMIT_REACHED_LOCK' });
    dispatch(refreshProfileStatuses());
    // The lock has to be seen first, or its absence at the end would prove no change.
    await vi.waitFor(() => expect(isBlocked()).toBe(true), 4_000);
    // The other parent's grant goes straight to the service: 900 seconds, from 18:00. This
    // parent's own attempt comes after it and so is the second answer to the request.
    await service.post(`v2/~/profiles/${uid}/rules/calendar_restrictions`, {
      account_uid: getAccountUid(getState()),
      profile_uid: uid,
      restriction_type: EXTRA_TIME,
      usage_type: 0,
      duration: 900,
      rrule: 'DTSTART:20260504T180000\nFREQ=DAILY;COUNT=1',
    });
    await give(15, 'pushNotification');
    await vi.waitFor(() => expect(isBlocked()).toBe(false), 4_000);
  }, 15_000);

  it('is not granted when a pause has begun since', async () => {
    const { give, pause, toasts, getExtraSeconds } = await openJonas();
    await pause(30);
    await give(15, 'pushNotification');
    expect(getExtraSeconds()).toBeUndefined();
    expect(toasts.at(-1)).toMatch(/internet is paused/);
  });

  it('is granted when the service can’t tell whether it is still open', async () => {
    const { give, fail, getExtraSeconds } = await openJonas();
    // A failed look-up of the request does not stand in the way: the 15 minutes are given as if it
    // were open.
    await fail({ path: '*/extra-time-request/status', ...REFUSED });
    await give(15, 'pushNotification');
    expect(getExtraSeconds()).toBe(15 * 60);
  });
});
