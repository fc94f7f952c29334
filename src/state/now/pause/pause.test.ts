import { filter } from 'rxjs';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { createSandboxStore } from '~sandbox/service/testing';
import { nowInTimezone } from '~/config/dates/zones';
import { installReporter } from '~/platform/report';
import { getShell } from '~/platform/shell';
import { getAccountUid } from '~/state/account/accountSelectors';
import { type Flow, tapNoEmit } from '~/state/core/flow';
import { showToast } from '~/state/navigation/toasts/toastSlice';
import {
  getFamilyPauseEnd,
  getFamilyPauseStatus,
} from '~/state/now/familyPause/familyPauseSelectors';
import {
  finishFamilyPause,
  loadFamilyPause,
  startFamilyPause,
} from '~/state/now/familyPause/familyPauseThunks';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { fetchProfileRules } from '~/state/rules/loadRulesThunks';
import { updateTimeRestrictions } from '~/state/rules/saveRulesThunks';
import type { TimeRestrictionsRecord } from '~/state/rules/timeRestrictionsRecord';
import { fetchStudentPolicies } from '~/state/school/policies/policiesThunks';
import { loadInitialData } from '~/state/session/boot/loadInitialDataThunks';
import { createPause } from './changePauseThunks';
import {
  getInternetPauseEnd,
  getDevicesOfPartialPause,
  isProfileInternetPaused,
} from './internetPauseSelectors';
import { CalendarRestrictionPauseRecord } from './pauseRecord';
import { toPauseRule } from './pauseRule';
import { schedulePause } from './schedulePauseThunks';
import { resumeInternet } from './unpauseThunks';

/** A Monday, 18:00 where the family lives. */
const EVENING = '2026-05-04T16:00:00Z';
const FAMILY_PAUSES = '/v2/accounts/*/calendar_restrictions*';
const SCHOOL_PAUSE = '*/policies/pause';

type Answers = { items_list: unknown[] };

/** The demo family at home, the policies of the child with a school among what is known. */
async function openFamily(account: 'family' | 'calm' = 'family', now = EVENING) {
  const toasts: string[] = [];
  const keepToasts: Flow = (action$) =>
    action$.pipe(
      filter(showToast.match),
      tapNoEmit(({ payload: { title, texts } }) => toasts.push([title, ...texts].join('|'))),
    );
  const { store, service } = await createSandboxStore({
    account,
    now,
    flows: [keepToasts],
  });
  const { dispatch, getState } = store;
  await dispatch(loadInitialData());
  const childOf = (name: string) => {
    const found = getProfiles(getState()).find((profile) => profile.name.startsWith(name));
    if (!found) throw new Error(`Nobody is called ${name}`);
    return found;
  };
  const linked = childOf('Charlotte');
  await dispatch(fetchStudentPolicies(linked.id));

  /** What the service knows, whatever the store says. */
  const readService = async (name: string) => {
    const { uid, isCorvadelstudentLinked } = childOf(name);
    const pauses = await service.get<Answers>(
      `v2/~/profiles/${uid}/rules/calendar_restrictions?custom_filter=newest_today_pause_internet`,
    );
    const statuses = await service.get<{ uid: string; is_corvadel_paused: boolean }[]>(
      `v2/partners/cv-school/brevanta-~/profiles-statuses`,
    );
    const family = pauses.items_list.length > 0;
    const school = statuses.find((status) => status.uid === uid)?.is_corvadel_paused;
    return isCorvadelstudentLinked ? { family, school } : { family };
  };
  const refuse = (method: string, path: string, times = 1, status = 500) =>
    service.post('sandbox/faults', { method, path, status, times });
  /** As the other parent's phone does, of which this one hears nothing. */
  const pauseElsewhere = async (minutes: number, name: string) => {
    const { uid } = childOf(name);
    const start = nowInTimezone('Europe/Berlin');
    const pause = CalendarRestrictionPauseRecord.create({
      accountUid: getAccountUid(getState()),
      profileUid: uid,
      rrule: toPauseRule(start, start.plus({ minutes })),
    });
    const body = CalendarRestrictionPauseRecord.serialize(pause);
    await service.post(`v2/~/profiles/${uid}/rules/calendar_restrictions`, body);
    await service.post(`v2/partners/cv-school/brevanta-~/profiles/${uid}/policies/pause`, {
      end_timestamp: Math.floor(start.plus({ minutes }).toSeconds()),
    });
  };
  const isPaused = (name: string) => isProfileInternetPaused(getState(), childOf(name).id);
  const endOf = (name: string) => getInternetPauseEnd(getState(), childOf(name).id);
  return {
    dispatch,
    getState,
    toasts,
    childOf,
    readService,
    refuse,
    isPaused,
    endOf,
    pauseElsewhere,
    answerWith: (path: string, body: object) => service.post('sandbox/faults', { path, body }),
    delegateElsewhere: () =>
      service.post('sandbox/school', { name: linked.name, delegatedTo: 'elsewhere' }),
    unlink: (name: string) => service.post('sandbox/school', { name, isLinked: false }),
  };
}

type Family = Awaited<ReturnType<typeof openFamily>>;

beforeEach(() => {
  vi.setSystemTime(Date.parse(EVENING));
  installReporter({ reportError: vi.fn(), addBreadcrumb: vi.fn() });
});
afterEach(() => void vi.useRealTimers());

describe('the pause of one child', () => {
  it('holds from now on by the family’s clocks, changes, and ends when the parent says so', async () => {
    const { dispatch, childOf, isPaused, endOf, readService, toasts } = await openFamily();
    const { id } = childOf('Jonas');
    await dispatch(schedulePause(30, id));
    expect(isPaused('Jonas')).toBe(true);
    expect(endOf('Jonas')?.toFormat('HH:mm ZZ')).toBe('18:30 +02:00');

    await dispatch(schedulePause(60, id));
    expect(endOf('Jonas')?.toFormat('HH:mm')).toBe('19:00');
    await dispatch(resumeInternet(id));
    expect(isPaused('Jonas')).toBe(false);
    expect(await readService('Jonas')).toEqual({ family: false });
    expect(toasts).toEqual([]);
  });

  it('is over by itself, though nothing was loaded again', async () => {
    const { dispatch, childOf, isPaused } = await openFamily();
    await dispatch(schedulePause(30, childOf('Jonas').id));
    vi.setSystemTime(Date.parse(EVENING) + 31 * 60_000);
    expect(isPaused('Jonas')).toBe(false);
  });

  it('stands in place of one that the other parent made meanwhile, and so does its end', async () => {
    const { dispatch, childOf, endOf, isPaused, readService, pauseElsewhere } = await openFamily();
    const { id } = childOf('Charlotte');
    await pauseElsewhere(120, 'Charlotte');
    await dispatch(schedulePause(30, id));
    expect(endOf('Charlotte')?.toFormat('HH:mm')).toBe('18:30');
    await dispatch(resumeInternet(id));
    expect(await readService('Charlotte')).toEqual({ family: false, school: false });

    await dispatch(schedulePause(30, id));
    await pauseElsewhere(120, 'Charlotte');
    await dispatch(resumeInternet(id));
    expect(isPaused('Charlotte')).toBe(false);
    expect(await readService('Charlotte')).toEqual({ family: false, school: false });
  });

  it('shows on the side on which it holds alone', async () => {
    const { dispatch, getState, childOf, endOf, isPaused } = await openFamily();
    const { id } = childOf('Charlotte');
    const start = nowInTimezone('Europe/Berlin');
    const period = { start, end: start.plus({ minutes: 30 }) };
    await dispatch(createPause(id, { family: false, school: true }, period));
    expect(isPaused('Charlotte')).toBe(true);
    expect(endOf('Charlotte')?.toFormat('HH:mm')).toBe('18:30');
    expect(getDevicesOfPartialPause(getState(), id).paused).toEqual(['School device']);
  });

  it.each([
    { family: 30, school: 60 },
    { family: 60, school: 30 },
  ])('is told to end when the first device is free again: %o', async ({ family, school }) => {
    const { dispatch, childOf, endOf } = await openFamily();
    const { id } = childOf('Charlotte');
    const start = nowInTimezone('Europe/Berlin');
    const lasting = (minutes: number) => ({ start, end: start.plus({ minutes }) });
    await dispatch(createPause(id, { family: true, school: false }, lasting(family)));
    await dispatch(createPause(id, { family: false, school: true }, lasting(school)));
    expect(endOf('Charlotte')?.toFormat('HH:mm')).toBe('18:30');
  });

  it('lasts for half an hour also when the clocks go back meanwhile', async () => {
    const now = '2026-10-25T00:50:00Z';
    vi.setSystemTime(Date.parse(now));
    const { dispatch, childOf, endOf, isPaused, readService } = await openFamily('family', now);
    await dispatch(schedulePause(30, childOf('Jonas').id));
    expect(await readService('Jonas')).toEqual({ family: true });
    expect(isPaused('Jonas')).toBe(true);
    expect(endOf('Jonas')?.toMillis()).toBe(Date.parse(now) + 30 * 60_000);
  });

  it('stays on screen when it can’t be read again after it was confirmed', async () => {
    const { dispatch, childOf, isPaused, refuse } = await openFamily();
    await refuse('GET', FAMILY_PAUSES, 2);
    await dispatch(schedulePause(30, childOf('Jonas').id));
    expect(isPaused('Jonas')).toBe(true);
  });

  it('is as the parent wanted last, however fast the wishes came', async () => {
    const { dispatch, childOf, isPaused, readService } = await openFamily();
    const { id } = childOf('Jonas');
    await Promise.all([
      dispatch(schedulePause(30, id)),
      dispatch(schedulePause(60, id)),
      dispatch(resumeInternet(id)),
    ]);
    expect(isPaused('Jonas')).toBe(false);
    expect(await readService('Jonas')).toEqual({ family: false });
  });

  it.each([
    ['the school', 'POST', SCHOOL_PAUSE],
    ['the family’s side', 'POST', FAMILY_PAUSES],
  ])('holds on no device when %s refuses it, and the parent knows', async (_who, method, path) => {
    const { dispatch, childOf, isPaused, readService, refuse, toasts } = await openFamily();
    await refuse(method, path);
    expect(await dispatch(schedulePause(30, childOf('Charlotte').id))).toBe(false);
    expect(isPaused('Charlotte')).toBe(false);
    expect(await readService('Charlotte')).toEqual({ family: false, school: false });
    // The parent is elsewhere.
    expect(toasts).toEqual(['Charlotte-Sophie|Something went wrong.|Please try again.']);
  });

  it.each([
    ['the family’s side', 'Jonas', FAMILY_PAUSES],
    ['the school', 'Charlotte-Sophie', SCHOOL_PAUSE],
  ])(
    'is over when %s refuses a longer one in its place, and the parent knows',
    async (_who, name, path) => {
      const { dispatch, childOf, isPaused, refuse, toasts } = await openFamily();
      const { id } = childOf(name);
      await dispatch(schedulePause(30, id));
      await refuse('POST', path);
      expect(await dispatch(schedulePause(60, id))).toBe(false);
      expect(isPaused(name)).toBe(false);
      expect(toasts).toEqual([`${name}|Pause not applied|Internet is now unpaused`]);
    },
  );

  it('is not said to be over when nobody can tell what became of a longer one', async () => {
    const { dispatch, childOf, refuse, toasts } = await openFamily();
    const { id } = childOf('Jonas');
    await dispatch(schedulePause(30, id));
    await refuse('POST', FAMILY_PAUSES);
    await refuse('GET', FAMILY_PAUSES, 9);
    expect(await dispatch(schedulePause(60, id))).toBe(false);
    expect(toasts).toEqual(['Jonas|Something went wrong.|Please try again.']);
  });

  it('holds on the child’s own devices when the school lets nobody pause its own', async () => {
    const { dispatch, childOf, readService, refuse, toasts } = await openFamily();
    await refuse('POST', SCHOOL_PAUSE, 1, 403);
    await dispatch(schedulePause(30, childOf('Charlotte').id));
    expect(await readService('Charlotte')).toEqual({ family: true, school: false });
    expect(toasts).toEqual(["Charlotte-Sophie|School device can't be paused"]);
  });

  it('tells, when it is refused, of a school that no longer knows the child', async () => {
    const { dispatch, childOf, unlink } = await openFamily();
    await unlink('Charlotte-Sophie');
    await dispatch(schedulePause(30, childOf('Charlotte').id));
    expect(childOf('Charlotte').isCorvadelstudentLinked).toBe(false);
  });

  it.each([403, 412, 502])(
    'ends at school although the school answers %i when asked what it allows',
    async (status) => {
      const { dispatch, childOf, readService, refuse, toasts } = await openFamily();
      const { id } = childOf('Charlotte');
      await dispatch(schedulePause(30, id));
      await refuse('GET', '*/policies', 2, status);
      await dispatch(resumeInternet(id));
      expect(await readService('Charlotte')).toEqual({ family: false, school: false });
      expect(toasts).toEqual([]);
    },
  );

  it('is over at school when the answer is lost and the school then tells of none', async () => {
    const { dispatch, childOf, isPaused, refuse, answerWith, toasts } = await openFamily();
    const { id } = childOf('Charlotte');
    await dispatch(schedulePause(30, id));
    await refuse('DELETE', SCHOOL_PAUSE);
    await answerWith('*/policies', { pause: { enabled: true } });
    await dispatch(resumeInternet(id));
    expect(isPaused('Charlotte')).toBe(false);
    expect(toasts).toEqual([]);
  });

  it('stays on screen when the school lets nobody end it, and the parent knows', async () => {
    const { dispatch, childOf, isPaused, refuse, toasts } = await openFamily();
    const { id } = childOf('Charlotte');
    await dispatch(schedulePause(30, id));
    await refuse('DELETE', SCHOOL_PAUSE, 1, 403);
    await dispatch(resumeInternet(id));
    expect(isPaused('Charlotte')).toBe(true);
    expect(toasts).toEqual(["Charlotte-Sophie|The pause of the school device can't be changed"]);
  });

  it('goes on when the service refuses to end it, and the parent knows', async () => {
    const { dispatch, childOf, isPaused, readService, refuse, toasts } = await openFamily();
    const { id } = childOf('Charlotte');
    await dispatch(schedulePause(30, id));
    expect(await readService('Charlotte')).toEqual({ family: true, school: true });
    await refuse('DELETE', FAMILY_PAUSES);
    await dispatch(resumeInternet(id));
    expect(isPaused('Charlotte')).toBe(true);
    expect(toasts).toHaveLength(1);
    await dispatch(resumeInternet(id));
    expect(await readService('Charlotte')).toEqual({ family: false, school: false });
  });
});

describe('the pause of the family', () => {
  it('holds for all on both sides until the same time, and ends for all', async () => {
    const { dispatch, getState, readService, toasts } = await openFamily('calm');
    await dispatch(loadFamilyPause());
    expect(getFamilyPauseStatus(getState())).toBe('pause_all_profiles');
    await dispatch(startFamilyPause(30));
    expect(await readService('Charlotte')).toEqual({ family: true, school: true });

    await dispatch(loadFamilyPause());
    expect(getFamilyPauseStatus(getState())).toBe('profiles_are_paused_for_the_same_time');
    expect(getFamilyPauseEnd(getState())?.toFormat('HH:mm')).toBe('18:30');
    await dispatch(finishFamilyPause());
    expect(await readService('Charlotte')).toEqual({ family: false, school: false });
    expect(await readService('Jonas')).toEqual({ family: false });
    expect(toasts).toEqual([
      'Family pause active|Until 6:30 PM',
      'Family pause ended|Internet resumed on all devices',
    ]);
  });

  it('also pauses a locked device when it goes on longer than the lock', async () => {
    const { dispatch, getState, childOf, readService, endOf, toasts } = await openFamily();
    const { id, deviceIds } = childOf('Charlotte');
    const [phone = 0] = deviceIds;
    const lockUntilSeven = (limits: TimeRestrictionsRecord) => ({
      ...limits,
      isLockNavigation: true,
      timeRanges: { 0: 1 << 18 },
    });
    await dispatch(fetchProfileRules(id, deviceIds));
    await dispatch(updateTimeRestrictions(id, phone, lockUntilSeven, { delayMs: 0 }));

    await dispatch(loadFamilyPause());
    expect(getFamilyPauseStatus(getState())).toBe('some_profiles_blocked');
    await dispatch(startFamilyPause(15));
    expect(await readService('Charlotte')).toEqual({ family: false, school: true });
    expect(toasts.pop()).toBe(
      "Family pause active|Until 6:15 PM|Not paused: Charlotte-Sophie (Charlotte's phone)",
    );

    await dispatch(startFamilyPause(90));
    expect(await readService('Charlotte')).toEqual({ family: true, school: true });
    expect(endOf('Charlotte')?.toFormat('HH:mm')).toBe('19:30');
    expect(toasts).toEqual(['Family pause active|Until 7:30 PM']);
  });

  it.each([
    ['the service refuses', ({ refuse }: Family) => refuse('DELETE', SCHOOL_PAUSE)],
    ['another parent has taken over', ({ delegateElsewhere }: Family) => delegateElsewhere()],
  ])('is not told as ended for a school’s device when %s', async (_why, hinder) => {
    const family = await openFamily('calm');
    const { dispatch, readService, toasts } = family;
    await dispatch(loadFamilyPause());
    await dispatch(startFamilyPause(30));
    await hinder(family);
    await dispatch(loadFamilyPause());
    const alert = vi.fn(async (_text: string) => undefined);
    getShell().plugins.Dialogs = { alert, confirm: vi.fn() };
    await dispatch(finishFamilyPause());
    expect(await readService('Charlotte')).toEqual({ family: false, school: true });
    expect(toasts.join()).not.toContain('Family pause ended');
    expect(alert.mock.lastCall?.[0]).toMatch(/^Paused: Charlotte/);
  });

  it('tells who is paused and who is not when it failed for one, and leaves that child without half a pause', async () => {
    const { dispatch, isPaused, readService, refuse, toasts } = await openFamily('calm');
    await dispatch(loadFamilyPause());
    await refuse('POST', SCHOOL_PAUSE);
    const alert = vi.fn(async () => undefined);
    getShell().plugins.Dialogs = { alert, confirm: vi.fn() };
    await dispatch(startFamilyPause(30));
    expect(['Charlotte', 'Jonas', 'Mila'].map(isPaused)).toEqual([false, true, true]);
    expect(await readService('Charlotte')).toEqual({ family: false, school: false });
    expect(toasts).toEqual([]);
    expect(alert.mock.calls).toEqual([
      [
        'Paused: Jonas, Mila\nNot paused: Charlotte-Sophie',
        'Something went wrong. Some devices could not be paused.',
        'OK',
      ],
    ]);
  });
});
