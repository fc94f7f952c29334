import { afterEach, describe, expect, it, vi } from 'vitest';
import { json } from '~/api/testService';
import { getAccountUid } from '~/state/account/accountSelectors';
import { receiveAccount } from '~/state/account/accountSlice';
import { fetchAccount } from '~/state/account/accountThunks';
import { getUnreadCountByFilter } from '~/state/alerts/notifications/notificationsSelectors';
import { fetchUnreadCount } from '~/state/alerts/notifications/notificationsSlice';
import { unreadCountFlows } from '~/state/alerts/notifications/unreadCountFlows';
import { createTestStore } from '~/state/core/testStore';
import { createSandboxStore } from '~sandbox/service/testing';
import { getProfileOption, getProfileOptionsStatus } from './profileOptionsSlice';
import { GENDER, getProfileInitial, parseProfileId, ProfileRecord } from './profileRecord';
import { getProfileById, getProfiles, isFetchingProfiles } from './profileSelectors';
import {
  fetchProfile,
  fetchProfiles,
  fetchProfilesIfAccountKnown,
  refreshProfileLocation,
  setProfileActiveRoutine,
} from './profilesThunks';
import { deleteChildProfile } from './removeChildThunks';
import { updateProfileOption } from './saveProfileOptionThunks';
import { createProfile, removeProfile, updateProfile } from './saveProfileThunks';

const PROFILES = 'v1/accounts/7/profiles/';
const zoe = { id: 12, uid: 'zoe', name: 'zoe', device_count: 0, status: { is_online: true } };
const ane = { id: 14, uid: 'ane', name: 'Áne', device_count: 2, status: { is_online: true } };
const bob = { id: 13, uid: 'bob', name: 'Bob', device_count: 1 };

afterEach(() => void vi.useRealTimers());

describe('the profile record', () => {
  it.each([
    [zoe, 'no-device'],
    [ane, 'active'],
    [bob, 'offline'],
  ])('tells the status of %o', (payload, status) => {
    expect(ProfileRecord.fromPayload(payload).status).toBe(status);
  });

  it('never makes up a birth date, and sends only what a parent can change', () => {
    const profile = ProfileRecord.fromPayload({ ...bob, gender: 'OTHER' });
    expect(ProfileRecord.serialize({ ...profile, gender: GENDER.UNSPECIFIED })).toEqual({
      id: 13,
      name: 'Bob',
      birth_date: null,
      gender: 'UNSPECIFIED',
      picture_url: null,
    });
    expect(profile.gender).toBe('OTHER');
    expect(ProfileRecord.fromPayload({ birth_date: '2014-01-01' }).birthDate).toBe('2014-01-01');
    expect(ProfileRecord.serialize(ProfileRecord.create({ name: 'New' }))).not.toHaveProperty('id');
  });

  it('reads initials and route parameters', () => {
    expect(['émile', '😀 kid', '', null].map(getProfileInitial)).toEqual([
      'É',
      '😀',
      '',
      undefined,
    ]);
    expect(['12', null, 'abc'].map(parseProfileId)).toEqual([12, undefined, Number.NaN]);
  });
});

describe('the children of the family', () => {
  it('are listed by name, and only while the service lists them', async () => {
    let listed = [zoe, ane, bob];
    const { store } = createTestStore({ [`GET ${PROFILES}`]: () => json(listed) });
    await store.dispatch(fetchProfiles());
    const names = () => getProfiles(store.getState()).map(({ name }) => name);
    expect(names()).toEqual(['Áne', 'Bob', 'zoe']);
    const before = getProfiles(store.getState());
    store.dispatch({ type: 'TICK' });
    expect(getProfiles(store.getState())).toBe(before);

    listed = [bob];
    await store.dispatch(fetchProfiles());
    expect(names()).toEqual(['Bob']);
  });

  it('are not asked for before the account is known', async () => {
    const { store, callsMade } = createTestStore({ [`GET ${PROFILES}`]: [bob] });
    await store.dispatch(fetchProfilesIfAccountKnown());
    expect(callsMade()).toEqual([]);
    store.dispatch(receiveAccount({ id: 7 }));
    await store.dispatch(fetchProfilesIfAccountKnown());
    expect(callsMade()).toEqual([`GET ${PROFILES}`]);
  });

  it('can be added, changed and removed', async () => {
    const { store, asked } = createTestStore({
      [`POST ${PROFILES}`]: bob,
      [`GET ${PROFILES}13`]: bob,
      [`PUT ${PROFILES}13`]: { ...bob, name: 'Rob' },
      [`DELETE ${PROFILES}13`]: null,
    });
    const body = ProfileRecord.serialize(ProfileRecord.create({ name: 'Bob' }));
    const { payload } = await store.dispatch(createProfile({ ...body, id: 0 }));
    expect(payload.result).toBe(13);
    expect(asked[0]?.body).not.toHaveProperty('id');

    await store.dispatch(updateProfile(13, body, { ...body, name: 'Rob' }));
    store.dispatch(setProfileActiveRoutine('13', 'sleep'));
    expect(getProfileById(store.getState(), 13)).toMatchObject({
      name: 'Rob',
      activeRoutine: 'sleep',
    });

    await store.dispatch(removeProfile(13));
    expect(getProfiles(store.getState())).toEqual([]);
    expect(getProfileById(store.getState(), 13)).toBeUndefined();
  });

  it('take their own alerts and requests along when they are removed', async () => {
    const { store } = await createSandboxStore({
      now: '2026-05-06T16:00:00Z',
      flows: unreadCountFlows,
    });
    await store.dispatch(fetchAccount());
    const expectUnread = (alerts: number, requests: number) =>
      vi.waitFor(() =>
        expect(getUnreadCountByFilter(store.getState())).toMatchObject({ alerts, requests }),
      );
    // Home does so while the child is still there.
    store.dispatch(fetchUnreadCount({ accountUid: getAccountUid(store.getState()) }));
    await expectUnread(4, 1);
    await store.dispatch(deleteChildProfile(304));
    await expectUnread(3, 0);
  });

  it('share a request made twice in a row, and end loading when it fails', async () => {
    const { store, callsMade } = createTestStore({ [`GET ${PROFILES}13`]: bob });
    await Promise.all([store.dispatch(fetchProfile(13)), store.dispatch(fetchProfile(13))]);
    expect(callsMade()).toHaveLength(1);

    const body = { name: '', birth_date: null, gender: 'MALE', picture_url: null } as const;
    const failing = [
      () => store.dispatch(fetchProfiles()),
      () => store.dispatch(fetchProfile(99)),
      () => store.dispatch(createProfile(body)),
    ];
    for (const attempt of failing) {
      await expect(attempt()).rejects.toThrow('500');
      expect(isFetchingProfiles(store.getState())).toBe(false);
    }
  });

  it('show a new position no sooner than a parent can see it load', async () => {
    vi.useFakeTimers();
    const { store } = createTestStore({ [`GET ${PROFILES}13`]: bob });
    const done = store.dispatch(refreshProfileLocation(13));
    await vi.advanceTimersByTimeAsync(599);
    expect(isFetchingProfiles(store.getState())).toBe(true);
    await vi.advanceTimersByTimeAsync(1);
    await done;
    expect(getProfileById(store.getState(), 13)?.name).toBe('Bob');
  });
});

describe('the options of a child', () => {
  const OPTIONS = 'v2/accounts/own/profiles/bob/options';

  it('show a change at once and read back what is stored', async () => {
    const { store, asked } = createTestStore({
      [`GET ${OPTIONS}`]: [{ key: 'smart_alerts_ai_disclaimer_seen', value: '17' }],
      [`PUT ${OPTIONS}/smart_alerts_ai_disclaimer_seen`]: {},
    });
    const update = {
      profileUid: 'bob',
      optionKey: 'smartAlertsAiDisclaimerSeen',
      optionValue: 16,
    };
    const done = store.dispatch(updateProfileOption(update));
    const value = () => getProfileOption(store.getState(), 'bob', update.optionKey);
    expect(value()).toBe(16);
    await done;
    expect(value()).toBe(17);
    expect(asked[0]?.body).toEqual({ value: '16' });
    expect(getProfileOptionsStatus(store.getState())).toBe('success');
  });

  it('lose nothing else when a change fails', async () => {
    const { store } = createTestStore({ [`PUT ${OPTIONS}/good`]: {} });
    const save = (optionKey: string) =>
      store.dispatch(
        updateProfileOption({ profileUid: 'bob', optionKey, optionValue: 1, refetch: false }),
      );
    await Promise.all([save('refused'), save('good')]);
    expect(store.getState().records.profilesOptions).toEqual({ bob: { good: 1 } });
  });
});
